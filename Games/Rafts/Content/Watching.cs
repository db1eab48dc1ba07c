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

    /// <summary>From the middle of a block to the outermost hat on it.</summary>
    private const float Edge = .8f;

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

    /// <summary>The middle of all its blocks, and how far the outermost lie from it: a raft may grow to one side only.</summary>
    private (Vector3 Middle, Vector3 Reach) Extent()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var block in Raft.Blocks)
        {
            var place = block.Transform.Position;
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        }

        return Raft.Blocks.Count > 0 ? ((low + high) / 2, (high - low) / 2) : (Raft.Transform.Position, Vector3.Zero);
    }

    /// <summary>How many times as far as usual the camera must be to see it from edge to edge.</summary>
    private float ToSeeAll(Vector3 reach)
    {
        float halfWide = MathF.Tan(Camera.FieldOfView * MathF.PI / 360) * GameView.Width / GameView.Height;
        return ((reach.X + Edge) / halfWide + reach.Z + Edge) / near.Length();
    }

    protected override void OnLateUpdate()
    {
        var (centre, reach) = Extent();
        middle = middle.Nearing(centre - Raft.Transform.Position, Haste);
        var place = (Raft.Transform.Position + middle) with { Y = 0 };
        var (wish, wanted) = (Vector3.Zero, MathF.Max(1 + PerBlock * Math.Max(Raft.Blocks.Count - Few, 0), ToSeeAll(reach)));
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
