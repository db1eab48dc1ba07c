namespace Quandrel.Application.Rewards;

using Quandrel.Utils;

/// <summary>Turns reward configs into what the player receives.</summary>
public interface IRewardsController
{
    /// <summary>A loaded handler, which belongs to the caller; absent when nobody knows this kind of reward.</summary>
    Task<Option<IRewardHandler>> LoadRewardHandler(IRewardConfig rewardConfig, CancellationToken ct);

    /// <summary>Loads, stores and shows a reward in one go.</summary>
    /// <param name="giveUp">Stores what is given up for the reward. Runs once that is the player's, and in the same write.</param>
    Task ClaimReward(IRewardConfig rewardConfig, string source, bool showChestOpeningAnimation, CancellationToken ct, Action? giveUp = null);

    /// <summary>Adds a kind of reward; disposing the result takes it out again.</summary>
    IHandlerProviderRegistration RegisterRewardHandlerProvider(IHandlerProvider provider);

    /// <summary>A feature that brings a reward kind of its own.</summary>
    public interface IHandlerProvider
    {
        /// <summary>A new handler, not yet loaded, if the config is of this feature's kind.</summary>
        Option<IRewardHandler> GetHandler(IRewardConfig rewardConfig);
    }

    /// <summary>Holds a provider in its place.</summary>
    public interface IHandlerProviderRegistration : IDisposable;
}
