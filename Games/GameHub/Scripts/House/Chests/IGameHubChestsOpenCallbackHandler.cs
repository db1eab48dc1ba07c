namespace Quandrel.GameHub.House.Chests;

/// <summary>Somebody who has something to do after a chest was opened.</summary>
public interface IGameHubChestsOpenCallbackHandler
{
    Task HandleAfterChestOpen(CancellationToken ct);
}
