/*
 * Declares the flights that a scene object plays, each as a task to await; TransitionController
 * passes in the controllers that a flight works on.
 */
namespace Quandrel.Home;

using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;

/// <summary>The scene side of the flights.</summary>
public interface ITransitionEngine
{
    Task PlayIntroTransition(ICameraController cameraController, IPlayerCharacterController playerCharacterController, CancellationToken ct);

    Task PlayOpenMapTransition(ICameraController cameraController, CancellationToken ct);

    Task PlayExitMapTransition(ICameraController cameraController, CancellationToken ct);
}
