namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whether something on the cliff would lie on somebody who climbs there.</summary>
internal static class Everybody
{
    /// <summary>Head and body, from where the name stands.</summary>
    private static readonly Vector3 Middle = new(0, -1, 0);

    /// <param name="reach">Half of the free room that is needed.</param>
    public static bool IsAt(global::ClimberEngine engine, Vector3 place, Vector2 reach)
    {
        if (IsThere(engine.Player, place, reach)) return true;
        foreach (var rival in engine.Rivals)
            if (IsThere(rival, place, reach)) return true;
        return false;
    }

    private static bool IsThere(global::Climber? climber, Vector3 place, Vector2 reach)
    {
        if (climber == null || climber.Dead) return false;
        var off = climber.Figure.Position + Middle - place;
        return MathF.Abs(off.X) < reach.X && MathF.Abs(off.Y) < reach.Y;
    }
}
