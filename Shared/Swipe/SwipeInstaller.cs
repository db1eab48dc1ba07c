namespace Quandrel.Shared.Swipe;

using Quandrel.Runtime;

/// <summary>Binds the swipe control of a game.</summary>
public sealed class SwipeInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<SwipeController>();
}
