namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Application.Platform;
using Quandrel.Runtime;

/// <summary>Binds the wrapper that lets only the most essential events through, on services that keep nothing.</summary>
public sealed class FirebaseSDKInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SilentAnalyticsService>();
        bindings.BindSingle<SilentRemoteConfigService>();
        bindings.BindSingle<ProtoFirebaseSDKController>();
    }
}
