namespace Quandrel.MunchSwell.Level;

using R3;
using static MunchSwellStatic;

/// <summary>All that changes during one attempt. Whoever listens hears the present value first.</summary>
public interface IMunchSwellLevelState
{
    /// <summary>How often the creature has grown, the bought levels included.</summary>
    ReactiveProperty<int> PlayerSizeLevel { get; }

    ReactiveProperty<int> PlayerExpLevel { get; }
    ReactiveProperty<int> PlayerTimeLevel { get; }

    /// <summary>Towards the next size level.</summary>
    ReactiveProperty<float> PlayerExperience { get; }

    /// <summary>What the boss has to fear.</summary>
    ReactiveProperty<float> TotalExperienceCollected { get; }

    ReactiveProperty<float> TotalSizeCollected { get; }
    ReactiveProperty<float> TotalSizeInLevel { get; }
    ReactiveProperty<int> PlayerExperienceRequirement { get; }
    ReactiveProperty<LevelStatus> LevelStatus { get; }
    ReactiveProperty<TimeSpan> LevelDurationLeft { get; }
    ReactiveProperty<int> VisiblePlayerCoins { get; }
    ReactiveProperty<int> BossHp { get; }
    ReactiveProperty<int> BossMaxHp { get; }

    /// <summary>Size levels that a boost has added.</summary>
    ReactiveProperty<int> SizeBonus { get; }

    /// <summary>Shots that are left for the boss.</summary>
    ReactiveProperty<int> PlayerAmmunition { get; }

    ReactiveProperty<bool> Paused { get; }

    /// <summary>The worn skin was found in the level.</summary>
    ReactiveProperty<bool> UsingGiftedSkin { get; }

    ReactiveProperty<string?> SelectedSkinId { get; }
    ReactiveProperty<bool> HasUsedSpeedBoost { get; }
    ReactiveProperty<bool> HasUsedSizeBoost { get; }
    ReactiveProperty<bool> HasUsedCoinBoost { get; }

    ReadOnlyReactiveProperty<bool> HasTimeLeft { get; }

    /// <summary>Enough has been eaten to beat the boss.</summary>
    ReadOnlyReactiveProperty<bool> CanPlayerKillBoss { get; }

    /// <summary>Nothing is left that the creature could eat.</summary>
    ReactiveProperty<bool> IsCleared { get; }
}
