/*
 * Answers questions about the save straight from the document that GetCurrentState returns,
 * keeping nothing and changing nothing. The parts of the document are optional records, so the
 * methods lead a missing record to a fallback: 0, an empty option, false or a starting status.
 * Questions about first-time steps pass through HasDone, which holds that rule in one place. The
 * price and balance methods exist separately, but CanPayForExpansion joins them, so a change to
 * either changes its answer.
 */
namespace Quandrel.Application.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState.Experience;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Utils;

/// <summary>Questions about the save that several features ask.</summary>
public static class SaveStateControllerExtensions
{
    /// <summary>
    /// Counts filled slots, not all slots: of three slots with two that hold ChestUnlockData the
    /// answer is 2. Without a record it is 0.
    /// </summary>
    public static int ChestsInSlots(this ISaveStateController saveState) =>
        saveState.GetCurrentState().ChestUnlockSaveState.Match(
            static record => record.ChestUnlockSlots.Count(static slot => slot.ChestUnlockData.HasValue), static () => 0);

    public static int SoftCurrencyAmount(this ISaveStateController saveState) => saveState.GetCurrentState().SoftCurrency;

    /// <summary>
    /// Empty both without a record and with a record that names no first game; a caller cannot tell
    /// the two apart.
    /// </summary>
    public static Option<GameId> GetStartingGame(this ISaveStateController saveState) =>
        saveState.GetCurrentState().FirstTimeUserExperienceSaveState.FlatMap(
            static record => record.FirstGame.ToOption().Map(static game => new GameId(game)));

    /// <summary>
    /// The caller decides what a save without the first-time record means. Once the record exists
    /// its flag alone counts, and defaultValue is ignored.
    /// </summary>
    public static bool HasReturnedToGameAfterUnlockingHome(this ISaveStateController saveState, bool defaultValue) =>
        saveState.HasDone(static record => record.SecondPortalEntranceDone, defaultValue);

    /// <summary>
    /// An unknown price becomes the largest int so that CanPayForExpansion needs no case of its
    /// own: with a balance of 500, 500 &gt;= 2147483647 is false.
    /// </summary>
    public static int PriceOfCheapestExpansionOrMaxInt(this ISaveStateController saveState) =>
        saveState.GetCurrentState().PriceOfCheapestExpansion.Match(static price => price, static () => int.MaxValue);

    /// <summary>Whether the home can grow by another piece of floor.</summary>
    public static bool CanPayForExpansion(this ISaveStateController saveState) =>
        saveState.SoftCurrencyAmount() >= saveState.PriceOfCheapestExpansionOrMaxInt();

    public static bool HasSpentSoftCurrencyOnAnyGridSection(this ISaveStateController saveState) =>
        saveState.HasDone(static record => record.HasSpentSoftCurrencyOnAnyGridSection);

    public static bool HasBuiltAnyGridSectionAtHome(this ISaveStateController saveState) =>
        saveState.HasDone(static record => record.HasBuiltAnyGridSectionAtHome);

    public static bool HasBuiltEnoughGridSectionAtHomeToAccessGames(this ISaveStateController saveState) =>
        saveState.HasDone(static record => record.HasBuiltEnoughGridSectionAtHomeToAccessGames);

    /// <summary>
    /// HasEnoughProgressToWatchAds builds on this answer too, so another condition here also moves
    /// the point from which ads count as reachable.
    /// </summary>
    public static bool HasBuiltEnoughGridSectionAtHomeToAccessTheHouse(this ISaveStateController saveState) =>
        saveState.HasDone(static record => record.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse);

    /// <summary>
    /// Either step is enough. Without the record both sides are false, and so is the result.
    /// </summary>
    public static bool HasEnoughProgressToWatchAds(this ISaveStateController saveState) =>
        saveState.HasBuiltEnoughGridSectionAtHomeToAccessTheHouse() || saveState.HasDone(static record => record.HasSeenGameHubSecondPhase);

    public static bool HasSeenChestSlotTutorial(this ISaveStateController saveState) =>
        saveState.HasDone(static record => record.HasSeenChestSlotTutorial);

    public static bool HasSeenSecondChest(this ISaveStateController saveState) => saveState.HasDone(static record => record.HasSeenSecondChest);

    /// <summary>What the player wears on the head, if anything.</summary>
    public static Task<Option<IHatConfig>> GetPlayerHatConfig(
        this ISaveStateController saveState, IHatsController hatsController, CancellationToken ct) =>
        saveState.GetCurrentState().HatsSaveState.FlatMap(static record => record.CurrentHat).Match(
            hat => hatsController.GetHatConfig(hat, ct), static () => Task.FromResult(default(Option<IHatConfig>)));

    /// <summary>A maximum of 0 was never set. It may have been lowered since the player went beyond it.</summary>
    public static ExperienceSavedStatus GetCurrentExperience(this ISaveStateController saveState) =>
        saveState.GetCurrentState().ExperienceSaveState.Match(
            static record => new ExperienceSavedStatus(
                record.Level, record.CurrentExperienceTowardsNextLevel, record.MaximumLevel > 0 && record.Level >= record.MaximumLevel),
            static () => new ExperienceSavedStatus(1, 0, false));

    /// <summary>
    /// Runs step only on a record that exists, so the lambdas passed in need no null check.
    /// Otherwise the answer is defaultValue, which is false unless the caller gives another.
    /// </summary>
    private static bool HasDone(this ISaveStateController saveState, Func<IFirstTimeUserExperienceSaveState, bool> step, bool defaultValue = false) =>
        saveState.GetCurrentState().FirstTimeUserExperienceSaveState.Match(step, () => defaultValue);
}
