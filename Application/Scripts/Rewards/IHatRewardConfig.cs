/*
 * Gives a reference to the hat's asset, not the loaded hat.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.Hats;
using Quandrel.Runtime;

/// <summary>One hat.</summary>
public interface IHatRewardConfig : IRewardConfig
{
    AssetReference<HatConfig> HatConfig { get; }
}
