/*
 * Holds one level for each upgrade, and carries unknown JSON fields from loading through to the
 * next save.
 */
namespace Quandrel.FuseSprint.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>How often each upgrade was bought.</summary>
public sealed class Attributes
{
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    public int DamageLevel { get; set; }
    public int FireRateLevel { get; set; }
}
