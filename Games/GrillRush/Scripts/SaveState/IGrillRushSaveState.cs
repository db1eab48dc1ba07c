/*
 * Offers the game's record for reading only; the parts that may be missing come as options, or as
 * a nullable name.
 */
namespace Quandrel.GrillRush.SaveState;

using Quandrel.GrillRush.PremiumCurrencyConversion.SaveState;
using Quandrel.Utils;

/// <summary>All that the game remembers.</summary>
public interface IGrillRushSaveState
{
    Option<IGrillRusherLevel> CurrentLevel { get; }

    string? LastLevelName { get; }

    int MilestoneLevel { get; }

    Option<IPremiumCurrencyConversionSaveState> PremiumCurrencyConversionSaveState { get; }
}
