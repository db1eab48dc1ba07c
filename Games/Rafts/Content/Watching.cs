namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the camera looks at: goes with the player's raft, but not under water, and holds the rival who is in reach in the picture with it, both
/// whole. The larger the raft, the more is seen.
/// </summary>
internal sealed class Watching : Component
{
    /// <summary>Who is so near belongs into the picture.</summary>
    public const float BattleReach = 11;

    private const float PerBlock = .022f, Haste = 2, TowardsRival = .35f, WiderInBattle = .08f, MostWidened = 1.32f;

    /// <summary>While nobody is near, the raft lies nearer to the middle of the picture: before it there is only water.</summary>
    private const float Alone = -1.5f;

    /// <summary>How far the own raft makes room for one that doesn't fit in: 1 is the edge of the picture.</summary>
    private const float Towards = .6f;

    /// <summary>From the middle of a block to the outermost hat on it, and a strip of water, so that one sees what one sails at sideways.</summary>
    private const float Edge = 1.25f;

    private const int Few = 5;

    /// <summary>However near a rival is, the own raft stays whole in the picture.</summary>
    private static readonly Vector3 Least = new(-.45f, 0, -3.4f), Most = new(.45f, 0, 1);

    private Vector3 near;
    private float wide = 1;
    private Vector3 aside, middle;

    public required Raft Raft { get; init; }
    public required IReadOnlyList<Raft> Others { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnCreated() => near = Camera.FollowOffset;

    /// <summary>The middle of all its blocks, and how far the outermost lie from it: a raft may grow to one side only.</summary>
    private static (Vector3 Middle, Vector3 Reach) Extent(Raft raft)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var block in raft.Blocks)
        {
            var place = block.Transform.Position;
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        }

        return raft.Blocks.Count > 0 ? ((low + high) / 2, (high - low) / 2) : (raft.Transform.Position, Vector3.Zero);
    }

    /// <summary>How much one sees to either side, for each unit of distance.</summary>
    private float HalfWide => MathF.Tan(Camera.FieldOfView * MathF.PI / 360) * GameView.Width / GameView.Height;

    /// <summary>How many times as far as usual the camera must be to see it from edge to edge.</summary>
    private float ToSeeAll(Vector3 reach)
    {
        return ((reach.X + Edge) / HalfWide + reach.Z + Edge) / near.Length();
    }

    /// <summary>Where to look from the own raft's middle, and from how far, to see both whole; if they are too far apart, the own one and as
    /// much of the other as there is room for.</summary>
    private (Vector3 Wish, float Wide) Both(Vector3 own, Vector3 reach, Raft rival, float wide)
    {
        var (centre, size) = Extent(rival);
        var way = (centre - own) with { Y = 0 };
        var wish = Vector3.Clamp(way * new Vector3(TowardsRival, 0, way.Z < 0 ? 1 : TowardsRival), Least, Most);
        float left = MathF.Min(-reach.X, way.X - size.X), right = MathF.Max(reach.X, way.X + size.X);
        float both = ToSeeAll(new((right - left) / 2, 0, MathF.Max(0, wish.Z - way.Z + size.Z)));
        wide += WiderInBattle;
        if (both <= wide * MostWidened) return (wish with { X = (left + right) / 2 }, MathF.Max(wide, both));
        wide *= MostWidened;
        float room = MathF.Max(0, HalfWide * (near.Length() * wide - reach.Z - Edge) - reach.X - Edge) * Towards;
        return (wish with { X = Math.Clamp((left + right) / 2, -room, room) }, wide);
    }

    protected override void OnLateUpdate()
    {
        var (centre, reach) = Extent(Raft);
        middle = middle.Nearing(centre - Raft.Transform.Position, Haste);
        var place = (Raft.Transform.Position + middle) with { Y = 0 };
        var (wish, wanted) = (new Vector3(0, 0, Alone), MathF.Max(1 + PerBlock * Math.Max(Raft.Blocks.Count - Few, 0), ToSeeAll(reach)));
        float nearest = BattleReach;
        Raft? rival = null;
        foreach (var other in Others)
        {
            var way = other.Transform.Position with { Y = 0 } - place;
            if (other.Dead || way.Length() > nearest) continue;
            (nearest, rival) = (way.Length(), other);
        }

        if (rival != null) (wish, wanted) = Both(place, reach, rival, wanted);
        (wide, aside) = (wide.Nearing(wanted, Haste), aside.Nearing(wish, Haste));
        Transform.Position = place + aside;
        Camera.FollowOffset = near * wide;
    }
}
