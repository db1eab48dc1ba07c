namespace Quandrel.Application.FirebaseSDK.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the console's page for remote values, and lets those that are kept on this computer come first. Install it last.</summary>
public sealed class FirebaseSDKCheatsInstaller : CheatsInstallerBase<FirebaseSDKCheatsInstaller>
{
    protected override void InstallCheatBindings(Bindings bindings)
    {
        bindings.BindSingle<FirebaseSDKCheatsOverrides>();
        bindings.BindSingle<OverriddenRemoteConfigController>();
        bindings.BindSingle<FirebaseSDKCheatsController>();
    }
}
