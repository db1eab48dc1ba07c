/*
 * Binds the controller, whose constructor asks for the services that it uses.
 */
namespace Quandrel.ExampleGame;

using Quandrel.Runtime;

/// <summary>Binds the game's only service.</summary>
public sealed class ExampleGameInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ExampleGameController>();
}
