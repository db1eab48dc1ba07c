namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>Sits on a root of the scene and holds its prices and rewards.</summary>
public sealed class GameplayEngine : Component, IGameplayEngine
{
    public required RewardsDataConfig _rewardsDataConfig;
    public required UpgradesDataConfig _upgradesDataConfig;
    public required VirtualCamera _startCamera;

    public IRewardsDataConfig RewardConfig => _rewardsDataConfig;
    public IUpgradesDataConfig UpgradesDataConfig => _upgradesDataConfig;

    public void ActivateStartCamera(ICameraController cameraController) => cameraController.ApplyCamera(_startCamera);
}
