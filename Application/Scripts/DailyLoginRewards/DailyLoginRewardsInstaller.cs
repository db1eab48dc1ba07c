/*
 * Registers the daily rewards controller, its analytics and its config provider as single
 * bindings, and installs the cheat page through its own installer. The controller receives the
 * other two through its constructor.
 */
namespace Quandrel.Application.DailyLoginRewards;

using Quandrel.Application.DailyLoginRewards.Analytics;
using Quandrel.Application.DailyLoginRewards.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the daily rewards.</summary>
public sealed class DailyLoginRewardsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<DailyLoginRewardsCheatsInstaller>();
        bindings.BindSingle<DailyLoginRewardsAnalyticsController>();
        bindings.BindSingle<DailyLoginRewardsController>();
        bindings.BindSingle<DailyLoginRewardsConfigProvider>();
    }
}
