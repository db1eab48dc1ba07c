namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Where beside a plot the player can stand to pay for it: free, in sight, and on nobody's way to something else.</summary>
internal sealed class PlaceToPay(Plot plot)
{
    private const float Outwards = .8f, Seen = 11;

    /// <summary>It goes elsewhere only if he comes to be so much nearer to another place: who walks along the land passes it.</summary>
    private const float Loyalty = 4;

    /// <summary>Whoever pushes against the border slides along it, so far at most from one look to the next: the ring goes with him.</summary>
    private const float Sliding = .45f;

    /// <summary>But no farther than this at once: whoever steps off leaves it where it lies.</summary>
    private const float Following = 1;

    /// <summary>It never comes up beneath somebody who walks by, or stands there already: he would pay for what he doesn't want.</summary>
    private const float Underfoot = 2.4f, Beneath = 1.5f, Still = .02f;

    /// <summary>It stays with a little less clearance than it looks for: it often lies right at that border, and would wander for ever.</summary>
    private const float Enough = .95f;

    /// <summary>From the middle of the portal: whoever stands on the mark, or comes to it, is not swallowed.</summary>
    private const float ClearOfPortal = 2.6f;

    /// <summary>From the middle of a chest's stand: who goes there, or waits beside it, pays for nothing.</summary>
    private const float ClearOfStand = 2.7f;

    /// <summary>From a chest that waits to be opened: whoever hurries there stops too late or too early.</summary>
    private const float ClearOfChest = 3f;

    /// <summary>From the edge of what grows or lies on the lawn: the ring is seen whole.</summary>
    private const float ClearOfLawn = 1.1f;

    /// <summary>From the middle of a swing and its like: whoever comes for the land finds himself on none.</summary>
    private const float ClearOfSwing = 2;

    /// <summary>From the ring of other land: whoever stands in one sees what he pays for.</summary>
    private const float ClearOfRing = 3.2f;

    /// <summary>What the player needs to stand there, and how far the mark gives way to things.</summary>
    private const float Room = .45f, Waist = .5f, StepAside = .3f;

    /// <summary>The share of a side along which the ring may lie, and how he comes to it: not through a gap.</summary>
    private const float Payable = .68f, Approach = 1.1f;

    /// <summary>Nothing may hide him while he pays.</summary>
    private const float Eyes = 1.1f, View = 9;

    private static readonly (int X, int Z)[] Sides = [(0, -1), (-1, 0), (1, 0), (0, 1)];

    private readonly Collider[] barrier = new Collider[1];
    private readonly List<(Transform Place, float Clear)> busy = [];
    private readonly List<Vector3> rings = [];
    private Dictionary<string, GridSectionVisualBehaviour>? sections;
    private List<MakesWay> lawn = [];
    private SceneObject? portal;
    private Vector3 lastSeen, feet;

    /// <summary>It comes up no nearer to his feet than this.</summary>
    private float clearOfFeet;

    public Vector3 Middle { get; private set; }

    /// <summary>The middle of what is for sale.</summary>
    public Vector3 Land => plot.Middle;

    public bool IsBehindWall { get; private set; }

    /// <summary>What is for sale.</summary>
    public string Kind => plot.Room is null ? "land" : "room";

    /// <summary>Looks where he can pay. It stays where he has seen it, if nothing has come in the way.</summary>
    public bool Find(Vector3 payer, bool isShown, bool isPaying)
    {
        sections ??= Scenes.FindAll<GridSectionVisualBehaviour>().ToDictionary(static section => section._linkedId);
        busy.Clear();
        foreach (var stand in Scenes.FindAll<ChestSlotGridItemBehavior>()) busy.Add((stand.Transform, ClearOfStand));
        foreach (var chest in Scenes.FindAll<ChestRemoveEffectBehavior>()) busy.Add((chest.Transform, ClearOfChest));
        foreach (var swing in Scenes.FindAll<Rocking>()) busy.Add((swing.Transform, ClearOfSwing));
        rings.Clear();
        if (!isPaying)      // others make way for the one that is in use
            foreach (var ring in Scenes.FindAll<StandHere>())
                if (ring.Where != this && ring.Place is { } taken) rings.Add(taken);
        lawn = Scenes.FindAll<MakesWay>().FindAll(static thing => thing.IsStanding && thing.Solid == null);
        float step = Vector3.Distance(payer, lastSeen);
        bool isSliding = isPaying && step < Sliding;
        float nearest = Seen, loyalty = isSliding ? 0 : Loyalty;
        lastSeen = payer;
        float reach = Vector3.Distance(payer, Middle) - loyalty;
        bool isFound = isShown && reach < Seen && IsFree(Middle) && Clearance(Middle) >= Enough;
        if (isFound) nearest = reach;
        var (wasFound, last) = (isFound, Middle);
        (feet, clearOfFeet) = (payer, isSliding ? 0 : wasFound ? Underfoot : step < Still ? Beneath : 0);
        foreach (var (x, z) in Sides)
        {
            if (!IsOpen(x, z)) continue;
            var (half, way) = (plot.Size / 2, payer - plot.Middle);
            var spot = PassPortal(x != 0
                ? new Vector3(x * (half.X + Outwards), 0, Along(way.Z, half.Y)) : new Vector3(Along(way.X, half.X), 0, z * (half.Y + Outwards)),
                x != 0) + plot.Middle;
            spot = PassThings(spot, new(x, 0, z), (x != 0 ? half.Y : half.X) * Payable);
            float distance = Vector3.Distance(payer, spot);
            if (distance >= nearest || wasFound && isSliding && Vector3.Distance(spot, last) > Following || IsUnderfoot(spot)) continue;
            nearest = distance;
            Middle = spot with { Y = 0 };
            IsBehindWall = x < 0 && GroundPlan.HasPartyWall(plot);
            isFound = true;
        }

        return isFound;
    }

    public static bool IsInSight(Vector3 place)
    {
        var toViewer = -Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(HomeScene.Tilt, HomeScene.Heading, 0));
        return !Physics.Raycast(place with { Y = Eyes }, toViewer, out _, View, Layers.Mask(Layers.Default));
    }

    /// <summary>Moves a place on a side towards the middle of that side, until the portal is far enough away.</summary>
    private Vector3 PassPortal(Vector3 spot, bool isAlongZ)
    {
        if (portal == null) portal = Scenes.FindObject(ApplicationConsts.PORTAL_ITEM_ID);
        if (portal == null) return spot;
        var to = portal.Transform.Position - plot.Middle;
        var (place, away, now) = isAlongZ ? (to.Z, to.X - spot.X, spot.Z) : (to.X, to.Z - spot.Z, spot.X);
        if (MathF.Abs(away) >= ClearOfPortal) return spot;
        float reach = MathF.Sqrt(ClearOfPortal * ClearOfPortal - away * away);
        if (MathF.Abs(now - place) >= reach) return spot;
        float clear = place + (place > 0 ? -reach : reach);
        return isAlongZ ? spot with { Z = clear } : spot with { X = clear };
    }

    /// <summary>
    /// Along the side to the nearest place that nothing bars or hides: whoever is held up beside the mark pays nothing, and doesn't see why.
    /// </summary>
    private Vector3 PassThings(Vector3 spot, Vector3 outwards, float most)
    {
        var along = new Vector3(outwards.Z, 0, outwards.X);
        float start = Vector3.Dot(spot - plot.Middle, along);
        var second = spot;
        float widest = 0;
        for (float aside = 0; aside < 2 * most; aside += StepAside)
            foreach (float way in (ReadOnlySpan<float>)[aside, -aside])
            {
                var place = spot + along * way;
                if (aside > 0 && MathF.Abs(start + way) > most || IsUnderfoot(place) || !IsFree(place)) continue;
                float clearance = Clearance(place);
                if (clearance >= 1 && IsFree(place + outwards * Approach) && IsInSight(place)) return place;
                if (clearance > widest) (second, widest) = (place, clearance);
            }

        return second;
    }

    private bool IsUnderfoot(Vector3 place) => Vector3.Distance(feet, place) < clearOfFeet;

    private bool IsFree(Vector3 place) =>
        Physics.OverlapSphere(place with { Y = Waist }, Room, barrier, Layers.Mask(Layers.Default)) == 0;

    /// <summary>How much of the distance that they need there is to the portal, to chests, swings and flower beds, 1 at the most.</summary>
    private float Clearance(Vector3 place)
    {
        float clearance = portal != null ? To(portal.Transform, ClearOfPortal) : 1;
        foreach (var (thing, clear) in busy) clearance = MathF.Min(clearance, To(thing, clear));
        foreach (var thing in lawn) clearance = MathF.Min(clearance, To(thing.Transform, thing.Reach + ClearOfLawn));
        foreach (var ring in rings) clearance = MathF.Min(clearance, Between(ring, ClearOfRing));
        return clearance;

        float To(Transform thing, float needed) => Between(thing.Position, needed);
        float Between(Vector3 thing, float needed) => MathF.Min(Vector3.Distance(thing with { Y = 0 }, place with { Y = 0 }) / needed, 1);
    }

    private static float Along(float way, float half) => Math.Clamp(way, -half * Payable, half * Payable);

    /// <summary>Whether the player walks on what lies on that side.</summary>
    private bool IsOpen(int x, int z)
    {
        var beyond = plot.Middle + new Vector3(x * (plot.Size.X / 2 + 1), 0, z * (plot.Size.Y / 2 + 1));
        foreach (var other in GroundPlan.All)
        {
            var (half, way) = (other.Size / 2, beyond - other.Middle);
            if (MathF.Abs(way.X) < half.X && MathF.Abs(way.Z) < half.Y)
                return sections!.TryGetValue(other.Id, out var section) && section._gridVisualization.Object.ActiveSelf;
        }

        return false;
    }
}
