namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Arranges the last picture as soon as its object is switched on: the friend turns to the viewer on his ball, the tower runs out, and those who
/// have waited at the goal come close to him, beside their flags. Behind them its slabs pile up, and beside them lies their treasure.
/// </summary>
public sealed class VictoryPose : Component
{
    private const float TowardsViewer = 180, Seconds = 0.35f, QuarterTurn = 90, FlagAside = .6f;

    /// <summary>Where the guests gather, on the right: beside the ball, and higher up, behind those.</summary>
    private static readonly Vector3 Near = new(.98f, 0, -1.95f), Far = new(1.42f, .5f, -.95f);

    public required Transform Friend { get; init; }
    public required PileDelveEngine Engine { get; init; }

    private Stack Tower => Engine._stack;

    protected override void OnEnabled()
    {
        Friend.TweenRotate(new Vector3(0, TowardsViewer, 0), Seconds).Ease(Ease.OutBack);
        float angle = Tower.Transform.Angles.Y, speed = Tower._defaultRotateSpeed;
        float rest = (speed > 0 ? MathF.Ceiling(angle / QuarterTurn) : MathF.Floor(angle / QuarterTurn)) * QuarterTurn;
        foreach (var segment in Tower._goalRing.Segments) Gather(segment, rest);
        // So long that it slows down evenly from the speed it had.
        Tower.Transform.TweenRotate(new Vector3(0, rest, 0), (rest - angle) * 2 / speed).Ease(Ease.OutQuad);
        Lay(Hoard.Build());
        if (TowerLook.Of(Tower.RingMaterial) is { } look && Engine.LevelIndex is { } level) Lay(SlabHeap.Build(look, Chapter.Of(level).Rings));
    }

    private void Lay(SceneObject things)
    {
        things.Transform.Position = Tower._goalRing.Transform.Position;
        Object.Scene!.Add(things);
    }

    /// <param name="rest">Where the tower will stand still.</param>
    private static void Gather(Segment segment, float rest)
    {
        if (segment.Object.Find("Flag") is not { } flag || segment.Object.Find("Guest") is not { } guest) return;
        float heading = segment.Transform.LocalAngles.Y + rest;
        var outwards = Vector3.Transform(-Vector3.UnitZ, Angles3.ToRotation(0, heading, 0));
        var place = outwards.Z < 0 ? Near : Far;
        float side = MathF.Sign(outwards.X);
        place.X *= side;
        flag.Transform.TweenLocalMove(flag.Transform.LocalPosition with { X = side * FlagAside }, Seconds);
        guest.Transform.TweenLocalMove(Vector3.Transform(place, Angles3.ToRotation(0, -heading, 0)), Seconds);
    }
}
