/*
 * Owns the one level that is loaded and stands between it and the rules of the game. LoadLevel
 * replaces the level and hands itself to it as the receiver of the titan's collisions, which it
 * turns into sound events. Most other calls are passed to the level and throw while none is
 * loaded. The hooks keep a single callback each, and the flight watch reports through one of them
 * when the titan has come to rest.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using static TitanDashStatic;

/// <summary>Builds each level in the scene and speaks for it.</summary>
public sealed class TitanDashLevelEngine : Component, ITitanDashLevelEngine, IBossCollisionCallbacks
{
    private const float BeforeEnd = 2, WhitenSeconds = 0.01f, RageSeconds = 0.5f, CalmSeconds = 0.8f;
    private const float FlightSeconds = 1, RestSeconds = 1.5f, LongestWait = 5, SlowTime = 0.9f;

    public required MeshRenderer _bgRenderer;
    public Rgba _regularBGColor, _rageModeBGColor;

    private Option<ISoundsConfig> _soundsConfig;
    private Func<float, ScoreWallHitState, CancellationToken, bool>? _bossFlyingStops;
    private Func<DeathSource, CancellationToken, bool>? _playerVisuallyDied;
    private TitanDashLevelVisuals? _instantiatedLevelVisuals;

    public event Action<SoundClip, float>? PlaySoundEvent;

    public event Action<SoundClip, float>? PlaySoundWithIncreasingPitchEvent;

    public event Action? LightHapticsEvent;

    public VirtualCamera GetScoreCamera => GetLevelVisuals().KickFlyFollowCamera;

    public void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig) => _soundsConfig = soundsConfig;

    public async Task LoadLevel(
        Template<TitanDashLevelVisuals> levelTemplate, IReadOnlyList<Template<LevelChunkVisual>> chunks, TitanDashFightAnimator playerFightAnimator,
        Func<VirtualCamera, Transform, bool, CancellationToken, Task> scoreWallCollision, double scoreMultiplierStep, int bossSize,
        float visualSizeMultiplier, float kickLevelEffect, CancellationToken ct)
    {
        // The old level goes at once, not at the end of the frame, so that its objects don't stand
        // in the scene beside the new ones.
        if (_instantiatedLevelVisuals != null) _instantiatedLevelVisuals.Object.DestroyNow();
        _instantiatedLevelVisuals = null;
        playerFightAnimator.SetKickLevelEffect(kickLevelEffect);
        // The field is set before the await below, so GetLevelVisuals already answers while the
        // level is half built. Its titan exists only after InitializeBoss, so callers should await
        // the whole load.
        var level = _instantiatedLevelVisuals = levelTemplate.Create(Object);
        // The chunks must be children of the level before the sections are given their values and
        // places.
        foreach (var chunk in chunks) chunk.Create(level.Object);
        await level.ApplySectionValuesAndPositions(ct);
        level.CreateScoreMultipliers(scoreMultiplierStep);
        level.MoveStartToOrigin();
        level.InitializeBoss(playerFightAnimator, bossSize, visualSizeMultiplier);
        level.Setup(scoreWallCollision, this);
    }

    public TitanDashLevelVisuals GetLevelVisuals() =>
        _instantiatedLevelVisuals != null ? _instantiatedLevelVisuals : throw new InvalidOperationException("No level has been loaded.");

    /// <summary>
    /// A second call replaces the first callback.
    /// </summary>
    public void HookBossFlyingStops(Func<float, ScoreWallHitState, CancellationToken, bool> callback) => _bossFlyingStops = callback;

    /// <summary>The rest is measured by the clock on the wall. A titan that reaches nothing at all has still lost.</summary>
    public async Task InvokeBossFlyingStopsWhenItStops(CancellationToken ct)
    {
        var level = GetLevelVisuals();
        var titan = level.BossAnimator.MainRigidBody;
        // The titan gets a second to take off before its rest is judged.
        await Wait.Seconds(FlightSeconds, ct);
        var begin = Clock.UtcNow;
        // If the titan is destroyed during the flight, the loop ends without confetti and without
        // the callback.
        while (titan != null)
        {
            double still = level.SecondsSinceLastPiece(Clock.UtcNow);
            // Two ways to end: 1.5 seconds since the last piece, or, if no piece was ever reached,
            // 5 seconds since the watch began. The first can't come true without a piece, because
            // the level then reports 0 seconds.
            if (still >= RestSeconds || (!level.AnyDistancePieceReached && (Clock.UtcNow - begin).TotalSeconds >= LongestWait))
            {
                level.Celebrate();
                // The multiplier is 0 when no piece was reached; the floor of 1 leaves the reward
                // unmultiplied. The callback gets the engine's own token, so it may outlive the
                // one that this watch was given.
                _bossFlyingStops?.Invoke(MathF.Max(level.MultiplierReached, 1), level.WallHitState, DestroyToken);
                return;
            }

            // A bursting wall slows the clock down to 0.2, while rest is counted in real time.
            // Restarting the count below 0.9 keeps slow motion from passing for a stop.
            if (World.Current.Clock.Scale < SlowTime) level.RestartRest(Clock.UtcNow);
            await Wait.NextFrame(ct);
        }
    }

    public Task BossAttack(CancellationToken ct)
    {
        // The punch has to be started before its impact is awaited.
        GetLevelVisuals().BossAnimator.AnimatePunch();
        return GetLevelVisuals().BossAnimator.WaitForPunchImpact();
    }

    public async Task BossFinishingAttack(ITitanDashCharacterEngine characterEngine, ICameraController cameraController, CancellationToken ct)
    {
        var titan = GetLevelVisuals().BossAnimator;
        titan.FinalKick();
        await titan.WaitForFinalKickImpact();
        // Without a sounds config the loop doesn't run, and the blow is felt but not heard.
        foreach (var sounds in _soundsConfig) PlaySoundEvent?.Invoke(sounds.FinalBlowSound, 1);
        LightHapticsEvent?.Invoke();
    }

    public void HookPlayerDied(Func<DeathSource, CancellationToken, bool> callback) => _playerVisuallyDied = callback;

    public void InvokePlayerDied(DeathSource deathSource) => _playerVisuallyDied?.Invoke(deathSource, DestroyToken);

    public IReadOnlyList<CollectableVisual> GetAllCollectablesFromCurrentLevel() => GetLevelVisuals().GetAllCollectableVisuals;

    public void StartRageMode()
    {
        // A fade still running from EndRageMode would write to the same colour, so it is stopped
        // first.
        _bgRenderer.KillTweens();
        Tweens.Sequence().Append(_bgRenderer.TweenColour(Rgba.White, WhitenSeconds).Ease(Ease.Linear))
            .Append(_bgRenderer.TweenColour(_rageModeBGColor, RageSeconds).Ease(Ease.Linear)).For(_bgRenderer);
    }

    public void EndRageMode()
    {
        _bgRenderer.KillTweens();
        _bgRenderer.TweenColour(_regularBGColor, CalmSeconds).Ease(Ease.Linear);
    }

    public void OnLevelStart()
    {
        // A trap reads its normal speed in OnStarted and then stands still. This call must come
        // after that; earlier it would set the speed to 0, and the trap would then take 0 for its
        // normal speed.
        foreach (var trap in GetLevelVisuals().Object.GetAllInChildren<CollisionTrapVisual>()) trap.OnLevelStart();
    }

    public void DisableBossLevelText() => GetLevelVisuals().DisableBossLevelText();

    public void SetHardWallLevelText(double multiplier) => GetLevelVisuals().SetHardWallLevelText(multiplier);

    /// <summary>
    /// Nothing is stored here; the number only goes to the wall's label.
    /// </summary>
    public void SetHardWallMultiplier(double multiplier) => SetHardWallLevelText(multiplier);

    public float GetLevelCompletePercentage(ITitanDashCharacterEngine characterEngine) =>
        Math.Clamp(characterEngine.PlayerDistanceFromStart() / (GetLevelVisuals().EndOfRoad - BeforeEnd), 0, 1);

    public double GetScoreRoadStepValue() => GetLevelVisuals().GetScoreRoadMultiplierIncreaseStep;

    public void OnPlayerColorSet(Color color)
    {
        // Each gate compares the colour with its own and turns its sign to plus or minus.
        foreach (var gate in GetLevelVisuals().SizeColorGates) gate.OnPlayerColorChange(color);
    }

    /// <summary>
    /// Explicit, so only the level, which holds the engine as IBossCollisionCallbacks, reaches it.
    /// </summary>
    void IBossCollisionCallbacks.OnWallCollision()
    {
        foreach (var sounds in _soundsConfig) PlaySoundEvent?.Invoke(sounds.WallCollisionSound, 1);
    }

    void IBossCollisionCallbacks.OnRewardRoadPieceFlyBy()
    {
        foreach (var sounds in _soundsConfig) PlaySoundWithIncreasingPitchEvent?.Invoke(sounds.BossGroundCollisionSound, 1);
    }
}
