/*
 * Leads the player through one attempt: start screen and milestone bar, the fall itself, then the
 * reports and the screen for victory or defeat. Game runs GamePhase until the engine names the
 * result, shuts off the press area and hands over to PostGamePhase, which branches into
 * VictoryPhase or GameOverPhase. OpenUIs has to come before Game, because it sets the _currentTask
 * that a victory pays towards. Most screens are shown without waiting and follow reactive values
 * that these methods change.
 */
namespace Quandrel.PileDelve;

using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.PileDelve.SaveState;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;
using Quandrel.Shared.PressInput;
using Quandrel.Utils;
using R3;

/// <summary>The screens around an attempt, and the attempt itself.</summary>
public sealed partial class PileDelveController
{
    /// <summary>A streak climbs so many notes, then stays.</summary>
    private const int HighestPop = 24;

    /// <summary>Who has followed the hint in so many levels needs it no more.</summary>
    private const int LevelsWithHint = 2;

    private async Task OpenUIs(IPileDelveEngine engine, IPressInputEngine press, CancellationToken ct)
    {
        if (!gameFlowController.ShouldReturnHome) OpenStart(press, ct);        // who is sent home has nothing to press but the way there
        var task = CreateLevelTask(engine.RewardsConfig, _levelIndex);
        _currentTask = task.ToOption();
        // The task counts the level about to be played, and the bar must be fully shown before
        // this method ends.
        foreach (var bar in milestoneBarController.ShowMilestoneBar(new(_levelIndex + 1), default, _currentTask)) await bar.WaitUntilShown(ct);
    }

    /// <summary>The start screen goes with the first press.</summary>
    private void OpenStart(IPressInputEngine press, CancellationToken ct)
    {
        // Not disposed here, because the screen and the subscription go on using it after this
        // method has returned.
        var startScreenFlag = new ReactiveProperty<bool>(true);
        uiController.ShowUI(new StartUIHandle(startScreenFlag, _levelIndex + 1, _levelIndex < LevelsWithHint), ct).Forget();
        press.OpenPress(false, ct).Forget();
        press.PressStatus.Subscribe(status =>
        {
            if (status == PressStatus.Down) startScreenFlag.Value = false;
        }).RegisterTo(press.Engine.DestroyToken);
    }

    private async Task Game(IPileDelveEngine engine, IPressInputEngine press, CancellationToken ct)
    {
        // Counts for one attempt only, so it starts anew before the engine plays.
        _tapReleasesCount = 0;
        // Lives until the phase after the game is over, so the progress bar can stay up behind a
        // defeat.
        using var shouldHideProgress = new ReactiveProperty<bool>(false);
        uiController.ShowUI(new LevelProgressBarUIHandle(
            engine.LevelProgress, shouldHideProgress, engine.IsBoostActive, engine.GetStackHeight(), _levelIndex), ct).Forget();
        bool won = await GamePhase(engine, ct);
        // Kept before the press area is shut: with 7 releases counted and a finger still down,
        // shutting it could make 8, but the reports get 7.
        int tapReleasesCount = _tapReleasesCount;
        press.SetPressEnabled(false);
        _tapReleasesCount = tapReleasesCount;       // the press area lets go for a finger that is still down
        shouldHideProgress.Value = won;         // who has lost sees how far he came
        await PostGamePhase(won, engine, _levelIndex, ct);
    }

    private async Task<bool> GamePhase(IPileDelveEngine engine, CancellationToken ct)
    {
        using var isGameFinished = new ReactiveProperty<bool>(false);
        // The attempt is counted before it is reported, so the start already belongs to the new
        // attempt.
        saveStateController.ModifyState(new IncreaseAttemptCount(), SerializationTime.NextFrame);
        analyticsController.SendGameStarted(SavedLevelIndex + 1, Attempt);
        var screen = new GameUIHandle(
            isGameFinished, engine.IsBoostActivationTimerVisible, engine.IsBoostActive, engine.BoostActivationTimerAmount, engine.BoostTimerAmount);
        uiController.ShowUI(screen, ct).Forget();
        bool won = await engine.Gameplay(ct);
        // Set before the value is disposed on return, so the screen still learns that the game is
        // over. A cancelled Gameplay skips this line.
        isGameFinished.Value = true;
        return won;
    }

    private async Task PostGamePhase(bool won, IPileDelveEngine engine, int levelIndex, CancellationToken ct)
    {
        milestoneBarController.SetReturnHomeInteractable(false);
        if (won)
        {
            hapticsController.MediumFeedback();
            // Read before the save moves on to the next level, so that all reports of this win
            // carry the same attempt number. The level index comes in as a parameter for the same
            // reason.
            int attempt = Attempt;
            analyticsController.SendGameWon(levelIndex + 1, attempt, _tapReleasesCount);
            saveStateController.ModifyState(new IncreasePileDelveLevelCommand(), SerializationTime.NextFrame);
            await VictoryPhase(engine, levelIndex, attempt, ct);
        }
        else
        {
            hapticsController.HeavyFeedback();
            analyticsController.SendGameFailed(levelIndex + 1, Attempt, _tapReleasesCount);
            await GameOverPhase(engine, ct);
        }
    }

    /// <summary>Every ring of a fall sounds one note higher.</summary>
    private void PlayPop(int streak)
    {
        hapticsController.LightFeedback();
        // Beyond the limit the pitch stays put: streaks of 24 and 30 sound alike.
        float pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, Math.Min(streak, HighestPop));
        foreach (var pop in soundsController.DefaultPop) soundsController.Play(pop, pitch, 1, ISoundsController.Source.FX2);
    }

    /// <summary>
    /// Fits the engine's OnBoostStarted event and adds the level number, which that event does not
    /// carry.
    /// </summary>
    private void SendBoostEvent() => analyticsController.BoostActivated(SavedLevelIndex + 1);

    /// <summary>
    /// Plays at pitch 1 on FX1, apart from the pops, which go to FX2 with a rising pitch.
    /// </summary>
    private void PlaySoundEvent(SoundClip clip) => soundsController.Play(clip, 1, 1, ISoundsController.Source.FX1);
}
