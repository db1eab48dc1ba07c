/*
 * Leads the player through one round: start screen, countdown, race and outcome, each awaited
 * before the next. RacePhase ties the engine to cameras, haptics and swipe input while the race
 * runs, and boils its result down to win or lose, with the duration and the share of time in
 * flight. Play hands these to PostRacePhase.
 */
namespace Quandrel.SplashChute;

using Assets.Games.SplashChute.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;
using R3;

/// <summary>From the key that starts a race to its last splash.</summary>
public sealed partial class SplashChuteController
{
    private readonly ReactiveProperty<bool> _interactableStartButton = new(true);

    private enum RacePhaseResult
    {
        Win = 0,
        Lose = 1,
    }

    /// <summary>The way home is open until the start, and closed from then on.</summary>
    private async Task Play(ISplashChuteEngine engine, CancellationToken ct)
    {
        await StartPhase(ct);
        await CountdownPhase(engine, ct);
        var (result, duration, flyRatio) = await RacePhase(engine, ct);
        await PostRacePhase(engine, result == RacePhaseResult.Win, duration, flyRatio, ct);
    }

    private async Task StartPhase(CancellationToken ct)
    {
        await _uiController.ShowUI(new SplashChuteUIHandle(_interactableStartButton), ct);
        _milestoneBarController.SetReturnHomeInteractable(false);
        // Goes before the report below, which reads the attempt count only after this command.
        _saveStateController.ModifyState(new StartSplashChuteLevelCommand(), SerializationTime.NextFrame);
        _splashChuteAnalyticsController.SendSlideStarted(TotalWonLevelCount + 1, CurrentLevelAttemptCount);
    }

    private async Task CountdownPhase(ISplashChuteEngine engine, CancellationToken ct)
    {
        engine.ActivateCountdownCamera(_cameraController);
        engine.ReadyForRace();
        await _uiController.ShowUI(new CountdownUIHandle(), ct);
    }

    private async Task<(RacePhaseResult Result, TimeSpan Duration, double FlyRatio)> RacePhase(ISplashChuteEngine engine, CancellationToken ct)
    {
        // Not awaited: both overlays live beside the race, and waiting for them to close would
        // hold it up.
        _uiController.ShowUI(new NameTagUIHandle(engine.Sliders, _cameraController), ct).Forget();
        _uiController.ShowUI(new KillCountUIHandle(engine.CurrentPlayerKillCount), ct).Forget();
        // Named functions rather than a lambda at each subscription, because the finally block has
        // to remove the very same handlers. Left in place, they would go on switching cameras
        // whenever this engine raised its events again.
        void OnPlayerSliderStartedSliding() => engine.ActivateSlidingCamera(_cameraController);
        void OnPlayerSliderStartedFlying() => engine.ActivateFlyingCamera(_cameraController);
        void OnPlayerSliderFinalJump() => engine.ActivateFinalJumpCamera(_cameraController);
        engine.PlayerSliderStartedSliding += OnPlayerSliderStartedSliding;
        engine.PlayerSliderStartedFlying += OnPlayerSliderStartedFlying;
        // Approach and jump share one handler, so the camera changes at whichever comes first.
        engine.PlayerSliderApproachFinalJump += OnPlayerSliderFinalJump;
        engine.PlayerSliderStartedFinalJump += OnPlayerSliderFinalJump;
        engine.LightHapticFeedback += _hapticsController.LightFeedback;
        engine.MediumHapticFeedback += _hapticsController.MediumFeedback;
        engine.HeavyHapticFeedback += _hapticsController.HeavyFeedback;
        try
        {
            _swipeController.SetSwipeEnabled(true);
            var (result, duration, flyRatio) = await engine.Race(_swipeController.HorizontalChange, ct);
            // Any other result counts as lost and gets the fail camera.
            if (result == SplashChuteEngineRaceResult.PlayerFinished) return (RacePhaseResult.Win, duration, flyRatio);
            engine.ActivateFailCamera(_cameraController);
            return (RacePhaseResult.Lose, duration, flyRatio);
        }
        finally
        {
            // Also reached when the race is cancelled or throws, so swipes do not stay switched on
            // outside a race.
            _swipeController.SetSwipeEnabled(false);
            engine.PlayerSliderStartedSliding -= OnPlayerSliderStartedSliding;
            engine.PlayerSliderStartedFlying -= OnPlayerSliderStartedFlying;
            engine.PlayerSliderApproachFinalJump -= OnPlayerSliderFinalJump;
            engine.PlayerSliderStartedFinalJump -= OnPlayerSliderFinalJump;
            engine.LightHapticFeedback -= _hapticsController.LightFeedback;
            engine.MediumHapticFeedback -= _hapticsController.MediumFeedback;
            engine.HeavyHapticFeedback -= _hapticsController.HeavyFeedback;
        }
    }
}
