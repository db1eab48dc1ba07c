/*
 * Toggles a goal through its animator's bool: switching on creates a ball, switching off takes it
 * away with a burst of particles. The ball, and the effect once it has played, stand at the root
 * of the scene, so they do not go with the goal and are destroyed by hand.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A goal that brings its own ball, and takes it back at the next use.</summary>
public sealed class InteractableSoccerGoalBehavior : Component, IInteractableItem
{
    private const int DisappearParticles = 30;

    public required Animator _interactionAnimator;
    public required Transform _model;
    public Vector3 _punch = new(.1f, -.1f, .1f);
    public required Template _ballTemplate;
    public required Transform _ballParent;
    public required Particles _ballDisappearEffect;

    private readonly UsePunch _animation = new();
    private SceneObject? _ball;

    public bool HasBall => _ball != null;

    public void Interact()
    {
        bool isOn = !_interactionAnimator.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE);
        _interactionAnimator.Set(InteractableItemBehavior.ANIM_BOOL_TOGGLE, isOn);
        Cheer();
        if (isOn) SpawnBall();
        else RemoveBall();
    }

    /// <summary>
    /// Leaves the ball where it is. The next use switches on again, and SpawnBall then replaces it.
    /// </summary>
    public void Close()
    {
        _interactionAnimator.Set(InteractableItemBehavior.ANIM_BOOL_TOGGLE, false);
        Cheer();
    }

    public void Cheer() => _animation.Play(_model, _punch);

    protected override void OnDestroyed()
    {
        _animation.Stop();
        if (_ball != null) _ball.Destroy();
        if (_ballDisappearEffect != null) _ballDisappearEffect.Object.Destroy();        // it may stand at the root of the scene by now
    }

    private void SpawnBall()
    {
        if (_ball != null) _ball.Destroy();
        // Created under the parent to start at its place, then detached so that it does not move
        // along with the goal.
        _ball = _ballTemplate.Create(_ballParent.Object);
        _ball.SetParent(null);
    }

    /// <summary>The ball may have rolled out of the world.</summary>
    private void RemoveBall()
    {
        if (_ball == null) return;
        _ballDisappearEffect.Object.SetParent(null);
        // The ball's place is read before the ball is destroyed, and set before the burst.
        _ballDisappearEffect.Transform.Position = _ball.Transform.Position;
        _ballDisappearEffect.Emit(DisappearParticles);
        _ball.Destroy();
        _ball = null;
    }
}
