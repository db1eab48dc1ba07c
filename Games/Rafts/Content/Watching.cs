namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the camera looks at: goes with the player's raft, but not under water, and leans towards whoever is in reach. The larger the raft, the
/// more is seen.
/// </summary>
internal sealed class Watching : Component
{
    private const float PerBlock = .022f, Haste = 1.2f, BattleReach = 11, TowardsRival = .32f, WiderInBattle = .24f;
    private const int Few = 5;

    /// <summary>However near a rival is, the own raft stays whole in the picture.</summary>
    private static readonly Vector3 MostAside = new(.45f, 0, 2.2f);

    private Vector3 near;
    private float wide = 1;
    private Vector3 aside, middle;

    public required Raft Raft { get; init; }
    public required IReadOnlyList<Raft> Others { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnCreated() => near = Camera.FollowOffset;

    /// <summary>Of all its blocks: one that has grown to one side would be cut by the edge of the picture.</summary>
    private Vector3 Middle()
    {
        var sum = Vector3.Zero;
        foreach (var block in Raft.Blocks) sum += block.Transform.Position;
        var place = Raft.Blocks.Count > 0 ? sum / Raft.Blocks.Count : Raft.Transform.Position;
        middle = middle.Nearing(place - Raft.Transform.Position, Haste);
        return (Raft.Transform.Position + middle) with { Y = 0 };
    }

    protected override void OnLateUpdate()
    {
        var place = Middle();
        var (wish, wanted) = (Vector3.Zero, 1 + PerBlock * Math.Max(Raft.Blocks.Count - Few, 0));
        float nearest = BattleReach;
        foreach (var other in Others)
        {
            var way = other.Transform.Position with { Y = 0 } - place;
            if (other.Dead || way.Length() > nearest) continue;
            (nearest, wish) = (way.Length(), Vector3.Clamp(way * TowardsRival, -MostAside, MostAside));
        }

        if (nearest < BattleReach) wanted += WiderInBattle;
        (wide, aside) = (wide.Nearing(wanted, Haste), aside.Nearing(wish, Haste));
        Transform.Position = place + aside;
        Camera.FollowOffset = near * wide;
    }
}
