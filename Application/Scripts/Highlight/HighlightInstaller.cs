/*
 * Binds a single HighlightController, whose list of open highlights its users have to share.
 */
namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>Binds the highlight service.</summary>
public sealed class HighlightInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<HighlightController>();
}
