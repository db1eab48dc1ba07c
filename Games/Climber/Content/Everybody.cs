namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>All who hang on the cliff now, and whether something would lie on one of them.</summary>
internal static class Everybody
{
    /// <summary>Head and body, from where the name stands.</summary>
    private static readonly Vector3 Middle = new(0, -1, 0);

    public static IEnumerable<global::Climber> Climbing
    {
        get
        {
            var engine = Scenes.Find<global::ClimberEngine>();
            if (engine == null) yield break;
            if (engine.Player != null && !engine.Player.Dead) yield return engine.Player;
            foreach (var rival in engine.Rivals)
                if (rival != null && !rival.Dead) yield return rival;
        }
    }

    /// <param name="reach">Half of the free room that is needed.</param>
    public static bool IsAt(Vector3 place, Vector2 reach, global::Climber? except = null)
    {
        foreach (var climber in Climbing)
        {
            if (climber == except) continue;
            var off = climber.Figure.Position + Middle - place;
            if (MathF.Abs(off.X) < reach.X && MathF.Abs(off.Y) < reach.Y) return true;
        }

        return false;
    }
}
