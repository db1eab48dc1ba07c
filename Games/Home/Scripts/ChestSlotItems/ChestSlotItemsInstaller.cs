/*
 * Binds ChestSlotItemsController, which ties the home's pedestals to the chest slots.
 */
namespace Quandrel.Home.ChestSlotItems;

using Quandrel.Runtime;

public sealed class ChestSlotItemsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ChestSlotItemsController>();
}
