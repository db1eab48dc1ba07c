/*
 * Flips a bool of the animator at each use and jolts the model. The animator alone holds the
 * state, so there is no second copy to keep in step. Closing sets it to off whatever it was, and
 * jolts too.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A thing that is on or off: each use changes it.</summary>
public sealed class InteractableItemBehavior : Component, IInteractableItem
{
    public const string ANIM_BOOL_TOGGLE = "Toggle";

    public required Animator _interactionAnimator;
    public required Transform _model;
    public Vector3 _punch = new(.1f, -.1f, .1f);

    private readonly UsePunch _animation = new();

    public void Interact()
    {
        _interactionAnimator.Set(ANIM_BOOL_TOGGLE, !_interactionAnimator.IsOn(ANIM_BOOL_TOGGLE));
        _animation.Play(_model, _punch);
    }

    public void Close()
    {
        _interactionAnimator.Set(ANIM_BOOL_TOGGLE, false);
        _animation.Play(_model, _punch);
    }

    protected override void OnDestroyed() => _animation.Stop();
}
