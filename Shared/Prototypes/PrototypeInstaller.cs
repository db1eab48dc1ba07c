namespace Quandrel.Prototype;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;

/// <summary>All that a prototype's context installs. Each has one of its own that adds nothing, until it needs more than scenes.</summary>
public abstract class PrototypeInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<SceneEnginesInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<ScenesInstaller>();
        bindings.BindSingle<PrototypeController>();
        bindings.BindSingle<PrototypeConfig.Provider>();
    }
}
