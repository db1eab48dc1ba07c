namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Something that was bought, or that money was paid for. Level 0 is not bought yet.</summary>
public sealed class UnlockAndLevel
{
    public string? Name;
    public int UpgradeLevel;

    /// <summary>Paid so far for the next step.</summary>
    public int SpentCurrency;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;
}
