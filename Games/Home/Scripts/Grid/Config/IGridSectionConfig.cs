namespace Quandrel.Home.Grid;

/// <summary>A piece of floor that the home can grow by.</summary>
public interface IGridSectionConfig
{
    string Id { get; }
    bool IsAlwaysUnlocked { get; }
    int UnlockWithSoftCurrencyCost { get; }
    IEnumerable<GridPosition> GridPositions { get; }

    /// <summary>Any one of these sections brings this one up for sale.</summary>
    IEnumerable<string> AppearRequirementIds { get; }

    /// <summary>What stands on it when it opens.</summary>
    IEnumerable<IGridSectionPresetItemConfig> PresetItems { get; }
}
