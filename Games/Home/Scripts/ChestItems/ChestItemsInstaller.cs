namespace Quandrel.Home.ChestItems;

using Quandrel.Runtime;

/// <summary>Binds the chests that one walks into.</summary>
public sealed class ChestItemsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ChestItemsController>();
}
