/*
 * Runs the tutorial as one awaited chain and holds the tools its lessons are built from: ShowText,
 * Guide, Teach and TutorializeUnlock. SetupAfterLevelLoad has to come first, as it fetches the
 * engines, starts the LeadAside loop in the background and shows the banner. TryShowTutorials then
 * awaits the lessons in a fixed order. The loop and the chain run side by side and meet in shared
 * reactive properties: _isLedAside darkens the lesson's needle, and the banner prefers the aside's
 * text. Cancelling the token ends the waits, and Guide takes its waypoint away on the way out.
 */
namespace Quandrel.GrillRush.Tutorial;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Highlight;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.GrillRush.Workers;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>
/// One chain of small lessons, each with a line of text, a needle that points the way, and a goal. It stores nothing: every lesson looks whether
/// its goal is reached already, so the chain may be left anywhere, and goes on at the first thing that the player has not done yet.
/// </summary>
public sealed partial class TutorialController(
    ISaveStateController saveStateController,
    IWaypointGuideController waypointGuideController,
    ISceneEnginesController sceneEnginesController,
    IPlayerController playerController,
    IUIController uiController,
    ITableController tableController,
    IGrillRushAnalyticsController analyticsController,
    IHighlightController highlightController,
    IUpgradeShopController upgradeShopController,
    IUpgradeController upgradeController,
    ITimeScaleController timeScaleController,
    ISoundsController soundsController,
    IWorkerController workerController,
    IBoostTokensController boostTokensController,
    ITweenedIconsController tweenedIconsController,
    IMilestoneBarController milestoneBarController,
    IGrillRushOverlayController overlayController,
    IUIBlockerController uiBlockerController,
    IRemoteConfigController remoteConfigController) : ITutorialController
{
    private const int ZOOM_DURATION_MS = 1500, ZoomDelay = 50, ZoomRest = 500;

    private readonly ReactiveProperty<string> _tutorialText = new("");
    private readonly ReactiveProperty<bool> _shouldHideTutorialText = new(true), _shouldCloseTutorialText = new(false);
    /// <summary>
    /// Both stay empty until SetupAfterLevelLoad. The lessons loop over them, so without an engine
    /// they pass without showing anything.
    /// </summary>
    private Option<ITutorialEngine> _engine;
    private Option<IEconomyEngine> _economyEngine;
    private bool _areZoomsForced;

    public Task SetupAfterLevelLoad(CancellationToken ct)
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<ITutorialEngine>();
        _economyEngine = sceneEnginesController.GetEngineAtSceneRoot<IEconomyEngine>();
        // If the configuration gives no answer at all, the zooms are forced.
        _areZoomsForced = remoteConfigController.GetBooleanValue(GrillRusherConsts.RemoteConfig.FORCE_ZOOMS, false).GetOrElse(true);
        foreach (var engine in _engine)
        {
            // Has to precede LeadAside, which asks the engine for its places straight away.
            engine.SetupAfterLevelLoad();
            // Not awaited: this loop runs until the token is cancelled, and waiting for it would
            // keep the setup from ever ending.
            LeadAside(engine, ct).Forget();
        }

        // The banner receives observables, so later lessons change it through the properties
        // alone.
        uiController.ShowUI(new GrillRushtTutorialTextUIHandle(BannerText, IsBannerHidden, _shouldCloseTutorialText, BannerPrice), ct).Forget();
        return Task.CompletedTask;
    }

    public async Task TryShowTutorials(CancellationToken ct)
    {
        // Catches who left between the first cleaning and the boost lesson: with the flag set, the
        // cleaning lesson that contains it doesn't run again. It stands before the return below so
        // that it is reached in any case.
        if (!boostTokensController.HasReceivedFreeTutorialTokens && IsUnlocked(GrillRusherConsts.FIRST_CLEANING_FLAG_ID))
            await ShowBoostButtonTutorial(ct);
        // Both are needed, since the table alone doesn't show that the packing lesson was
        // finished.
        if (IsUnlocked(GrillRusherConsts.THIRD_TABLE_ID) && HasSoldBurgerBox) return;

        // The order matters: the serving lessons need the table, the grill and the counter that
        // are bought before them, and the packing lesson needs the drive-thru counter and the
        // packing table.
        await TryShowStartingMoneyTutorial(ct);
        await TryShowUnlock(GrillRusherConsts.ENTRANCE_ID, "Open your restaurant!", ct);
        await TryShowUnlock(GrillRusherConsts.FIRST_TABLE_ID, "Create a table!", ct);
        await TryShowUnlock(GrillRusherConsts.FIRST_GRILL_ID, "Create your grill!", ct);
        await TryShowCounterTutorial(ct);
        await TryShowGameBasicsTutorial(ct);
        await TryShowGameBasicsTutorialSecondRound(ct);
        await TryShowHireCashierStep(ct);
        await TryShowUpgradeToSecondTableTutorial(ct);
        await TryShowUnlockHROffice(ct);
        await TryShowUnlockUpgradeOffice(ct);
        await TryShowUnlock(GrillRusherConsts.DRIVE_THRU_COUNTER_ID, "Open Drive Thru!", ct);
        await TryShowUnlock(GrillRusherConsts.PACKING_TABLE_ID, "Create a Packaging table!", ct);
        await TryShowPackingOperatingTutorial(ct);
        await TryShowUnlock(GrillRusherConsts.THIRD_TABLE_ID, "Keep growing your restaurant!!", ct);
    }

    private bool HasSoldBurgerBox => saveStateController.GetCurrentLevel().Exists(static level => level.HasSoldBurgerBox);

    /// <summary>
    /// Level 1 is the bought counter; the cashier comes with the level after it.
    /// </summary>
    private bool IsCashierHired => saveStateController.IsHigherThanLevel(GrillRusherConsts.CASHIER_COUNTER_ID, 1);

    private bool IsUnlocked(string id) => saveStateController.IsHigherThanLevel(id, 0);

    /// <summary>What was paid so far for something that is not bought yet.</summary>
    private int PaidFor(string id)
    {
        // Gives 0 where there is no current level or no entry of that name, so the whole price is
        // then still to be paid.
        foreach (var level in saveStateController.GetCurrentLevel())
            foreach (var unlock in level.Unlocks)
                if (unlock.Name == id) return unlock.SpentCurrency;
        return 0;
    }

    private void TutorialStepCompleted()
    {
        foreach (var engine in _engine) soundsController.Play(engine.StepCompletionSound, 1, 1, ISoundsController.Source.FX1);
    }

    private void ShowText(string text)
    {
        _shouldHideTutorialText.Value = false;
        _tutorialText.Value = text;
    }

    /// <summary>
    /// The text itself stays; an aside can still appear, because the banner is only hidden while no
    /// aside has a text.
    /// </summary>
    private void HideText() => _shouldHideTutorialText.Value = true;

    /// <summary>Points at a place until a goal is reached.</summary>
    private async Task Guide(IWaypointGuideTarget target, Func<bool> isReached, CancellationToken ct)
    {
        var isActive = new ReactiveProperty<bool>(false);
        // During an aside the needle goes dark, but the wait for the goal goes on, so a lesson can
        // even be completed meanwhile and its needle returns if it isn't.
        target.Setup(isActive.CombineLatest(_isLedAside, static (isActive, isLedAside) => isActive && !isLedAside).DistinctUntilChanged());
        await Guide(target, isActive, isReached, ct);
    }

    /// <summary>
    /// LeadAside calls this overload with a property of its own, because the combined one above
    /// would be switched off by the very aside it belongs to.
    /// </summary>
    private async Task Guide(IWaypointGuideTarget target, ReactiveProperty<bool> isActive, Func<bool> isReached, CancellationToken ct)
    {
        waypointGuideController.AddWaypoint(target);
        isActive.Value = true;
        try { await Wait.Until(isReached, ct); }
        finally
        {
            // Runs on cancellation too, so no needle is left behind; the target is switched off
            // before it is removed.
            isActive.Value = false;
            waypointGuideController.RemoveWaypoint(target);
        }
    }

    /// <summary>A whole lesson: a line, a place and a goal, then a sound and a report.</summary>
    private async Task Teach(
        string text, Func<ITutorialEngine, IWaypointGuideTarget?> findPlace, Func<bool> isReached, Action report, CancellationToken ct,
        bool isSilent = false)
    {
        foreach (var engine in _engine)
        {
            // Without a place the lesson is passed over entirely, with no text, sound or report.
            if (findPlace(engine) is not { } place) continue;
            ShowText(text);
            await Guide(place, isReached, ct);
            HideText();
            if (!isSilent) TutorialStepCompleted();
            report();
        }
    }

    /// <summary>True when something was bought in this lesson; false when it was there already.</summary>
    private async Task<bool> TutorializeUnlock(string id, string tutorialText, CancellationToken ct)
    {
        if (IsUnlocked(id)) return false;
        // Where the engine or the place is absent, the result is false as well, as if nothing had
        // been bought.
        foreach (var engine in _engine)
            foreach (var waypoint in engine.GetTutorialFor(id))
            {
                ShowText(tutorialText);
                // Waits for both, so a quick purchase doesn't cut the camera short, and a finished
                // zoom doesn't end the lesson.
                await Wait.All(
                    Guide(waypoint.WaypointGuideTarget, IsBought, ct),
                    Zoom(waypoint.Transform, ZoomDelay, ZOOM_DURATION_MS, ZoomRest, ct));
                HideText();
                analyticsController.UnlockTutorialCompleted(id);
                return true;

                bool IsBought()
                {
                    // Renewed on every check, before the result is returned, so the check that
                    // finds the purchase also clears the price. With a Cost of 100, 30 paid and 50
                    // in the purse, the banner shows 70; once the purse holds 70 it shows 0.
                    _priceToEarn.Value = NoteShortage(id, waypoint.Cost) ? waypoint.Cost - PaidFor(id) : 0;
                    return IsUnlocked(id);
                }
            }

        return false;
    }

    private async Task TryShowUnlock(string id, string text, CancellationToken ct)
    {
        // TutorializeUnlock plays no sound itself, so that callers with further steps can place it
        // where they want.
        if (await TutorializeUnlock(id, text, ct)) TutorialStepCompleted();
    }

    /// <summary>
    /// A place without a transform is simply not shown, and the lesson goes on without the zoom.
    /// </summary>
    private Task Zoom(Transform? target, int before, int duration, int after, CancellationToken ct) =>
        target is null ? Task.CompletedTask : playerController.CameraZoomTo(target, before, duration, after, _areZoomsForced, ct);
}
