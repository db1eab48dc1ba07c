/*
 * Registers UIController through BindSingle with the bindings it is given.
 */
namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Binds the screen controller.</summary>
public sealed class UIInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<UIController>();
}
