/*
 * Finds a level's entry by its number, not its position, and reads single values from it. An
 * absent level gives an empty option, or false for the game unlock, and never an exception.
 */
namespace Quandrel.Application.Experience;

using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>Looks levels up in the table by their number; the first entry of a number counts.</summary>
public static class PlayerLevelConfigExtensions
{
    public static Option<IPlayerLevelUpConfig> ConfigForLevel(this IPlayerLevelConfigs configs, int levelNumber) =>
        configs.PlayerLevelConfigs.FirstAsOption(level => level.PlayerLevelConfigIsFor == levelNumber);

    /// <summary>
    /// The cost of reaching the given level from the one before, so callers ask for the next level,
    /// not the present one.
    /// </summary>
    public static Option<int> CalculateExperienceRequirementForLevelUp(this IPlayerLevelConfigs configs, int levelNumber) =>
        configs.ConfigForLevel(levelNumber).Map(static level => level.ExperienceNeededForLevelUp);

    public static bool LevelUnlocksGame(this IPlayerLevelConfigs configs, int levelNumber) =>
        configs.ConfigForLevel(levelNumber).Exists(static level => level.UnlocksGame);

    public static Option<string> TitleByLevel(this IPlayerLevelConfigs configs, int levelNumber) =>
        configs.ConfigForLevel(levelNumber).Map(static level => level.LevelUpTitle);
}
