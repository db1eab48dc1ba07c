namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.Grid;
using Quandrel.Home.PortalItems;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// The golden ring in which one stands to pay for land, and nowhere else: on the side that the player can get to. It stays where he has seen it.
/// What has been paid already is told over it, and the price where a wall hides that.
/// </summary>
internal sealed class StandHere : Component
{
    private const float Outwards = .8f, Seen = 11, LooksEvery = .25f, PerSecond = 9;

    /// <summary>As wide as it looks, for the middle of whoever stands in it: his own width counts as well.</summary>
    private const float Size = 1.85f, Pad = 1.55f, PadHigh = 2;

    /// <summary>It goes elsewhere only if he comes to be so much nearer to another place: who walks along the land passes it.</summary>
    private const float Loyalty = 4;

    /// <summary>Whoever pushes against the border slides along it, so far at most from one look to the next: the ring goes with him.</summary>
    private const float Sliding = .45f;

    /// <summary>It stays with a little less clearance than it looks for: it often lies right at that border, and would wander for ever.</summary>
    private const float Enough = .95f;

    private const float CoinSize = 1.9f;

    /// <summary>Whoever is near enough to pay sees it: the ring swells, and breathes until the coins flow.</summary>
    private const float Swelling = .13f, Breath = .05f, BreathsPerSecond = 7;

    private const float PriceWide = 200, PriceHigh = 88, PaidWide = 310, PaidHigh = 130, PriceRadius = 1.2f, PaidRadius = 1.6f;

    /// <summary>Where its bubble hangs: his face stays free while he pays.</summary>
    private const float OverRing = 2.35f, OverHat = 3.1f;

    /// <summary>Whoever stands so near behind the ring would be hidden: the bubble hangs higher, the more so the farther back he is.</summary>
    private const float Behind = 2.4f, HigherPerStep = .65f;

    /// <summary>The share of a side along which the ring may lie: things may stand in the middle.</summary>
    private const float Width = .6f;

    /// <summary>From the middle of the portal: whoever stands on the mark, or comes to it, is not swallowed.</summary>
    private const float ClearOfPortal = 2.6f;

    /// <summary>From the middle of a chest's stand: who goes there, or waits beside it, pays for nothing.</summary>
    private const float ClearOfStand = 2.7f;

    /// <summary>From a chest that waits to be opened: whoever hurries there stops too late or too early.</summary>
    private const float ClearOfChest = 3f;

    /// <summary>From the edge of what grows or lies on the lawn: the ring is seen whole.</summary>
    private const float ClearOfLawn = 1.1f;

    /// <summary>What the player needs to stand there, and how far the mark gives way to things.</summary>
    private const float Room = .45f, Waist = .5f, StepAside = .3f;

    /// <summary>The share of a side along which he can pay at all, and how he comes to the mark: not through a gap.</summary>
    private const float Payable = .68f, Approach = 1.1f;

    /// <summary>Nothing may hide him while he pays.</summary>
    private const float Eyes = 1.1f, View = 9;

    private static readonly (int X, int Z)[] Sides = [(0, -1), (-1, 0), (1, 0), (0, 1)];

    private readonly Label price = new("", Theme.Plain(54) with { Wrap = true });
    private readonly RectTransform bubble = RectTransform.At(Anchor.Centre, 0, 0, PriceWide, PriceHigh);
    private readonly ClearOfKeys clearance = new() { Radius = PriceRadius, IsWhole = true };
    private readonly SceneObject mark, tag;
    private readonly MeshRenderer ring = Play.Ring.Drawn(Palette.Yellow);
    private readonly Collider[] barrier = new Collider[1];
    private Dictionary<string, GridSectionVisualBehaviour>? sections;
    private PlayerCharacterVisuals? player;
    private EmptyPurse? purse;
    private SceneObject? portal;
    private readonly List<(Transform Place, float Clear)> chests = [];
    private List<MakesWay> lawn = [];
    private Transform? coinOnLand;
    private GridSectionDepositPoint? taker;
    private BoxCollider? pad;
    private Vector3 border;
    private BendPoint? builder;
    private float nextLook, shown, goal, answer, height = OverRing;
    private Vector3 place, lastSeen;
    private bool isBehindWall;

    public StandHere()
    {
        tag = new("Price", position: new(0, OverRing, 0), active: false)
        {
            new WorldPanel { Nearness = 2 }, clearance,
            new SceneObject("Bubble", bubble)
            {
                new BubbleFace { Radius = 36 }, Widgets.Icon(RectTransform.At(Anchor.Left, 10, 2, 70, 70), "Coin"),
                new SceneObject("Number", RectTransform.Fill(78, 10, 14, 8)) { price },
            },
        };
        mark = new("Stand Here", scale: 0)
        {
            new SceneObject("Ring", new Transform
            {
                LocalPosition = new(0, .05f, 0), LocalScale = new(Size, .16f, Size)
            }) { ring },
            new SceneObject("Coin", new Vector3(0, .02f, 0), scale: CoinSize) { Treasure.FlatCoin.Drawn() },
            tag,
        };
    }

    public required Plot Plot { get; init; }

    /// <summary>Where the player is sent while he sees the mark.</summary>
    public Vector3? Place => goal > 0 ? place : null;

    /// <summary>Whether a bubble over it tells what is to be paid: an arrow there would hide that.</summary>
    public bool IsPriceShown => goal > 0 && tag.ActiveSelf;

    protected override void OnCreated() => Object.Add(mark);

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook) LookAround();
        shown += (goal - shown) * Clock.Share(PerSecond);
        mark.Transform.LocalScale = new(shown < .01f ? 0 : shown);
        if (shown >= .01f) Answer();
        tag.Transform.LocalPosition = new(0, float.Lerp(tag.Transform.LocalPosition.Y, height, Clock.Share(PerSecond)), 0);
        if (coinOnLand != null) coinOnLand.LocalScale = new(DepositPointParts.CoinSize * (1 - shown));      // it lies in the ring now
        mark.Transform.Position = shown < .01f ? place : Vector3.Lerp(mark.Transform.Position, place, Clock.Share(PerSecond));
    }

    private void Answer()
    {
        bool isIn = goal > 0 && taker != null && taker.IsPlayerInTrigger.CurrentValue;
        answer = answer.Nearing(isIn ? 1 : 0, PerSecond);
        float size = Size * (1 + answer * (Swelling + Breath * MathF.Sin(Clock.Time * BreathsPerSecond)));
        ring.Transform.LocalScale = new(size, ring.Transform.LocalScale.Y, size);
        ring.Colour = Rgba.Lerp(Palette.Yellow, Palette.Mint, answer);
    }

    private void LookAround()
    {
        nextLook = Clock.Time + LooksEvery;
        bool wasShown = goal > 0;
        goal = 0;
        if (Object.Parent!.GetInChildren<GridSectionDepositPoint>() is not { } point) return;
        (taker, coinOnLand) = (point, point._depositPoint);
        FindPlace(wasShown, isPaying: point.IsPlayerInTrigger.CurrentValue);
        TakeCoinsOn(point, goal > 0);
        if (goal == 0) return;
        bool isPaidInPart = point.PaidShare > 0;
        bool isPaying = point.IsPlayerInTrigger.CurrentValue, tellsShare = isPaidInPart && !isPaying;
        tag.SetActive(isBehindWall || tellsShare || !IsInSight(place));
        height = isPaying ? OverHat : HeightPastHead();
        bool tellsWhat = isBehindWall && !tellsShare && !isPaying;      // the wall hides what is for sale
        price.Text = tellsShare ? $"{point.Paid} paid,\n{point.Missing} to go"
            : (tellsWhat ? "New room:\n" : "") + point._resourceText.Text;
        bubble.SizeDelta = tellsShare || tellsWhat ? new(PaidWide, PaidHigh) : new(PriceWide, PriceHigh);
        clearance.Radius = tellsShare || tellsWhat ? PaidRadius : PriceRadius;
    }

    private float HeightPastHead()
    {
        var way = (player!.Transform.Position - place) with { Y = 0 };
        float back = Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, HomeScene.Heading, 0)));
        return way.Length() < Behind && back > 0 ? OverHat + back * HigherPerStep : OverRing;
    }

    /// <summary>While nobody can pay, who stands anywhere at the border is still told what the land costs.</summary>
    private void TakeCoinsOn(GridSectionDepositPoint point, bool isInRing)
    {
        if (!ReferenceEquals(pad, point._colliders[0])) (pad, border) = (point._colliders[0], point._colliders[0].Size);
        var (size, centre) = isInRing ? (new Vector3(Pad, PadHigh, Pad), (place - point.Transform.Position) with { Y = PadHigh / 2 })
            : (border, new Vector3(0, PadHigh / 2, 0));
        if (pad.Size == size && pad.Centre == centre) return;
        (pad.Size, pad.Centre) = (size, centre);
    }

    private void FindPlace(bool wasShown, bool isPaying)
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>();
        if (purse == null) purse = Scenes.Find<EmptyPurse>();
        if (builder == null) builder = Scenes.Find<BendPoint>();
        if (player == null || purse != null && purse.IsEmpty || builder!.Builder.IsLive) return;       // nobody can pay there now
        sections ??= Scenes.FindAll<GridSectionVisualBehaviour>().ToDictionary(static section => section._linkedId);
        chests.Clear();
        foreach (var stand in Scenes.FindAll<ChestSlotGridItemBehavior>()) chests.Add((stand.Transform, ClearOfStand));
        foreach (var chest in Scenes.FindAll<ChestRemoveEffectBehavior>()) chests.Add((chest.Transform, ClearOfChest));
        lawn = Scenes.FindAll<MakesWay>().FindAll(static thing => thing.IsStanding && thing.Solid == null);
        var at = player.Transform.Position;
        float nearest = Seen, loyalty = isPaying && Vector3.Distance(at, lastSeen) < Sliding ? 0 : Loyalty;
        lastSeen = at;
        if (wasShown && Vector3.Distance(at, place) - loyalty is var reach && reach < Seen && IsFree(place) && Clearance(place) >= Enough)
            (nearest, goal) = (reach, 1);
        foreach (var (x, z) in Sides)
        {
            if (!IsOpen(x, z)) continue;
            var (half, way) = (Plot.Size / 2, at - Plot.Middle);
            var spot = PassPortal(x != 0
                ? new Vector3(x * (half.X + Outwards), 0, Along(way.Z, half.Y)) : new Vector3(Along(way.X, half.X), 0, z * (half.Y + Outwards)),
                x != 0) + Plot.Middle;
            spot = PassThings(spot, new(x, 0, z), (x != 0 ? half.Y : half.X) * Payable);
            float distance = Vector3.Distance(at, spot);
            if (distance >= nearest) continue;
            nearest = distance;
            place = spot with { Y = 0 };
            isBehindWall = x < 0 && GroundPlan.HasPartyWall(Plot);
            goal = 1;
        }
    }

    /// <summary>Moves a place on a side towards the middle of that side, until the portal is far enough away.</summary>
    private Vector3 PassPortal(Vector3 spot, bool isAlongZ)
    {
        if (portal == null) portal = Scenes.FindObject(PortalItemsController.PORTAL_ITEM_ID);
        if (portal == null) return spot;
        var to = portal.Transform.Position - Plot.Middle;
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
        float start = Vector3.Dot(spot - Plot.Middle, along);
        var second = spot;
        float widest = 0;
        for (float aside = 0; aside < 2 * most; aside += StepAside)
            foreach (float way in (ReadOnlySpan<float>)[aside, -aside])
            {
                var place = spot + along * way;
                if (aside > 0 && MathF.Abs(start + way) > most || !IsFree(place)) continue;
                float clearance = Clearance(place);
                if (clearance >= 1 && IsFree(place + outwards * Approach) && IsInSight(place)) return place;
                if (clearance > widest) (second, widest) = (place, clearance);
            }

        return second;
    }

    private bool IsFree(Vector3 place) =>
        Physics.OverlapSphere(place with { Y = Waist }, Room, barrier, Layers.Mask(Layers.Default)) == 0;

    private static bool IsInSight(Vector3 place)
    {
        var toViewer = -Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(HomeScene.Tilt, HomeScene.Heading, 0));
        return !Physics.Raycast(place with { Y = Eyes }, toViewer, out _, View, Layers.Mask(Layers.Default));
    }

    /// <summary>How much of the distance that they need there is to the portal, to chests and flower beds, 1 at the most.</summary>
    private float Clearance(Vector3 place)
    {
        float clearance = portal != null ? To(portal.Transform, ClearOfPortal) : 1;
        foreach (var (chest, clear) in chests) clearance = MathF.Min(clearance, To(chest, clear));
        foreach (var thing in lawn) clearance = MathF.Min(clearance, To(thing.Transform, thing.Reach + ClearOfLawn));
        return clearance;

        float To(Transform thing, float needed) => MathF.Min(Vector3.Distance(thing.Position with { Y = 0 }, place with { Y = 0 }) / needed, 1);
    }

    private static float Along(float way, float half) => Math.Clamp(way, -half * Width, half * Width);

    /// <summary>Whether the player walks on what lies on that side.</summary>
    private bool IsOpen(int x, int z)
    {
        var beyond = Plot.Middle + new Vector3(x * (Plot.Size.X / 2 + 1), 0, z * (Plot.Size.Y / 2 + 1));
        foreach (var other in GroundPlan.All)
        {
            var (half, way) = (other.Size / 2, beyond - other.Middle);
            if (MathF.Abs(way.X) < half.X && MathF.Abs(way.Z) < half.Y)
                return sections!.TryGetValue(other.Id, out var section) && section._gridVisualization.Object.ActiveSelf;
        }

        return false;
    }
}
