namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the camera looks at: goes with the player's raft, but not under water. Together with the rival who is in reach it fills the picture, both
/// whole. The larger the raft, the more is seen.
/// </summary>
internal sealed class Watching : Component
{
    /// <summary>Who is so near belongs into the picture.</summary>
    public const float BattleReach = 11;

    private const float PerBlock = .022f, Haste = 3, Nearest = .6f, MostWidened = 1.2f;

    /// <summary>For a second rival the picture opens less: all would be small in it.</summary>
    private const float WidenedForMore = 1.05f;

    /// <summary>While nobody is near, the raft lies nearer to the middle of the picture: before it there is only water.</summary>
    private const float Alone = -1.5f;

    /// <summary>How far the own raft makes room for one that doesn't fit in: 1 is the edge of the picture.</summary>
    private const float Towards = .9f;

    /// <summary>From the middle of a block to the outermost hat on it, and a strip of water, so that one sees what one sails at sideways.</summary>
    private const float Edge = 1.25f;

    /// <summary>The same while two fight, and nobody else is near enough to come in from the side.</summary>
    private const float EdgeInDuel = 1;

    /// <summary>So far from the middle of the picture to its upper and lower edge two who fight may reach; above are the counters.</summary>
    private const float FilledAbove = .66f, FilledBelow = .78f;

    /// <summary>What is left of the height goes rather above them, where there is more to be seen than water.</summary>
    private const float Lowered = .6f;

    /// <summary>From the middle of a block to its end, and from the water to the caps.</summary>
    private const float Half = .5f, Caps = 1.3f;

    /// <summary>Cannons reach a little less far.</summary>
    private const float InRange = 8.5f;

    /// <summary>How far the camera is from a small raft on its own, as a share of its first distance.</summary>
    private const float Usual = .88f;

    private const int Few = 5;

    private static readonly (float Sin, float Cos) Down = MathF.SinCos(SeaScene.Pitch * MathF.PI / 180);

    /// <summary>Whom the picture shows together with the own raft, and all who are near, rivals first.</summary>
    private readonly List<Raft> company = [], neighbours = [];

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
        var (low, high) = Bounds([Raft]);
        return ((low + high) / 2, (high - low) / 2);
    }

    /// <summary>From the lowest to the highest middle of all their blocks.</summary>
    private static (Vector3 Low, Vector3 High) Bounds(IReadOnlyList<Raft> rafts)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var raft in rafts)
        {
            if (raft.Blocks.Count == 0) Include(raft.Transform.Position);
            foreach (var block in raft.Blocks) Include(block.Transform.Position);
        }

        return (low, high);

        void Include(Vector3 place) => (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
    }

    private float HalfHigh => MathF.Tan(Camera.FieldOfView * MathF.PI / 360);

    /// <summary>How much one sees to either side, for each unit of distance.</summary>
    private float HalfWide => HalfHigh * GameView.Width / GameView.Height;

    /// <summary>From the camera to the water in the middle of the picture, and from this component to there, both at the usual distance.</summary>
    private float Far => near.Y / Down.Sin;

    /// <inheritdoc cref="Far"/>
    private float Ahead => near.Z + Far * Down.Cos;

    /// <summary>How many times as far as usual the camera must be to see it from edge to edge.</summary>
    private float ToSeeAll(Vector3 reach)
    {
        return ((reach.X + Edge) / HalfWide + reach.Z + Edge) / near.Length();
    }

    /// <summary>Where to look from the own raft's middle, and from how far, so that both fill the picture; if they are too far apart, the own one
    /// and as much of the other as there is room for.</summary>
    private (Vector3 Wish, float Wide) Both(Vector3 own, Vector3 reach, float wide, float edge)
    {
        var (lowest, highest) = Bounds(company);
        var (way, size) = ((lowest + highest) / 2 - own, (highest - lowest) / 2);
        float left = MathF.Min(-reach.X, way.X - size.X), right = MathF.Max(reach.X, way.X + size.X);
        float low = MathF.Min(-reach.Z, way.Z - size.Z) - Half, high = MathF.Max(reach.Z, way.Z + size.Z) + Half;

        // Water between the middle of the picture and what may be filled of it, for each unit of distance.
        float slope = HalfHigh * FilledAbove, above = slope / (Down.Sin - slope * Down.Cos);
        float steep = HalfHigh * FilledBelow, below = steep / (Down.Sin + steep * Down.Cos);
        float top = high + Caps * (Down.Cos + slope * Down.Sin) / (Down.Sin - slope * Down.Cos);
        float needed = (top - low) / (below + above), far = MathF.Min(needed, Far * wide);
        float middle = way.Z < 0 ? top - above * far : low + below * far;

        float most = wide * MostWidened;
        float both = MathF.Max(far, ((right - left) / 2 + edge) / HalfWide + MathF.Min(middle - low, below * far) * Down.Cos) / Far;
        float aside = (left + right) / 2;
        if (both > most)
        {
            float room = RoomAside(reach, middle, most) * Towards;
            aside = Math.Clamp(aside, -room, room);
        }

        wide = Math.Clamp(both, Nearest, most);
        middle += Lowered * below * MathF.Max(0, Far * wide - (way.Z > 0 ? far : needed));
        return (new(aside, 0, middle - Ahead * wide), wide);
    }

    protected override void OnLateUpdate()
    {
        var (centre, reach) = Extent();
        middle = middle.Nearing(centre - Raft.Transform.Position, Haste);
        var place = (Raft.Transform.Position + middle) with { Y = 0 };
        var (wish, wanted) = (new Vector3(0, 0, Alone), MathF.Max(Usual + PerBlock * Math.Max(Raft.Blocks.Count - Few, 0), ToSeeAll(reach)));
        FindCompany(place, reach, wanted * WidenedForMore);
        if (company.Count > 0) (wish, wanted) = Both(place, reach, wanted, company.Count > 1 ? Edge : EdgeInDuel);
        (wide, aside) = (wide.Nearing(wanted, Haste), aside.Nearing(wish, Haste));
        float room = RoomAside(reach, aside.Z + Ahead * wide, wide);
        aside.X = Math.Clamp(aside.X, -room, room);
        Transform.Position = place + aside;
        Camera.FollowOffset = near * wide;
    }

    /// <summary>
    /// The nearest rival, and whoever else fights and fits into the picture; castaways only while there is no rival, and if they lie ahead.
    /// </summary>
    private void FindCompany(Vector3 place, Vector3 reach, float widest)
    {
        company.Clear();
        neighbours.Clear();
        foreach (var other in Others)
            if (!other.Dead && Away(other) < BattleReach && (other.NPC || other.Transform.Position.Z > place.Z)) neighbours.Add(other);
        neighbours.Sort((one, another) => Rank(one).CompareTo(Rank(another)));
        foreach (var other in neighbours)
        {
            if (company.Count > 0 && (!other.NPC || Away(other) > InRange)) continue;
            company.Add(other);
            var (low, high) = Bounds(company);
            float wide = MathF.Max(high.X - place.X, reach.X) - MathF.Min(low.X - place.X, -reach.X);
            if (company.Count > 1 && wide / 2 + Edge > HalfWide * Far * widest) company.RemoveAt(company.Count - 1);
        }

        float Away(Raft other) => Vector3.Distance(other.Transform.Position with { Y = 0 }, place);
        float Rank(Raft other) => other.NPC ? Away(other) : Away(other) + BattleReach;
    }

    /// <summary>How far the picture can turn aside while the own raft stays whole.</summary>
    /// <param name="ahead">From its middle to the middle of the picture.</param>
    private float RoomAside(Vector3 reach, float ahead, float wide) =>
        MathF.Max(0, HalfWide * (Far * wide - (ahead + reach.Z + Half) * Down.Cos) - reach.X - EdgeInDuel);
}
