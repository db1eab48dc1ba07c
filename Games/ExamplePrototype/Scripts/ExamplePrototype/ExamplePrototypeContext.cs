namespace Quandrel.ExamplePrototype;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>All the code that a prototype needs: its name, and the host that plays its scenes.</summary>
public sealed class ExamplePrototypeContext : GameContext
{
    public override GameId GameId => new("exampleprototype");

    public override string DisplayName => "Example Prototype";

    public override string ShortCode => "ep";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<ExamplePrototypeInstaller>();
}
