namespace Quandrel.TimberFell.Economy;

using Quandrel.Shared;
using R3;

/// <summary>The game's own coins: earned with logs, spent on strength and capacity.</summary>
public interface IEconomyController
{
    ReadOnlyReactiveProperty<int> Coins { get; }
    ReadOnlyReactiveProperty<int> StrengthLevelIndex { get; }
    ReadOnlyReactiveProperty<int> StrengthUpgradeCost { get; }
    ReadOnlyReactiveProperty<int> CapacityLevelIndex { get; }
    ReadOnlyReactiveProperty<int> CapacityUpgradeCost { get; }
    ReadOnlyReactiveProperty<int> CurrentLevelSoldLogs { get; }

    /// <summary>Whether the upgrade is offered for a video.</summary>
    ReadOnlyReactiveProperty<bool> StrengthUpgradeByAd { get; }

    ReadOnlyReactiveProperty<bool> CapacityUpgradeByAd { get; }

    void UpdateFromSaveState();

    void UpdateUpgradeCosts();

    void SetupAfterSceneLoad();

    void SetupAfterLevelLoad();

    /// <summary>Stores coins; counters follow with the next <see cref="UpdateFromSaveState"/>.</summary>
    void GainLevelReward(int coinReward);

    /// <summary>Pays for the log on top of the stack.</summary>
    /// <param name="coinReward">What its kind is worth in the first season.</param>
    void SellWoodLog(int coinReward);

    /// <summary>True when the upgrade was bought.</summary>
    Task<bool> UpgradeStrength(bool byAd, CancellationToken ct);

    Task<bool> UpgradeCapacity(bool byAd, CancellationToken ct);

    /// <summary>Pays a level's coins once more.</summary>
    IGameEconomyIncreaseHandle CreateEconomyHandle(int reward);
}
