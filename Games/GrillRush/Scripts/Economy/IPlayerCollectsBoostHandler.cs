namespace Quandrel.GrillRush.Economy;

/// <summary>Asked when the player walks into a boost that lies on the floor.</summary>
public interface IPlayerCollectsBoostHandler
{
    /// <summary>True when it was taken.</summary>
    Task<bool> PlayerCollectedBoost(float multiplier, string boosterType, CancellationToken ct);
}
