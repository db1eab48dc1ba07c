/*
 * Installs the scene engines' bindings along with the controller, whose constructor asks for an
 * ISceneEnginesController.
 */
namespace Quandrel.Shared.Camera;

using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;

/// <summary>Binds the camera stack.</summary>
public sealed class CameraInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<SceneEnginesInstaller>();
        bindings.BindSingle<CameraController>();
    }
}
