/*
 * Connects the player's engine in the scene with joystick, sounds, camera and UI blocks.
 * InitializeController has to come first, because it finds the engine and loads the sounds that
 * SetupPlayer passes on. From then on joystick events drive the engine through the Handle methods,
 * and a high frame rate is held while the stick is pressed. The engine is an Option, and each
 * foreach over it runs once or, without an engine, not at all. Dispose ends the subscriptions and
 * gives the frame rate back.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GrillRush.Sounds;
using Quandrel.GrillRush.UI;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>What the player can do: walk, carry one kind of thing, and be quicker and stronger for a while.</summary>
public sealed partial class PlayerController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    IJoystickController joystickController,
    ISceneEnginesController sceneEnginesController,
    IHapticsController hapticsController,
    CancellationToken gameToken,
    IHatsController hatsController,
    IUpgradeController upgradeController,
    IUIController uiController,
    IWaypointGuideController waypointGuideController,
    ITargetFrameRateController targetFrameRateController,
    ISoundsController soundsController,
    ITimeController timeController,
    ISaveStateController saveStateController,
    IUIBlockerController uiBlockerController) : IPlayerController, IDisposable
{
    private readonly CompositeDisposable _compositeDisposable = [];
    private Option<IGrillRushPlayerCharacterEngine> _engine;
    private Option<ISoundsConfig> _soundsConfig;
    /// <summary>
    /// Held from the first press to the release; empty means that no high frame rate is asked for
    /// by the joystick.
    /// </summary>
    private Option<ITargetFrameRateHandle> _frameRateHandle;

    /// <summary>
    /// Without an engine this is the zero vector, not an error.
    /// </summary>
    public Vector3 PlayerPosition => _engine.Match(static engine => engine.PlayerPosition, static () => Vector3.Zero);

    private Transform? PlayerTransform => _engine.Map(static engine => engine.PlayerTransform).GetOrElse(null);

    public async Task InitializeController(CancellationToken ct)
    {
        // The engine is set before the await, the sounds after it; until they are there, Play
        // stays silent.
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IGrillRushPlayerCharacterEngine>();
        _soundsConfig = await soundsConfigProvider.Get(ct);
    }

    /// <summary>
    /// Meant to be called once, as each call subscribes again and would make the engine react twice
    /// to one joystick event.
    /// </summary>
    public Option<IGrillRushPlayerCharacterEngine> SetupPlayer(Vector3 startingPosition, ICameraController cameraController)
    {
        joystickController.Pressed.Subscribe(HandleJoystickPressed).AddTo(_compositeDisposable);
        joystickController.DirectionChanged.Subscribe(HandleJoystickDirectionChanged).AddTo(_compositeDisposable);
        joystickController.Released.Subscribe(_ => HandleJoystickReleased()).AddTo(_compositeDisposable);
        _movementSpeedMultiplier.Subscribe(_ => MovementSpeedMultiplierChanged()).AddTo(_compositeDisposable);
        // Not awaited, because this UI stays beside the game and ends with gameToken.
        uiController.ShowUI(new PlayerMaxCapacityUIHandle(_isCarryingMaxCapacity, cameraController, PlayerTransform), gameToken).Forget();
        foreach (var engine in _engine)
        {
            engine.SetHat(hatsController);
            engine.Setup(startingPosition, cameraController, _showBackpack, _showMovementBoostEffect, _isCarryingMaxCapacity, _soundsConfig);
            engine.SetupAttributes(MovementSpeed);
            engine.PlaySoundEvent += Play;
            // The player is held up while either a block other than None is in force or the game
            // is covered, and is let go when neither holds.
            uiBlockerController.CurrentBlockType.Select(static block => block != UIBlockType.None).OrLatest(uiController.IsGameCovered)
                .Subscribe(engine.SetHeldUp).AddTo(_compositeDisposable);
            waypointGuideController.SetupWaypointCompass(engine.WaypointGuideCompass);
        }

        return _engine;
    }

    public void Dispose()
    {
        // Subscriptions go first, so no further press can take a new frame rate handle after the
        // release below.
        _compositeDisposable.Dispose();
        ReleaseFrameRate();
    }

    public Task AnimateEntranceDance(CancellationToken ct) =>
        _engine.Match(engine => engine.AnimateEntranceDance(ct), static () => Task.CompletedTask);

    public void PlayUpgradeEffect()
    {
        Play(static sounds => sounds.UpgradeSound);
        foreach (var engine in _engine) engine.PlayUpgradeEffect();
    }

    /// <summary>
    /// Runs wait, zoom and wait in turn. With 200, 1000 and 300 ms, a forced zoom blocks the UI for
    /// 1200 ms and keeps the high frame rate for 1500 ms. The using blocks undo zoom, block and
    /// frame rate also when ct is cancelled. Without an engine it returns at once.
    /// </summary>
    public async Task CameraZoomTo(Transform target, int waitBeforeMS, int milliseconds, int waitAfterMs, bool areZoomsForced, CancellationToken ct)
    {
        foreach (var engine in _engine)
        {
            using var frameRate = targetFrameRateController.AddTarget(FrameRate.High);
            // None is the one block type for which SetupPlayer does not hold the player up, so an
            // unforced zoom leaves the player free to walk.
            using (uiBlockerController.AddUIBlock(areZoomsForced ? UIBlockType.Blocked : UIBlockType.None))
            {
                await Wait.Time(TimeSpan.FromMilliseconds(waitBeforeMS), ct);
                using (engine.ZoomTo(target)) await Wait.Time(TimeSpan.FromMilliseconds(milliseconds), ct);
            }

            await Wait.Time(TimeSpan.FromMilliseconds(waitAfterMs), ct);
        }
    }

    private void HandleJoystickPressed(Vector2 direction)
    {
        // A second press without a release must not take another handle, since the first would be
        // overwritten and never given back.
        if (!_frameRateHandle.HasValue) _frameRateHandle = targetFrameRateController.AddTarget(FrameRate.High).ToOption();
        foreach (var engine in _engine) engine.StartMoving(direction);
    }

    private void HandleJoystickDirectionChanged(Vector2 direction)
    {
        foreach (var engine in _engine) engine.ChangeDirection(direction);
    }

    private void HandleJoystickReleased()
    {
        foreach (var engine in _engine) engine.StopMoving();
        ReleaseFrameRate();
    }

    /// <summary>
    /// Emptying the field after disposing lets the next press take a new handle, and makes a second
    /// call harmless, as when Dispose follows a release.
    /// </summary>
    private void ReleaseFrameRate()
    {
        foreach (var handle in _frameRateHandle) handle.Dispose();
        _frameRateHandle = default;
    }

    /// <summary>
    /// The choice is a function because the sounds may not be loaded yet; then it is not called and
    /// nothing plays.
    /// </summary>
    private void Play(Func<ISoundsConfig, SoundClip> choose)
    {
        foreach (var sounds in _soundsConfig) Play(choose(sounds));
    }

    private void Play(SoundClip clip) => soundsController.Play(clip, 1, 1, ISoundsController.Source.FX1);
}
