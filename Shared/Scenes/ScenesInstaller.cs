/*
 * Binds ScenesController together with the scene engines' installer, since its constructor asks
 * for an ISceneEnginesController.
 */
namespace Quandrel.Shared.Scenes;

using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;

/// <summary>Binds the loading of game scenes.</summary>
public sealed class ScenesInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<SceneEnginesInstaller>();
        bindings.BindSingle<ScenesController>();
    }
}
