namespace Quandrel.ExampleGame;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A game with everything of its own and nothing to do: controller, screen, record and scene, to begin a new one from.</summary>
public sealed class ExampleGameContext : GameContext
{
    public override GameId GameId => ExampleGameConstants.GAME_ID;

    public override string DisplayName => "Example Game";

    public override string ShortCode => "eg";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<ExampleGameInstaller>();
}
