/*
 * Gives a reference to the pet's asset, not the loaded pet.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Pets;
using Quandrel.Runtime;

/// <summary>One pet.</summary>
public interface IPetRewardConfig : IRewardConfig
{
    AssetReference<PetConfig> PetConfig { get; }
}
