namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Home.PortalItems;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Marks where one stands to pay for land: on the side that the player can get to, nearest to him, until he stands there. Where a wall hides
/// the price, the mark tells it.
/// </summary>
internal sealed class StandHere : Component
{
    private const float Inwards = .25f, Seen = 11, LooksEvery = .25f, PerSecond = 9;

    /// <summary>The share of a side along which the mark comes to meet the player: things may stand in the middle.</summary>
    private const float Width = .6f;

    /// <summary>From the middle of the portal: whoever stands on the mark, or comes to it, is not swallowed.</summary>
    private const float ClearOfPortal = 2.6f;

    /// <summary>What the player needs to stand there, and how far the mark gives way to things.</summary>
    private const float Room = .45f, Waist = .5f, StepAside = .3f;

    /// <summary>The share of a side along which he can pay at all, and how he comes to the mark: not through a gap.</summary>
    private const float Payable = .68f, Approach = 1.1f;

    /// <summary>Nothing may hide him while he pays.</summary>
    private const float Eyes = 1.1f, View = 9;

    private static readonly (int X, int Z)[] Sides = [(0, -1), (-1, 0), (1, 0), (0, 1)];

    private readonly Label price = new("", Theme.Plain(54));
    private readonly SceneObject mark, tag;
    private readonly Collider[] barrier = new Collider[1];
    private Dictionary<string, GridSectionVisualBehaviour>? sections;
    private PlayerCharacterVisuals? player;
    private EmptyPurse? purse;
    private SceneObject? portal;
    private BendPoint? builder;
    private float nextLook, shown, goal;
    private Vector3 place;

    public StandHere()
    {
        tag = new("Price", position: new(0, 2.35f, 0), active: false)
        {
            new WorldPanel { Nearness = 2 }, new ClearOfKeys { Radius = 1.2f, IsWhole = true },
            new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, 200, 88))
            {
                new BubbleFace { Radius = 36 }, Widgets.Icon(RectTransform.At(Anchor.Left, 10, 2, 70, 70), "Coin"),
                new SceneObject("Number", RectTransform.Fill(78, 10, 14, 8)) { price },
            },
        };
        mark = new("Stand Here", scale: 0)
        {
            new SceneObject("Ring", new Transform
            {
                LocalPosition = new(0, .05f, 0), LocalScale = new(1.1f, .16f, 1.1f)
            }) { Play.Ring.Drawn(Palette.Yellow) },
            tag,
        };
    }

    public required Plot Plot { get; init; }

    /// <summary>Where the player is sent while he sees the mark.</summary>
    public Vector3? Place => goal > 0 ? place : null;

    protected override void OnCreated() => Object.Add(mark);

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook) LookAround();
        shown += (goal - shown) * Clock.Share(PerSecond);
        mark.Transform.LocalScale = new(shown < .01f ? 0 : shown);
        mark.Transform.Position = shown < .01f ? place : Vector3.Lerp(mark.Transform.Position, place, Clock.Share(PerSecond));
    }

    private void LookAround()
    {
        nextLook = Clock.Time + LooksEvery;
        goal = 0;
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>();
        if (purse == null) purse = Scenes.Find<EmptyPurse>();
        if (builder == null) builder = Scenes.Find<BendPoint>();
        if (player == null || purse != null && purse.IsEmpty || builder!.Builder.IsLive) return;       // nobody can pay there now
        sections ??= Scenes.FindAll<GridSectionVisualBehaviour>().ToDictionary(static section => section._linkedId);
        var at = player.Transform.Position;
        float nearest = Seen;
        foreach (var (x, z) in Sides)
        {
            if (!IsOpen(x, z)) continue;
            var (half, way) = (Plot.Size / 2, at - Plot.Middle);
            var spot = PassPortal(x != 0
                ? new Vector3(x * (half.X + Inwards), 0, Along(way.Z, half.Y)) : new Vector3(Along(way.X, half.X), 0, z * (half.Y + Inwards)),
                x != 0) + Plot.Middle;
            spot = PassThings(spot, new(x, 0, z), (x != 0 ? half.Y : half.X) * Payable);
            float distance = Vector3.Distance(at, spot);
            if (distance >= nearest) continue;
            nearest = distance;
            place = spot with { Y = 0 };
            tag.SetActive(x < 0 && GroundPlan.HasPartyWall(Plot));
            goal = 1;
        }

        if (Object.Parent!.GetInChildren<GridSectionDepositPoint>() is not { } point) return;
        if (tag.ActiveSelf) price.Text = point._resourceText.Text;
        else if (point.IsPlayerInTrigger.CurrentValue) goal = 0;       // not before he stands where one pays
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
        Vector3? second = null;
        for (float aside = 0; aside < 2 * most; aside += StepAside)
            foreach (float way in (ReadOnlySpan<float>)[aside, -aside])
            {
                var place = spot + along * way;
                if (aside > 0 && (MathF.Abs(start + way) > most || !IsClearOfPortal(place)) || !IsFree(place)) continue;
                if (IsFree(place + outwards * Approach) && IsInSight(place)) return place;
                second ??= place;
            }

        return second ?? spot;
    }

    private bool IsFree(Vector3 place) =>
        Physics.OverlapSphere(place with { Y = Waist }, Room, barrier, Layers.Mask(Layers.Default)) == 0;

    private static bool IsInSight(Vector3 place)
    {
        var toViewer = -Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(HomeScene.Tilt, HomeScene.Heading, 0));
        return !Physics.Raycast(place with { Y = Eyes }, toViewer, out _, View, Layers.Mask(Layers.Default));
    }

    private bool IsClearOfPortal(Vector3 place) =>
        portal == null || Vector3.Distance(portal.Transform.Position with { Y = 0 }, place with { Y = 0 }) >= ClearOfPortal;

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
