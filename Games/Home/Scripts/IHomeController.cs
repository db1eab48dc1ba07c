namespace Quandrel.Home;

using Quandrel.Application.GameInitialization;

/// <summary>The run of the home.</summary>
public interface IHomeController : IGameController
{
    /// <summary>To be called before the run: a later one is never called.</summary>
    void RegisterHomeSceneLoadedHandler(IHomeSceneLoadedHandler handler);

    /// <summary>Ends the run. Of several wishes the last one counts.</summary>
    void ExitToGame(GameId gameId);
}
