/*
 * Holds the player's progress as plain fields, which the save commands change, while readers see
 * it through the read-only ISplashChuteSaveState.
 */
namespace Quandrel.SplashChute.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The game's record in the save.</summary>
public sealed class SplashChuteSaveState : ISplashChuteSaveState
{
    public int CurrentWorld, CurrentLevel;
    public bool HasShownTutorial;
    public int TotalWonLevelsCount, CurrentLevelAttemptCount;
    /// <summary>
    /// Takes up JSON keys that match no member and writes them back on saving, so they are not
    /// lost.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    /// <summary>
    /// Explicit, because the public field already has the name.
    /// </summary>
    bool ISplashChuteSaveState.HasShownTutorial => HasShownTutorial;
    int ISplashChuteSaveState.CurrentWorld => CurrentWorld;
    int ISplashChuteSaveState.CurrentLevel => CurrentLevel;
    int ISplashChuteSaveState.TotalWonLevelsCount => TotalWonLevelsCount;
    int ISplashChuteSaveState.CurrentLevelAttemptCount => CurrentLevelAttemptCount;
}
