/*
 * Hands the level-up screen all it works with: the level, its rewards, and the controllers through
 * which the slots find configs and visuals. LevelUpRewardsController creates one for each showing,
 * and LevelUpRewardsUIRoot reads from it; its properties cannot be set again after construction.
 */
namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.UI;

/// <summary>Celebrates a new player level.</summary>
public sealed class LevelUpRewardsUIHandle(
    int level,
    LevelUpRewardUIPackage levelUpRewards,
    IItemsController itemsController,
    IHatsController hatsController,
    IPetsController petsController) : UIHandle
{
    public override string AddressableKey => "LevelUpRewardsUI";

    public override bool IsBlockingLowerUI => true;

    public int Level { get; } = level;
    public LevelUpRewardUIPackage LevelUpRewards { get; } = levelUpRewards;
    public IItemsController ItemsController { get; } = itemsController;
    public IHatsController HatsController { get; } = hatsController;
    public IPetsController PetsController { get; } = petsController;
}
