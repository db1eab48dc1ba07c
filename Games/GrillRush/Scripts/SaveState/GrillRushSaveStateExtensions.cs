/*
 * Gives read access to the game's record, from the whole save down to single unlocks and boosts.
 * Each method builds on the one above it in the data, so a missing record or restaurant ends in an
 * absent option, or in false, instead of an exception.
 */
namespace Quandrel.GrillRush.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class GrillRushSaveStateExtensions
{
    public static Option<IGrillRushSaveState> GetGameSaveState(this ISaveStateController saveState) =>
        saveState.GetCurrentState()[GrillRushGameIdConstant.GAME_ID].FlatMap(static record => record.As<GrillRushSaveState, IGrillRushSaveState>());

    public static Option<IGrillRusherLevel> GetCurrentLevel(this ISaveStateController saveState) =>
        saveState.GetGameSaveState().FlatMap(static record => record.CurrentLevel);

    public static Option<IGrillRushUpgrades> GetUpgrades(this ISaveStateController saveState) =>
        saveState.GetCurrentLevel().Map(static level => level.Upgrades);

    /// <summary>Absent for what nobody has paid for yet.</summary>
    public static Option<int> LevelFor(this ISaveStateController saveState, string id)
    {
        // Looping over the option runs the body at most once, and not at all without a current
        // restaurant. The first unlock with this id decides.
        foreach (var level in saveState.GetCurrentLevel())
            foreach (var unlock in level.Unlocks)
                if (unlock.Name == id) return unlock.UpgradeLevel.ToOption();
        return default;
    }

    public static bool IsHigherThanLevel(this ISaveStateController saveState, string id, int level)
    {
        // The comparison is strict: an unlock at level 2 is not higher than 2, but one at 3 is. An
        // id that is not found gives false.
        foreach (var current in saveState.GetCurrentLevel())
            foreach (var unlock in current.Unlocks)
                if (unlock.Name == id && unlock.UpgradeLevel > level) return true;
        return false;
    }

    /// <summary>When a boost ends: the first day of all for one that does not run.</summary>
    public static Option<DateTime> GetBoosterByType(this ISaveStateController saveState, string boosterType) =>
        saveState.GetCurrentLevel().FlatMap(static level => level.BoosterEndTimes).Map(times => times.GetValueOrDefault(boosterType));
}
