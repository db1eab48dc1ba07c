namespace Quandrel.TitanDash;

using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using static TitanDashStatic;

/// <summary>The runner as the rules of the game see him.</summary>
public interface ITitanDashCharacterEngine
{
    event Action<SoundClip, float>? PlaySoundEvent;

    event Action? LightHapticsEvent;

    void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig);

    /// <summary>Puts the player's own hat on him.</summary>
    bool LoadPlayerVisuals(IHatsController hatsController);

    void SetMenuCamera(ICameraController cameraController);

    /// <summary>After some time he is seen from behind again, and can be steered.</summary>
    Task SetRunningCamera(ICameraController cameraController, float delay, CancellationToken ct);

    /// <summary>The view while a wall is hit.</summary>
    Task SetSpecialRunningCamera(ICameraController cameraController, float delay, CancellationToken ct);

    void SetDeathCamera(ICameraController cameraController);

    /// <param name="amount">How far the finger has moved aside; 1 is the whole screen.</param>
    void OnMovementInputChange(float amount);

    void StartRunningLogic();

    void HookCollectableCollected(Func<CollectableType, Color, CancellationToken, bool> callback);

    void HookColorGatePass(Func<Color, CancellationToken, bool> callback);

    void HookRunSegmentCompleted(Func<CancellationToken, bool> callback);

    void SetColor(Color color);

    /// <summary>Before the next road is laid: nobody may stand where its things will be.</summary>
    void ReturnToStart();

    /// <summary>At the start, with a new opponent.</summary>
    void InitializePlayer(TitanDashFightAnimator bossFightAnimator, int defaultKickDistanceSteps);

    void OnSetPlayerSizeScore(int sizeScore, float visualSizeMultiplier);

    /// <summary>Walks up to the titan; ends when both have their fists up.</summary>
    Task<bool> EnterFightStance(
        int kickLevel, int softAndHardWallSeparation, int defaultWallDistance, int wallDistanceLevel, float wallDistanceLevelEffect,
        TitanDashLevelVisuals levelVisuals, ICameraController cameraController, CancellationToken ct);

    TitanDashFightAnimator GetPlayerFightAnimator();

    /// <summary>One punch; ends when it lands.</summary>
    Task Attack(CancellationToken ct);

    /// <summary>The kick that sends the titan flying; ends when it lands.</summary>
    Task PlayersFinishingAttack(
        ITitanDashLevelEngine levelEngine, float fightTempoScore, int kickLevel, ICameraController cameraController, CancellationToken ct);

    void SetActiveCamera(VirtualCamera? camera, ICameraController cameraController);

    void HookSizeColorGatePass(Func<Color, int, CancellationToken, bool> callback);

    void HookWallCollision(Func<Color, int, CancellationToken, CancellationTokenSource> callback);

    void HookTrapCollision(Func<VirtualCamera, DeathSource, CancellationToken, bool> callback);

    Task DeathAnimation(ITitanDashLevelEngine levelEngine, DeathSource deathSource, float delay, CancellationToken ct);

    void SetDynamicCamera(VirtualCamera camera, ICameraController cameraController);

    /// <summary>From now on all figures of the level that come within the radius fly to him.</summary>
    void StartRageMode(ITitanDashLevelEngine levelEngine, float radius, CancellationToken ct);

    void EndRageMode();

    void PlayLevelUpEffect();

    /// <summary>He stands where he fell, and nothing can harm him for some time.</summary>
    void ReviveCharacter(float immortalityDuration);

    void DisableLevelText();

    float PlayerDistanceFromStart();
}
