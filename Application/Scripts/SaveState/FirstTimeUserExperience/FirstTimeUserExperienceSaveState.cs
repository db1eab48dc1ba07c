/*
 * Records a new player's progress as independent flags and two game names. Commands derived from
 * FirstTimeUserExperienceSaveStateCommand each change one field, and readers see the values
 * through the interface. No order between the steps is enforced here, so a later flag can be set
 * while an earlier one is still false.
 */
namespace Quandrel.Application.SaveState.FirstTimeUserExperience;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The steps of a new player's way that are behind them.</summary>
public sealed class FirstTimeUserExperienceSaveState : IFirstTimeUserExperienceSaveState
{
    /// <summary>
    /// FirstHatEquipSaveCommand writes the value it is given, so this flag can go back to false;
    /// the Mark and Set commands only write true.
    /// </summary>
    public bool FirstHatEquipDone;
    public bool SecondPortalEntranceDone;
    /// <summary>
    /// SaveFirstGameCommandIfEmpty writes this only while it is null or empty: after "a", a later
    /// "b" changes nothing.
    /// </summary>
    public string? FirstGame;
    public bool HasSpentSoftCurrencyOnAnyGridSection;
    public bool HasBuiltAnyGridSectionAtHome;
    public bool HasBuiltEnoughGridSectionAtHomeToAccessGames;
    public bool HasBuiltEnoughGridSectionAtHomeToAccessTheHouse;
    public bool HasSeenChestSlotTutorial;
    public bool HasSeenItemTutorial;
    public bool HasSeenSecondChest;
    /// <summary>
    /// Not part of the interface, so only code that holds this class can read it.
    /// </summary>
    public string? StartingGameRecommendedByGameHub;
    public bool HasSeenGameHub;
    public bool HasSeenGameHubFirstPhase;
    public bool HasSeenGameHubSecondPhase;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    bool IFirstTimeUserExperienceSaveState.HasSpentSoftCurrencyOnAnyGridSection => HasSpentSoftCurrencyOnAnyGridSection;
    bool IFirstTimeUserExperienceSaveState.HasBuiltAnyGridSectionAtHome => HasBuiltAnyGridSectionAtHome;
    bool IFirstTimeUserExperienceSaveState.HasBuiltEnoughGridSectionAtHomeToAccessGames => HasBuiltEnoughGridSectionAtHomeToAccessGames;
    bool IFirstTimeUserExperienceSaveState.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse => HasBuiltEnoughGridSectionAtHomeToAccessTheHouse;
    bool IFirstTimeUserExperienceSaveState.FirstHatEquipDone => FirstHatEquipDone;
    bool IFirstTimeUserExperienceSaveState.SecondPortalEntranceDone => SecondPortalEntranceDone;
    string? IFirstTimeUserExperienceSaveState.FirstGame => FirstGame;
    bool IFirstTimeUserExperienceSaveState.HasSeenChestSlotTutorial => HasSeenChestSlotTutorial;
    bool IFirstTimeUserExperienceSaveState.HasSeenSecondChest => HasSeenSecondChest;
    bool IFirstTimeUserExperienceSaveState.HasSeenItemTutorial => HasSeenItemTutorial;
    bool IFirstTimeUserExperienceSaveState.HasSeenGameHub => HasSeenGameHub;
    bool IFirstTimeUserExperienceSaveState.HasSeenGameHubFirstPhase => HasSeenGameHubFirstPhase;
    bool IFirstTimeUserExperienceSaveState.HasSeenGameHubSecondPhase => HasSeenGameHubSecondPhase;
}
