namespace Quandrel.Shared.MultiplyRewardsByAd;

using Quandrel.Runtime;

/// <summary>Binds the offer to double a game's rewards.</summary>
public sealed class MultiplyRewardsByAdInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<MultiplyRewardsByAdController>();
}
