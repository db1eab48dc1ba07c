namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Application.FirebaseSDK.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the wrapper that lets only the most essential events through.</summary>
public sealed class FirebaseSDKInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<ProtoFirebaseSDKController>();
        bindings.Install<FirebaseSDKCheatsInstaller>();
    }
}
