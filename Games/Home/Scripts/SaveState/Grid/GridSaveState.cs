/*
 * Holds the home's grid as JSON reads and writes it: commands change the nullable fields, while
 * readers get views that stand in for null.
 */
namespace Quandrel.Home.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;

/// <inheritdoc cref="IGridSaveState"/>
public sealed class GridSaveState : IGridSaveState
{
    public List<GridItemSaveState?>? GridItems;
    public List<string?>? UnlockedSectionIds;
    public Dictionary<string, int>? SpentSoftCurrencyPerSection;
    /// <summary>
    /// JSON members that match no field land here and are written back, so saving does not drop
    /// them.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    IEnumerable<IGridItemSaveState> IGridSaveState.GridItems => GridItems.View();
    IEnumerable<string> IGridSaveState.UnlockedSectionIds => UnlockedSectionIds.View();
    IReadOnlyDictionary<string, int> IGridSaveState.SpentSoftCurrencyPerSection => SpentSoftCurrencyPerSection ?? [];
}
