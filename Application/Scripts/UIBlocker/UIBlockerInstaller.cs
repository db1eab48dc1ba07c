/*
 * Binds UIBlockerController as a single instance, since the held blocks live in its list.
 */
namespace Quandrel.Application.UIBlocker;

using Quandrel.Runtime;

/// <summary>Binds the input blocker.</summary>
public sealed class UIBlockerInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<UIBlockerController>();
}
