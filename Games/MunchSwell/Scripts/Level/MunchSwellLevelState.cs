/*
 * Holds the reactive values of one attempt, which the controller, the level's scene and the
 * creature share: when one of them changes a value, the subscriptions of the others run at once.
 * The constructor derives HasTimeLeft and CanPlayerKillBoss from other values, so they follow
 * without being written. Initialize lays the saved progress over the defaults.
 */
namespace Quandrel.MunchSwell.Level;

using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.SaveState;
using R3;
using static MunchSwellStatic;

/// <summary>The state of one attempt, made anew for each.</summary>
public sealed class MunchSwellLevelState : IMunchSwellLevelState
{
    public MunchSwellLevelState(IMunchSwellLevelConfig levelConfig)
    {
        PlayerExperienceRequirement = new(levelConfig.GetExperienceRequirementForLevel(1));
        LevelDurationLeft = new(TimeSpan.FromSeconds(levelConfig.LevelDuration));
        // Exactly zero already counts as no time left, and adding time can turn it true again.
        HasTimeLeft = LevelDurationLeft.Select(static left => left > TimeSpan.Zero).ToReadOnlyReactiveProperty();
        // The experience has to exceed the boss's HP by more than about one point: against 100 HP,
        // 102 gives 101 and wins, while 101 gives 100 and does not.
        CanPlayerKillBoss = BossHp.CombineLatest(TotalExperienceCollected, static (hp, experience) => hp < (int)MathF.Round(experience - 1))
            .ToReadOnlyReactiveProperty();
    }

    public ReactiveProperty<int> PlayerSizeLevel { get; } = new(1);
    public ReactiveProperty<int> PlayerExpLevel { get; } = new(1);
    public ReactiveProperty<int> PlayerTimeLevel { get; } = new(1);
    public ReactiveProperty<float> PlayerExperience { get; } = new(0);
    public ReactiveProperty<float> TotalExperienceCollected { get; } = new(0);
    public ReactiveProperty<float> TotalSizeCollected { get; } = new(0);
    public ReactiveProperty<float> TotalSizeInLevel { get; } = new(0);
    public ReactiveProperty<int> PlayerExperienceRequirement { get; }
    /// <summary>
    /// The value is qualified because inside this class the bare name would mean the property.
    /// </summary>
    public ReactiveProperty<LevelStatus> LevelStatus { get; } = new(MunchSwellStatic.LevelStatus.None);
    public ReactiveProperty<TimeSpan> LevelDurationLeft { get; }
    public ReactiveProperty<int> VisiblePlayerCoins { get; } = new(0);
    public ReactiveProperty<int> BossHp { get; } = new(0);
    public ReactiveProperty<int> BossMaxHp { get; } = new(0);
    /// <summary>
    /// Added to PlayerSizeLevel where a size is looked up, while the experience requirement goes by
    /// the level alone.
    /// </summary>
    public ReactiveProperty<int> SizeBonus { get; } = new(0);
    public ReactiveProperty<int> PlayerAmmunition { get; } = new(0);
    public ReactiveProperty<bool> Paused { get; } = new(false);
    public ReactiveProperty<bool> UsingGiftedSkin { get; } = new(false);
    public ReactiveProperty<string?> SelectedSkinId { get; } = new(null);
    public ReactiveProperty<bool> HasUsedSpeedBoost { get; } = new(false);
    public ReactiveProperty<bool> HasUsedSizeBoost { get; } = new(false);
    public ReactiveProperty<bool> HasUsedCoinBoost { get; } = new(false);
    public ReadOnlyReactiveProperty<bool> HasTimeLeft { get; }
    public ReadOnlyReactiveProperty<bool> CanPlayerKillBoss { get; }
    public ReactiveProperty<bool> IsCleared { get; } = new(false);

    /// <summary>Takes over what the player has bought and earned.</summary>
    public void Initialize(IMunchSwellSaveState saveState)
    {
        VisiblePlayerCoins.Value = saveState.Coins;
        PlayerSizeLevel.Value = saveState.SizeLevel;
        // A change here or of the skin below makes the controller work out the starting time
        // again, so after both it fits the two new values.
        PlayerTimeLevel.Value = saveState.TimeLevel;
        PlayerExpLevel.Value = saveState.ExpLevel;
        SelectedSkinId.Value = saveState.SelectedSkinId;
    }
}
