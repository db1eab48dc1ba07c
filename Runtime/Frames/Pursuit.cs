namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>How something comes after its goal, in one frame at a time.</summary>
public static class Pursuit
{
    /// <summary>Seconds in which a word comes or goes.</summary>
    internal const float Blink = .07f;

    private const float LeastLength = 1e-5f;

    /// <summary>Softly: quickly from afar, slowly at last, and equally fast however long a frame takes.</summary>
    /// <param name="pace">After a second divided by it, about a third of the way is left.</param>
    public static float Nearing(this float value, float goal, float pace) => float.Lerp(goal, value, Left(pace));

    /// <inheritdoc cref="Nearing(float, float, float)"/>
    public static Vector2 Nearing(this Vector2 place, Vector2 goal, float pace) => Vector2.Lerp(goal, place, Left(pace));

    /// <inheritdoc cref="Nearing(float, float, float)"/>
    public static Vector3 Nearing(this Vector3 place, Vector3 goal, float pace) => Vector3.Lerp(goal, place, Left(pace));

    /// <inheritdoc cref="Nearing(float, float, float)"/>
    public static Quaternion Nearing(this Quaternion turn, Quaternion goal, float pace) => Quaternion.Slerp(goal, turn, Left(pace));

    /// <summary>Upright, to look at a point: a share of the turn, such as <see cref="Clock.Share"/>, or all of it.</summary>
    public static void TurnTo(this Transform transform, Vector3 point, float share = 1)
    {
        var way = (point - transform.Position) with { Y = 0 };
        if (way.Length() > LeastLength) transform.Rotation = Quaternion.Slerp(transform.Rotation, Angles3.Look(way), share);
    }

    /// <summary>The same way, 1 long; none for what is too short to have one.</summary>
    public static Vector3 Direction(this Vector3 way) => way.Length() > LeastLength ? Vector3.Normalize(way) : Vector3.Zero;

    /// <inheritdoc cref="Direction(Vector3)"/>
    public static Vector2 Direction(this Vector2 way) => way.Length() > LeastLength ? Vector2.Normalize(way) : Vector2.Zero;

    /// <summary>For what is read: half of a word is no word, so it comes and goes in a blink.</summary>
    /// <returns>How much of it is seen in this frame.</returns>
    public static float Blinking(this float alpha, bool isShown) =>
        Math.Clamp(alpha + (isShown ? 1 : -1) * Clock.Delta / Blink, 0, 1);

    private static float Left(float pace) => MathF.Exp(-pace * Clock.Delta);
}
