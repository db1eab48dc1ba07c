/*
 * Drives the character from the save, the economy and the power-ups, and leaves what is seen to
 * the scene's engine. SetupAfterSceneLoad must come first: it finds the engine, wires stick,
 * callbacks and stack, and starts the loop that looks for trees; SetupAfterLevelLoad then refills
 * the carried stack. From there blows and pick-ups come back through OnChopImpact and
 * OnCollectPowerUp, and boosts arrive as streams. Strength and capacity are worked out from level
 * indexes by GetValue; until an engine is found they are 0, and commands to it do nothing.
 */
namespace Quandrel.TimberFell.PlayerCharacter;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.Sounds;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.WoodLogs;
using Quandrel.Utils;
using R3;

/// <summary>Lets the character walk with the stick, chop whatever is near, and carry as much as its level allows.</summary>
public sealed class PlayerCharacterController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    IJoystickController joystickController,
    ISceneEnginesController sceneEnginesController,
    ICameraController cameraController,
    ITreeController treeController,
    IWoodLogsController woodLogsController,
    ISaveStateController saveStateController,
    IEconomyController economyController,
    IPowerUpController powerUpController,
    IWaypointGuideController waypointGuideController,
    ISoundsController soundsController,
    CancellationToken cancellationToken) : IPlayerCharacterController, IPlayerCharacterEngineCallbacks, IDisposable
{
    private const float BetweenLooks = 0.3f;

    private readonly CompositeDisposable _disposables = [];
    /// <summary>
    /// Starts as not full and copies the engine's stack, so that others can subscribe before an
    /// engine is found.
    /// </summary>
    private readonly ReactiveProperty<bool> _isWoodLockStackFull = new(false);
    private Option<IPlayerCharacterEngine> _engine;
    private Option<ISoundsConfig> _soundsConfig;

    public float PlayerStrengthAtLevelStart => GetStrengthFromIndex(Read(static record => record.StrengthLevelIndexAtLevelStart));

    public Observable<bool> IsWoodLogStackFull => _isWoodLockStackFull;
    /// <summary>
    /// Mapped whenever the index is emitted, with the engine of that moment: a value emitted before
    /// setup is 0 and stays so until the index next emits.
    /// </summary>
    public Observable<int> CurrentStrength => economyController.StrengthLevelIndex.Select(GetStrengthFromIndex);
    public Observable<int> NextStrength => economyController.StrengthLevelIndex.Select(index => GetStrengthFromIndex(index + 1));
    public Observable<int> CurrentCapacity => economyController.CapacityLevelIndex.Select(GetCapacityFromIndex);
    public Observable<int> NextCapacity => economyController.CapacityLevelIndex.Select(index => GetCapacityFromIndex(index + 1));

    /// <summary>
    /// The limit is inclusive: with a maximum index of 9, index 9 already gives true. Without an
    /// engine it is false.
    /// </summary>
    public Observable<bool> HasReachedMaxCapacity =>
        economyController.CapacityLevelIndex.Select(index => _engine.Exists(engine => index >= engine.PlayerCharacterConfig.MaxCapacityLevelIndex));

    public async Task SetupAfterSceneLoad(CancellationToken ct)
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IPlayerCharacterEngine>();
        _soundsConfig = await soundsConfigProvider.Get(ct);
        foreach (var engine in _engine)
        {
            engine.SetupCharacter(Vector3.Zero, cameraController);
            engine.SetupJoystickMovement(joystickController.Pressed, joystickController.DirectionChanged, joystickController.Released);
            engine.SetupCallbacks(this);
            engine.WoodLogCollectionStack.Setup(CurrentCapacity);
            _disposables.Add(engine.WoodLogCollectionStack.IsFull.Subscribe(isFull => _isWoodLockStackFull.Value = isFull));
            waypointGuideController.SetupWaypointCompass(engine.WaypointGuideCompass);
            // Tied to the token the controller was built with, not to ct, so it goes on after
            // setup has ended. It is not awaited, since it runs until cancelled and setup would
            // never finish.
            KeepChoppingTreesInRange(engine, cancellationToken).Forget();
        }

        // A reactive property hands its current value to a new subscriber, so this also sets the
        // default speeds at setup. It must follow the search for the engine, or Tell would drop
        // that first value.
        _disposables.Add(powerUpController.IsSpeedUpActive.Subscribe(isActive => Tell(engine =>
        {
            engine.SetMovementSpeedUpActive(isActive);
            engine.SetChoppingSpeedUpActive(isActive);
        })));
        _disposables.Add(powerUpController.IsStrengthUpActive.Subscribe(isActive => Tell(engine => engine.SetChopPowerActive(isActive))));
    }

    public void SetupAfterLevelLoad() => Tell(engine =>
    {
        TreeType[] logs = saveStateController.GetTimberFellSaveState().Match(
            static record => record.CollectedLogsTreeTypeIndexes.Select(static index => new TreeType(index)).ToArray(), static () => []);
        // Emptied first, or the saved logs would be added to those still on the stack.
        engine.WoodLogCollectionStack.Clear();
        woodLogsController.SpawnInitialLogsIntoStack(logs, engine.WoodLogCollectionStack);
    });

    public bool TryPopFirstWoodStackItem(Vector3 target) => _engine.Exists(engine => engine.WoodLogCollectionStack.TryPop(target));

    public void PlayUpgradeEffect()
    {
        soundsController.Play(_soundsConfig, static sounds => sounds.CollectPowerUpSound);
        Tell(static engine => engine.PlayUpgradeEffect());
    }

    public int GetCurrentCapacity() => GetCapacityFromIndex(economyController.CapacityLevelIndex.CurrentValue);

    public void HidePlayer() => Tell(static engine => engine.HidePlayer());

    public void ShowPlayer() => Tell(static engine => engine.ShowPlayer());

    public void SetPlayerPosition(Vector3 position) => Tell(engine => engine.SetPlayerPosition(position));

    public float GetRelativePlayerStrength()
    {
        float atStart = PlayerStrengthAtLevelStart;
        // A running strength boost is left out on both sides. Strength 30 now against 20 at the
        // start gives 1.5; the float divisor keeps the fraction.
        return atStart > 0 ? GetStrengthFromIndex(Read(static record => record.StrengthLevelIndex)) / atStart : 0;
    }

    public async Task SetupHat(Option<IHatConfig> hatConfig, CancellationToken ct)
    {
        // Needs both an engine and a hat; an empty hat calls nothing, so one already worn stays
        // on.
        foreach (var (engine, hat) in (_engine, hatConfig).Join()) await engine.SetupHats(hat, ct);
    }

    public void OnChopImpact(Vector3 playerPosition)
    {
        float strength = GetStrengthFromIndex(Read(static record => record.StrengthLevelIndex));
        // The boost multiplies and rounds only the blow; the strength at level start is passed on
        // unboosted. With a multiplier of 5, strength 20 strikes as 100.
        foreach (var engine in _engine)
            if (powerUpController.IsStrengthUpActive.CurrentValue)
                strength = MathF.Round(engine.PlayerCharacterConfig.PowerUpStrengthMultiplier * strength);
        treeController.ChopTreesInRange(playerPosition, strength, PlayerStrengthAtLevelStart);
    }

    public void OnCollectPowerUp(IPowerUp powerUp)
    {
        powerUpController.CollectPowerUp(powerUp);
        soundsController.Play(_soundsConfig, static sounds => sounds.CollectPowerUpSound);
    }

    public void Dispose() => _disposables.Dispose();

    /// <summary>A list for the first levels, then steps of one size.</summary>
    internal static int GetValue(int index, IReadOnlyList<int> values, float increasePerLevel)
    {
        index = Math.Max(index, 0);
        if (index < values.Count) return values[index];
        // The first index past the list is already one step above its last value, and an empty
        // list counts up from 0. With values 10 and 20 and a step of 2.5, index 2 gives 22.5,
        // which becomes 22 because halves round to the even number, and index 3 gives 25.
        return (int)MathF.Round((values.Count > 0 ? values[^1] : 0) + increasePerLevel * (index - values.Count + 1));
    }

    private int GetStrengthFromIndex(int index) =>
        _engine.Match(engine => GetValue(index, engine.PlayerCharacterConfig.StrengthValues, engine.PlayerCharacterConfig.StrengthIncreasePerLevel),
            static () => 0);

    private int GetCapacityFromIndex(int index) =>
        _engine.Match(engine => GetValue(index, engine.PlayerCharacterConfig.CapacityValues, engine.PlayerCharacterConfig.CapacityIncreasePerLevel),
            static () => 0);

    private int Read(Func<ITimberFellSaveState, int> value) => saveStateController.GetTimberFellSaveState().Match(value, static () => 0);

    private void Tell(Action<IPlayerCharacterEngine> what)
    {
        foreach (var engine in _engine) what(engine);
    }

    private async Task KeepChoppingTreesInRange(IPlayerCharacterEngine engine, CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            await Wait.Seconds(BetweenLooks, ct);
            // Passed on at each look, changed or not, so the engine must bear the same value many
            // times over.
            engine.SetChopping(treeController.HasTreesInRange);
        }
    }
}
