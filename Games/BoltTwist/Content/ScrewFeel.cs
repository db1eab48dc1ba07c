namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lets the eye follow a screw to its new hole, though it holds there at once.</summary>
internal sealed class ScrewFeel : Component
{
    private const float FlightSeconds = .2f, BiteAfter = .36f, Rattles = 9;

    /// <summary>How one looks that is half out: so far, and so askew that one sees its thread.</summary>
    private const float HalfOut = .52f, Pace = 7;
    private static readonly Vector3 Askew = new(-16, 42, 0);

    /// <summary>From the underside of its head to the top.</summary>
    private const float HeadHeight = .18f;

    private Vector3 last;
    private float loose;
    private bool wasUp;

    public required Screw Screw { get; init; }
    public required WorksLoose Loosened { get; init; }

    public required Transform Flying { get; init; }

    /// <summary>What comes out of its hole a little; below the flying one.</summary>
    public required Transform Sitting { get; init; }

    /// <summary>One takes it by its head, too, where that is seen while it is half out.</summary>
    public required Collider Head { get; init; }
    public required Animator Animator { get; init; }
    public required SoundSource Sounds { get; init; }

    protected override void OnStarted() => last = Transform.Position;

    protected override void OnLateUpdate()
    {
        bool isUp = Animator.IsOn("Up");
        if (isUp && !wasUp) Sounds.Play(SoundBook.PickUp);
        if (wasUp && !isUp) Tweens.After(BiteAfter, () => Sounds.Play(SoundBook.Hammer, .8f)).For(this);
        wasUp = isUp;
        Flying.LocalAngles = isUp ? Vector3.Zero : new Vector3(Pushing.Aside(last.X), Pushing.Aside(last.Y), 0) * Rattles;
        SitLoosely(Loosened.Current == Screw);
        if (Transform.Position == last) return;
        Flying.KillTweens();
        Flying.LocalPosition = last - Transform.Position;
        Flying.TweenLocalMove(Vector3.Zero, FlightSeconds).Ease(Ease.InOutSine);
        last = Transform.Position;
    }

    /// <summary>It leans to the middle of the picture.</summary>
    private void SitLoosely(bool isLoose)
    {
        loose = loose.Nearing(isLoose ? 1 : 0, Pace);
        Sitting.LocalAngles = Askew with { Y = MathF.CopySign(Askew.Y, last.X) } * loose;
        var way = Vector3.Transform(-Vector3.UnitZ, Sitting.LocalRotation);
        Sitting.LocalPosition = HalfOut * loose * way;
        Head.Enabled = isLoose;
        if (isLoose) Head.Centre = Sitting.LocalPosition + HeadHeight * way;
    }

    protected override void OnDestroyed()
    {
        this.KillTweens();
        Flying.KillTweens();
    }
}
