/*
 * Holds the data of a section in public fields and offers it read-only through the interface.
 * Missing arrays and lists read as empty, and the type filter drops null preset items, so readers
 * need no null checks for them.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;

/// <inheritdoc cref="IGridSectionConfig"/>
public sealed class GridSectionConfig : IGridSectionConfig
{
    public string _id = "";
    public bool _isAlwaysUnlocked;
    public int _unlockWithSoftCurrencyCost;
    public Vector3Int[]? _gridPositions;
    public string[]? _appearRequirementIds;
    public List<GridSectionPresetItemConfig?>? _presetItems;

    public string Id => _id;
    public bool IsAlwaysUnlocked => _isAlwaysUnlocked;
    public int UnlockWithSoftCurrencyCost => _unlockWithSoftCurrencyCost;
    public IEnumerable<GridPosition> GridPositions => (_gridPositions ?? []).Select(static cell => cell.ToGridPosition());
    public IEnumerable<string> AppearRequirementIds => _appearRequirementIds ?? [];
    public IEnumerable<IGridSectionPresetItemConfig> PresetItems => (_presetItems ?? []).OfType<IGridSectionPresetItemConfig>();
}
