namespace Quandrel.Application.LoadingScreen;

using Quandrel.Application.GameInitialization;

/// <summary>Covers the display while games are built and taken down.</summary>
public interface ILoadingScreenController
{
    Task ShowLoadingScreen(LoadingScreenType type, CancellationToken ct);

    Task HideLoadingScreen(CancellationToken ct);

    /// <summary>There at once, without any movement.</summary>
    void EnforceLoadingScreen();

    /// <summary>Its picture and its name stand on the screen from now on.</summary>
    Task Announce(IGameInfo game, CancellationToken ct) => Task.CompletedTask;
}
