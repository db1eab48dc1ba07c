/*
 * Registers DraggableCameraController as a single binding, the only one the builder's view makes
 * here.
 */
namespace Quandrel.Home.DraggableCamera;

using Quandrel.Runtime;

/// <summary>Binds the builder's view.</summary>
public sealed class DraggableCameraInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<DraggableCameraController>();
}
