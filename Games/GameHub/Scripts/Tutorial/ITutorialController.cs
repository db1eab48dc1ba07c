namespace Quandrel.GameHub.Tutorial;

using Quandrel.GameHub.House;

/// <summary>Leads a new player through the house, one step after the other.</summary>
public interface ITutorialController
{
    /// <summary>The player is on the way to a chest and buys nothing meanwhile.</summary>
    bool IsInFirstChestTutorial { get; }

    /// <summary>Ends when the player has done all that is asked of him now.</summary>
    Task TryShowTutorialsOnEntry(IHouseState houseState, IGameHubEngine engine, CancellationToken ct);
}
