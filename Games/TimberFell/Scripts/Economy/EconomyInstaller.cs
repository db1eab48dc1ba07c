/*
 * Registers EconomyController with a single binding for the classes that use the economy.
 */
namespace Quandrel.TimberFell.Economy;

using Quandrel.Runtime;

/// <summary>Binds the game's economy.</summary>
public sealed class EconomyInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<EconomyController>();
}
