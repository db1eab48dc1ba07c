namespace Quandrel.GameSelection.UI;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A place of its own on the screen for one game.</summary>
public sealed class BigGameButton : Component
{
    public required Button _button;
    public required GameId _gameContext;

    public GameId GameId => _gameContext;

    public Button Button => _button;
}
