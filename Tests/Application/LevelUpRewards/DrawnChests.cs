/*
 * Takes the place of chest drawing, so that a test can make a draw or a claim fail and decide how
 * long a chest is looked at. RollChestReward ignores the config and adds a Reward to Rolled, until
 * FailsFrom is reached. Each Reward notes its claim, showing and disposal, and asks the chests it
 * came from whether claims fail. The remaining operations throw, so an unexpected call is noticed.
 */
namespace Quandrel.Tests.Application.LevelUpRewards;

using Quandrel.Application;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Rewards;
using Quandrel.Utils;

/// <summary>Draws chest rewards that only remember what became of them.</summary>
public sealed class DrawnChests : IChestRewardsController
{
    public List<Reward> Rolled { get; } = [];

    /// <summary>From this chest on nothing can be drawn.</summary>
    public int FailsFrom { get; set; } = int.MaxValue;

    public bool ClaimFails { get; set; }

    public Task<Option<IRewardHandler>> RollChestReward(IChestConfig chestConfig, CancellationToken ct)
    {
        // With FailsFrom at 1 the first draw succeeds and the second fails. The failure arrives as
        // a faulted task, and Rolled does not grow.
        if (Rolled.Count >= FailsFrom) return Task.FromException<Option<IRewardHandler>>(new InvalidDataException("an empty chest"));
        Rolled.Add(new(this));
        return Task.FromResult(new Option<IRewardHandler>(Rolled[^1]));
    }

    public IEnumerable<ChestProgressionStep> IncreaseChestProgression(GameId gameId, Permille increase) => throw new NotSupportedException();
    public Task ShowChestRewardProgress(IEnumerable<ChestProgressionStep> steps, float openingDelay, string source, CancellationToken ct) =>
        throw new NotSupportedException();
    public Task<Option<IRewardConfig>> OpenHiddenChest(ChestId chestId, CancellationToken ct, IReadOnlyList<Action> preclaimActions) =>
        throw new NotSupportedException();

    public sealed class Reward(DrawnChests chests) : IRewardHandler
    {
        public string? Source { get; private set; }
        public bool IsShown { get; private set; }
        public bool IsDisposed { get; private set; }
        /// <summary>
        /// Completed by the test: until then the task from Show stays open, as if the player were
        /// still looking.
        /// </summary>
        public TaskCompletionSource Seen { get; } = new();
        public RewardHandlerState State => RewardHandlerState.Loaded;

        public Task Load(CancellationToken ct) => throw new NotSupportedException();

        public void Claim(string source)
        {
            // Noted before the failure, so a test can see that even a stuck chest was claimed.
            Source = source;
            if (chests.ClaimFails) throw new InvalidOperationException("a stuck lid");
        }

        public Task Show(CancellationToken ct)
        {
            IsShown = true;
            return Seen.Task;
        }

        public void Dispose() => IsDisposed = true;
    }
}
