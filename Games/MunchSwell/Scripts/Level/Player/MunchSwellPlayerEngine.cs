/*
 * Drives a physics body by the stick's direction and keeps the model, the player camera and the
 * speed in step with the size level. Initialize comes first and subscribes to the shared state;
 * from then on a new level or skin leads to OnPlayerLevelChange. The stick's calls store a
 * direction and a flag, which OnPhysicsStep turns into velocity, and OnLateUpdate sets the model
 * where the body is. Swallowed things go through EdibleEaten to the level controller, which may
 * raise the level in turn.
 */
namespace Quandrel.MunchSwell.Level.Player;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Moves the creature as the stick says, and lets it grow.</summary>
public sealed class MunchSwellPlayerEngine : Component, IMunchSwellPlayerEngine, MunchSwellLevelUIHandle.ICallbacks
{
    private const float GrowSeconds = 0.2f, BodyWeight = 0.5f, FarByNear = 10;
    private const float BeforeTilt = 1.2f, TiltSeconds = 3, TiltAngle = 30, BeforeFall = 1.6f;

    public float _playerMovementSpeed;

    /// <summary>Of the player camera, for a creature of size 1.</summary>
    public float _defaultCameraNearClip;

    public required MunchSwellPlayerVisual _playerVisual;

    /// <summary>The level, the menu before it, the boss after it.</summary>
    public required VirtualCamera _playerCamera, _initialCamera, _bossCamera;

    /// <summary>Plays when the boss has won.</summary>
    public required ClipPlayer _bossCameraAnimation;

    public required Transform _bossCameraPivot;

    /// <summary>From this size on the boss is looked at from higher up.</summary>
    public float _bossCameraHighAngleTreshold = 20;

    /// <summary>Seconds between two sounds of eating.</summary>
    public float _damageSoundCooldown = 0.1f;

    private float _lastDamageSoundTime, _sizeMultiplierByLevel = 1;
    private Option<ISoundsConfig> _soundsConfig;
    private bool _isMoving;
    private Vector2 _movementDirection;
    private IMunchSwellLevelState _levelState = null!;
    private IEngineMunchSwellLevelController _levelController = null!;
    private IMunchSwellConfig _config = null!;
    private IMunchSwellLevelConfig _levelConfig = null!;

    public event Action<SoundClip, float>? PlaySoundEvent;

    public event Action? LightHapticsEvent;

    public float SpeedAddonMultiplier { get; set; }
    public bool HasMovedSinceLoad { get; set; }
    public VirtualCamera PlayerCamera => _playerCamera;
    public VirtualCamera BossCamera => _bossCamera;
    public VirtualCamera InitialCamera => _initialCamera;

    /// <summary>
    /// Asked for anew each time, as WearSkin may put another model in its place.
    /// </summary>
    private MunchSwellCharacterVisual Character => _playerVisual.CharacterVisual;

    public void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig) => _soundsConfig = soundsConfig;

    public void Initialize(
        IMunchSwellLevelState levelState, IMunchSwellConfig config, IMunchSwellLevelConfig levelConfig,
        IEngineMunchSwellLevelController levelController,
        IHatsController hatsController)
    {
        (_levelState, _config, _levelConfig, _levelController) = (levelState, config, levelConfig, levelController);
        _playerVisual.Transform.Position = levelConfig.StartPosition;
        _playerVisual.Initialize(this, levelState, config, levelConfig, hatsController);
        Character.PlaceAt(_playerVisual.Transform.Position);
        // Runs at once with the current level, so the fields and the visual have to be set up
        // before.
        levelState.PlayerSizeLevel.Subscribe(OnPlayerLevelChange).RegisterTo(DestroyToken);
        levelState.PlayerExperience.Subscribe(_playerVisual.ShowExperience).RegisterTo(DestroyToken);
        levelState.SelectedSkinId.Subscribe(id => WearSkin(id, hatsController)).RegisterTo(DestroyToken);
        HasMovedSinceLoad = false;
        UpdateSpeed();
    }

    public void OnPlayerLevelChange(int level)
    {
        // The bonus counts for the size but not for the label or the requirement: level 3 with a
        // bonus of 2 has the size of level 5 and still shows Lv.3.
        int effective = level + _levelState.SizeBonus.Value;
        float size = _levelConfig.GetPlayerSize(effective);
        _playerVisual.LevelText.Text = $"Lv.{level}";
        Character.SetSize(size, _levelConfig.SizeFactor);
        Play(static sounds => sounds.GrowingSound);
        UpdateSpeed();
        // The size is the exponent, so the mass multiplies with each unit of it: a relation of 2
        // gives 2 at size 2 and 4 at size 3.
        _playerVisual.RigidBody.Mass = MathF.Pow(_levelConfig.MassRelationToSizePow, size) * BodyWeight;
        var body = _playerVisual.Transform;
        // A growth still under way would otherwise go on setting the scale against the new one.
        body.KillTweens();
        body.TweenScale(size, GrowSeconds).Ease(Ease.OutBack);
        _playerCamera.NearClip = size * _defaultCameraNearClip;
        // Both planes move out with the size and keep their ratio: size 4 with a default of 0.5
        // shows what lies between 2 and 20.
        _playerCamera.FarClip = _playerCamera.NearClip * FarByNear;
        _levelState.PlayerExperienceRequirement.Value = _levelConfig.GetExperienceRequirementForLevel(level);
        _playerVisual.ShowExperience(0);
        // Level 1 without a bonus is the plain start, not a growth.
        if (effective >= 2) _playerVisual.LevelUpUIPrompt();
    }

    public void MovementStarted(Vector2 direction)
    {
        // Tested before the flag is set, so that the UI comes on with the first touch and not with
        // later ones.
        if (!HasMovedSinceLoad) _playerVisual.EnablePlayerUI();
        HasMovedSinceLoad = _isMoving = true;
        _movementDirection = direction.Direction();
    }

    public void MovementChanged(Vector2 direction)
    {
        _movementDirection = direction.Direction();
        // The walking animation waits for a first change of direction; MovementStarted does not
        // set it.
        Character.SetMoving(true);
    }

    public void MovementEnded(Vector2 direction)
    {
        (_isMoving, _movementDirection) = (false, Vector2.Zero);
        Stop();
        Character.SetMoving(false);
    }

    public void ResetPlayerPosition()
    {
        _playerVisual.Transform.Position = Vector3.Zero;
        Stop();
        if (Character == null) return;
        Character.PlaceAt(Vector3.Zero);
        Character.FaceAhead();
    }

    public void HideUi() => _playerVisual.DisablePlayerUi();

    public void PlayerDeadAnimation()
    {
        _bossCameraAnimation.Play();
        Tweens.After(BeforeFall, () => Character.Die()).For(this);
    }

    public void CheckBossCameraAngle()
    {
        if (_playerVisual.Transform.LocalScale.X > _bossCameraHighAngleTreshold)
            _bossCameraPivot.TweenLocalRotate(new Vector3(TiltAngle, 0, 0), TiltSeconds).Delay(BeforeTilt);
    }

    /// <summary>Something has been swallowed.</summary>
    public void EdibleEaten(float size)
    {
        // May raise the level, and then the creature is resized before this call returns.
        _levelController.EdibleEaten(size);
        // Bites within the cooldown share one sound, while the haptic pulse below comes with each
        // of them.
        if (Clock.Time - _lastDamageSoundTime > _damageSoundCooldown)
        {
            _lastDamageSoundTime = Clock.Time;
            Play(static sounds => sounds.EatingSound);
        }

        LightHapticsEvent?.Invoke();
    }

    /// <summary>The speed contains the length of a step, as the authored numbers do.</summary>
    protected override void OnPhysicsStep()
    {
        if (Character == null) return;
        if (!_isMoving)
        {
            // Repeated at each step, so that no push or fall adds up while the stick is at rest.
            Stop();
            return;
        }

        var body = _playerVisual.RigidBody;
        // Because of StepSeconds another step length changes the pace: 1 * 0.02 * 500 * (1 + 0.5)
        // makes 15.
        float speed = _sizeMultiplierByLevel * WorldClock.StepSeconds * _playerMovementSpeed * (1 + SpeedAddonMultiplier);
        var way = new Vector3(_movementDirection.X, 0, _movementDirection.Y) * speed;
        // The stick rules the ground plane alone; the vertical speed is kept, so he can fall while
        // walking.
        body.Velocity = way with { Y = body.Velocity.Y };
        Character.LookAlong(way);
    }

    /// <summary>Once a frame, from where the body is shown.</summary>
    protected override void OnLateUpdate()
    {
        if (Character != null) Character.PlaceAt(_playerVisual.Transform.Position);
    }

    private void Stop() => _playerVisual.RigidBody.Velocity = _playerVisual.RigidBody.Spin = Vector3.Zero;

    /// <summary>
    /// Level 3 with a power of 1.2 gives 1.44 times SizeFactor. The size bonus does not enter here.
    /// </summary>
    private void UpdateSpeed() =>
        _sizeMultiplierByLevel = MathF.Pow(_levelConfig.PlayerLevelSizePow, _levelState.PlayerSizeLevel.Value - 1) * _levelConfig.SizeFactor;

    private void WearSkin(string? id, IHatsController hatsController)
    {
        // An id without a config leaves the creature in the skin it has.
        if (_config.SkinConfigs.FirstOrDefault(skin => skin.ID == id) is not { } skin)
        {
            Log.Error($"No skin config found {id}");
            return;
        }

        _playerVisual.LoadSkin(skin.CharacterVisuals, hatsController);
        // Gives the new model its size, and repeats the sound and the other effects of a level
        // change.
        OnPlayerLevelChange(_levelState.PlayerSizeLevel.Value);
    }

    private void Play(Func<ISoundsConfig, SoundClip> choose)
    {
        // An empty option makes no turn, so without a config nothing is played.
        foreach (var sounds in _soundsConfig) PlaySoundEvent?.Invoke(choose(sounds), 1);
    }
}
