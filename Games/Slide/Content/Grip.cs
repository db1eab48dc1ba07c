namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Slide;

/// <summary>
/// Goes where the finger drags it, across the flume. The rim holds it back but where arrows point over it: whoever comes up to it flies there, and
/// a leg of the flume lies straight ahead.
/// </summary>
public sealed class Grip : Component
{
    private const float UnitsAcross = 10, Rim = Flume.HalfWidth - .25f, Almost = Rim - .1f, Outside = Flume.HalfWidth + .5f;

    /// <summary>Who has just landed is still turning in his mind.</summary>
    private const float Settling = .5f;

    private float finger;

    public required SlidePlayerController Rider { get; init; }

    protected override void OnUpdate()
    {
        if (Rider.flying || !Rider.active || Rider.time <= Settling) finger = 0;
        var pointer = Input.Pointer;
        if (pointer.IsHeld && !pointer.IsPressed) finger += pointer.Delta.X / GameView.Width * UnitsAcross;
        finger = Math.Clamp(finger, -Rim, Rim);
        bool leaves = MathF.Abs(finger) >= Almost && Flume.IsOpen((float)Rider.follower.Percent * Flume.Way.Length, MathF.Sign(finger));
        Transform.LocalPosition = new(leaves ? MathF.CopySign(Outside, finger) : finger, 0, 0);
    }
}
