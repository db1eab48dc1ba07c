/*
 * Chests take three ways through this class. IncreaseChestProgression books progress and gains
 * chests at once, and ShowChestRewardProgress afterwards plays the steps it returned.
 * OpenHiddenChest and ChestClaimedSuccessfully go through OpenChest, which rolls and claims a
 * reward and runs the accompanying actions in a callback. RollChestReward only draws and loads a
 * reward, leaving the claim to its caller; shop purchases use it through Handle. Initialize
 * registers with the slots and the shop, and Dispose takes that back.
 */
namespace Quandrel.Application.ChestRewards;

using Quandrel.AddressableResources;
using Quandrel.Application.ChestRewards.Analytics;
using Quandrel.Application.Chests;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.IAP;
using Quandrel.Application.Pets;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.Stats;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Fills the chest bar, and opens every chest: those of the slots, of the home and of the shop.</summary>
public sealed partial class ChestRewardsController(
    IUIController uiController,
    IChestController chestController,
    IStatsController statsController,
    IChestsAnalyticsController chestsAnalyticsController,
    IRewardsController rewardsController,
    IUIBlockerController uiBlockerController,
    ISaveStateController saveStateController,
    IPetsController petsController,
    IChestRewardsAnalyticsController chestRewardsAnalyticsController,
    IChestUnlockSlotsController chestUnlockSlotsController,
    IShopController shopController,
    IExperienceController experienceController,
    IAddressableResourcesProvider<IExperienceFaucetConfig> experienceFaucetConfigProvider,
    IRemoteConfigController remoteConfigController)
    : IChestRewardsController, IChestUnlockSlotsController.IChestUnlockSlotsCallbacks, IShopController.IProductHandler, IInitializable, IDisposable
{
    private const string CHEST_SOURCE = "chest";
    private static readonly Permille CLAIMING_REQUIREMENT = Permille.Whole;

    private ChestProgressUIHandle? _progressHandle;

    public void Initialize()
    {
        chestUnlockSlotsController.RegisterListener(this);
        shopController.RegisterRewardHandler(this);
    }

    public void Dispose()
    {
        chestUnlockSlotsController.UnregisterListener(this);
        shopController.UnregisterRewardHandler(this);
    }

    public IEnumerable<ChestProgressionStep> IncreaseChestProgression(GameId gameId, Permille increase)
    {
        // Read before the increase, as the first step has to start where the bar stood.
        var current = chestController.GetChestProgression().CurrentValue;
        var total = chestController.IncreaseChestProgressionForGames(increase);
        var steps = new List<ChestProgressionStep>();
        // Each pass covers one bar. From 800 with a total of 1300, the first step runs from 800 to
        // 1000 and gains a chest, the second from 0 to 300; then the total is -700 and the loop
        // ends. A total of exactly 1000 leads to a second pass from 0 to 0, which the last check
        // drops.
        for (; total >= default(Permille); total -= CLAIMING_REQUIREMENT, current = default)
        {
            var step = new ChestProgressionStep(current, total < CLAIMING_REQUIREMENT ? total : CLAIMING_REQUIREMENT, default);
            if (total >= CLAIMING_REQUIREMENT)
            {
                step.RewardChest = chestController.GainChest().ToOption();
                // Stores what remains after paying for this chest, 300 in the example, so the bar
                // is right even if the steps are never shown.
                chestController.SetProgressForGamesTo(total - CLAIMING_REQUIREMENT);
            }

            // A bar that was full already still pays out its chest.
            if (step.CurrentValue != step.IncreasedValue || step.RewardChest.HasValue) steps.Add(step);
        }

        return steps;
    }

    /// <summary>
    /// Plays the steps strictly one after another: bar, report, then the choice for the chest if
    /// the step has one. Progress and chests were booked before, so nothing here changes the bar's
    /// value.
    /// </summary>
    public async Task ShowChestRewardProgress(IEnumerable<ChestProgressionStep> chestProgresssion, float openingDelay, string source,
        CancellationToken ct)
    {
        foreach (var step in chestProgresssion)
        {
            _progressHandle = new ChestProgressUIHandle(step, openingDelay);
            // Not awaited itself; the handle tells when the bar is gone, and only then does the
            // next part begin.
            uiController.ShowUI(_progressHandle, ct).Forget();
            await _progressHandle.WaitUntilHide(ct);
            int claimed = saveStateController.GetCurrentState().StatsSaveState.Match(static stats => stats.ChestsClaimedCount, static () => 0);
            chestRewardsAnalyticsController.SendProgressShow(step.CurrentValue, step.IncreasedValue, claimed, step.RewardChest.HasValue);
            foreach (var chest in step.RewardChest)
                await chestUnlockSlotsController.OpenUIForChoice(chest.ChestId, chest.ConfigType, source, ct);
        }
    }

    /// <summary>
    /// Opens without the chest animation. The given actions run after the opening is counted.
    /// </summary>
    public Task<Option<IRewardConfig>> OpenHiddenChest(ChestId chestId, CancellationToken ct, IReadOnlyList<Action> preclaimActions) =>
        OpenChest(preclaimActions, false, ct);

    /// <summary>
    /// Draws and loads but claims nothing. The reward's config is released on return, and the
    /// result is empty when nothing could be drawn.
    /// </summary>
    public async Task<Option<IRewardHandler>> RollChestReward(IChestConfig chestConfig, CancellationToken ct)
    {
        foreach (var rolled in await RollRewardFromChest(chestConfig, ct))
            using (rolled)
                foreach (var reward in rolled.Asset)
                {
                    var loaded = await rewardsController.LoadRewardHandler(reward, ct);
                    // Has to happen before the next roll, or two chests of one batch could hold
                    // the same hat or pet.
                    foreach (var handler in loaded) NoteUnclaimed(reward, handler);
                    return loaded;
                }

        return default;
    }

    /// <summary>
    /// Returns the experience steps that GainExperience leaves in the local variable while the
    /// chest opens; if it does not open, they stay empty. The actions run in this order: count of
    /// openings, those of the caller, experience, removal of the chest.
    /// </summary>
    public async Task<IEnumerable<ExperienceAdditionStep>> ChestClaimedSuccessfully(
        ChestId chestId, IReadOnlyList<Action> preClaimActions, bool showChestAnimation, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // Fetched beforehand, because the actions are synchronous and cannot wait for it.
        var faucet = await experienceFaucetConfigProvider.Get(ct);
        IEnumerable<ExperienceAdditionStep> steps = [];
        await PrepareOpenChestWithPreclaimActions(chestId, [.. preClaimActions, GainExperience], showChestAnimation, ct);
        return steps;

        void GainExperience()
        {
            // Without a faucet config no experience is added, and the chest opens all the same.
            foreach (var amounts in faucet) steps = experienceController.AddExperience(amounts.ObtainNormalItem, ExperienceSource.CHEST_OPENING);
        }
    }

    public bool HandlesProduct(IIAPProduct product) => product is IChestShopProductConfig;

    /// <summary>
    /// Returns a loaded handler that is not claimed yet; a product that is no chest gives an empty
    /// option.
    /// </summary>
    public async Task<Option<IRewardHandler>> Handle(IIAPProduct product, CancellationToken ct) =>
        product is IChestShopProductConfig chest ? await RollChestReward(chest.ChestConfig, ct) : default;

    /// <summary>The chest leaves the list of undecided ones only when there is a reward. Last, as it writes the save at once.</summary>
    private Task<Option<IRewardConfig>> PrepareOpenChestWithPreclaimActions(
        ChestId chestId, IReadOnlyList<Action> preclaimActions, bool showChestAnimation, CancellationToken ct) =>
        OpenChest([.. preclaimActions, () => chestController.RemoveChest(chestId)], showChestAnimation, ct);

    /// <summary>
    /// The reward, the end of the chest and all that comes with it are stored as one. From then on the chest is open, also when its
    /// reward cannot be shown.
    /// </summary>
    private async Task<Option<IRewardConfig>> OpenChest(IReadOnlyList<Action> preclaimActions, bool showChestAnimation, CancellationToken ct)
    {
        // Held until the method returns, through the roll, the claim and any animation.
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // Set by the callback alone. It separates a chest that is merely being tried from one that
        // is used up.
        bool isOpen = false;
        foreach (var rolled in await RollChestContent(ct))
        {
            using (rolled)
            {
                foreach (var reward in rolled.Asset)
                {
                    // Errors are swallowed only after the callback has run. Before that they reach
                    // the caller, and no action has touched the chest.
                    try { await rewardsController.ClaimReward(reward, CHEST_SOURCE, showChestAnimation, ct, GiveUpChest); }
                    catch (Exception error) when (isOpen && !ct.IsCancellationRequested)
                    {
                        Log.Error(error, "The reward of an open chest cannot be shown");
                    }
                    // If the claim came back without calling GiveUpChest, the chest counts as
                    // unopened and the result is empty.
                    if (isOpen) return reward.ToOption();
                }
            }
        }

        return default;

        void GiveUpChest()
        {
            // Set before the actions, so that the chest counts as open even if one of them fails.
            isOpen = true;
            foreach (var action in preclaimActions.Prepend(CountOpening))
            {
                // Each action is caught on its own: a failing one must not keep the later ones
                // from running, above all the removal of the chest, which comes last.
                try { action(); }
                catch (Exception error) { Log.Error(error, "What comes with an open chest"); }
            }
        }
    }

    /// <summary>
    /// Reports the number that the increase returns, so the count has to be raised first.
    /// </summary>
    private void CountOpening() => chestsAnalyticsController.SendChestOpened(statsController.IncreaseOpenedChestsCount());
}
