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

    private void FindTargetAndStartSwimming(Vector3 direction)
    {
        var next = FindWayBack(direction);
        if (!next.HasValue) next = FindWayToPlayer(ref direction);
        foreach (var (goal, seconds) in next) Transform.TweenMove(goal, seconds).OnComplete(() => FindTargetAndStartSwimming(direction));
    }

    private Option<(Vector3 Goal, float Seconds)> FindWayBack(Vector3 direction)
    {
        var place = Transform.Position;
        foreach (var area in _levelArea)
            if (!area.Contains(new(place.X, place.Z)))
                return new((new(Clamp(place.X, area.X, area.Right), 0, Clamp(place.Z, area.Y, area.Top)), AREA_SECONDS));
        int count = Physics.RaycastAll(place + new Vector3(0, LOOK_HEIGHT, 0), -Vector3.UnitY, _hits, triggers: true);
        for (int i = 0; i < count; i++)
            if (_hits[i].Object.Get<NoSwimZone>() != null)
                return new((new(place.X - TURN_BACK * direction.X, 0, place.Z - TURN_BACK * direction.Z), TURN_BACK_SECONDS));
        return default;

        static float Clamp(float value, float low, float high) =>
            value < low + AREA_MARGIN ? low + AREA_MARGIN : MathF.Min(value, high - AREA_MARGIN);
    }

    /// <param name="direction">Becomes the way to the player.</param>
    private Option<(Vector3 Goal, float Seconds)> FindWayToPlayer(ref Vector3 direction)
    {
        var place = Transform.Position;
        foreach (var raft in _playerRaft)
        {
            var way = new Vector3(raft.Position.X, 0, raft.Position.Y) - place;
            if (way.LengthSquared() >= SIGHT * SIGHT) return new((place, TREAD_SECONDS));
            direction = way.Direction();
            return new((place + STROKE * direction, STROKE_SECONDS));
        }

        return default;
    }
}
