namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>An arrow beside somebody's feet. It leads to a place that lies outside of the picture, and goes once that can be seen.</summary>
public sealed class WayOut : Component
{
    private const float PerSecond = 8, Height = .1f, RimSize = 1.32f, RimDepth = .12f;

    private readonly SceneObject arrow = new("Arrow", active: false);

    private Vector3 way = Vector3.UnitZ;
    private float shown;

    public required Transform Walker { get; init; }

    /// <summary>Where to go now; none for nowhere.</summary>
    public required Func<Vector3?> Place { get; init; }

    /// <summary>Whether that place tells by itself where it is.</summary>
    public Func<Vector3, bool> IsThere { get; init; } = IsSeen;

    /// <summary>How far before him it lies.</summary>
    public float Away { get; init; } = 1.15f;

    /// <summary>How far whatever carries him reaches that way, so that the arrow lies beyond it.</summary>
    public Func<Vector3, float> Edge { get; init; } = static _ => 0;

    public float Size { get; init; } = 1;

    public Rgba? Colour { get; init; }

    /// <summary>With a white edge, where its colour is also that of other things.</summary>
    public bool HasRim { get; init; }

    protected override void OnCreated()
    {
        if (HasRim) arrow.Add(new SceneObject("Rim", new Vector3(0, -RimDepth, 0), scale: RimSize) { GuidingArrow.Drawn(Rgba.White) });
        arrow.Add(new SceneObject("Face") { GuidingArrow.Drawn(Colour) });
        Object.Add(arrow);
    }

    protected override void OnLateUpdate()
    {
        var place = Place();
        bool leads = place is { } goal && !IsThere(goal);
        if (leads) way = Vector3.Normalize((place!.Value - Walker.Position) with { Y = 0 });
        shown = shown.Nearing(leads ? 1 : 0, PerSecond);
        arrow.SetActive(shown > .02f);
        arrow.Transform.Position = Walker.Position + way * (Away + Edge(way)) + Vector3.UnitY * Height;
        arrow.Transform.Angles = new(0, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
        arrow.Transform.LocalScale = new(shown * Size);
    }

    /// <summary>Whether a place lies in the picture.</summary>
    public static bool IsSeen(Vector3 place)
    {
        var seen = Stage.Current.CurvedScreenPoint(place);
        return seen.Z > 0 && seen.X > -GameView.Beside && seen.X < GameView.Width + GameView.Beside && seen.Y > 0 && seen.Y < GameView.Height;
    }
}
