namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Runtime;

/// <summary>Binds the wrapper that lets only the most essential events through.</summary>
public sealed class FirebaseSDKInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ProtoFirebaseSDKController>();
}
