namespace Quandrel.Application.AdsToken;

using Quandrel.Runtime;

/// <summary>Binds the count of upgrades to be had for videos.</summary>
public sealed class AdsTokenInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<AdsTokenController>();
}
