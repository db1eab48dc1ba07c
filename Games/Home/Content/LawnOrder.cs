namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>
/// Finds a place for all that <see cref="MakesWay"/>: at home, or as near to it as there is room in the same garden. It depends on nothing but the
/// land and the player's things, so that all is found again where it was left.
/// </summary>
internal sealed class LawnOrder : Component
{
    private const float LooksEvery = .5f, Step = .25f;

    /// <summary>What stays free beside the middle of the stepping stones, and beside the straight way to the house for what is solid.</summary>
    private const float Path = .3f, Straight = .4f;

    /// <summary>What stays free along land for sale, where the golden ring lies: it keeps away from what is solid by itself.</summary>
    private const float Ring = 1.6f, RingBesideSolid = 1.1f;

    private static readonly Vector3 Cell = new(Plot.Cell, 0, Plot.Cell);

    private readonly List<(Vector3 Place, Vector3 Half)> taken = [];
    private readonly List<(Vector3 Place, float Radius)> standing = [];
    private List<GridSectionVisualBehaviour> sections = [];
    private Undergrowth undergrowth = new([]);
    private float nextLook;

    /// <summary>What the player has put up.</summary>
    public required SceneObject Items { get; init; }

    /// <summary>Who comes first chooses first.</summary>
    public required MakesWay[] Things { get; init; }

    protected override void OnStarted()
    {
        sections = Scenes.FindAll<GridSectionVisualBehaviour>();
        foreach (var thing in Things) thing.Settle(sections);
        undergrowth = new(sections);
        Arrange(atOnce: true);
    }

    protected override void OnUpdate()
    {
        // Nobody runs from what only passes over him in the player's hand.
        if (Clock.Time >= nextLook && !sections.Exists(static section => section._gridVisualization.IsShown)) Arrange(atOnce: false);
    }

    private void Arrange(bool atOnce)
    {
        nextLook = Clock.Time + LooksEvery;
        taken.Clear();
        standing.Clear();
        foreach (var item in Items.Children)
            if (item.Get<GridItemHolder>() is { } thing) taken.Add((thing.Place, thing.HalfFloor(Cell)));
        foreach (var thing in Things)
        {
            var place = thing.IsWanted ? FindPlace(thing) : null;
            if (place is { } found) standing.Add((found, thing.Radius));
            thing.StandAt(place, atOnce);
        }

        foreach (var hole in Scenes.FindAll<PetHole>()) standing.Add((hole.Transform.Position with { Y = 0 }, PetParts.HoleRadius));
        undergrowth.MakeRoom(standing, taken);
    }

    private Vector3? FindPlace(MakesWay thing)
    {
        // What stands there already leaves for nothing that only comes near: it is looked for where it was.
        if (IsFree(thing.Home, thing, thing.Radius)) return thing.Home;
        return FindPlace(thing, thing.Reach) ?? FindPlace(thing, thing.Radius);      // rather without a way past it than gone
    }

    private Vector3? FindPlace(MakesWay thing, float room)
    {
        var plot = Array.Find(GroundPlan.All, plot => plot.Id == thing.Land)!;
        Vector3 least = plot.Middle - Margin(plot, -1, thing), most = plot.Middle + Margin(plot, 1, thing);
        Vector3? nearest = null;
        float distance = float.MaxValue;
        for (float z = least.Z; z <= most.Z; z += Step)
            for (float x = least.X; x <= most.X; x += Step)
            {
                var place = new Vector3(x, 0, z);
                float away = Vector3.DistanceSquared(place, thing.Home);
                if (away >= distance || IsInTheWay(place, thing) || !IsFree(place, thing, room)) continue;
                (nearest, distance) = (place, away);
            }

        return nearest;
    }

    private static bool IsInTheWay(Vector3 place, MakesWay thing) =>
        MathF.Abs(place.X - LawnGrowth.PathAt(place.Z)) < thing.Radius + Path
        || (thing.Solid != null && MathF.Abs(place.X) < thing.Radius + Straight);

    /// <summary>From the middle of the land to how far things may stand on the sides towards lower or higher places.</summary>
    private Vector3 Margin(Plot plot, int side, MakesWay thing)
    {
        float ring = thing.Solid == null ? Ring : RingBesideSolid;
        return new(Along(plot.Size.X / 2, Vector3.UnitX, thing.Solid != null), 0, Along(plot.Size.Y / 2, Vector3.UnitZ));

        // Behind what is solid, one gets past at the side of the garden, too.
        float Along(float half, Vector3 way, bool isKeptFree = false) =>
            half - thing.Radius - (isKeptFree || IsForSale(plot.Middle + way * (side * (half + 1))) ? ring : 0);
    }

    private bool IsForSale(Vector3 place)
    {
        var plot = Array.Find(GroundPlan.All, plot =>
            MathF.Abs(place.X - plot.Middle.X) < plot.Size.X / 2 && MathF.Abs(place.Z - plot.Middle.Z) < plot.Size.Y / 2);
        return sections.Find(section => section._linkedId == plot?.Id) is { } land && land.Object.GetInChildren<GridSectionDepositPoint>() != null;
    }

    /// <param name="room">From its middle to where the player's things may stand.</param>
    private bool IsFree(Vector3 place, MakesWay thing, float room)
    {
        foreach (var (other, radius) in standing)
            if (Vector3.Distance(place, other) < radius + thing.Radius) return false;
        foreach (var (other, half) in taken)
        {
            var way = Vector3.Abs(place - other);
            if (new Vector2(MathF.Max(0, way.X - half.X), MathF.Max(0, way.Z - half.Z)).Length() < room) return false;
        }

        return true;
    }
}
