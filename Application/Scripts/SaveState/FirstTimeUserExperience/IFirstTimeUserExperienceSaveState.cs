/*
 * Gives features a read-only view of the introduction steps; changes go through commands on the
 * record behind it.
 */
namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

/// <summary>The steps of a new player's way that are behind them.</summary>
public interface IFirstTimeUserExperienceSaveState
{
    bool HasSpentSoftCurrencyOnAnyGridSection { get; }
    bool HasBuiltAnyGridSectionAtHome { get; }
    bool HasBuiltEnoughGridSectionAtHomeToAccessGames { get; }
    bool HasBuiltEnoughGridSectionAtHomeToAccessTheHouse { get; }
    bool FirstHatEquipDone { get; }
    bool SecondPortalEntranceDone { get; }
    /// <summary>
    /// Null or empty means that no first game is stored yet. Unlike the option members of other
    /// records, it needs a check for both.
    /// </summary>
    string? FirstGame { get; }
    bool HasSeenChestSlotTutorial { get; }
    bool HasSeenSecondChest { get; }
    bool HasSeenItemTutorial { get; }
    bool HasSeenGameHub { get; }
    bool HasSeenGameHubFirstPhase { get; }
    bool HasSeenGameHubSecondPhase { get; }
}
