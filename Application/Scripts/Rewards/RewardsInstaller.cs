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
        bindings.BindSingle<RewardsController>();
        bindings.BindSingle<RewardsAnalyticsController>();
        bindings.BindFactory<ICompositeRewardConfig, CompositeRewardHandler>();
        bindings.BindFactory<IHatRewardConfig, HatRewardHandler>();
        bindings.BindFactory<IItemRewardConfig, ItemRewardHandler>();
        bindings.BindFactory<IPetRewardConfig, PetRewardHandler>();
        bindings.BindFactory<IPremiumCurrencyRewardConfig, PremiumCurrencyShopRewardHandler>();
        bindings.BindFactory<IGameUnlockRewardConfig, GameUnlockRewardHandler>();
        bindings.BindFactory<IChestRewardConfig, ChestRewardHandler>();
        bindings.BindFactory<ISoftCurrencyRewardConfig, SoftCurrencyRewardHandler>();
    }
}
