namespace Quandrel.Application.LoadingScreen;

/// <summary>Covers the display while games are built and taken down.</summary>
public interface ILoadingScreenController
{
    Task ShowLoadingScreen(LoadingScreenType type, CancellationToken ct);

    Task HideLoadingScreen(CancellationToken ct);

    /// <summary>There at once, without any movement.</summary>
    void EnforceLoadingScreen();
}
