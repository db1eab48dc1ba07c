namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>There is always a rival to fight: the nearest one comes over when the player has nobody before his guns.</summary>
internal sealed class Challenge : Component
{
    private const float Pace = 7, Apart = 3.8f, FromShore = 2.4f, Room = 21;

    /// <summary>Who is left alone mends his raft: one is to be sunk before the next one comes.</summary>
    private const float StaysWith = 9;

    /// <summary>A larger raft counts as one that ends here, or the rival's guns would not get as far as its first block.</summary>
    private const float LongestReach = 2.6f;

    /// <summary>Whoever has gone so far from where he began has set out; until then no rival comes nearer than out of range.</summary>
    private const float SetsOut = .5f, OutOfRange = 8.2f, PushedPerUnit = 2;

    private static readonly Vector2 Middle = new(0, 20);

    private readonly List<Raft> afloat = [];
    private readonly Opponent<Raft> opponent;
    private Vector3 start;
    private bool hasSetOut;

    public Challenge() => opponent = new() { Pace = Pace, Apart = Apart, StaysWith = StaysWith, Reach = Reach, IsFree = IsFree };

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }
    public required (Vector2 Middle, float Radius)[] Lands { get; init; }

    protected override void OnStarted() => start = Player.Transform.Position;

    protected override void OnPhysicsStep()
    {
        hasSetOut |= Vector3.Distance(Player.Transform.Position, start) > SetsOut;
        if (!hasSetOut) KeepAway();
        if (!hasSetOut || Player.Dead || Player.Blocks.Count == 0) return;
        afloat.Clear();
        foreach (var one in Rivals)
            if (!one.Dead) afloat.Add(one);
        var own = Player._rigidbody.Velocity;
        if (opponent.Choose(Player, afloat) is not { } rival || opponent.Steer(Player, new(own.X, own.Z)) is not { } speed) return;
        rival._rigidbody.Velocity = new(speed.X, own.Y, speed.Y);
    }

    /// <summary>Whoever steers into range is stopped, or pushed back: sliding along its edge he would get round the player.</summary>
    private void KeepAway()
    {
        foreach (var rival in Rivals)
        {
            var way = rival.Transform.Position - start;
            float away = way.Length();
            way /= away;
            float least = (OutOfRange - away + Reach(rival, new(-way.X, -way.Z))) * PushedPerUnit;
            if (Vector3.Dot(rival._rigidbody.Velocity, way) < least) rival._rigidbody.Velocity = way * MathF.Max(least, 0);
        }
    }

    private bool IsFree(Vector2 point)
    {
        if (MathF.Abs(point.X - Middle.X) >= Room || MathF.Abs(point.Y - Middle.Y) >= Room) return false;
        foreach (var (middle, radius) in Lands)
            if (Vector2.Distance(middle, point) < radius + FromShore) return false;
        return true;
    }

    /// <summary>How far its blocks lie from its first one in a direction.</summary>
    private static float Reach(Raft raft, Vector2 way)
    {
        float most = 0;
        foreach (var block in raft.Blocks)
        {
            var place = block.Transform.Position - raft.Transform.Position;
            most = MathF.Max(most, Vector2.Dot(new(place.X, place.Z), way));
        }

        return MathF.Min(most, LongestReach);
    }
}
