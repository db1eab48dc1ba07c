namespace Quandrel.TimberFell.LevelTransition;

using Quandrel.Runtime;

/// <summary>Binds the rides between the levels.</summary>
public sealed class LevelTransitionInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<LevelTransitionController>();
}
