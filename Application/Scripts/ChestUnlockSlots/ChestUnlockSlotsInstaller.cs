/*
 * Binds the slots controller, its analytics and its config provider once each. Binding loads no
 * slots; that waits for the call of SetupController.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Runtime;

/// <summary>Binds the timed slots for chests.</summary>
public sealed class ChestUnlockSlotsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<ChestUnlockSlotsController>();
        bindings.BindSingle<ChestUnlockSlotsAnalyticsController>();
        bindings.BindSingle<ChestUnlockSlotsConfigProvider>();
    }
}
