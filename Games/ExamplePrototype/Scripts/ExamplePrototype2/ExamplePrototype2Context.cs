namespace Quandrel.ExamplePrototype2;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>The same with proper ends: its levels show what was won or lost before they go.</summary>
public sealed class ExamplePrototype2Context : GameContext
{
    public override GameId GameId => new("exampleprototype2");

    public override string DisplayName => "Example Prototype2";

    public override string ShortCode => "ep2";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<ExamplePrototype2Installer>();
}
