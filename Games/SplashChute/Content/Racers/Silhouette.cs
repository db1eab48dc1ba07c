namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A racer in his ring as he appears in the picture: directions are shares of the distance.</summary>
/// <param name="Aside">Of his ring; his head is elsewhere, on a wall.</param>
internal readonly record struct Silhouette(Vector3 Place, float Aside, Vector2 Head, float Distance)
{
    /// <summary>On the wall nobody lies on his side as the wall does: so much of its lean he makes up for.</summary>
    public const float Upright = .42f;

    /// <summary>Half the width of a ring, of a cap with both arms beside it, and of a face; how high the head is, and half of it.</summary>
    private const float Ring = 1.25f, Cap = 1.1f, Face = .75f, High = 2, Half = .85f;

    private const float Nearest = .5f;

    public static Silhouette Of(in ChuteFrame seat, in CameraPose eye)
    {
        var up = Vector3.Lerp(seat.Up, Vector3.UnitY, Upright);
        Vector3 way = seat.Place - eye.Position, head = way + up * High;
        float distance = MathF.Max(Vector3.Dot(head, eye.Forward), Nearest);
        var seen = new Vector2(Vector3.Dot(head, eye.Right), Vector3.Dot(head, eye.Up)) / distance;
        return new(seat.Place, Vector3.Dot(way, eye.Right) / distance, seen, distance);
    }

    /// <summary>Whoever is not has left the picture.</summary>
    public bool IsBeforeLens => Distance > Nearest;

    /// <summary>Which share of a face is lost, his or the other's.</summary>
    public float Hides(in Silhouette other) => Distance < other.Distance ? Hidden(this, other) : Hidden(other, this);

    /// <summary>0 as long as there is water between the two rings, 1 if they are one.</summary>
    public float Touches(in Silhouette other) => Math.Clamp(1 - Vector3.Distance(Place, other.Place) / (2 * Ring), 0, 1);

    /// <summary>Which share of his ring lies beyond the edge of a picture of half that width.</summary>
    public float Cut(float halfWide)
    {
        float half = Ring / Distance;
        return Math.Clamp((MathF.Abs(Aside) + half - halfWide) / (2 * half), 0, 1);
    }

    private static float Hidden(in Silhouette near, in Silhouette far)
    {
        float face = Face / far.Distance, half = Half / far.Distance;
        float wide = (Cap / near.Distance + face - MathF.Abs(near.Head.X - far.Head.X)) / (2 * face);
        float high = (near.Head.Y + Half / near.Distance - far.Head.Y + half) / (2 * half);
        return Math.Clamp(wide, 0, 1) * Math.Clamp(high, 0, 1);
    }
}
