namespace Quandrel.Shared.Camera;

using Quandrel.Runtime;

/// <summary>Binds the camera stack; needs the scene engines.</summary>
public sealed class CameraInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<CameraController>();
}
