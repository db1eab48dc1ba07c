/*
 * Turns the ride between two levels into the animator triggers Enter and Exit, and hands the
 * ride's own camera to the camera controller; the three calls do not wait for one another.
 */
namespace Quandrel.TimberFell.LevelTransition;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <inheritdoc cref="ILevelTransitionEngine"/>
public sealed class LevelTransitonEngine : Component, ILevelTransitionEngine
{
    private const string ENTER = "Enter", EXIT = "Exit";

    public required Animator _animator;
    public required VirtualCamera _transitionCamera;

    public void StartLevelTransition() => _animator.Trigger(ENTER);

    public void ExitLevelTransition() => _animator.Trigger(EXIT);

    public void ActivateCamera(ICameraController cameraController) => cameraController.ApplyCamera(_transitionCamera);
}
