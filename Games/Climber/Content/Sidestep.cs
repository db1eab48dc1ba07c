namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lies below what moves the camera, and carries it: goes aside just so far that somebody at the edge stays whole in the picture.</summary>
public sealed class Sidestep : Component
{
    private const float Soft = 3;

    private float aside;

    public required OutputCamera Camera { get; init; }

    /// <summary>None: nobody is there yet.</summary>
    public required Func<Vector3?> Whom { get; init; }

    /// <summary>How far he reaches to either side.</summary>
    public required float Room { get; init; }

    protected override void OnLateUpdate()
    {
        aside = aside.Nearing(Whom() is { } place ? MissingFor(place) : 0, Soft);
        Transform.LocalPosition = new(aside, 0, 0);
    }

    private float MissingFor(Vector3 place)
    {
        var own = Camera.OwnPose;
        var way = place - own.Position;
        float off = Vector3.Dot(way, own.Right) + aside, depth = Vector3.Dot(way, own.Forward);
        float half = depth * MathF.Tan(own.FieldOfView * MathF.PI / 360) * (GameView.Size.X + 2 * GameView.Beside) / GameView.Size.Y;
        return MathF.CopySign(MathF.Max(MathF.Abs(off) + Room - half, 0), off);
    }
}
