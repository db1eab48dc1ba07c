namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Goes along with whatever it stands on. Before the first tap nothing happens at all: nobody burns while he reads the name of the level.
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
        if (Rules.CurrentJumpCount == 0 && !Rules.GameOver && place != last) Transform.Position += place - last;
        last = place;
    }
}
