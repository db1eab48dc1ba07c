namespace Quandrel.Application.DeferredDeepLink;

using Quandrel.Runtime;

/// <summary>Binds the search for the link with which the game was installed.</summary>
public sealed class DeferredDeepLinkInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<DeferredDeepLinkController>();
}
