namespace Quandrel.GameHub.House.Chests;

/// <summary>Shows the player's waiting chests in the house and lets them be opened there.</summary>
public interface IGameHubChestsController
{
    bool HasAnySpawnedChests { get; }

    void SetupAfterSceneLoad(IGameHubEngine gameHubEngine);

    void RegisterChestOpenCallbackHandler(IGameHubChestsOpenCallbackHandler handler);

    Task OpenOverlayUIAndWaitUntilShown(CancellationToken ct);

    /// <summary>Presents the chests that the player has not seen yet.</summary>
    Task TrySpawnPendingChests(IGameHubEngine gameHubEngine, CancellationToken ct);

    Task WaitUntilAnyChestIsSelected(CancellationToken ct);

    Task TryShowFirstChestTutorial(CancellationToken ct);
}
