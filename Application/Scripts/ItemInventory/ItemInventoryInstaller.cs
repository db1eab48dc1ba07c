/*
 * Binds one inventory controller, which holds the counts that its users share.
 */
namespace Quandrel.Application.ItemInventory;

using Quandrel.Runtime;

/// <summary>Binds the item inventory.</summary>
public sealed class ItemInventoryInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ItemInventoryController>();
}
