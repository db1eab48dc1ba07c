/*
 * Turns a reward config into a handler and can take that handler through its whole life.
 * FindHandler tries the built-in kinds and then the registered providers; LoadRewardHandler loads
 * what was found and leaves claiming, showing and disposing to the caller. ClaimReward does all of
 * it: load, claim, chest animation if wanted, show, dispose. The steps must keep this order, as
 * RewardHandler only logs a call made in the wrong state and does nothing.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Rewards.Chest;
using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Finds who grants a reward: the kinds that are built in, then those that features have added.</summary>
public sealed class RewardsController(
    IUIBlockerController uiBlockerController,
    CompositeRewardHandler.Factory compositeRewardHandlerFactory,
    ItemRewardHandler.Factory itemRewardHandlerFactory,
    HatRewardHandler.Factory hatRewardHandlerFactory,
    PetRewardHandler.Factory petRewardHandlerFactory,
    PremiumCurrencyShopRewardHandler.Factory premiumCurrencyRewardHandlerFactory,
    SoftCurrencyRewardHandler.Factory softCurrencyRewardHandlerFactory,
    ChestRewardHandler.Factory chestRewardHandlerFactory,
    GameUnlockRewardHandler.Factory gameUnlockRewardHandlerFactory,
    IUIController uiController,
    ISaveStateController saveStateController) : IRewardsController
{
    /// <summary>
    /// Asked in the order of registration; the first that returns a handler wins.
    /// </summary>
    private readonly List<IRewardsController.IHandlerProvider> _handlerProviders = [];

    public async Task<Option<IRewardHandler>> LoadRewardHandler(IRewardConfig rewardConfig, CancellationToken ct)
    {
        var found = FindHandler(rewardConfig);
        // The Option yields one handler or none, so an unknown reward skips the loop and the empty
        // Option is returned.
        foreach (var handler in found)
        {
            try { await handler.Load(ct); }
            catch
            {
                // The caller never gets a handler whose loading failed or was cancelled, so it has
                // to be disposed here.
                handler.Dispose();
                throw;
            }
        }

        return found;
    }

    public async Task ClaimReward(
        IRewardConfig rewardConfig, string source, bool showChestOpeningAnimation, CancellationToken ct, Action? giveUp = null)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        // If nothing handles the config, or loading throws, giveUp is never called: the player
        // pays only after a stored claim.
        foreach (var handler in await LoadRewardHandler(rewardConfig, ct))
        {
            using (handler)
            {
                // False means that nothing was stored, so there is nothing to show; the using
                // still disposes the handler.
                if (!handler.TryClaim(source, saveStateController, giveUp)) return;
                if (showChestOpeningAnimation)
                    await uiController.ShowUI(new ChestPurchaseUIHandle(ChestPurchaseUIHandle.ChestAnimationType.Common), ct);
                await handler.Show(ct);
            }
        }
    }

    public IRewardsController.IHandlerProviderRegistration RegisterRewardHandlerProvider(IRewardsController.IHandlerProvider provider)
    {
        _handlerProviders.Add(provider);
        // The provider is asked until this registration is disposed.
        return new HandlerProviderRegistration(this, provider);
    }

    private Option<IRewardHandler> FindHandler(IRewardConfig rewardConfig)
    {
        // The first matching arm wins, so a config with two of these interfaces gets the upper
        // one, and a provider cannot replace a built-in kind.
        IRewardHandler? handler = rewardConfig switch
        {
            ICompositeRewardConfig config => compositeRewardHandlerFactory(config),
            IItemRewardConfig config => itemRewardHandlerFactory(config),
            IHatRewardConfig config => hatRewardHandlerFactory(config),
            IPetRewardConfig config => petRewardHandlerFactory(config),
            IPremiumCurrencyRewardConfig config => premiumCurrencyRewardHandlerFactory(config),
            ISoftCurrencyRewardConfig config => softCurrencyRewardHandlerFactory(config),
            IChestRewardConfig config => chestRewardHandlerFactory(config),
            IGameUnlockRewardConfig config => gameUnlockRewardHandlerFactory(config),
            _ => null,
        };
        if (handler is not null) return handler.ToOption();
        foreach (var provider in _handlerProviders)
            if (provider.GetHandler(rewardConfig) is { HasValue: true } provided) return provided;
        Log.Warning($"No reward handler was found for {rewardConfig}");
        return default;
    }

    private sealed class HandlerProviderRegistration(RewardsController controller, IRewardsController.IHandlerProvider provider)
        : IRewardsController.IHandlerProviderRegistration
    {
        public void Dispose() => controller._handlerProviders.Remove(provider);
    }
}
