namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>There is always a rival to fight: the nearest one comes over when the player has nobody before his guns.</summary>
internal sealed class Challenge : Component
{
    private const float Pace = 7, Apart = 3.8f, FromShore = 2.4f, Room = 21;

    /// <summary>Who is left alone mends his raft: one is to be sunk before the next one comes.</summary>
    private const float StaysWith = 9;

    private static readonly Vector2 Middle = new(0, 20);

    private readonly List<Raft> afloat = [];
    private readonly Opponent<Raft> opponent;

    public Challenge() => opponent = new() { Pace = Pace, Apart = Apart, StaysWith = StaysWith, Reach = Reach, IsFree = IsFree };

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }
    public required (Vector2 Middle, float Radius)[] Lands { get; init; }

    protected override void OnPhysicsStep()
    {
        if (Player.Dead || Player.Blocks.Count == 0) return;
        afloat.Clear();
        foreach (var one in Rivals)
            if (!one.Dead) afloat.Add(one);
        var own = Player._rigidbody.Velocity;
        if (opponent.Choose(Player, afloat) is not { } rival || opponent.Steer(Player, new(own.X, own.Z)) is not { } speed) return;
        rival._rigidbody.Velocity = new(speed.X, own.Y, speed.Y);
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

        return most;
    }
}
