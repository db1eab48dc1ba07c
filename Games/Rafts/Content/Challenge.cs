namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// There is always a rival to fight: the nearest one comes over when the player has nobody before his guns, and keeps out of the way of his bow.
/// Once there, it minds its own business.
/// </summary>
internal sealed class Challenge : Component
{
    private const float Pace = 7, PerUnit = 1.6f, Slack = .5f, FromShore = 2.4f, Room = 21, StaysWith = 3;

    /// <summary>Between the rows that face each other.</summary>
    private const float Apart = 3.8f;

    private static readonly Vector3 Middle = new(0, 0, 20);

    /// <summary>From the player, in the order in which it is looked for; x counts from where the rival is already.</summary>
    private static readonly Vector3[] Places =
        [new(.1f, 0, 1), new(-.3f, 0, 1), new(.85f, 0, .6f), new(-.85f, 0, .6f), new(1, 0, .1f), new(-1, 0, .1f)];

    private Raft? rival;

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }
    public required (Vector2 Middle, float Radius)[] Lands { get; init; }

    protected override void OnPhysicsStep()
    {
        if (Player.Dead || Player.Blocks.Count == 0) return;
        float least = float.MaxValue;
        Raft? nearest = null;
        foreach (var one in Rivals)
        {
            float away = Vector3.Distance(one.Transform.Position, Player.Transform.Position) - (one == rival ? StaysWith : 0);
            if (!one.Dead && away < least) (nearest, least) = (one, away);
        }

        rival = nearest;
        if (rival == null || FindPlace(rival) is not { } place) return;
        var way = (place - rival.Transform.Position) with { Y = 0 };
        float length = way.Length();
        if (length < Slack) return;
        var velocity = Player._rigidbody.Velocity + way / length * ((length - Slack) * PerUnit);
        rival._rigidbody.Velocity = velocity * MathF.Min(1, Pace / MathF.Max(velocity.Length(), .01f));
    }

    private Vector3? FindPlace(Raft one)
    {
        var own = Player.Transform.Position;
        float apart = Apart + Reach(Player, 1) + Reach(one, -1), side = one.Transform.Position.X < own.X ? -1 : 1;
        foreach (var place in Places)
        {
            var point = own + place * new Vector3(side, 0, 1) * apart;
            if (MathF.Abs(point.X - Middle.X) < Room && MathF.Abs(point.Z - Middle.Z) < Room && !IsAground(new(point.X, point.Z))) return point;
        }

        return null;
    }

    private bool IsAground(Vector2 point)
    {
        foreach (var (middle, radius) in Lands)
            if (Vector2.Distance(middle, point) < radius + FromShore) return true;
        return false;
    }

    /// <summary>How many rows lie on that side of its first block.</summary>
    private static float Reach(Raft raft, float side)
    {
        float most = 0;
        foreach (var block in raft.Blocks) most = MathF.Max(most, (block.Transform.Position.Z - raft.Transform.Position.Z) * side);
        return most;
    }
}
