/*
 * Keeps one reactive property for each bar id and writes every new value back through the
 * subscription that AddNewProperty attaches. Initialize fills the properties from the save state
 * and has to run before the bar is used, since a missing bar is created at its default and stored
 * at once. Chests are not held here: they are built, handed to the save state as commands, and
 * removed there by id. Filling the bar and gaining a chest are separate calls, so the caller joins
 * them.
 */
namespace Quandrel.Application.Chests;

using Quandrel.Application.ChestUnlockSlots.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Application.Stats;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Keeps the chest bar and the chests that it has paid out, and stores each change of them.</summary>
public sealed class ChestController(
    IChestsAnalyticsController chestsAnalyticsController,
    ISaveStateController saveStateController,
    IStatsController statsController,
    IUserFunnelAnalyticsController userFunnelAnalyticsController) : IChestController, IInitializable, IDisposable
{
    /// <summary>All games fill one bar.</summary>
    private const string GAMES = "games";
    private const int TUTORIAL_CHESTS = 2;

    private readonly Dictionary<string, ReactiveProperty<Permille>> _chestProgressions = [];

    public void Initialize()
    {
        // Each bar stores itself, which may change the list that is being read.
        foreach (var saved in saveStateController.GetCurrentState().ChestProgressions.ToList())
            AddNewProperty(saved.Id ?? "", new(saved.ProgressPermilles));
    }

    public ReadOnlyReactiveProperty<Permille> GetChestProgression() => GetChestProgressionForGames();

    public Permille IncreaseChestProgressionForGames(Permille increase)
    {
        var progression = GetChestProgressionForGames();
        // The assignment notifies subscribers, and one of them stores the value; no separate save
        // is needed here.
        progression.Value += increase;
        userFunnelAnalyticsController.HandleChestProgress(progression.Value);
        return progression.Value;
    }

    public RewardChest GainChest() => AddChest();

    public bool RemoveChest(ChestId chestId)
    {
        // The result does not depend on whether a chest with this id was stored.
        saveStateController.ModifyState(new RemoveRewardChestCommand(chestId), SerializationTime.Instant);
        return true;
    }

    public void SetProgressForGamesTo(Permille progress)
    {
        GetChestProgressionForGames().Value = progress;
        // An R3 property stays silent when it is set to an equal value, so this command stores the
        // progress in that case too.
        saveStateController.ModifyState(new SaveChestProgressionCommand(GAMES, progress), SerializationTime.NextFrame);
    }

    public RewardChest OpenHiddenChest()
    {
        // No command is sent for this chest, so the caller holds the sole reference to it, and it
        // counts neither as claimed nor as a tutorial chest.
        var chest = new RewardChest(new(ShortGuid.New()), ChestConfigTypes.HIDDEN);
        chestsAnalyticsController.HiddenChestOpened();
        return chest;
    }

    public void Dispose()
    {
        foreach (var progression in _chestProgressions.Values) progression.Dispose();
    }

    private ReactiveProperty<Permille> GetChestProgressionForGames() =>
        _chestProgressions.TryGetValue(GAMES, out var progression) ? progression : AddNewProperty(GAMES, default);

    private ReactiveProperty<Permille> AddNewProperty(string id, Permille initialValue)
    {
        // An id that occurs twice in the save ends up with its later value; the earlier property
        // is disposed so that it stops storing.
        if (_chestProgressions.Remove(id, out var replaced)) replaced.Dispose();
        var progression = new ReactiveProperty<Permille>(initialValue);
        // Subscribing delivers the current value immediately, so even a new bar is stored once.
        progression.Subscribe(value => saveStateController.ModifyState(new SaveChestProgressionCommand(id, value), SerializationTime.NextFrame));
        return _chestProgressions[id] = progression;
    }

    private RewardChest AddChest()
    {
        int given = saveStateController.GetCurrentState().ChestUnlockSaveState.Match(static record => record.TutorialChestsGiven, static () => 0);
        // With a limit of 2, counts of 0 and 1 give tutorial chests and a count of 2 gives a
        // default one. A save without a record counts as 0.
        bool isTutorial = given < TUTORIAL_CHESTS;
        var chest = new RewardChest(new(ShortGuid.New()), isTutorial ? ChestConfigTypes.TUTORIAL : ChestConfigTypes.DEFAULT);
        if (isTutorial) saveStateController.ModifyState(new IncreaseTutorialChestsGiven(), SerializationTime.NextFrame);
        saveStateController.ModifyState(new SaveRewardChestCommand(chest), SerializationTime.NextFrame);
        chestsAnalyticsController.SendChestClaimed(statsController.IncreaseClaimedChestsCount());
        return chest;
    }
}
