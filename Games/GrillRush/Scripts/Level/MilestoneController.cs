/*
 * Keeps the milestone level and the stars in the save, and mirrors them in reactive properties for
 * others to watch. SetupAfterSceneLoad loads the requirements, subscribes to the economy and shows
 * the first task. After that each gain of stars arrives at UnlockStarsGiven, which refreshes the
 * mirrors, tells the star listeners and, if the requirement is met, raises the level and awaits
 * the milestone listeners. The mirrors change only in UpdateMilestoneStatus, so it has to follow
 * every change of the save that they should show.
 */
namespace Quandrel.GrillRush.Level;

using Quandrel.AddressableResources;
using Quandrel.Application.SaveState;
using Quandrel.GrillRush.Analytics;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.SaveState;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Utils;
using R3;

/// <summary>Shows the stars as the task on the top bar, and tells when a milestone is reached: one at a time.</summary>
public sealed class MilestoneController(
    IAddressableResourcesProvider<ILevelConfig> levelConfigProvider,
    ISaveStateController saveStateController,
    IEconomyAndGameplayMegaController economyController,
    IGrillRushAnalyticsController analyticsController,
    IMilestoneBarController milestoneBarController) :
    IMilestoneController, IEconomyAndGameplayMegaController.IBurgersSoldListener, IEconomyAndGameplayMegaController.IUnlockStarsListener, IDisposable
{
    private const string TaskFormat = "Collect <b>{0}/{1}</b>";

    /// <summary>
    /// Until the requirements are loaded the next milestone stands at int.MaxValue, so that no
    /// number of stars reaches it by mistake.
    /// </summary>
    private readonly ReactiveProperty<int> _unlockStars = new(0), _currentMilestoneLevel = new(1), _unlockStarsNeededForNextLevel = new(int.MaxValue);
    private readonly List<IMilestoneController.IMilestoneReachedListener> _listeners = [];
    private readonly List<IMilestoneController.IMilestoneStarGainedListener> _starGainedListeners = [];
    private Option<ILevelConfig> _levelConfig;
    private Option<GameTask> _currentTask;

    public ReadOnlyReactiveProperty<int> CurrentMilestoneLevel => _currentMilestoneLevel;

    public ReadOnlyReactiveProperty<int> UnlockStarsNeededForNextMilestoneLevel => _unlockStarsNeededForNextLevel;

    public ReadOnlyReactiveProperty<int> UnlockStars => _unlockStars;

    private int StoredMilestoneLevel => saveStateController.GetGameSaveState().Match(static record => record.MilestoneLevel, static () => 1);

    private int StoredStars => saveStateController.GetCurrentLevel().Match(static level => level.UnlockStars, static () => 0);

    public void RegisterListener(IMilestoneController.IMilestoneReachedListener listener) => _listeners.Add(listener);

    public void UnregisterListener(IMilestoneController.IMilestoneReachedListener listener) => _listeners.Remove(listener);

    public void RegisterStarGainedListener(IMilestoneController.IMilestoneStarGainedListener listener) => _starGainedListeners.Add(listener);

    public void UnregisterStarGainedListener(IMilestoneController.IMilestoneStarGainedListener listener) => _starGainedListeners.Remove(listener);

    public async Task SetupAfterSceneLoad(CancellationToken ct)
    {
        // The requirements come first, as the steps below read them. Missing stars are then made
        // up before the mirrors are refreshed, and the task is built from the mirrors last.
        _levelConfig = await levelConfigProvider.Get(ct);
        economyController.RegisterBurgerSold(this);
        economyController.RegisterUnlockStarsGiven(this);
        KeepReachedMilestone();
        UpdateMilestoneStatus();
        ShowTask();
    }

    /// <summary>
    /// Zero stars change nothing in the count, but send the stored total through the same check as
    /// a real gain, star listeners included.
    /// </summary>
    public Task CatchUp(CancellationToken ct) => UnlockStarsGiven(0, ct);

    public void Dispose()
    {
        economyController.UnregisterBurgerSold(this);
        economyController.UnregisterUnlockStarsGiven(this);
    }

    /// <summary>Burgers alone make no milestone.</summary>
    public void BurgersSold(int amount) { }

    public async Task UnlockStarsGiven(int amount, CancellationToken ct)
    {
        UpdateMilestoneStatus();
        foreach (var task in _currentTask) task.SetStepsProgress(_unlockStars.Value);
        // Goes through a copy, since a listener may be added or removed during the await, and
        // changing the list itself would break the loop.
        foreach (var listener in _starGainedListeners.ToArray()) await listener.OnStarGained(ct);
        // Without a listener the level is not raised, as nobody would pay for it; the stars stay
        // saved and CatchUp finds them later. One call raises the level by one at most.
        if (_unlockStars.Value < _unlockStarsNeededForNextLevel.Value || _listeners.Count == 0) return;

        saveStateController.ModifyState(new IncreaseMilestoneLevelCommand(), SerializationTime.NextFrame);
        // Reads the level back after the increase, so what is sent is the new level, not the one
        // just completed.
        analyticsController.SendMilestoneAchieved(StoredMilestoneLevel, StoredStars);
        UpdateMilestoneStatus();
        ShowTask();
        foreach (var listener in _listeners.ToArray()) await listener.OnMilestoneReached(ct);
    }

    /// <summary>A milestone may take more stars than when it was reached: nobody collects for the same one twice.</summary>
    private void KeepReachedMilestone()
    {
        foreach (var (config, record) in (_levelConfig, saveStateController.GetGameSaveState()).Join())
        {
            if (record.MilestoneLevel < 1) continue;
            // The stars needed to leave the level before are the least that this level implies. At
            // level 4, if leaving level 3 takes 60 and 50 are stored, the missing 10 are added.
            int missing = config.NextLevelRequirement(record.MilestoneLevel - 1) - StoredStars;
            if (missing > 0)
                saveStateController.ModifyState(new EconomyAndGameplayMegaController.ProvideUnlockStars(missing), SerializationTime.NextFrame);
        }
    }

    private void UpdateMilestoneStatus()
    {
        _currentMilestoneLevel.Value = StoredMilestoneLevel;
        _unlockStars.Value = StoredStars;
        foreach (var config in _levelConfig) _unlockStarsNeededForNextLevel.Value = config.NextLevelRequirement(_currentMilestoneLevel.Value);
    }

    private void ShowTask()
    {
        var task = new GameTask(TaskFormat, _unlockStars.Value, _unlockStarsNeededForNextLevel.Value, default)
        {
            Coins = MilestoneRewards.Coins(_currentMilestoneLevel.Value + 1),
        };
        _currentTask = task.ToOption();
        milestoneBarController.SetTask(task);
    }

    public sealed class IncreaseMilestoneLevelCommand : GrillRushSaveStateCommand
    {
        protected override void Execute(GrillRushSaveState saveState) => saveState.MilestoneLevel++;
    }
}
