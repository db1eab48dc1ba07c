/*
 * Registers the controller, its analytics and the config provider as singles. Reward handlers come
 * from a factory instead, because each needs its own reward config, known only at run time.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.BoostTokens.Analytics;
using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Runtime;

/// <summary>Binds the boost tokens.</summary>
public sealed class BoostTokensInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<BoostTokensController>();
        bindings.BindSingle<BoostTokensAnalyticsController>();
        bindings.BindSingle<BoostTokensConfig.Provider>();
        bindings.BindFactory<IBoostTokensRewardConfig, BoostTokensShopRewardHandler, BoostTokensShopRewardHandler.Factory>(static make => new(make));
    }
}
