/*
 * Binds the provider of the item list together with the controller that searches it.
 */
namespace Quandrel.Application.Items;

using Quandrel.Runtime;

/// <summary>Binds the items.</summary>
public sealed class ItemsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<ItemsResourcesProvider>();
        bindings.BindSingle<ItemsController>();
    }
}
