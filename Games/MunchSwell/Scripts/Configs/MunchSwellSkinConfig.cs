/*
 * Describes one skin by its names, its two looks and a price list whose length sets its highest
 * level.
 */
namespace Quandrel.MunchSwell.Configs;

using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>An authored skin.</summary>
public sealed class MunchSwellSkinConfig : IMunchSwellSkinConfig
{
    public required string _id, _displayName;
    public required Template<MunchSwellCharacterVisual> _characterVisuals;
    public required Template _uiCharacterVisuals;

    /// <summary>Entry n raises it from level n; the first one unlocks it.</summary>
    public required Cost[] _skinCosts;

    public int _adUnlockCount;

    public string ID => _id;
    public string DisplayName => _displayName;
    public Template<MunchSwellCharacterVisual> CharacterVisuals => _characterVisuals;
    public Template UiCharacterVisuals => _uiCharacterVisuals;
    public int AdUnlockCount => _adUnlockCount;

    public Option<Cost> GetCostForLevel(int level)
    {
        // With three costs, levels 0 to 2 have a price. Level 3 or a negative one logs a warning
        // and gives the empty option, so a caller must be ready for no price.
        if (level >= 0 && level < _skinCosts.Length) return new(_skinCosts[level]);
        Log.Warning($"No level {level} available for skin {_displayName}!");
        return default;
    }
}
