/*
 * Climbs between two walls by predicting each leap before tapping. Climb waits until the way is
 * free, while Fall taps when it is not, so that the jumper gets hit. Both ask a LiftWatch, which
 * measures the lifts' pace from one look to the next and must therefore be asked repeatedly.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How one climbs an alley by leaps: look where the lifts will be, and tap when the way is free.</summary>
public static class Leaper
{
    private const float Patience = 90, Step = .02f, Margin = .12f, LongestFlight = .6f;

    public static global::WallJumper Jumper =>
        Scenes.Find<global::WallJumper>() ?? throw new PlayException($"Nobody climbs here. On the screen: {Sight.Describe()}");

    /// <summary>From one wall to the other, so many times.</summary>
    public static async Task Climb(Player player, int walls)
    {
        for (int i = 0; i < walls; i++)
        {
            var jumper = Jumper;
            var watch = new LiftWatch();
            await player.Until(() => jumper.IsClinging && watch.IsFree(jumper), "a free way", Patience);
            await player.Tap(Player.At(.5f, .4f));
            await player.Until(() => jumper.IsClinging, "the other wall");
            Player.Expect(true, jumper.IsAlive, $"Nothing was hit on the way to wall {i + 1}");
        }
    }

    /// <summary>Leaps into the next lift.</summary>
    public static async Task Fall(Player player)
    {
        var jumper = Jumper;
        var watch = new LiftWatch();
        while (jumper.IsAlive)
        {
            // Also leaps when no lift is near, to climb on towards one. Death ends the wait too,
            // hence the second look at IsAlive before the tap.
            await player.Until(() => !jumper.IsAlive || jumper.IsClinging && (!watch.IsFree(jumper) || !watch.HasLiftAhead(jumper)), "a lift in the way", Patience);
            if (jumper.IsAlive) await player.Tap(Player.At(.5f, .4f));
            await player.Rest(LongestFlight);
        }
    }

    private sealed class LiftWatch
    {
        private readonly Dictionary<Obstacle, (float Height, float Time)> seen = [];

        /// <summary>
        /// Near means from 1 below to 5 above the jumper: a lift 3 above counts, one 6 above does
        /// not.
        /// </summary>
        public bool HasLiftAhead(global::WallJumper jumper) =>
            Scenes.FindAll<Obstacle>().Exists(lift => lift.Transform.Position.Y - jumper.Transform.Position.Y is > -1 and < 5);

        /// <summary>
        /// A lift seen for the first time has no pace yet and makes the answer false. With no lifts
        /// at all the answer is true.
        /// </summary>
        public bool IsFree(global::WallJumper jumper)
        {
            var from = jumper.Transform.Position;
            var speed = jumper._jumpForce / jumper._rb.Mass;
            // The jump force is taken as pointing to the right, so it is mirrored for a start from
            // the right wall.
            if (from.X > 0) speed.X = -speed.X;
            bool isFree = true;
            foreach (var lift in Scenes.FindAll<Obstacle>())
            {
                float height = lift.Transform.Position.Y;
                // Time must have passed since the last look, or the pace would divide by zero.
                bool isKnown = seen.TryGetValue(lift, out var before) && Clock.Time > before.Time;
                float pace = isKnown ? (height - before.Height) / (Clock.Time - before.Time) : 0;
                seen[lift] = (height, Clock.Time);
                isFree &= isKnown && !Meets(from, speed, lift.Object.Require<BoxCollider>(), pace);
            }

            return isFree;
        }

        private static bool Meets(Vector3 from, Vector3 speed, BoxCollider lift, float pace)
        {
            // The lift's box is widened so that the jumper can be tested as a point. A lift 2 wide
            // and 1 high gets half sizes of 1.40 and 1.04.
            var size = (lift.Size + new Vector3(.56f, .84f, 0)) / 2 + new Vector3(Margin);
            var middle = lift.Transform.Position + lift.Centre;
            for (float t = 0; t < LongestFlight; t += Step)
            {
                // The jumper's flight under gravity, relative to the lift, which moves on at its
                // steady pace.
                var way = from + speed * t + Physics.Gravity * (t * t / 2) - middle - new Vector3(0, pace * t, 0);
                if (MathF.Abs(way.X) < size.X && MathF.Abs(way.Y) < size.Y) return true;
            }

            return false;
        }
    }
}
