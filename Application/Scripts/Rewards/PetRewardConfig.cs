/*
 * Points to the pet by an asset reference, so the config itself does not hold the loaded pet.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Pets;
using Quandrel.Runtime;

/// <inheritdoc cref="IPetRewardConfig"/>
public sealed class PetRewardConfig : RewardConfig, IPetRewardConfig
{
    public required AssetReference<PetConfig> _petConfig;

    public AssetReference<PetConfig> PetConfig => _petConfig;
}
