namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Tells a beginner what comes next, and leads whoever carries enough balls, or has strayed, to the pins that are his.</summary>
public sealed class Coach : Component
{
    /// <summary>So many balls are worth the way, and so many pins make a player.</summary>
    private const int Load = 6, Learnt = 3;

    /// <summary>Within it he fires already.</summary>
    private const float Near = 1.6f, ArrowHeight = 2.4f;

    /// <summary>A ball that lies nearer is seen without an arrow.</summary>
    private const float Seen = 4;

    private List<ShootZone> _zones = [];
    private List<Bullet> _balls = [];
    private int _all;

    public required BlasterRallyCharacter Racer { get; init; }
    public required SceneObject Arrow { get; init; }
    public required SceneObject End { get; init; }

    /// <summary>What is to be said at this moment; empty for nothing.</summary>
    public string Advice { get; private set; } = "";

    protected override void OnStarted()
    {
        _zones = Scenes.FindAll<ShootZone>().FindAll(zone => zone.IdIndex == Racer._idIndex);
        _balls = Scenes.FindAll<Bullet>().FindAll(ball => ball.IdIndex == Racer._idIndex);
        _zones.Sort(static (a, b) => a.Transform.Position.Z.CompareTo(b.Transform.Position.Z));
    }

    protected override void OnUpdate()
    {
        var next = End.ActiveSelf ? null : _zones.Find(static zone => zone.IsAlive);
        int left = Count();
        _all = Math.Max(_all, left);
        var place = Racer.Transform.Position;
        bool isAstray = MathF.Abs(place.X - Lanes.XOf(Racer._idIndex)) > Lanes.Apart / 2, isLoaded = Racer.Bullets.Count >= Load;
        Advice = next == null ? "" : isAstray ? "Back to the blue lane!"
            : _all - left >= Learnt ? "" : isLoaded ? "Knock down the blue pins!" : "Grab all that is blue!";
        if (next == null)
        {
            Arrow.SetActive(false);
            return;
        }

        var start = next.GetStartPoint();
        var far = isAstray || isLoaded ? null : FindNearest(place);
        Arrow.SetActive(isAstray || isLoaded && place.Z < start.Z - Near || far != null);
        Arrow.Transform.Position = new Vector3(0, ArrowHeight, 0)
            + (far != null ? far.Transform.Position with { Y = 0 } : isAstray ? start with { Z = MathF.Min(place.Z + Near, start.Z) } : start);
    }

    /// <summary>Of the balls that still lie about; none when he can't miss it.</summary>
    private Bullet? FindNearest(Vector3 place)
    {
        Bullet? nearest = null;
        float distance = float.MaxValue;
        foreach (var ball in _balls)
        {
            if (ball == null || !ball._collectCollider.Enabled) continue;
            float away = Vector3.Distance(ball.Transform.Position, place);
            if (away < Seen) return null;
            if (away < distance) (nearest, distance) = (ball, away);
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
