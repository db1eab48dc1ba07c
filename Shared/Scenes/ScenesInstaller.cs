namespace Quandrel.Shared.Scenes;

using Quandrel.Runtime;

/// <summary>Binds the loading of game scenes; needs the scene engines.</summary>
public sealed class ScenesInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ScenesController>();
}
