namespace Quandrel.Application.GameFlow;

using Quandrel.Runtime;

/// <summary>Binds the rules of the first-time flow.</summary>
public sealed class GameFlowInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<GameFlowController>();
}
