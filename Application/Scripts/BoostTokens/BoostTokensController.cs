/*
 * Publishes the boost token balance, whose real store is the save state: each change goes there as
 * a command, and the count is then read back. Spending checks the balance, shows the upsell popup
 * if it falls short, and checks again. Bought or won tokens come in through reward handlers, made
 * here, that call ClaimBoostTokenReward. Initialize has to run before the count can be relied on,
 * and Dispose takes back its registrations.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.AddressableResources;
using Quandrel.Application.BoostTokens.Analytics;
using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Application.BoostTokens.SaveState;
using Quandrel.Application.BoostTokens.Shop;
using Quandrel.Application.IAP;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.Shop.Analytics;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Keeps the boost tokens, spends them, and offers packs when there are too few.</summary>
public sealed partial class BoostTokensController(
    ISaveStateController saveStateController,
    IUIBlockerController uiBlockerController,
    IShopController shopController,
    IUIController uiController,
    IRewardsController rewardsController,
    IShopAnalyticsController shopAnalyticsController,
    IBoostTokensAnalyticsController boostTokensAnalyticsController,
    IAddressableResourcesProvider<IBoostTokensConfig> boostTokensConfigProvider,
    BoostTokensShopRewardHandler.Factory boostTokensShopRewardHandlerFactory,
    CancellationToken cancellationToken)
    : IBoostTokensController, IInitializable, IDisposable, BoostTokensUpsellPopupUIHandle.ICallbacks, IRewardsController.IHandlerProvider
{
    private const int FREE_TUTORIAL_TOKENS = 1;

    /// <summary>
    /// A copy of the saved balance for observers. It is set from the save state and not by
    /// arithmetic, so the two cannot drift apart through rounding or refused commands.
    /// </summary>
    private readonly ReactiveProperty<int> _tokensCount = new(0);
    private readonly CompositeDisposable _disposables = [];

    public ReadOnlyReactiveProperty<int> TokensCount => _tokensCount;

    public bool HasReceivedFreeTutorialTokens =>
        saveStateController.GetCurrentState().BoostTokens.Exists(static record => record.HasReceivedFreeTutorialTokens);

    /// <summary>
    /// The balance is read before the registrations, so whoever calls in through them already finds
    /// the saved count.
    /// </summary>
    public void Initialize()
    {
        UpdateTokensCountFromSaveState();
        shopController.RegisterRewardHandler(this);
        shopController.RegisterExtension(this);
        _disposables.Add(rewardsController.RegisterRewardHandlerProvider(this));
    }

    /// <summary>
    /// The shop's two registrations are undone by hand, the one for rewards through the disposable
    /// that it returned.
    /// </summary>
    public void Dispose()
    {
        shopController.UnregisterRewardHandler(this);
        shopController.UnregisterExtension(this);
        _disposables.Dispose();
    }

    /// <summary>
    /// With 2 tokens and a count of 5 the popup opens; a pack of 10 makes 12, the second check
    /// passes, and 7 remain. If the popup leaves the balance short, nothing is spent, the success
    /// commands do not run and the result is false.
    /// </summary>
    public async Task<bool> TryUseTokens(int count, IEnumerable<ISaveStateCommand> successCommands, string source, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // Read before the popup, so that every event of this use names the same game.
        var game = saveStateController.GetCurrentState().CurrentGame;
        bool wasPurchaseRequired = _tokensCount.Value < count;
        if (wasPurchaseRequired)
        {
            boostTokensAnalyticsController.SendUpsellBoostTokensOnUse(game, count, _tokensCount.Value, source);
            await UpsellFlow(ct);
            // The popup returns no result, so the save state is asked what the balance is now.
            UpdateTokensCountFromSaveState();
            // Success is judged by whether the balance covers the count, not by what happened in
            // the popup.
            boostTokensAnalyticsController.SendUpsellBoostTokensOnUseResult(game, count, _tokensCount.Value, source, _tokensCount.Value >= count);
        }

        if (_tokensCount.Value < count) return false;
        // The count is read back even when the command throws; the exception then goes on to the
        // caller, and no use is reported.
        try { saveStateController.ModifyState(new UseBoostTokensSaveStateCommand(count, successCommands), SerializationTime.NextFrame); }
        finally { UpdateTokensCountFromSaveState(); }

        boostTokensAnalyticsController.SendUseBoostTokens(game, count, _tokensCount.Value, source, wasPurchaseRequired);
        return true;
    }

    public void ClaimBoostTokenReward(IBoostTokensRewardConfig rewardConfig, string source, float rewardMultiplier)
    {
        var game = saveStateController.GetCurrentState().CurrentGame;
        saveStateController.ModifyState(new RewardBoostTokensSaveStateCommand(rewardConfig, rewardMultiplier), SerializationTime.NextFrame);
        UpdateTokensCountFromSaveState();
        boostTokensAnalyticsController.SendGetBoostTokens(game, rewardConfig.Amount, _tokensCount.Value, source);
    }

    /// <summary>
    /// The flag in the save state guards against a second gift. The token is recorded before the
    /// screen appears, so leaving during the flight does not lose it.
    /// </summary>
    public async Task<bool> TryProvideFreeTutorialTokens(ITweenedIconsTarget target, CancellationToken ct)
    {
        if (HasReceivedFreeTutorialTokens) return false;
        var game = saveStateController.GetCurrentState().CurrentGame;
        // With 4 tokens the screen counts from 4 to 5, while TokensCount stays at 4 until the
        // flight is over.
        int from = _tokensCount.Value, to = from + FREE_TUTORIAL_TOKENS;
        saveStateController.ModifyState(new ProvideFreeTutorialBoostTokensSaveStateCommand(FREE_TUTORIAL_TOKENS), SerializationTime.NextFrame);
        boostTokensAnalyticsController.SendGetFreeTutorialTokens(game, FREE_TUTORIAL_TOKENS, to);

        // The flight counts the counter up by itself; everybody else learns of the token when it has arrived.
        var handle = new BoostTokensFreeTutorialTokensUIHandle(target, from, to);
        // Not awaited, because the two waits on the handle below follow the screen in finer steps.
        uiController.ShowUI(handle, ct).Forget();
        try
        {
            await handle.WaitUntilHide(ct);
        }
        finally
        {
            UpdateTokensCountFromSaveState();       // also for whoever goes home in the middle of it
        }

        // The count is published at the first wait, but the caller goes on only after this second
        // one.
        await handle.WaitUntilHidden(ct);
        return true;
    }

    /// <summary>
    /// An empty option tells that the reward is not one of boost tokens.
    /// </summary>
    public Option<IRewardHandler> GetHandler(IRewardConfig rewardConfig) =>
        rewardConfig is BoostTokensRewardConfig config ? new(boostTokensShopRewardHandlerFactory(config)) : default;

    void BoostTokensUpsellPopupUIHandle.ICallbacks.OnStartPurchase(int amount) => shopAnalyticsController.SendStartPurchaseBoostTokens(amount);

    Task<PurchaseResult> BoostTokensUpsellPopupUIHandle.ICallbacks.OnPurchase(IIAPProduct product, CancellationToken ct) =>
        shopController.TryPurchaseProduct(product, ct);

    Task BoostTokensUpsellPopupUIHandle.ICallbacks.PurchaseStatusUpdated(PurchaseResult result, CancellationToken ct) =>
        uiController.ShowUI(new PurchaseStatusInfoUIHandle(result), ct);

    private async Task UpsellFlow(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // The option yields one config or none; without one no popup opens, and the caller's
        // second check decides.
        foreach (var config in await boostTokensConfigProvider.Get(ct))
        {
            await uiController.ShowUI(new BoostTokensUpsellPopupUIHandle(
                CreateShopProductItem(config.SmallShopProduct), CreateShopProductItem(config.MediumShopProduct),
                CreateShopProductItem(config.LargeShopProduct), this), ct);
        }
    }

    /// <summary>
    /// A player without a record has 0 tokens. Setting an equal value notifies nobody, so calling
    /// this once too often does no harm.
    /// </summary>
    private void UpdateTokensCountFromSaveState() =>
        _tokensCount.Value = saveStateController.GetCurrentState().BoostTokens.Match(static record => record.TokenCount, static () => 0);
}
