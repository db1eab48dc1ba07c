namespace Quandrel.Shared.SceneEngines;

using Quandrel.Runtime;

/// <summary>Binds the search for a game's scene-side parts.</summary>
public sealed class SceneEnginesInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<SceneEnginesController>();
}
