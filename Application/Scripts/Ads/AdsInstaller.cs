namespace Quandrel.Application.Ads;

using Quandrel.Application.Ads.Analytics;
using Quandrel.Application.Ads.Cheats;
using Quandrel.Application.Ads.SDK.Dummy;
using Quandrel.Runtime;

/// <summary>Binds the rewarded videos, on a network that shows none and rewards at once.</summary>
public sealed class AdsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<AdsCheatsInstaller>();
        bindings.BindSingle<AdsController>();
        bindings.BindSingle<AdsAnalyticsController>();
        bindings.BindSingle<DummySDKController>();
    }
}
