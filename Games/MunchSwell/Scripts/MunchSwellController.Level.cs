/*
 * Takes an attempt from the menu through the eating phase. ShowMenu opens the level display and
 * the menu, runs any lessons that are due, and waits until the menu is hidden or the player goes
 * home. PlayLevel then starts the attempt and loops: wait for movement, unpause, wait until eating
 * is over, and perhaps extend the time. Its count of extensions is returned for the later reports.
 * Frame rate targets taken with using last until the method returns, on every way out.
 */
namespace Quandrel.MunchSwell;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UI;
using Quandrel.MunchSwell.SaveState;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;
using static MunchSwellStatic;

/// <summary>The menu, and the time in which everything is eaten.</summary>
public sealed partial class MunchSwellController
{
    private const int MostExtensions = 1;

    /// <returns>True when the player goes home.</returns>
    private async Task<bool> ShowMenu(CancellationToken ct)
    {
        using var rate = targetFrameRateController.AddTarget(FrameRate.Default);
        milestoneBarController.ShowMilestoneBar(new(GetCurrentLevel()), default, default);
        milestoneBarController.ShowProgress();
        var display = new MunchSwellLevelUIHandle(
            (MunchSwellLevelUIHandle.ICallbacks)_playerEngine, LevelState, _levelConfig, this, _levelConfig.DisableTimer, _closeAllUIs);
        // Not awaited, as the display stays up beside the menu and what follows; the same goes for
        // the menu, whose hiding is awaited at the end.
        ShowUi(display, ct).Forget();
        var menu = new MunchSwellMenuUIHandle(
            this, LevelState, this, _config, advertisementController.ADLoaded, _levelConfig.DisableUpgrades, _closeAllUIs, _freeUpgradeTags);
        ShowUi(menu, ct).Forget();
        await loadingScreenController.HideLoadingScreen(ct);
        analyticsController.SendLoadLevel(GetCurrentLevel(), LevelBossFights);
        await menu.WaitUntilShown(ct);
        if (ShouldGiveFreeUpgrades && await LeavesDuring(TutorializeUpgrades, ct)) return true;
        // Below LessonLevel no token is offered, and above it the fights don't matter. On
        // LessonLevel itself LevelBossFights must exceed 2, so it begins at 3.
        bool canHaveToken = GetCurrentLevel() > LessonLevel || GetCurrentLevel() == LessonLevel && LevelBossFights > FightsBeforeToken;
        if (canHaveToken && await LeavesDuring(TryGivingBoostTokensAndUseThem, ct)) return true;
        ValidateCurrentGameTask();
        cameraController.ApplyCamera(_playerEngine.PlayerCamera);
        return await Wait.Race(ct, menu.WaitUntilHide, milestoneBarController.WaitUntilUserConfirmedToGoHome) == 1;
    }

    /// <summary>The way home is lit beside what a lesson points at.</summary>
    private async Task<bool> LeavesDuring(Func<CancellationToken, Task> lesson, CancellationToken ct)
    {
        // Index 0 means the lesson ended by itself. If going home came first, the lesson was cut
        // short before it could clear its highlight, so that is done here.
        if (await Wait.Race(ct, lesson, milestoneBarController.WaitUntilUserConfirmedToGoHome) == 0) return false;
        highlightController.RemoveHighlight();
        return true;
    }

    /// <returns>How often the player has bought more time.</returns>
    private async Task<int> PlayLevel(CancellationToken ct)
    {
        milestoneBarController.SetReturnHomeInteractable(_levelConfig.DisableTimer);        // who does not eat would stay for ever
        joystickController.SetJoystickEnabled(true);
        targetFrameRateController.ResetFrameRateTracking();
        using var rate = targetFrameRateController.AddTarget(FrameRate.High);
        Store(new MunchSwellStartLevelAttemptCommand(_gameId));
        levelController.ActivateLevel(ct);
        int extensions = 0;
        while (true)
        {
            joystickController.SetJoystickEnabled(true);
            // The level stays paused until the creature moves, so no time is lost while the player
            // is still looking around.
            await Wait.Until(() => _playerEngine.HasMovedSinceLoad, ct);
            ReportStart();
            levelController.SetLevelPause(false);
            // With a timer this waits for the time to run out, without one until the boss can be
            // killed. A cleared level ends it in both cases.
            await Wait.Until(() => IsEatingOver, ct);
            // With a limit of 1, the first timeout may bring an offer and the second ends the
            // level. Without a timer there is nothing to extend.
            bool canGoOn = !LevelState.IsCleared.Value && !_levelConfig.DisableTimer && extensions < MostExtensions;
            if (!canGoOn || !await TryExtend(extensions, ct)) break;
            extensions++;
        }

        targetFrameRateController.SendFrameRateTrackingReport(_gameId, "mq_level");
        joystickController.SetJoystickEnabled(false);
        // Set back so that the next attempt waits for a first movement again.
        _playerEngine.HasMovedSinceLoad = false;
        levelController.SetLevelPause(true);
        return extensions;
    }

    /// <summary>Also when nothing is left to eat: more time would not help.</summary>
    private bool IsEatingOver =>
        LevelState.IsCleared.Value
            || (_levelConfig.DisableTimer ? LevelState.CanPlayerKillBoss.CurrentValue : !LevelState.HasTimeLeft.CurrentValue);

    private void ReportStart()
    {
        string skin = LevelState.SelectedSkinId.Value ?? "";
        // A skin without a saved state, such as one lent in the level, is reported as level 0.
        int skinLevel = GetCurrentSkinState(skin).Match(static state => state.Level, static () => 0);
        analyticsController.SendStartLevel(
            GetCurrentLevel(), LevelBossFights, skin, skinLevel, GetActiveBoostTypes(), LevelState.PlayerSizeLevel.Value,
            LevelState.PlayerTimeLevel.Value,
            LevelState.PlayerExpLevel.Value);
    }

    /// <summary>Not offered while there is no video: it would only stand between the player and the boss.</summary>
    /// <returns>True when the level goes on.</returns>
    private async Task<bool> TryExtend(int extensions, CancellationToken ct)
    {
        if (!advertisementController.ADLoaded.CurrentValue) return false;
        var offer = new MunchSwellTimeOutUIHandle(this, _config, _closeAllUIs);
        ShowUi(offer, ct).Forget();
        analyticsController.SendShowTimeExtensionPopup(GetCurrentLevel(), LevelBossFights, extensions);
        await offer.WaitUntilHidden(ct);
        // Declining the offer skips the video, and a video that doesn't succeed counts as
        // declining: both end the level.
        if (!offer.AdButtonClicked || !await advertisementController.ShowTimeAdvertisement(ct)) return false;
        analyticsController.SendContinueLevel(GetCurrentLevel(), LevelBossFights, extensions);
        // Must happen before the loop goes round, because IsEatingOver goes by the time left and
        // would otherwise end the next stretch at once.
        levelController.AddTime(_config.TimeAdRewardSeconds);
        return true;
    }
}
