/*
 * Is the root of the game's saved data: the restaurants, the name of the current one, the
 * milestone level and the currency offer's state. The current restaurant is found by name, so
 * LastLevel must match the Name of an entry in Levels.
 */
namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;
using Quandrel.GrillRush.PremiumCurrencyConversion.SaveState;
using Quandrel.Utils;

/// <summary>The game's record in the save.</summary>
public sealed class GrillRushSaveState : IGrillRushSaveState
{
    public List<GrillRushLevel>? Levels;
    public string? LastLevel;
    public int MilestoneLevel;
    public PremiumCurrencyConversionSaveState? PremiumCurrencyConversionSaveState;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    /// <summary>The first restaurant of the last name; none when there is no such.</summary>
    internal GrillRushLevel? FindCurrentLevel()
    {
        // Names are compared exactly, including case, and the first match wins.
        foreach (var level in Levels.View())
            if (level.Name == LastLevel) return level;
        return null;
    }

    /// <summary>
    /// Searches again on each read, so a change of LastLevel takes effect at once.
    /// </summary>
    Option<IGrillRusherLevel> IGrillRushSaveState.CurrentLevel => ((IGrillRusherLevel?)FindCurrentLevel()).ToOption();
    string? IGrillRushSaveState.LastLevelName => LastLevel;
    int IGrillRushSaveState.MilestoneLevel => MilestoneLevel;

    Option<IPremiumCurrencyConversionSaveState> IGrillRushSaveState.PremiumCurrencyConversionSaveState =>
        ((IPremiumCurrencyConversionSaveState?)PremiumCurrencyConversionSaveState).ToOption();
}
