/*
 * Keeps one skin's level and count of watched videos as changeable fields, while the interface
 * shows them read-only.
 */
namespace Quandrel.MunchSwell.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>One skin in the game's record.</summary>
public sealed class MunchSwellSkinState(string id, int adsWatched, int level) : IMunchSwellSkinState
{
    public int AdsWatched = adsWatched, Level = level;
    /// <summary>
    /// Catches JSON keys that match no member, so that saving writes them back.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    [JsonInclude, JsonPropertyOrder(1)] public string ID { get; private set; } = id;

    [JsonIgnore] public bool Unlocked => Level > 0;

    int IMunchSwellSkinState.AdsWatched => AdsWatched;
    int IMunchSwellSkinState.Level => Level;
}
