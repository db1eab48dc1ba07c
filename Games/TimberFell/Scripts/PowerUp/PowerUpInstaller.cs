/*
 * Registers PowerUpController as a single binding, so that its users share one instance.
 */
namespace Quandrel.TimberFell.PowerUp;

using Quandrel.Runtime;

/// <summary>Binds the boosts.</summary>
public sealed class PowerUpInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<PowerUpController>();
}
