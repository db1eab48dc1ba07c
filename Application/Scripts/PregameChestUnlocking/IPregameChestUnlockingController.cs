namespace Quandrel.Application.PregameChestUnlocking;

/// <summary>Offers the chests that were gained but never decided on.</summary>
public interface IPregameChestUnlockingController
{
    /// <summary>Ends when every chest was offered and the loading screen is back.</summary>
    Task HandleShowingAllPendingChests(CancellationToken ct);
}
