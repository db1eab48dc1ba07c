namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.TweenedIcons;
using R3;

/// <summary>The tokens that switch on the boosts of the games.</summary>
public interface IBoostTokensController : IShopController.IExtension
{
    ReadOnlyReactiveProperty<int> TokensCount { get; }

    bool HasReceivedFreeTutorialTokens { get; }

    /// <summary>Takes tokens and stores what they pay for in one write; offers packs once when there are too few.</summary>
    Task<bool> TryUseTokens(int count, IEnumerable<ISaveStateCommand> successCommands, string source, CancellationToken ct);

    void ClaimBoostTokenReward(IBoostTokensRewardConfig rewardConfig, string source, float rewardMultiplier);

    /// <summary>Gives the one free token, which flies into the counter. False when it was given before.</summary>
    Task<bool> TryProvideFreeTutorialTokens(ITweenedIconsTarget target, CancellationToken ct);
}
