namespace Quandrel.Application.IAP;

using Quandrel.Application.IAP.Analytics;
using Quandrel.Application.IAP.LocalStore;
using Quandrel.Runtime;

/// <summary>Binds purchases, on a store that gives everything for free.</summary>
public sealed class IAPInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<LocalStoreService>();
        bindings.BindSingle<IAPController>();
        bindings.BindSingle<IAPAnalyticsController>();
    }
}
