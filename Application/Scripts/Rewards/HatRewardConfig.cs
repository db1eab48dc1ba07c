/*
 * Points to the hat by an asset reference, which the handler loads when the reward is loaded.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Hats;
using Quandrel.Runtime;

/// <inheritdoc cref="IHatRewardConfig"/>
public sealed class HatRewardConfig : RewardConfig, IHatRewardConfig
{
    public required AssetReference<HatConfig> _hatConfig;

    public AssetReference<HatConfig> HatConfig => _hatConfig;
}
