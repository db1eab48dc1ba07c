/*
 * Feeds the bar with experience and coins to animate, and unlocks the game when its milestone is
 * reached. The two progress methods put work into shared reactive state, then poll frame by frame
 * until the bar's callbacks have emptied it. So the bar sets the pace, and a cancelled token ends
 * the wait. The unlock runs on its own and tells its caller whether a game was won.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;

// What the player gains by playing: experience, and the game itself.
public sealed partial class MilestoneBarController
{
    /// <summary>A level that waits at home doesn't count yet: whoever comes earlier by himself gets another game for it.</summary>
    private bool IsGameUnlocked => gameUnlockingController.GetUnlockedGames().Contains(gameId);

    public async Task ShowExperienceProgress(IEnumerable<ExperienceAdditionStep> experienceSteps, CancellationToken ct)
    {
        foreach (var sound in soundsController.GainExperienceSound) soundsController.Play(sound, 1, 1, ISoundsController.Source.FX1);
        // Steps left over from a cancelled run would otherwise keep the last loop waiting.
        _experienceAdditionSteps.Clear();
        foreach (var step in experienceSteps)
        {
            // The bar plays a step when it is added, and OnExperienceStepDisplayed takes it out
            // again. Only then does the next one follow, so two steps never move the dial at once.
            _experienceAdditionSteps.Add(step);
            while (_experienceAdditionSteps.Contains(step)) await Wait.NextFrame(ct);
        }

        while (_experienceAdditionSteps.Count > 0) await Wait.NextFrame(ct);
    }

    public async Task ShowSoftCurrencyProgress(CancellationToken ct)
    {
        try
        {
            // The shown amount lags behind the saved one: 120 saved and 100 shown leave 20 to
            // come.
            int coming = saveStateController.SoftCurrencyAmount() - softCurrencyController.CurrentAmount.CurrentValue;
            // Only an idle bar plays the flight and reports its end. Without one the wait is
            // skipped, and the finally block brings the counter up to date.
            if (coming > 0 && _uiHandle.Exists(static bar => ((IUIHandle)bar).State == UIState.Idle)) _softCurrencyToCome.Value = coming;
            while (_softCurrencyToCome.Value > 0) await Wait.NextFrame(ct);
        }
        finally { ((MilestoneBarUIHandle.ICallbacks)this).OnSoftCurrencyDisplayed(); }
    }

    public async Task<bool> TryUnlockGameThroughMilestoneReached(int currentLevelIndex, CancellationToken ct)
    {
        // where games have no levels it counts what they have
        if (_levelOfGame.Value.HasValue) _levelOfGame.Value = new(currentLevelIndex + 1);
        foreach (var gameInfo in gameInfoProvider.GetGameInfo(gameId))
        {
            // The index counts from zero: index 4 is level 5 and meets a requirement of 5.
            if (currentLevelIndex + 1 < gameInfo.RequiredMilestoneLevelForUnlock || IsGameUnlocked) return false;
            using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
            gameUnlockingController.UnlockSpecificGame(gameId);
            var banner = await gameInfo.LoadGameBanner(ct);
            await uiController.ShowUI(new UnlockGameMilestoneReachedUIHandle(banner), ct);
            return true;
        }

        return false;
    }

    void MilestoneBarUIHandle.ICallbacks.OnSoftCurrencyDisplayed()
    {
        // The counter takes the saved amount before the zero releases ShowSoftCurrencyProgress.
        softCurrencyController.UpdateCurrentAmountFromSaveState();
        _softCurrencyToCome.Value = 0;
    }

    void MilestoneBarUIHandle.ICallbacks.OnExperienceStepDisplayed(ExperienceAdditionStep stepShown) => _experienceAdditionSteps.Remove(stepShown);

    /// <summary>The level that unlocks this game, as long as it lies ahead.</summary>
    private Option<int> GetMilestoneAhead(Option<int> currentLevelNumber)
    {
        if (IsGameUnlocked) return default;
        // Empty without a current level, and also when the level equals the required one: at 5 of
        // 5 nothing lies ahead.
        var required = gameInfoProvider.GetGameInfo(gameId).Map(static gameInfo => gameInfo.RequiredMilestoneLevelForUnlock);
        return required.Filter(level => currentLevelNumber.Exists(current => current < level));
    }
}
