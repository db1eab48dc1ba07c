namespace Quandrel.Application.ChestRewards;

using Quandrel.Application.ChestRewards.Analytics;
using Quandrel.Runtime;

/// <summary>Binds the chest bar and the opening of chests.</summary>
public sealed class ChestRewardsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<ChestRewardsController>();
        bindings.BindSingle<ChestRewardsAnalyticsController>();
    }
}
