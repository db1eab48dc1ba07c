namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Keeps a screen element over a place in the world: in every frame, after the cameras have moved and before it is drawn.</summary>
public sealed class StickTo : Component
{
    private const float OutOfSight = -10_000;

    /// <summary>What it stays over. Where that is gone, it stays where it was seen last.</summary>
    public Transform? Target { get; set; }

    /// <summary>Added to the target's position; without a target, the place itself.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>
    /// How near to the edges of the view it may come, in canvas units, whatever way its place lies. None: it leaves the view with it.
    /// </summary>
    public float? KeptFromEdge { get; set; }

    protected override void OnEnabled() => Object.World!.Get<CanvasSystem>().Followers.Add(this);

    protected override void OnDisabled() => Object.World!.Get<CanvasSystem>().Followers.Remove(this);

    internal void Follow()
    {
        if (Target is { } gone && gone.Object == null) return;
        var point = Offset + (Target?.Position ?? Vector3.Zero);
        var rect = (RectTransform)Transform;
        bool isAhead = rect.PlaceOver(point);
        if (KeptFromEdge is { } distance) KeepInView(rect, point, isAhead, distance * GameView.ScaleFactor);
        else if (!isAhead) rect.Position = new(OutOfSight, OutOfSight, rect.Position.Z);
    }

    /// <summary>What lies behind the camera is shown at the edge to turn to.</summary>
    private static void KeepInView(RectTransform rect, Vector3 point, bool isAhead, float distance)
    {
        var middle = GameView.Size / 2;
        var room = Vector2.Max(middle - new Vector2(distance), Vector2.One);
        Vector2 aside;
        if (isAhead) aside = new Vector2(rect.Position.X, rect.Position.Y) - middle;
        else
        {
            var camera = Stage.Current.Camera;
            var way = CurvedWorld.Current.Bend(point) - camera.Position;
            aside = new(Vector3.Dot(way, camera.Right), Vector3.Dot(way, camera.Up));
            aside = aside == Vector2.Zero ? -Vector2.UnitY : Vector2.Normalize(aside);
            aside *= MathF.Min(room.X / MathF.Max(MathF.Abs(aside.X), 1e-6f), room.Y / MathF.Max(MathF.Abs(aside.Y), 1e-6f));
        }

        rect.Position = new(middle + Vector2.Clamp(aside, -room, room), rect.Position.Z);
    }
}
