/*
 * Shows a screw's move as a short flight, although its own transform jumps at once. OnLateUpdate
 * compares position and Animator state with those of the frame before: a change of state brings a
 * sound, a change of place sends Flying, the visible part, after it.
 */
namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lets the eye follow a screw to its new hole, though it holds there at once.</summary>
internal sealed class ScrewFeel : Component
{
    private const float FlightSeconds = .2f, BiteAfter = .36f, Rattles = 9;

    private Vector3 last;
    private bool wasUp;

    public required Transform Flying { get; init; }
    public required Animator Animator { get; init; }
    public required SoundSource Sounds { get; init; }

    protected override void OnStarted() => last = Transform.Position;

    protected override void OnLateUpdate()
    {
        bool isUp = Animator.IsOn("Up");
        if (isUp && !wasUp) Sounds.Play(SoundBook.PickUp);
        // Bound to this component, so OnDestroyed cancels the blow if the screw goes first.
        if (wasUp && !isUp) Tweens.After(BiteAfter, () => Sounds.Play(SoundBook.Hammer, .8f)).For(this);
        wasUp = isUp;
        Flying.LocalAngles = isUp ? Vector3.Zero : new Vector3(Pushing.Aside(last.X), Pushing.Aside(last.Y), 0) * Rattles;
        if (Transform.Position == last) return;
        Flying.KillTweens();
        // A screw that jumps from x = 1 to 3 gets -2 here, so it is still seen at 1 and then
        // glides to 0.
        Flying.LocalPosition = last - Transform.Position;
        Flying.TweenLocalMove(Vector3.Zero, FlightSeconds).Ease(Ease.InOutSine);
        last = Transform.Position;
    }

    protected override void OnDestroyed()
    {
        this.KillTweens();
        Flying.KillTweens();
    }
}
