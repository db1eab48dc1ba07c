/*
 * Stores one item on the floor with its place, kind, value and end time. Readers get it through
 * the interface, and unknown JSON fields are kept for the next save.
 */
namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>One thing that lies on the floor.</summary>
public sealed class SpawnPowerup : ISpawnPowerup
{
    public int PositionIndex;
    public string? Type;
    public float Value;
    public DateTime EndTime;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int ISpawnPowerup.PositionIndex => PositionIndex;
    string? ISpawnPowerup.Type => Type;
    float ISpawnPowerup.Value => Value;
    DateTime ISpawnPowerup.EndTime => EndTime;
}
