/*
 * Binds ItemInventoryUIController as a single instance, so whoever asks for it shares the same
 * drawer state.
 */
namespace Quandrel.Home.ItemInventoryUI;

using Quandrel.Runtime;

/// <summary>Binds the drawer.</summary>
public sealed class ItemInventoryInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ItemInventoryUIController>();
}
