namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Shared.Camera;

/// <summary>What the flow of a run reads from its scene.</summary>
public interface IGameplayEngine
{
    IRewardsDataConfig RewardConfig { get; }

    IUpgradesDataConfig UpgradesDataConfig { get; }

    /// <summary>Shows the runner who waits to be started.</summary>
    void ActivateStartCamera(ICameraController cameraController);
}
