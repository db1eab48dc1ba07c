namespace Quandrel.Application.Rewards;

/// <summary>Brings one reward to the player: load, claim, show, dispose, in this order and each once.</summary>
public interface IRewardHandler : IDisposable
{
    RewardHandlerState State { get; }

    Task Load(CancellationToken ct);

    /// <summary>Stores the reward. From here on it is the player's, whether it is shown or not.</summary>
    void Claim(string source);

    /// <summary>Ends when the player has seen the reward.</summary>
    Task Show(CancellationToken ct);
}
