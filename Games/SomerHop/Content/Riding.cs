namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Goes along with whatever it stands on, also with what has come up under it since it leapt. Before the first tap nothing happens at all:
/// nobody burns while he reads the name of the level.
/// </summary>
internal sealed class Riding : Component, ICollisionEnter
{
    private Transform? carrier;
    private Vector3 last;
    private bool isOff;

    public required SomerHopPlayer Rules { get; init; }

    public void OnCollisionEnter(in Impact impact)
    {
        carrier = impact.Other.Transform;
        last = carrier.Position;
    }

    protected override void OnLateUpdate()
    {
        if (!isOff && Rules.CurrentJumpCount > 0) (isOff, Rules._rb.IsKinematic) = (true, false);
        if (carrier is null || carrier.Object == null) return;
        var place = carrier.Position;
        if (Rules.CurrentJumpCount == 0 && !Rules.GameOver)
        {
            if (place != last) Transform.Position += place - last;
            StandOn(place);
        }

        last = place;
    }

    /// <summary>No deeper than on its top.</summary>
    private void StandOn(Vector3 top)
    {
        float height = top.Y + HopperFigure.LandOffset.Y;
        if (!carrier!.Object.TryGet<Seat>(out var seat) || MathF.Abs(Transform.Position.X - top.X) > seat.Reach) return;
        if (Transform.Position.Y < height) Transform.Position = Transform.Position with { Y = height };
    }
}
