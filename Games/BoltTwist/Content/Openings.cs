namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Knows what a finger finds: a plank may hang before it.</summary>
internal static class Openings
{
    /// <summary>Where one looks, beside the middle: so far from it, in so many places. A sliver that nobody would hit is none.</summary>
    private const float Rim = .3f;
    private const int Around = 8, Enough = 3;

    /// <summary>
    /// Whether the lifted screw is to go there. Any hole takes it; but in a swinging plank it would only fix that again, so those are the way out
    /// when no other is free.
    /// </summary>
    public static bool IsWayOn(BoltTwistEngine engine, ScrewHole hole) =>
        hole.MyScrew == null && IsOpen(engine, hole) && (hole.MyPlank == null || !HasFreeWall(engine));

    private static bool HasFreeWall(BoltTwistEngine engine)
    {
        foreach (var hole in engine.Holes)
            if (hole.MyPlank == null && hole.MyScrew == null && IsOpen(engine, hole)) return true;
        return false;
    }

    private static bool IsOpen(BoltTwistEngine engine, ScrewHole hole)
    {
        if (IsSeen(engine, hole)) return true;
        int seen = 0;
        for (int i = 0; i < Around; i++)
        {
            var (up, aside) = MathF.SinCos(i * MathF.Tau / Around);
            if (IsSeen(engine, hole, new Vector3(aside, up, 0) * Rim)) seen++;
        }

        return seen >= Enough;
    }

    /// <param name="off">How far beside its middle.</param>
    private static bool IsSeen(BoltTwistEngine engine, ScrewHole hole, Vector3 off = default)
    {
        var place = Stage.Current.ScreenPoint(hole.Transform.Position + off);
        return engine.Pick(new(place.X, place.Y)) == hole.Object;
    }
}
