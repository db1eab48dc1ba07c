namespace Quandrel.Shared.Rounds;

/// <summary>What the player made of the offer to double a prize.</summary>
public enum OfferResult
{
    None = 0,
    Skipped = 1,
    Watched = 2,
    WatchError = 3,
}
