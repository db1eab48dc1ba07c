/*
 * Registers the unlocking controller together with the provider through which it finds authored
 * unlock orders by their label.
 */
namespace Quandrel.Application.GameUnlocking;

using Quandrel.Runtime;

/// <summary>Binds game unlocking.</summary>
public sealed class GameUnlockingInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<GameUnlockingController>();
        bindings.BindSingle<GameUnlockOrderConfigProvider>();
    }
}
