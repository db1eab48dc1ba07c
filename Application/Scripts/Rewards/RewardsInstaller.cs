/*
 * Registers the rewards controller, the analytics controller and one factory for each kind of
 * reward that RewardsController knows by itself. Another built-in kind needs a binding here, a
 * factory parameter in RewardsController and an arm in its switch.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Rewards.Chest;
using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Runtime;

/// <summary>Binds the rewards and every kind of handler.</summary>
public sealed class RewardsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        // Providers are kept in a list inside this object, so whoever registers one and whoever
        // claims rewards must share the instance.
        bindings.BindSingle<RewardsController>();
        bindings.BindSingle<RewardsAnalyticsController>();
        // The lambda wraps the make function it is given in the delegate type that
        // RewardsController takes in its constructor.
        bindings.BindFactory<ICompositeRewardConfig, CompositeRewardHandler, CompositeRewardHandler.Factory>(static make => new(make));
        bindings.BindFactory<IHatRewardConfig, HatRewardHandler, HatRewardHandler.Factory>(static make => new(make));
        bindings.BindFactory<IItemRewardConfig, ItemRewardHandler, ItemRewardHandler.Factory>(static make => new(make));
        bindings.BindFactory<IPetRewardConfig, PetRewardHandler, PetRewardHandler.Factory>(static make => new(make));
        bindings.BindFactory<IPremiumCurrencyRewardConfig, PremiumCurrencyShopRewardHandler, PremiumCurrencyShopRewardHandler.Factory>(
            static make => new(make));
        bindings.BindFactory<IGameUnlockRewardConfig, GameUnlockRewardHandler, GameUnlockRewardHandler.Factory>(static make => new(make));
        bindings.BindFactory<IChestRewardConfig, ChestRewardHandler, ChestRewardHandler.Factory>(static make => new(make));
        bindings.BindFactory<ISoftCurrencyRewardConfig, SoftCurrencyRewardHandler, SoftCurrencyRewardHandler.Factory>(static make => new(make));
    }
}
