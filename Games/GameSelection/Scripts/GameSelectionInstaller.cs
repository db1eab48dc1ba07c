/*
 * Installs the bindings for scene engines, camera and scenes, then binds GameSelectionController
 * itself; GameSelectionContext brings all of this in by installing this class.
 */
namespace Quandrel.GameSelection;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;

/// <summary>Binds the selection's services.</summary>
public sealed class GameSelectionInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<SceneEnginesInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<ScenesInstaller>();
        bindings.BindSingle<GameSelectionController>();
    }
}
