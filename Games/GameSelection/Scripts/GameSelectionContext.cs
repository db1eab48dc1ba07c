namespace Quandrel.GameSelection;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>The screen between all games, which is a game itself.</summary>
public sealed class GameSelectionContext : GameContext
{
    public override GameId GameId => new("gameselection");

    public override string DisplayName => "Game Selection";

    public override string ShortCode => "gs";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<GameSelectionInstaller>();
}
