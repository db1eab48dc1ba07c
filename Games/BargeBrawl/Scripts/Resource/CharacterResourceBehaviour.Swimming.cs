namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

// Where he swims: back to where rafts can get, else towards the player.
public sealed partial class CharacterResourceBehaviour
{
    private const float AREA_MARGIN = 2, AREA_SECONDS = 4;
    private const float LOOK_HEIGHT = 10, TURN_BACK = 3, TURN_BACK_SECONDS = 3;
    private const float SIGHT = 10, STROKE = 0.3f, STROKE_SECONDS = 2, TREAD_SECONDS = 3;
    private const int MOST_HITS = 100;

    private static readonly CastHit[] _hits = new CastHit[MOST_HITS];

    private Option<Rect> _levelArea;
    private Option<IRaft> _playerRaft;

    /// <summary>One stroke after the other, each towards what matters most when it begins.</summary>
    private void FindTargetAndStartSwimming(Vector3 direction)
    {
        if ((FindWayBack(direction) ?? FindWayToPlayer(direction)) is not { } stroke) return;
        Transform.TweenMove(stroke.Goal, stroke.Seconds).OnComplete(() => FindTargetAndStartSwimming(stroke.Direction));
    }

    /// <summary>None where rafts can get.</summary>
    private Stroke? FindWayBack(Vector3 direction)
    {
        var place = Transform.Position;
        foreach (var area in _levelArea)
            if (!area.Contains(new(place.X, place.Z)))
                return new(new(Clamp(place.X, area.X, area.Right), 0, Clamp(place.Z, area.Y, area.Top)), AREA_SECONDS, direction);
        return IsWhereNobodySwims(place) ? new((place - TURN_BACK * direction) with { Y = 0 }, TURN_BACK_SECONDS, direction) : null;

        static float Clamp(float value, float low, float high) =>
            value < low + AREA_MARGIN ? low + AREA_MARGIN : MathF.Min(value, high - AREA_MARGIN);
    }

    private static bool IsWhereNobodySwims(Vector3 place)
    {
        int count = Physics.RaycastAll(place + new Vector3(0, LOOK_HEIGHT, 0), -Vector3.UnitY, _hits, triggers: true);
        for (int i = 0; i < count; i++)
            if (_hits[i].Object.Get<NoSwimZone>() != null) return true;
        return false;
    }

    /// <summary>He treads water until the player's raft is in sight. None as long as there is no raft.</summary>
    private Stroke? FindWayToPlayer(Vector3 direction)
    {
        var place = Transform.Position;
        foreach (var raft in _playerRaft)
        {
            var way = new Vector3(raft.Position.X, 0, raft.Position.Y) - place;
            if (way.LengthSquared() >= SIGHT * SIGHT) return new(place, TREAD_SECONDS, direction);
            direction = way.Direction();
            return new(place + STROKE * direction, STROKE_SECONDS, direction);
        }

        return null;
    }

    /// <param name="Direction">Where he is heading then.</param>
    private readonly record struct Stroke(Vector3 Goal, float Seconds, Vector3 Direction);
}
