namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Knows what a finger finds: a plank may hang before it.</summary>
internal static class Openings
{
    /// <summary>Where one looks, beside the middle: so far from it, in so many places. A sliver that nobody would hit is none.</summary>
    private const float Rim = .3f;
    private const int Around = 8, Enough = 3;

    /// <summary>Whether the lifted screw can go there, into the wall or into a plank: any hole takes it.</summary>
    public static bool IsFree(BoltTwistEngine engine, ScrewHole hole) => hole.MyScrew == null && IsOpen(engine, hole);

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
        bool isInPicture = place.X > -GameView.Beside && place.X < GameView.Width + GameView.Beside;        // a plank may lie half beyond it
        return isInPicture && engine.Pick(new(place.X, place.Y)) == hole.Object;
    }
}
