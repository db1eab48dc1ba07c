/*
 * Registers TreeController through BindSingle, the only binding that the trees make here.
 */
namespace Quandrel.TimberFell.Trees;

using Quandrel.Runtime;

/// <summary>Binds the trees.</summary>
public sealed class TreeInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<TreeController>();
}
