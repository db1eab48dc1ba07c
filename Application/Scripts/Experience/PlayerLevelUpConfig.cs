/*
 * One authored row of the level table: what a level costs and what it brings. The public fields
 * hold the data, and the properties offer it read-only through the interface.
 */
namespace Quandrel.Application.Experience;

/// <inheritdoc cref="IPlayerLevelUpConfig"/>
public sealed class PlayerLevelUpConfig : IPlayerLevelUpConfig
{
    /// <summary>
    /// Lookups go by this number, so the order of rows does not matter to them.
    /// </summary>
    public int _playerLevelConfigIsFor;
    /// <summary>
    /// Counted from the level before, not from the start: 150 at level 3 means 150 more after level
    /// 2.
    /// </summary>
    public int _experienceNeededForLevelUp;
    public int _softCurrencyReward;
    public int _premiumCurrencyReward;
    public bool _unlocksGame;
    /// <summary>
    /// Lists start empty, so a level without such rewards can be walked without a null check.
    /// </summary>
    public List<ItemAndAmount> _rewardsItems = [];
    public List<string> _rewardsAccessories = [];
    public List<string> _rewardsPet = [];
    public List<ItemAndAmount> _rewardsChests = [];
    public string _levelUpTitle = "";

    public int ExperienceNeededForLevelUp => _experienceNeededForLevelUp;
    public int PlayerLevelConfigIsFor => _playerLevelConfigIsFor;
    public int SoftCurrencyReward => _softCurrencyReward;
    public int PremiumCurrencyReward => _premiumCurrencyReward;
    public bool UnlocksGame => _unlocksGame;
    public string LevelUpTitle => _levelUpTitle;
    public IReadOnlyList<ItemAndAmount> RewardsItems => _rewardsItems;
    public IReadOnlyList<string> RewardsAccessories => _rewardsAccessories;
    public IReadOnlyList<string> RewardsPet => _rewardsPet;
    public IReadOnlyList<ItemAndAmount> RewardChests => _rewardsChests;
}
