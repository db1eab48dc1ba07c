namespace Quandrel.Application.GameArrivals;

/// <summary>Tells players of games that were not there the last time.</summary>
public interface IGameArrivalsController
{
    /// <summary>Shows each game that is new in the house, if the player has the level for it already; the others come with their level.</summary>
    Task AnnounceNewGames(CancellationToken ct);
}
