namespace Quandrel.TimberFell.LevelTransition;

using Quandrel.Shared.Camera;

/// <summary>The car, and the camera that watches it.</summary>
public interface ILevelTransitionEngine
{
    void StartLevelTransition();

    void ExitLevelTransition();

    void ActivateCamera(ICameraController cameraController);
}
