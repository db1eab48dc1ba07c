/*
 * Binds the ads controller as a single, so that its ADLoaded is shared.
 */
namespace Quandrel.TitanDash.Ads;

using Quandrel.Runtime;

/// <summary>Binds the game's offers.</summary>
public sealed class TitanDashAdsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<TitanDashAdsController>();
}
