namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How one climbs an alley by leaps: look where the lifts may be in a moment, and tap when the way is free.</summary>
public static class Leaper
{
    private const float Patience = 90, Step = .02f, Margin = .1f, LongestFlight = .6f;

    private static readonly Vector2 Body = new(.56f, .84f);

    public static global::WallJumper Jumper =>
        Scenes.Find<global::WallJumper>() ?? throw new PlayException($"Nobody climbs here. On the screen: {Sight.Describe()}");

    /// <summary>From one wall to the other, so many times.</summary>
    public static async Task Climb(Player player, int walls)
    {
        var jumper = Jumper;
        await player.Until(() => jumper.IsClinging, "a wall");
        for (int i = 0; i < walls; i++)
        {
            await Leap(player);
            await player.Until(() => jumper.IsClinging, "the other wall");
            Player.Expect(true, jumper.IsAlive, $"Nothing was hit on the way to wall {i + 1}");
        }
    }

    /// <summary>As soon as the way is free; he is in the air when this ends.</summary>
    public static async Task Leap(Player player)
    {
        var jumper = Jumper;
        await player.Until(() => jumper.IsClinging && IsFree(jumper), "a free way", Patience);
        await player.Tap(Player.At(.5f, .4f));
    }

    /// <summary>Leaps without looking until something is in the way.</summary>
    public static async Task Fall(Player player)
    {
        var jumper = Jumper;
        while (jumper.IsAlive)
        {
            await player.Until(() => !jumper.IsAlive || jumper.IsClinging, "a wall or a lift");
            await player.Tap(Player.At(.5f, .4f));
            await player.Rest(LongestFlight);
        }
    }

    /// <summary>Who leaps now meets nothing.</summary>
    public static bool IsFree(global::WallJumper jumper)
    {
        var from = jumper.Transform.Position;
        var speed = jumper._jumpForce / jumper._rb.Mass;
        if (from.X > 0) speed.X = -speed.X;
        return !Scenes.FindAll<Obstacle>().Exists(lift => Meets(from, speed, lift));
    }

    private static bool Meets(Vector3 from, Vector3 speed, Obstacle lift)
    {
        var box = lift.Object.Require<BoxCollider>();
        var size = (new Vector2(box.Size.X, box.Size.Y) + Body) / 2 + new Vector2(Margin);
        float pace = MathF.Abs(lift._moveAmount.Y / lift._moveTime);
        for (float t = 0; t < LongestFlight; t += Step)
        {
            var way = from + speed * t + Physics.Gravity * (t * t / 2) - lift.Transform.Position - box.Centre;
            if (MathF.Abs(way.X) < size.X && MathF.Abs(way.Y) < size.Y + pace * t) return true;
        }

        return false;
    }
}
