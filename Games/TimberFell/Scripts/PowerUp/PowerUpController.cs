/*
 * Keeps the boosts as end times in the save, which lets them run on between visits. A pick-up or a
 * direct call sends a new end from GetNewEnd into the save by a command; Tick compares the stored
 * ends with the clock and sets the two active flags, while the subscriptions made in
 * SetupAfterSceneLoad note the time left. Power-ups on the ground are saved too, so that the next
 * scene load can lay them out again.
 */
namespace Quandrel.TimberFell.PowerUp;

using System.Numerics;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IPowerUpController"/>
public sealed class PowerUpController(
    ISceneEnginesController sceneEnginesController,
    ISaveStateController saveStateController,
    ITimeController timeController,
    ITimberFellAnalyticsController analyticsController) : ManagedDisposablesController, IPowerUpController, ITickable
{
    private readonly ReactiveProperty<bool> _isStrengthUpActive = new(false);
    private readonly ReactiveProperty<bool> _isSpeedUpActive = new(false);
    private readonly ReactiveProperty<Option<TimeSpan>> _strengthDuration = new();
    private readonly ReactiveProperty<Option<TimeSpan>> _speedDuration = new();
    private Option<IPowerUpEngine> _engine;

    public ReadOnlyReactiveProperty<bool> IsStrengthUpActive => _isStrengthUpActive;
    public ReadOnlyReactiveProperty<bool> IsSpeedUpActive => _isSpeedUpActive;
    public ReadOnlyReactiveProperty<Option<TimeSpan>> SpeedUpDuration => _speedDuration;
    public ReadOnlyReactiveProperty<Option<TimeSpan>> StrengthUpDuration => _strengthDuration;
    public Option<IPowerUpConfig> PowerUpConfig => _engine.Map(static engine => engine.PowerUpConfig);

    public void SetupAfterSceneLoad()
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IPowerUpEngine>();
        // Goes straight to the engine and not through the public SpawnPowerUp, which would save
        // each one again under a new id.
        foreach (var (engine, record) in (_engine, saveStateController.GetTimberFellSaveState()).Join())
            foreach (var powerUp in record.SpawnedPowerUps) engine.SpawnPowerUp(powerUp.Guid, (PowerUpType)powerUp.TypeIndex, powerUp.Position);

        // Noted when the command runs and not in Tick, so the value keeps the full time left at
        // that moment and does not count down.
        Manage(saveStateController.SubscribeToChanges<ActivateSpeedUpCommand>(
            () => NoteDuration(_speedDuration, static record => record.SpeedUpEndDate)));
        Manage(saveStateController.SubscribeToChanges<ActivateStrengthUpCommand>(
            () => NoteDuration(_strengthDuration, static record => record.StrengthUpEndDate)));
    }

    public void SpawnPowerUp(PowerUpType type, Vector3 position)
    {
        // The save and the scene share one id, since CollectPowerUp removes the record by the id
        // of the collected object.
        var id = ShortGuid.New();
        saveStateController.ModifyState(new SpawnPowerUpTimberFellCommand(id, position, type), SerializationTime.NextFrame);
        foreach (var engine in _engine) engine.SpawnPowerUp(id, type, position);
    }

    public void CollectPowerUp(IPowerUp powerUp)
    {
        saveStateController.ModifyState(new RemovePowerUpTimberFellCommand(powerUp.Guid), SerializationTime.NextFrame);
        analyticsController.SendCollectPower(saveStateController.GetCompletedTimberFellLevels(), powerUp.Type);
        foreach (var engine in _engine) engine.CollectPowerUp(powerUp);
        switch (powerUp.Type)
        {
            case PowerUpType.SpeedBoost: ActivateSpeedUp(); break;
            case PowerUpType.StrengthBoost: ActivateStrengthUp(); break;
            // An unknown type has by now left the save and been passed to analytics and the
            // engine; it just brings no boost.
            default: Log.Warning("Trying to activate unknown power up: " + powerUp.Type); break;
        }
    }

    public void ActivateStrengthUp()
    {
        var end = GetNewEnd(static record => record.StrengthUpEndDate, static config => config.ChoppingSpeedUpDuration);
        saveStateController.ModifyState(new ActivateStrengthUpCommand(end), SerializationTime.NextFrame);
    }

    public void ActivateSpeedUp()
    {
        var end = GetNewEnd(static record => record.SpeedUpEndDate, static config => config.MovementSpeedUpDuration);
        saveStateController.ModifyState(new ActivateSpeedUpCommand(end), SerializationTime.NextFrame);
    }

    public void Tick()
    {
        // Without a save the flags keep their last values.
        foreach (var record in saveStateController.GetTimberFellSaveState())
        {
            var now = timeController.UtcNow;
            // Setting an equal value notifies nobody, so subscribers hear only the change although
            // this runs on each tick. At the very moment of the end the boost is already off.
            _isStrengthUpActive.Value = now < record.StrengthUpEndDate;
            _isSpeedUpActive.Value = now < record.SpeedUpEndDate;
        }
    }

    /// <summary>A boost that still runs is lengthened.</summary>
    private DateTime GetNewEnd(Func<ITimberFellSaveState, DateTime> storedEnd, Func<IPowerUpConfig, TimeSpan> duration)
    {
        var stored = saveStateController.GetTimberFellSaveState().Match(storedEnd, static () => DateTime.MinValue);
        var now = timeController.UtcNow;
        // Counts from the later of the stored end and now. With 10 seconds left and a duration of
        // 30, the new end is 40 seconds away; from an end already past it is 30. Without an engine
        // there is no duration, and nothing is added.
        return (stored > now ? stored : now) + PowerUpConfig.Match(duration, static () => TimeSpan.Zero);
    }

    private void NoteDuration(ReactiveProperty<Option<TimeSpan>> duration, Func<ITimberFellSaveState, DateTime> storedEnd)
    {
        var left = saveStateController.GetTimberFellSaveState().Match(storedEnd, static () => DateTime.MinValue) - timeController.UtcNow;
        // Empty when the end has been reached or no save exists, so a value that is present is
        // above zero.
        duration.Value = left > TimeSpan.Zero ? new(left) : default;
    }

    /// <summary>Sets when the strength boost ends.</summary>
    public sealed class ActivateStrengthUpCommand(DateTime endTime) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState) => saveState.StrengthUpEndDate = endTime;
    }

    /// <summary>Sets when the speed boost ends.</summary>
    public sealed class ActivateSpeedUpCommand(DateTime endTime) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState) => saveState.SpeedUpEndDate = endTime;
    }
}
