namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Tells a beginner what comes next, and knows where to: to the balls, and once he has all that lie ahead, to the pins. Whoever stands before pins
/// without balls is always told where to get some.
/// </summary>
public sealed class Coach : Component
{
    /// <summary>So many pins make a player.</summary>
    private const int Learnt = 10;

    /// <summary>Whoever is so near to his goal needs no arrow.</summary>
    private const float Near = 2.2f;

    /// <summary>An arrow that points back would lie under the player's thumb, so it stands beside him.</summary>
    private const float Behind = 2, Aside = 1.5f;

    /// <summary>Whoever is sent back from pins hears no other word until he has a ball, or is so far away from them.</summary>
    private const float Errand = 8;

    private List<ShootZone> _zones = [];
    private List<Bullet> _balls = [];
    private int _all;
    private bool _isLearnt, _isStuck;

    public required BlasterRallyCharacter Racer { get; init; }
    public required SceneObject End { get; init; }

    /// <summary>Where the arrow to the goal belongs.</summary>
    public required Transform Guide { get; init; }

    /// <summary>What is to be said at this moment; empty for nothing.</summary>
    public string Advice { get; private set; } = "";

    /// <summary>Where to go now; none once the race is over.</summary>
    public Vector3? Goal { get; private set; }

    /// <summary>
    /// Whether the player finds there by himself: a beginner does when he is near, others as soon as they see it, and nobody who pushes against a
    /// gate.
    /// </summary>
    public bool Knows(Vector3 place) => !_isStuck && (_isLearnt && Racer.Bullets.Count > 0 ? WayOut.IsSeen(place)
        : ((place - Racer.Transform.Position) with { Y = 0 }).Length() < Near);

    protected override void OnStarted()
    {
        _zones = Scenes.FindAll<ShootZone>().FindAll(zone => zone.IdIndex == Racer._idIndex);
        _balls = FindBalls();
        _zones.Sort(static (a, b) => a.Transform.Position.Z.CompareTo(b.Transform.Position.Z));
    }

    protected override void OnUpdate()
    {
        var next = End.ActiveSelf ? null : _zones.Find(static zone => zone.IsAlive);
        if (next == null)
        {
            (Advice, Goal, _isStuck) = ("", null, false);
            return;
        }

        int left = Count(), balls = Racer.Bullets.Count;
        _all = Math.Max(_all, left);
        _isLearnt = _all - left >= Learnt;
        var start = next.GetStartPoint();
        float place = Racer.Transform.Position.Z;
        if (balls == 0) _balls = FindBalls();       // new ones may have come
        float pins = next.Targets[0].Transform.Position.Z;
        var ball = FindNearest(balls > 0 ? place - Behind : pins - BallReturn.Reach, pins);
        bool isThere = place > start.Z - 1;
        _isStuck = balls == 0 && place > start.Z - (_isStuck ? Errand : 1);
        Goal = ball ?? (isThere ? null : start);
        bool isBehind = Goal is { } goal && goal.Z < place - (_isStuck ? 0 : Behind);
        Guide.Position = Racer.Transform.Position + (isBehind ? Aside : 0) * Vector3.UnitX;
        Advice = _isStuck && ball == null ? "New balls are coming!" : _isStuck && isBehind ? "Go back for the blue balls!"
            : _isLearnt && !_isStuck ? "" : ball != null ? "Grab the blue balls!" : isThere ? "Stay! It fires by itself!" : "Now to the blue pins!";
    }

    private List<Bullet> FindBalls() => Scenes.FindAll<Bullet>().FindAll(ball => ball.IdIndex == Racer._idIndex);

    /// <summary>Of the balls that still lie there.</summary>
    private Vector3? FindNearest(float from, float before)
    {
        Vector3? nearest = null;
        var place = Racer.Transform.Position;
        foreach (var ball in _balls)
        {
            if (ball == null || !ball._collectCollider.Enabled || ball.Transform.Position.Z < from || ball.Transform.Position.Z > before) continue;
            if (nearest == null || Vector3.Distance(ball.Transform.Position, place) < Vector3.Distance(nearest.Value, place))
                nearest = ball.Transform.Position;
        }

        return nearest;
    }

    private int Count()
    {
        int count = 0;
        foreach (var zone in _zones) count += zone.Targets.Count;
        return count;
    }
}
