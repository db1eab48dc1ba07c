/*
 * Carries what one level gives from LevelUpRewardsController to the level-up screen. Lists default
 * to empty, amounts to zero and the game to none, so a reader can go through it without null
 * checks.
 */
namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Application.Hats;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Utils;

/// <summary>The rewards of one level, as screens show them.</summary>
public sealed class LevelUpRewardUIPackage
{
    public int SoftCurrency { get; init; }
    public int PremiumCurrency { get; init; }
    public IEnumerable<HatId> HatRewards { get; init; } = [];
    public IEnumerable<(ItemId Id, int Amount)> ItemRewards { get; init; } = [];
    public IEnumerable<(string Id, int Amount)> ChestRewards { get; init; } = [];
    public IEnumerable<PetId> PetRewards { get; init; } = [];
    public Option<GameUnlock> GameUnlock { get; init; }
}
