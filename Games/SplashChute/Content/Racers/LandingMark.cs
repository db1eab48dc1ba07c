/*
 * Foretells where a glider meets the chute by stepping his flight forward from his present place,
 * heading and speed. The late update counts his time in the air, looks anew on every third frame
 * of flight, and moves, tilts and scales the ring to the answer. Others read that answer through
 * IsFound and Place, which hold nothing once he is no longer flying.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Shows a glider where he comes down if he goes on like this: a ring in the chute, or none over the deep. When he is there it has gone.
/// </summary>
internal sealed class LandingMark : Component
{
    private const float Step = .1f, Longest = 5, Over = .35f, Surface = 1.2f, Pace = 14, Reached = 9;
    private const int BetweenLooks = 3;

    public required Slider Racer { get; init; }
    public required Transform Mark { get; init; }

    private float size;
    private int frame;
    private Vector3 goal, up = Vector3.UnitY;
    private bool isThere;

    /// <summary>He comes down in the chute if he goes on like this.</summary>
    public bool IsFound => isThere;

    public Vector3? Place => isThere ? goal : null;

    /// <summary>Seconds in the air.</summary>
    public float Airborne { get; private set; }

    protected override void OnStarted() => Mark.LocalScale = default;

    protected override void OnLateUpdate()
    {
        Airborne = Racer.IsFlying ? Airborne + Clock.Delta : 0;
        isThere &= Racer.IsFlying;
        if (Racer.IsFlying && frame++ % BetweenLooks == 0)
        {
            bool wasThere = isThere;
            // A failed look still resets up to straight up, while goal stays, so the ring shrinks
            // where it last stood.
            isThere = Look(out var found, out up);
            // Small changes are halved to calm the ring: 4 units off moves it 2. A first find, or
            // one 12 or more away, is taken at once.
            if (isThere) goal = wasThere && Vector3.Distance(goal, found) < 12 ? Vector3.Lerp(goal, found, .5f) : found;
        }

        bool leads = Racer.IsFlying && isThere && Vector3.Distance(goal, Racer.CharacterWorldPosition) > Reached;
        size = size.Nearing(leads ? 1 + .12f * MathF.Sin(Clock.Time * 12) : 0, Pace);
        Mark.Position = goal + up * Over;
        Mark.Rotation = Angles3.Look(Vector3.Cross(up, Vector3.UnitX), up);
        Mark.LocalScale = new(size);
    }

    private bool Look(out Vector3 place, out Vector3 surface)
    {
        var track = Racer._follower.Spline!;
        place = Racer.CharacterWorldPosition;
        surface = Vector3.UnitY;
        // Starts at Airborne because both curves are read by time since take-off; some fifty steps
        // look five seconds on.
        for (float at = Airborne; at < Airborne + Longest; at += Step)
        {
            var way = Racer.Heading * Racer.Speed * Racer._flySpeedMultiplierOverTime.At(at) - Vector3.UnitY * Racer._flyFallSpeedOverTime.At(at);
            place += way * Step;
            if (place.Y < 0) return false;
            var near = track.At(track.Nearest(place));
            var seen = Vector3.Transform(place - near.Position, Quaternion.Conjugate(near.Rotation));
            // From 1.2 above the floor to 2.4 below it counts as a landing, so a step of up to 3.6
            // against the floor cannot leap past.
            if (MathF.Abs(seen.X) > Chute.HalfWidth || seen.Y - Chute.Profile.At(MathF.Abs(seen.X)) is > Surface or < -Surface * 2) continue;
            surface = Vector3.Transform(Vector3.UnitY, near.Rotation);
            place = near.Position + Vector3.Transform(new(seen.X, Chute.Profile.At(MathF.Abs(seen.X)), 0), near.Rotation);
            return true;
        }

        return false;
    }
}
