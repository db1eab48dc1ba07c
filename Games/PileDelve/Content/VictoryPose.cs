namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Arranges the last picture as soon as its object is switched on: the friend turns to the viewer, and those who have waited at the goal make way
/// for him and the ball, beside their flags. Behind them its slabs pile up, and beside them lies their treasure.
/// </summary>
public sealed class VictoryPose : Component
{
    private const float TowardsViewer = 180, Seconds = 0.35f, FlagAside = .6f;

    /// <summary>Where the guests gather, on the right: in a row with the friend, behind ball and treasure.</summary>
    private static readonly Vector3 Near = new(1.48f, 0, -.95f), Far = new(2.08f, 0, -.6f);

    public required Transform Friend { get; init; }
    public required PileDelveEngine Engine { get; init; }

    private Stack Tower => Engine._stack;

    protected override void OnEnabled()
    {
        Friend.TweenRotate(new Vector3(0, TowardsViewer, 0), Seconds).Ease(Ease.OutBack);
        foreach (var segment in Tower._goalRing.Segments) Gather(segment);
        Lay(Hoard.Build());
        if (TowerLook.Of(Tower.RingMaterial) is { } look && Engine.LevelIndex is { } level) Lay(SlabHeap.Build(look, Chapter.Of(level).Rings));
    }

    private void Lay(SceneObject things)
    {
        things.Transform.Position = Tower._goalRing.Transform.Position;
        Object.Scene!.Add(things);
    }

    /// <summary>Four of them stand a quarter apart: to each side there is one in front and one behind.</summary>
    private static void Gather(Segment segment)
    {
        if (segment.Object.Find("Flag") is not { } flag || segment.Object.Find("Guest") is not { } guest) return;
        var outwards = Vector3.Transform(-Vector3.UnitZ, segment.Transform.Rotation);
        var place = outwards.Z < 0 ? Near : Far;
        float side = MathF.Sign(outwards.X);
        place.X *= side;
        flag.Transform.TweenLocalMove(flag.Transform.LocalPosition with { X = side * FlagAside }, Seconds);
        guest.Transform.TweenLocalMove(Vector3.Transform(place, Quaternion.Conjugate(segment.Transform.Rotation)), Seconds);
    }
}
