namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// As in a dream, the end is always in sight and never any closer: the ring and the rainbow behind it draw back before the runner and leave the road
/// behind them, until they have come to where they belong. Only what is seen moves.
/// </summary>
internal sealed class NearEnd
{
    public const string Look = "All Around";

    /// <summary>How far before the runner the ring lies at most, and where its near edge is.</summary>
    private const float Ahead = 34, Edge = 4.6f;

    /// <summary>Over the last slab, which ends below it.</summary>
    private const float Raised = .05f;

    private readonly Transform look;
    private readonly float end;
    private readonly List<(float Z, Visible Thing)> road = [];
    private int shown;

    /// <param name="place">Where the fight is.</param>
    public NearEnd(SceneObject level, Transform place)
    {
        (look, end) = (place.Object.FindDeep(Look)!.Transform, place.Position.Z);
        foreach (var thing in level.GetAllInChildren<Visible>())
            if (thing.Enabled && thing.Transform.Position.Z < end - Edge) road.Add((thing.Transform.Position.Z, thing));
        road.Sort(static (a, b) => a.Z.CompareTo(b.Z));
        shown = road.Count;
    }

    /// <summary>Answers how much nearer than it is the end seems.</summary>
    public float Follow(float runner)
    {
        float nearer = MathF.Max(0, end - runner - Ahead), edge = end - nearer - Edge;
        look.LocalPosition = new(0, nearer > 0 ? Raised : 0, -nearer);
        while (shown < road.Count && road[shown].Z < edge) Show(road[shown++].Thing, true);
        while (shown > 0 && road[shown - 1].Z >= edge) Show(road[--shown].Thing, false);
        return nearer;
    }

    private static void Show(Visible thing, bool isShown)
    {
        if (thing != null) thing.Enabled = isShown;
    }
}
