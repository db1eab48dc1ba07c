namespace Quandrel.Home.SaveState;

/// <summary>What stands in the home, and how far it has grown.</summary>
public interface IGridSaveState
{
    IEnumerable<IGridItemSaveState> GridItems { get; }

    /// <summary>The sections that were bought, in that order.</summary>
    IEnumerable<string> UnlockedSectionIds { get; }

    /// <summary>What was paid so far towards sections that are still closed.</summary>
    IReadOnlyDictionary<string, int> SpentSoftCurrencyPerSection { get; }
}
