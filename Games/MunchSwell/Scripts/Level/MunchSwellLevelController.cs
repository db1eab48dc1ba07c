/*
 * Runs one attempt at a level, from setting it up to the shots at the boss. Initialize makes a
 * fresh state and has to come first, since the other calls work on it; LoadLevel then fills the
 * scene and ActivateLevel starts the countdown loop. While that runs, EdibleEaten turns each bite
 * into experience and growth. LoadBoss fixes the damage, the firing rate and the outcome from what
 * was eaten, and Fire spends them frame by frame.
 */
namespace Quandrel.MunchSwell.Level;

using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.SaveState;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;
using static MunchSwellStatic;

/// <summary>The rules of a level: the countdown, what eating does, and how all that was eaten hits the boss.</summary>
public sealed class MunchSwellLevelController : ManagedDisposablesController, IMunchSwellLevelController, IEngineMunchSwellLevelController,
    MunchSwellBossUIHandle.ICallbacks
{
    /// <summary>
    /// TickSeconds has to match the 100 milliseconds that CountDown takes off per tick, or the
    /// level's seconds pass at another pace.
    /// </summary>
    private const float TickSeconds = 0.1f, ShootingSeconds = 5, LeastShotsPerSecond = 30, FirstFrame = 1 / 60f;

    private readonly ISoundsController _soundsController;
    private readonly IHapticsController _hapticsController;
    private readonly IHatsController _hatsController;
    private readonly CancellationToken _ct;
    private readonly ISaveStateController _saveStateController;
    private readonly SerialDisposable _ofThisLevel = new();

    private MunchSwellLevelState _levelState = null!;
    private IMunchSwellConfig _config = null!;
    private IMunchSwellLevelConfig _levelConfig = null!;
    private IMunchSwellLevelEngine _levelEngine = null!;
    private Option<ISoundsConfig> _soundsConfig;
    private float _experiencePerShot, _shotsPerSecond;
    private bool _collectedEnoughExperienceToBeatBoss;

    public MunchSwellLevelController(
        ISoundsController soundsController, IHapticsController hapticsController, IHatsController hatsController, CancellationToken cancellationToken,
        ISaveStateController saveStateController)
    {
        (_soundsController, _hapticsController, _hatsController) = (soundsController, hapticsController, hatsController);
        (_ct, _saveStateController) = (cancellationToken, saveStateController);
        Manage(_ofThisLevel);
    }

    public IMunchSwellLevelState LevelState => _levelState;

    public bool IsTimeEnded => !_levelState.HasTimeLeft.CurrentValue;

    /// <summary>
    /// The fields and the skin are set before the subscriptions, because a reactive property calls
    /// a new subscriber at once: the starting time is worked out within this call and reads both
    /// configs and the skin.
    /// </summary>
    public void Initialize(IMunchSwellLevelEngine levelEngine, IMunchSwellConfig config, IMunchSwellLevelConfig levelConfig, string selectedSkinId)
    {
        (_levelEngine, _config, _levelConfig) = (levelEngine, config, levelConfig);
        _levelState = new(levelConfig);
        _levelState.SelectedSkinId.Value = selectedSkinId;
        levelEngine.LoadSoundsConfig(_soundsConfig);
        levelEngine.PlaySoundEvent += PlaySound;
        levelEngine.LightHapticsEvent += PlayLightHapticsFeedback;
        _ofThisLevel.Disposable = new CompositeDisposable(
            _levelState.PlayerTimeLevel.Subscribe(UpdateStartingTimeBasedOnUpgrades),
            _levelState.SelectedSkinId.Subscribe(_ => UpdateStartingTime()),
            _saveStateController.SubscribeToChanges<MunchSwellSkinUpgradeCommand>(UpdateStartingTime));
    }

    public Task LoadLevel(
        Option<ISoundsConfig> soundsConfig, IMunchSwellLevelConfig levelConfig, IMunchSwellConfig config, IMunchSwellQueries queries,
        CancellationToken ct)
    {
        _soundsConfig = soundsConfig;
        _levelState.BossMaxHp.Value = _levelState.BossHp.Value = levelConfig.BossHp;
        _levelEngine.LoadSoundsConfig(soundsConfig);
        return _levelEngine.LoadLevel(levelConfig, config, _levelState, queries, _hatsController, ct);
    }

    /// <summary>
    /// The status goes first, as upgrades no longer reset the time once it is Active. The loop is
    /// handed the state and so stays with this attempt; its first tick comes before any wait.
    /// </summary>
    public void ActivateLevel(CancellationToken ct)
    {
        _levelState.LevelStatus.Value = LevelStatus.Active;
        CountDown(_levelState, ct).Forget();
    }

    /// <summary>
    /// Resuming also makes the level Active, while pausing leaves the status alone. The countdown
    /// loop keeps turning through a pause, so after AddTime a resume is enough to go on.
    /// </summary>
    public void SetLevelPause(bool paused)
    {
        _levelState.Paused.Value = paused;
        if (!paused) _levelState.LevelStatus.Value = LevelStatus.Active;
    }

    public void AddTime(int amount) => _levelState.LevelDurationLeft.Value += TimeSpan.FromSeconds(amount);

    public void EdibleEaten(float size)
    {
        var state = _levelState;
        float experience = MunchSwellExperienceHelper.GetExperienceForItem(
            _config, _levelConfig, state.PlayerExpLevel.Value, state.PlayerSizeLevel.Value, state.SizeBonus.Value, size);
        state.PlayerExperience.Value += experience;
        state.TotalExperienceCollected.Value += experience;
        state.TotalSizeCollected.Value += size;
        // One bite raises the size by one level at most: with 25 points against a requirement of
        // 10, 15 stay for the next bite to test.
        int requirement = _levelConfig.GetExperienceRequirementForLevel(state.PlayerSizeLevel.Value);
        if (state.PlayerExperience.Value >= requirement)
        {
            state.PlayerExperience.Value -= requirement;
            state.PlayerSizeLevel.Value++;
        }

        // Comes after the growth, which reaches the scene at once, so that crumbs are measured by
        // the new size.
        if (_levelEngine.IsAllEaten) state.TotalSizeCollected.Value = state.TotalSizeInLevel.Value;     // crumbs cost nobody his prize
        state.IsCleared.Value = !_levelEngine.HasFood;
    }

    public async Task LoadBoss(IMunchSwellLevelConfig levelConfig, CancellationToken ct)
    {
        Log.Info("LoadBoss");
        int eaten = _levelEngine.GetEatenBlocksCount();
        _levelState.BossHp.Value = levelConfig.BossHp;
        _levelState.PlayerAmmunition.Value = eaten;
        // Enough to throw everything in five seconds, but no slower than 30 a second: 300 things
        // give 60, while 60 things would give 12 and get 30.
        _shotsPerSecond = MathF.Max(eaten / ShootingSeconds, LeastShotsPerSecond);
        _experiencePerShot = eaten > 0 ? _levelState.TotalExperienceCollected.Value / eaten : 0;
        // Read after BossHp is back at its full value, from which it is derived, and kept: the
        // shots lower BossHp, and the live property could then turn true for a loser too.
        _collectedEnoughExperienceToBeatBoss = _levelState.CanPlayerKillBoss.CurrentValue;
        _levelEngine.LoadBoss(levelConfig);
        await _levelEngine.DisposeLevel(ct);
        _levelState.LevelStatus.Value = LevelStatus.Boss;
    }

    public async Task DisposeLevel(CancellationToken ct)
    {
        await _levelEngine.DisposeLevel(ct);
        _levelState.LevelStatus.Value = LevelStatus.Boss;
    }

    public void AttackPlayer() => _levelEngine.AttackPlayer();

    public void RemoveBoss() => _levelEngine.RemoveBoss();

    public void StartFireAtBoss(ReadOnlyReactiveProperty<bool> isFiring) => Fire(isFiring, _ct).Forget();

    /// <summary>Goes by whole ticks, not by the clock.</summary>
    private async Task CountDown(MunchSwellLevelState state, CancellationToken ct)
    {
        while (state.LevelStatus.Value != LevelStatus.Boss)
        {
            if (!state.Paused.Value)
            {
                state.LevelDurationLeft.Value -= TimeSpan.FromMilliseconds(100);
                if (!state.HasTimeLeft.CurrentValue) SetLevelPause(true);
            }

            await Wait.Seconds(TickSeconds, ct);
        }
    }

    /// <summary>Who has eaten enough keeps a last shot and beats the boss; who has not runs out of them before.</summary>
    private async Task Fire(ReadOnlyReactiveProperty<bool> isFiring, CancellationToken ct)
    {
        bool wins = _collectedEnoughExperienceToBeatBoss;
        // Rounded up so that a winner's throws suffice: 102 points from 40 things are 2.55 each,
        // so 3 a shot, and 34 shots bring 100 HP down to 0.
        int damage = (int)MathF.Ceiling(_experiencePerShot);
        float seconds = FirstFrame;
        while (isFiring.CurrentValue)
        {
            float shots = MathF.Max(seconds * _shotsPerSecond, 1);
            // A fraction makes one more turn, and a frame has at least one: 90 a second in a frame
            // of 1/60 second is 1.5, so two shots.
            for (int i = 0; i < shots; i++)
            {
                // The floors settle the outcome whatever the frame rate: a winner keeps 1 shot and
                // can bring the boss to 0, a loser can run out but leaves him 1 HP. So FireAtBoss
                // is told of a death only in a fight that is won.
                _levelState.PlayerAmmunition.Value = Math.Max(_levelState.PlayerAmmunition.Value - 1, wins ? 1 : 0);
                _levelState.BossHp.Value = Math.Max(_levelState.BossHp.Value - damage, wins ? 0 : 1);
                _levelEngine.FireAtBoss(_levelState.BossHp.Value < 1);
            }

            await Wait.NextFrame(ct);
            seconds = Clock.Delta;
        }
    }

    private void UpdateStartingTime() => UpdateStartingTimeBasedOnUpgrades(_levelState.PlayerTimeLevel.Value);

    private void UpdateStartingTimeBasedOnUpgrades(int timeLevel)
    {
        // Otherwise a change of upgrade or skin would set a running countdown back to its start.
        if (_levelState.LevelStatus.Value == LevelStatus.Active) return;
        int skinLevel = _saveStateController.GetGameSaveState()
            .Match(record => record.SkinStates.FirstOrDefault(skin => skin.ID == _levelState.SelectedSkinId.Value)?.Level ?? 0, static () => 0);
        // Time level 1 adds nothing, and a missing save or skin counts as skin level 0: 60
        // seconds, time level 3 at 2 seconds and skin level 1 at 5 seconds make 69.
        _levelState.LevelDurationLeft.Value = TimeSpan.FromSeconds(
            _levelConfig.LevelDuration + _config.TimeIncreasePerTimeLevel * (timeLevel - 1) + skinLevel * _config.TimeIncreasePerSkinLevel);
    }

    private void PlaySound(SoundClip clip, float volume) => _soundsController.Play(clip, 1, volume, ISoundsController.Source.FX1);

    private void PlayLightHapticsFeedback() => _hapticsController.LightFeedback();
}
