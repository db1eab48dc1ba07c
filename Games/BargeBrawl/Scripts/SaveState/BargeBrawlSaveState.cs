/*
 * Holds the counters as plain fields for the commands to change, while readers get them through
 * the get-only interface.
 */
namespace Quandrel.BargeBrawl.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The game's record in the save.</summary>
public sealed class BargeBrawlSaveState : IBargeBrawlSaveState
{
    public int CurrentLevelIndex, CurrentAttemptIndex;
    /// <summary>
    /// Takes in JSON properties that match no member and writes them back on saving, so they are
    /// not lost.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IBargeBrawlSaveState.CurrentLevelIndex => CurrentLevelIndex;
    int IBargeBrawlSaveState.CurrentAttemptIndex => CurrentAttemptIndex;
}
