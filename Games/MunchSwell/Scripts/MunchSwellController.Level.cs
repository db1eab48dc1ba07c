namespace Quandrel.MunchSwell;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UI;
using Quandrel.MunchSwell.SaveState;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Utils;
using R3;
using static MunchSwellStatic;

/// <summary>The menu, and the time in which everything is eaten.</summary>
public sealed partial class MunchSwellController
{
    private const int MostExtensions = 1;

    private MunchSwellLevelUIHandle? _display;

    private bool IsLeaving => _display is { IsLeaving: true };

    /// <returns>True when the player goes home.</returns>
    private async Task<bool> ShowMenu(CancellationToken ct)
    {
        using var rate = targetFrameRateController.AddTarget(FrameRate.Default);
        milestoneBarController.ShowMilestoneBar(new(GetCurrentLevel()), default, default);
        milestoneBarController.ShowProgress();
        _display = new(
            (MunchSwellLevelUIHandle.ICallbacks)_playerEngine, LevelState, _levelConfig, this, _levelConfig.DisableTimer, _closeAllUIs);
        ShowUi(_display, ct).Forget();
        var menu = new MunchSwellMenuUIHandle(
            this, LevelState, this, _config, advertisementController.ADLoaded, _levelConfig.DisableUpgrades, _closeAllUIs, _freeUpgradeTags);
        ShowUi(menu, ct).Forget();
        await loadingScreenController.HideLoadingScreen(ct);
        analyticsController.SendLoadLevel(GetCurrentLevel(), LevelBossFights);
        await menu.WaitUntilShown(ct);
        if (ShouldGiveFreeUpgrades && await LeavesDuring(TutorializeUpgrades, ct)) return true;
        bool canHaveToken = GetCurrentLevel() > LessonLevel || GetCurrentLevel() == LessonLevel && LevelBossFights > FightsBeforeToken;
        if (canHaveToken && await LeavesDuring(TryGivingBoostTokensAndUseThem, ct)) return true;
        ValidateCurrentGameTask();
        cameraController.ApplyCamera(_playerEngine.PlayerCamera);
        return await Wait.Race(ct, menu.WaitUntilHide, milestoneBarController.WaitUntilUserConfirmedToGoHome) == 1;
    }

    /// <summary>The way home is lit beside what a lesson points at.</summary>
    private async Task<bool> LeavesDuring(Func<CancellationToken, Task> lesson, CancellationToken ct)
    {
        if (await Wait.Race(ct, lesson, milestoneBarController.WaitUntilUserConfirmedToGoHome) == 0) return false;
        highlightController.RemoveHighlight();
        return true;
    }

    /// <returns>How often the player has bought more time.</returns>
    private async Task<int> PlayLevel(CancellationToken ct)
    {
        milestoneBarController.SetReturnHomeInteractable(false);
        milestoneBarController.HideMilestoneBar();      // its place is taken by the countdown
        joystickController.SetJoystickEnabled(true);
        targetFrameRateController.ResetFrameRateTracking();
        using var rate = targetFrameRateController.AddTarget(FrameRate.High);
        Store(new MunchSwellStartLevelAttemptCommand(_gameId));
        levelController.ActivateLevel(ct);
        int extensions = 0;
        while (true)
        {
            joystickController.SetJoystickEnabled(true);
            if (!_playerEngine.HasMovedSinceLoad) await Wait.Until(() => _playerEngine.HasMovedSinceLoad || _display!.WantsToLeave, ct);
            if (!_playerEngine.HasMovedSinceLoad) _display!.AnswerLeaving(true);        // he has nothing to lose yet
            if (IsLeaving) break;
            ReportStart();
            levelController.SetLevelPause(false);
            await Wait.Race(ct, token => Wait.Until(() => IsEatingOver, token), token => LeaveWhenConfirmed(_display!, token));
            bool canGoOn = !IsLeaving && !LevelState.IsCleared.Value && !_levelConfig.DisableTimer && extensions < MostExtensions;
            if (!canGoOn || !await TryExtend(extensions, ct)) break;
            extensions++;
        }

        targetFrameRateController.SendFrameRateTrackingReport(_gameId, "mq_level");
        joystickController.SetJoystickEnabled(false);
        _playerEngine.HasMovedSinceLoad = false;
        levelController.SetLevelPause(true);
        return extensions;
    }

    /// <summary>A door that was touched by mistake costs nobody his meal.</summary>
    private async Task LeaveWhenConfirmed(MunchSwellRoundUIHandle round, CancellationToken ct)
    {
        while (!round.IsLeaving)
        {
            await Wait.Until(() => round.WantsToLeave, ct);
            var question = new GoHomeConfirmationUIHandle(out var isConfirmed);
            ShowUi(question, ct).Forget();
            await question.WaitUntilHide(ct);
            round.AnswerLeaving(isConfirmed.CurrentValue);
        }
    }

    /// <summary>Also when nothing is left to eat: more time would not help.</summary>
    private bool IsEatingOver =>
        LevelState.IsCleared.Value
            || (_levelConfig.DisableTimer ? LevelState.CanPlayerKillBoss.CurrentValue : !LevelState.HasTimeLeft.CurrentValue);

    private void ReportStart()
    {
        string skin = LevelState.SelectedSkinId.Value ?? "";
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
        if (!offer.AdButtonClicked || !await advertisementController.ShowTimeAdvertisement(ct)) return false;
        analyticsController.SendContinueLevel(GetCurrentLevel(), LevelBossFights, extensions);
        levelController.AddTime(_config.TimeAdRewardSeconds);
        return true;
    }
}
