namespace Quandrel.FuseSprint.Character;

using Quandrel.Application.Hats;
using Quandrel.FuseSprint.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>The row of runners in its scene.</summary>
public interface ICharacterEngine
{
    /// <summary>Coins have arrived.</summary>
    event Action<int>? GrantGameResource;

    /// <summary>1 is light, 3 is heavy.</summary>
    event Action<int>? PlayHapticsEvent;

    event Action<SoundClip>? PlaySoundEvent;

    Task LoadHatAsset(IHatConfig hatConfig, CancellationToken ct);

    void InstantiateFirstCharacter();

    /// <param name="normalizedDelta">A share of the screen's width.</param>
    void Move(float normalizedDelta);

    void StartMovingForward(Option<IFuseSprintSaveState> saveState);

    void ActivateFollowingCamera(ICameraController cameraController);

    Task WaitUntilReachedFinishLine(CancellationToken ct);

    Task WaitUntilReachedLevelEnd(CancellationToken ct);

    void ActivateFinalRunCamera(ICameraController cameraController);

    void ActivateEndCamera(ICameraController cameraController);

    void StopRunning();

    void RevertFinalRunCharacterToNormal();

    Task PlayFinalRewardCoinEffect(int amount, CancellationToken ct);

    Task WaitUntilCrashed(CancellationToken ct);

    void PlayUpgradeEffect();

    void ScaleFinalRunCharacterToZero();

    void PlaySendHomeSound();

    /// <summary>From the finish line on nobody steers.</summary>
    bool IsFinalRun { get; }
}
