/*
 * Stands between the rules of the game and the runner's visuals, and turns each order into calls
 * on the visuals, a camera change or a sound event. Running takes two steps: OnUpdate here pushes
 * the target forward while _isRunning is set, and the visuals move the body to that target in
 * their own update. StartRunningLogic and EndRunningLogic switch both sides together. Rage is a
 * flag here as well, and it keeps the loop that pulls figures in alive. LoadSoundsConfig has to
 * come before any sound can be heard, and LoadPlayerVisuals before any footstep.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using static TitanDashStatic;

/// <summary>Leads the runner: down the road, through the fight, and to the ground.</summary>
public sealed partial class TitanDashCharacterEngine : Component, ITitanDashCharacterEngine, IFootstepCallbacks
{
    private const float ROAD_WIDTH = 3, FootstepVolume = 0.35f, PullPerSecond = 10;
    private const string PROP_SLOT = "Prop Slot";

    public required VirtualCamera _menuCamera, _runningCamera, _runningSpecialCamera, _deathCamera;
    public required TitanDashCharacterVisuals _playerCharacterVisuals;

    private Option<ISoundsConfig> _soundsConfig;
    /// <summary>
    /// _isRunning must change together with the running state of the visuals, so set it only
    /// through StartRunningLogic and EndRunningLogic. _isRageModeOn is also what PullCollectables
    /// checks to know when to end.
    /// </summary>
    private bool _isRunning, _isRageModeOn;

    public event Action<SoundClip, float>? PlaySoundEvent;

    public event Action? LightHapticsEvent;

    public void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig) => _soundsConfig = soundsConfig;

    public bool LoadPlayerVisuals(IHatsController hatsController)
    {
        // Not awaited: the method returns true without waiting for the hat to be in place.
        hatsController.AttachCurrentHatToObject(_playerCharacterVisuals.Transform, PROP_SLOT, DestroyToken).Forget();
        // Makes this engine the hearer of footsteps; until then the visuals have nobody to pass
        // them to.
        _playerCharacterVisuals.Setup(this);
        return true;
    }

    public void SetMenuCamera(ICameraController cameraController) => SetActiveCamera(_menuCamera, cameraController);

    public async Task SetRunningCamera(ICameraController cameraController, float delay, CancellationToken ct)
    {
        await Wait.Seconds(delay, ct);
        SetActiveCamera(_runningCamera, cameraController);
        // Gives back the steering that the visuals took away when a wall or trap camera was shown,
        // but only once the delay is over and the view is behind him again.
        _playerCharacterVisuals.EnableMovementInput(true);
    }

    public async Task SetSpecialRunningCamera(ICameraController cameraController, float delay, CancellationToken ct)
    {
        await Wait.Seconds(delay, ct);
        SetActiveCamera(_runningSpecialCamera, cameraController);
    }

    public void SetDeathCamera(ICameraController cameraController) => SetActiveCamera(_deathCamera, cameraController);

    public void SetDynamicCamera(VirtualCamera camera, ICameraController cameraController) => SetActiveCamera(camera, cameraController);

    public void SetActiveCamera(VirtualCamera? camera, ICameraController cameraController)
    {
        // A missing camera is only logged, and the view stays as it was, so callers may pass null.
        if (camera == null) Log.Error("Failed to set virtual camera, it was null, returning..");
        else cameraController.ApplyCamera(camera);
    }

    /// <summary>
    /// Moves only the sideways target, which the visuals hold within half of ROAD_WIDTH to either
    /// side, from -1.5 to 1.5.
    /// </summary>
    public void OnMovementInputChange(float amount) => _playerCharacterVisuals.AddToTargetPosition(amount, ROAD_WIDTH);

    public void StartRunningLogic()
    {
        _isRunning = true;
        _playerCharacterVisuals.StartRunning();
    }

    public void HookCollectableCollected(Func<CollectableType, Color, CancellationToken, bool> callback) =>
        _playerCharacterVisuals.HookCollectableCollected(callback);

    public void HookColorGatePass(Func<Color, CancellationToken, bool> callback) => _playerCharacterVisuals.HookColorGatePass(callback);

    public void HookSizeColorGatePass(Func<Color, int, CancellationToken, bool> callback) => _playerCharacterVisuals.HookSizeColorGatePass(callback);

    public void HookWallCollision(Func<Color, int, CancellationToken, CancellationTokenSource> callback) =>
        _playerCharacterVisuals.HookWallCollision(callback);

    public void HookTrapCollision(Func<VirtualCamera, DeathSource, CancellationToken, bool> callback) =>
        _playerCharacterVisuals.HookTrapCollision(callback);

    public void HookRunSegmentCompleted(Func<CancellationToken, bool> callback) => _playerCharacterVisuals.HookRunSegmentCompleted(callback);

    public void SetColor(Color color) => _playerCharacterVisuals.SetColor(color);

    public void ReturnToStart()
    {
        // The run has to end first, or the next update would push the target on from the start
        // again.
        EndRunningLogic();
        _playerCharacterVisuals.ResetCharacterPositionAndAnimation();
    }

    public void InitializePlayer(TitanDashFightAnimator bossFightAnimator, int defaultKickDistanceSteps)
    {
        // The fighter gets his opponent before the reset, which already calls on the same fight
        // animator.
        _playerCharacterVisuals.FightAnimator.Initialize(bossFightAnimator, defaultKickDistanceSteps);
        ReturnToStart();
    }

    public void OnSetPlayerSizeScore(int sizeScore, float visualSizeMultiplier) =>
        _playerCharacterVisuals.OnPlayerSizeScoreChange(sizeScore, visualSizeMultiplier);

    public TitanDashFightAnimator GetPlayerFightAnimator() => _playerCharacterVisuals.FightAnimator;

    public void StartRageMode(ITitanDashLevelEngine levelEngine, float radius, CancellationToken ct)
    {
        // A second start during the rage does nothing, so neither the effects nor the pulling loop
        // are doubled; the radius of the first call stays in force.
        if (_isRageModeOn) return;
        _isRageModeOn = true;
        _playerCharacterVisuals.SetRageModeVisuals();
        PlaySound(static sounds => sounds.WhooshSound);
        PullCollectables(levelEngine.GetAllCollectablesFromCurrentLevel(), radius, ct).Forget();
    }

    public void EndRageMode()
    {
        if (!_isRageModeOn) return;
        // Clearing the flag also ends PullCollectables, which sees it when it wakes on the next
        // frame.
        _isRageModeOn = false;
        _playerCharacterVisuals.UnsetRageModeVisuals();
    }

    public void PlayLevelUpEffect() => _playerCharacterVisuals.PlayerLevelUpEffect();

    public void DisableLevelText() => _playerCharacterVisuals.DisableLevelText();

    /// <summary>
    /// ReturnToStart puts him at the origin and the road runs along Z, so his Z is the distance,
    /// whatever his place across the road.
    /// </summary>
    public float PlayerDistanceFromStart() => _playerCharacterVisuals.Transform.Position.Z;

    void IFootstepCallbacks.OnFootStepDown()
    {
        // The loop body is skipped when there is no sounds config. The count is checked because a
        // clip cannot be picked from an empty list.
        foreach (var sounds in _soundsConfig)
            if (sounds.FootstepSounds.Count > 0)
                PlaySoundEvent?.Invoke(sounds.FootstepSounds[Dice.Next(sounds.FootstepSounds.Count)], FootstepVolume);
    }

    protected override void OnUpdate()
    {
        // Moves the target and not the body; the visuals follow it in their own update, where
        // height, turning and steering are added.
        if (_isRunning) _playerCharacterVisuals.MoveCharacterForward();
    }

    private void EndRunningLogic()
    {
        _isRunning = false;
        _playerCharacterVisuals.StopRunning();
    }

    private async Task PullCollectables(IReadOnlyList<CollectableVisual> collectables, float radius, CancellationToken ct)
    {
        // Looks at the flag once a frame. The list is the one taken when the rage began, so
        // figures added to the level later are not pulled.
        while (_isRageModeOn)
        {
            var place = _playerCharacterVisuals.Transform.Position;
            foreach (var collectable in collectables)
            {
                // Figures may be collected or destroyed while the rage lasts, so each one is
                // checked again on every frame.
                if (collectable == null || !collectable.Object.IsActive) continue;
                var from = collectable.Transform.Position;
                // Each frame covers a share of what is left of the way to a point one unit ahead
                // of him. The distance is measured to the runner himself, and a figure just
                // outside the radius stays put until he comes nearer.
                if (Vector3.Distance(from, place) < radius)
                    collectable.Transform.Position = Vector3.Lerp(from, place + Vector3.UnitZ, Clock.Share(PullPerSecond));
            }

            await Wait.NextFrame(ct);
        }
    }

    private void PlaySound(Func<ISoundsConfig, SoundClip> choose)
    {
        // Sounds chosen here play at volume 1, unlike footsteps, and without a config the chooser
        // is not even called.
        foreach (var sounds in _soundsConfig) PlaySoundEvent?.Invoke(choose(sounds), 1);
    }
}
