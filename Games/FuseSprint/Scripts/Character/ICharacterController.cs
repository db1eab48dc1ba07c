namespace Quandrel.FuseSprint.Character;

using R3;

/// <summary>The row of runners, as the flow of a run leads it. In a scene without runners everything is over at once.</summary>
public interface ICharacterController
{
    /// <param name="gameCurrency">Grows with every block that is destroyed.</param>
    void Setup(ReactiveProperty<int> gameCurrency);

    void ShowInputUI();

    void CloseInputUI();

    void SetupEngine();

    void ActivateFollowingCamera();

    /// <summary>Puts the player's own runner on the track, in his hat.</summary>
    Task SpawnFirstCharacter(CancellationToken ct);

    Task WaitUntilFirstUserInput(CancellationToken ct);

    void StartRunning();

    Task WaitUntilReachedFinishLine(CancellationToken ct);

    Task WaitUntilReachedLevelEnd(CancellationToken ct);

    Task WaitUntilCrashed(CancellationToken ct);

    void ActivateFinalRunCamera();

    void StopRunning();

    void ActivateEndCamera();

    void RevertFinalRunCharacterToNormal();

    Task PlayFinalRewardCoinEffect(int amount, CancellationToken ct);

    void PlayUpgradeEffect();

    void ScaleFinalRunCharacterToZero();

    void PlaySendHomeSound();
}
