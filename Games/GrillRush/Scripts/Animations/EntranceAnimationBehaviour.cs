/*
 * Switches the confetti object on and returns a finished task, so whoever awaits it goes on at
 * once.
 */
namespace Quandrel.GrillRush.Animations;

using Quandrel.Runtime;

/// <summary>Throws confetti when the restaurant opens.</summary>
public sealed class EntranceAnimationBehaviour : Component, IEntranceUnlockAnimation
{
    public required SceneObject _confettiSceneObject;

    public Task Animate(CancellationToken ct)
    {
        _confettiSceneObject.SetActive(true);
        return Task.CompletedTask;
    }
}
