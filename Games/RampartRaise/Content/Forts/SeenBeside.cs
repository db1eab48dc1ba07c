namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// In a scuffle one sees everybody: a rival before or behind the player, or another rival, is drawn beside him, or on a narrow way a few steps
/// nearer or farther. Where he really is, and is hit, stays the same.
/// </summary>
public sealed class SeenBeside : Component
{
    /// <summary>How far to the side, and how far before or behind somebody, one can tell the two apart.</summary>
    private static readonly Vector2 Room = new(1.8f, 3.1f);

    /// <summary>What each unit away from where he is drawn already costs: or whoever stands right behind somebody would leap to and fro.</summary>
    private const float Loyalty = .2f;

    private const float Pace = 6.5f, Touch = .01f;

    /// <summary>Whoever is farther away needs no watching.</summary>
    private const float Near = 7;

    private readonly List<Other> _others = [];
    private Vector3 _right, _away;

    /// <summary>As we see it, like all ways here: x to the right, y away from us.</summary>
    private Vector2 _shift;

    public required RampartRaiseCharacter Fighter { get; init; }
    public required WalkAgent Agent { get; init; }
    public required Battlefield Field { get; init; }

    /// <summary>All that is drawn of him.</summary>
    public required Transform Look { get; init; }

    /// <summary>The player and the rivals who come before him stay where they are.</summary>
    protected override void OnStarted()
    {
        _away = Field.View;
        _right = new(_away.Z, 0, -_away.X);
        foreach (var other in Scenes.FindAll<RampartRaiseCharacter>())
            if (other._renderer != null && (!other.IsNPC || other.Id < Fighter.Id)) _others.Add(new(other._renderer.Transform));
    }

    protected override void OnLateUpdate()
    {
        foreach (var other in _others) other.Watch(AsSeen(other.Place.Position - Transform.Position));
        _shift = _shift.Nearing(Fighter.Alive && Agent.Enabled ? FindShift() : Vector2.Zero, Pace);
        Look.Position = Transform.Position + OnGround(_shift);
    }

    private Vector2 AsSeen(Vector3 way) => new(Vector3.Dot(way, _right), Vector3.Dot(way, _away));

    private Vector3 OnGround(Vector2 seen) => _right * seen.X + _away * seen.Y;

    /// <summary>The smallest one with which one can tell him from all others, and on free ground.</summary>
    private Vector2 FindShift()
    {
        var (best, least) = (Vector2.Zero, float.MaxValue);
        Consider(Vector2.Zero);
        foreach (var other in _others)
        {
            var (way, share) = (other.Way, other.Way / Room);
            float beside = Room.X * Across(share.Y), beyond = Room.Y * Across(share.X);
            if (beside > 0)
            {
                Consider(new(way.X + beside, 0));
                Consider(new(way.X - beside, 0));
            }

            if (beyond == 0) continue;
            Consider(new(0, way.Y + beyond));
            Consider(new(0, way.Y - beyond));
        }

        return best;

        void Consider(Vector2 shift)
        {
            float cost = shift.Length() + Loyalty * Vector2.Distance(shift, _shift);
            if (cost >= least) return;
            foreach (var other in _others)
                if (((other.Way - shift) / Room).Length() < 1 - Touch) return;
            var place = Transform.Position + OnGround(shift);
            if (shift == Vector2.Zero || Field.IsFree(new(place.X, place.Z), edge: 0)) (best, least) = (shift, cost);
        }
    }

    /// <summary>How wide a circle of radius 1 is at some distance from its middle, from there to its edge.</summary>
    private static float Across(float away) => MathF.Sqrt(MathF.Max(0, 1 - away * away));

    private sealed class Other(Transform place)
    {
        private Vector2 _trail;

        public Transform Place => place;

        /// <summary>To where he will be once there has been time to step aside: people run past each other.</summary>
        public Vector2 Way { get; private set; }

        public void Watch(Vector2 way)
        {
            _trail = way.LengthSquared() < Near * Near ? _trail.Nearing(way, Pace) : way;
            Way = way * 2 - _trail;
        }
    }
}
