namespace Quandrel.Application.FacebookSDK;

using Quandrel.Runtime;

/// <summary>Binds the way to the social service.</summary>
public sealed class FacebookSDKInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<FacebookSDKController>();
}
