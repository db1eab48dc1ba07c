namespace Quandrel.Application.FacebookSDK;

using Quandrel.Application.Platform;
using Quandrel.Runtime;

/// <summary>Binds the social service, on one that keeps nothing.</summary>
public sealed class FacebookSDKInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SilentSocialService>();
        bindings.BindSingle<FacebookSDKController>();
    }
}
