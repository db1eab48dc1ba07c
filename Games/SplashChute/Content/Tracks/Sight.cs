namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Tells whether a chute hides somebody who slides on it.</summary>
internal static class Sight
{
    private const float Step = 2.2f, Head = 2, Crossed = Step * 1.5f;

    /// <summary>Goes from his head to the eye, and looks whether the line leads through the floor of a bend.</summary>
    public static bool IsBlocked(Spline way, Vector3 eye, Vector3 racer)
    {
        var from = racer + new Vector3(0, Head, 0);
        var line = eye - from;
        int steps = (int)(line.Length() / Step);
        float before = HeightOver(way, from);
        for (int i = 1; i < steps; i++)
        {
            float now = HeightOver(way, from + line * (i / (float)steps));
            if (MathF.Abs(before) < Crossed && MathF.Abs(now) < Crossed && before > 0 != now > 0) return true;
            before = now;
        }

        return false;
    }

    /// <summary>Above the floor of the nearest bend, or endless beside it.</summary>
    private static float HeightOver(Spline way, Vector3 place)
    {
        var near = way.At(way.Nearest(place));
        var seen = Vector3.Transform(place - near.Position, Quaternion.Conjugate(near.Rotation));
        return MathF.Abs(seen.X) > Chute.HalfWidth ? float.PositiveInfinity : seen.Y - Chute.Profile.At(MathF.Abs(seen.X));
    }
}
