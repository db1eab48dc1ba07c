namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using static TitanDashStatic;

/// <summary>The road, the titan and the score road as the rules of the game see them.</summary>
public interface ITitanDashLevelEngine
{
    event Action<SoundClip, float>? PlaySoundEvent;

    /// <summary>Sounds that rise from one to the next.</summary>
    event Action<SoundClip, float>? PlaySoundWithIncreasingPitchEvent;

    event Action? LightHapticsEvent;

    void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig);

    /// <summary>Takes the last level away and builds the next one.</summary>
    /// <param name="scoreWallCollision">Told of every score wall that the titan bursts: the camera beside it, the titan, whether it was the hard
    /// one.</param>
    Task LoadLevel(
        Template<TitanDashLevelVisuals> levelTemplate, IReadOnlyList<Template<LevelChunkVisual>> chunks, TitanDashFightAnimator playerFightAnimator,
        Func<VirtualCamera, Transform, bool, CancellationToken, Task> scoreWallCollision, double scoreMultiplierStep, int bossSize,
        float visualSizeMultiplier, float kickLevelEffect, CancellationToken ct);

    TitanDashLevelVisuals GetLevelVisuals();

    void HookBossFlyingStops(Func<float, ScoreWallHitState, CancellationToken, bool> callback);

    /// <summary>Watches the titan's flight and tells when it is over.</summary>
    Task InvokeBossFlyingStopsWhenItStops(CancellationToken ct);

    /// <summary>One strike of the titan; ends when it lands.</summary>
    Task BossAttack(CancellationToken ct);

    /// <summary>The strike that ends the fight; ends when it lands.</summary>
    Task BossFinishingAttack(ITitanDashCharacterEngine characterEngine, ICameraController cameraController, CancellationToken ct);

    void HookPlayerDied(Func<DeathSource, CancellationToken, bool> callback);

    void InvokePlayerDied(DeathSource deathSource);

    IReadOnlyList<CollectableVisual> GetAllCollectablesFromCurrentLevel();

    void StartRageMode();

    void EndRageMode();

    /// <summary>The runner sets off: from now on the traps move.</summary>
    void OnLevelStart();

    void DisableBossLevelText();

    /// <summary>What follows the titan along the score road.</summary>
    VirtualCamera GetScoreCamera { get; }

    void SetHardWallLevelText(double multiplier);

    /// <summary>How much of the road the runner has behind him, 0..1.</summary>
    float GetLevelCompletePercentage(ITitanDashCharacterEngine characterEngine);

    double GetScoreRoadStepValue();

    void SetHardWallMultiplier(double multiplier);

    void OnPlayerColorSet(Color color);
}
