namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// The golden ring in which one stands to pay for land, and nowhere else: <see cref="PlaceToPay"/> says where. What has been paid already is told
/// over it, and the price wherever that can't be read on the land itself.
/// </summary>
internal sealed class StandHere : Component
{
    private const float LooksEvery = .25f, PerSecond = 9;

    /// <summary>As wide as it looks, for the middle of whoever stands in it: his own width counts as well.</summary>
    private const float Size = 1.85f, Pad = 1.55f, PadHigh = 2;

    private const float CoinSize = 1.9f;

    /// <summary>Whoever is near enough to pay sees it: the ring swells.</summary>
    private const float Swelling = .13f;

    private const float PriceWide = 168, PriceHigh = 74, PaidWide = 190, PaidHigh = 102;

    private const string Coin = "<sprite name=\"Coin\"> ";

    /// <summary>Where its bubble hangs: his face stays free while he pays.</summary>
    private const float OverRing = 1.25f, OverHat = 3.1f;

    /// <summary>One reads the price in time to walk past. From farther away its bubble would only lie over the rooms.</summary>
    private const float TellsFrom = 5.2f;

    /// <summary>Whoever stands so near before or behind its bubble would be hidden: that hangs higher, the more so the farther back he is.</summary>
    private const float Behind = 2.4f, Beside = 1.4f, HigherPerStep = .65f;

    /// <summary>While the ring is at the edge of the picture, its bubble hangs nearer to the player, up to this share of the way.</summary>
    private const float MostAside = .55f, AsideStep = .1f, Whole = .98f;

    private readonly Label price = new("", Theme.Plain(40) with { Wrap = true });
    private readonly RectTransform bubble = RectTransform.At(Anchor.Centre, 0, 0, PriceWide, PriceHigh);
    private readonly ClearOfKeys clearance = new() { Radius = 1, IsWhole = true };
    private readonly SceneObject mark, tag, coin;
    private readonly MeshRenderer ring = Play.Ring.Drawn(Palette.Yellow);
    private PlayerCharacterVisuals? player;
    private PlayerCharacterEngine? engine;
    private EmptyPurse? purse;
    private GridSectionDepositPoint? taker;
    private BoxCollider? pad;
    private Vector3 border;
    private BendPoint? builder;
    private float nextLook, shown, goal, answer, awake;

    public StandHere()
    {
        tag = new("Price", position: new(0, OverRing, 0), active: false)
        {
            new WorldPanel { Nearness = 2 }, clearance,
            new SceneObject("Bubble", bubble)
            {
                new BubbleFace { Radius = 36 }, new SceneObject("Number", RectTransform.Fill(8, 8, 8, 6)) { price },
            },
        };
        coin = new("Coin", new Vector3(0, .02f, 0), scale: 0) { Treasure.FlatCoin.Drawn() };
        mark = new("Stand Here", scale: 0)
        {
            new SceneObject("Ring", new Transform { LocalPosition = new(0, .05f, 0), LocalScale = new(0, .16f, 0) }) { ring }, coin, tag,
        };
    }

    public required PlaceToPay Where { get; init; }

    /// <summary>Where the player is sent while he sees the mark.</summary>
    public Vector3? Place => goal > 0 ? Where.Middle : null;

    /// <summary>Where a bubble tells what is to be paid, if one can be read: nothing may hide that.</summary>
    public Vector3? Price => goal > 0 && tag.ActiveSelf && tag.Transform.LocalScale.X > 0 ? tag.Transform.Position : null;

    /// <summary>Whether the player stands in it.</summary>
    public bool IsPaidAt => goal > 0 && taker != null && taker.IsPlayerInTrigger.CurrentValue;

    protected override void OnCreated() => Object.Add(mark);

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook) LookAround();
        if (taker != null && taker.IsPlayerInTrigger.CurrentValue) price.Text = Coin + taker._resourceText.Text;      // as it counts on the land
        shown += (goal - shown) * Clock.Share(PerSecond);
        mark.Transform.LocalScale = new(shown < .01f ? 0 : shown);
        if (shown >= .01f) Answer();
        if (shown >= .01f && tag.ActiveSelf)
            tag.Transform.LocalPosition = Vector3.Lerp(tag.Transform.LocalPosition, InPicture(), Clock.Share(PerSecond));
        mark.Transform.Position = shown < .01f ? Where.Middle : Vector3.Lerp(mark.Transform.Position, Where.Middle, Clock.Share(PerSecond));
    }

    /// <summary>Where its bubble can be read, seen from the ring.</summary>
    private Vector3 InPicture()
    {
        Vector3 way = (player!.Transform.Position - mark.Transform.Position) with { Y = 0 }, best = default;
        float most = -1, reach = way.Length() < TellsFrom ? MostAside : 0;
        for (float share = 0; share <= reach && most < Whole; share += AsideStep)
        {
            var place = way * share + new Vector3(0, IsPaidAt ? OverHat : HeightPastHead(way * (1 - share)), 0);
            if (clearance.ShareAt(mark.Transform.Position + place) is var seen && seen > most) (best, most) = (place, seen);
        }

        return best;
    }

    private void Answer()
    {
        bool isResting = engine != null && engine.IsResting;       // nobody who rests thinks of buying
        awake = awake.Nearing(isResting ? 0 : 1, PerSecond);
        answer = answer.Nearing(IsPaidAt ? 1 : 0, PerSecond);
        coin.Transform.LocalScale = new(awake < .01f ? 0 : CoinSize * awake);
        float size = (awake < .01f ? 0 : Size * awake) * (1 + answer * Swelling);
        ring.Transform.LocalScale = new(size, ring.Transform.LocalScale.Y, size);
        ring.Colour = Rgba.Lerp(Palette.Yellow, Palette.Mint, answer);
    }

    private void LookAround()
    {
        nextLook = Clock.Time + LooksEvery;
        bool wasShown = goal > 0;
        goal = 0;
        if (Object.Parent!.GetInChildren<GridSectionDepositPoint>() is not { } point) return;
        taker = point;
        bool isPaying = point.IsPlayerInTrigger.CurrentValue;
        if (CanPay(isPaying) && Where.Find(player!.Transform.Position, wasShown, isPaying)) goal = 1;
        TakeCoinsOn(point, goal > 0);
        if (goal == 0) return;
        bool tellsShare = point.PaidShare > 0 && !isPaying, isBehindWall = Where.IsBehindWall;
        bool isNear = Vector3.Distance(player!.Transform.Position, Where.Middle) < TellsFrom;
        bool isPriceSeen = point.Object.GetInChildren<PriceInSight>() is not { IsWhole: false };
        bool isHidden = engine!.IsResting || builder!.Builder.IsLive || Scenes.FindAll<RoomForChest>().Exists(static stand => stand.IsTalking)
            || !isPaying && Scenes.FindAll<StandHere>().Exists(ring => ring.IsPaidAt || IsBefore(ring));
        tag.SetActive(!isHidden && (tellsShare || isNear && (isBehindWall || !isPriceSeen || !PlaceToPay.IsInSight(Where.Middle))));
        if (!isPaying) price.Text = tellsShare ? $"{point.Paid} paid,\n{point.Missing} to go" : $"New {Where.Kind}:\n{Coin}{point.Missing}";
        bubble.SizeDelta = isPaying ? new(PriceWide, PriceHigh) : new(PaidWide, PaidHigh);
    }

    /// <summary>Whoever furnishes sees the ring, too, or he would set things on it. But it doesn't wait below him while it takes no coins.</summary>
    private bool CanPay(bool standsThere)
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>();
        if (engine == null) engine = Scenes.Find<PlayerCharacterEngine>();
        if (purse == null) purse = Scenes.Find<EmptyPurse>();
        if (builder == null) builder = Scenes.Find<BendPoint>();
        return player != null && (purse == null || !purse.IsEmpty) && !(standsThere && builder!.Builder.IsLive);
    }

    /// <summary>Whether another price is told nearer to the player, on the same side of him: two prices would lie on each other.</summary>
    private bool IsBefore(StandHere ring)
    {
        if (!ring.Price.HasValue) return false;
        Vector3 feet = player!.Transform.Position, aside = Stage.Current.Camera.Right, other = ring.Where.Middle - feet, way = Where.Middle - feet;
        return other.Length() < way.Length() && Vector3.Dot(other, aside) * Vector3.Dot(way, aside) > 0;
    }

    /// <param name="way">From below the bubble to the player.</param>
    private static float HeightPastHead(Vector3 way)
    {
        way = Vector3.Transform(way, Angles3.ToRotation(0, -HomeScene.Heading, 0));
        return MathF.Abs(way.X) < Beside && MathF.Abs(way.Z) < Behind ? OverHat + MathF.Max(way.Z, 0) * HigherPerStep : OverRing;
    }

    /// <summary>While nobody can pay, who stands anywhere at the border is still told what the land costs.</summary>
    private void TakeCoinsOn(GridSectionDepositPoint point, bool isInRing)
    {
        if (!ReferenceEquals(pad, point._colliders[0])) (pad, border) = (point._colliders[0], point._colliders[0].Size);
        var (size, centre) = isInRing ? (new Vector3(Pad, PadHigh, Pad), (Where.Middle - point.Transform.Position) with { Y = PadHigh / 2 })
            : (border, new Vector3(0, PadHigh / 2, 0));
        if (pad.Size == size && pad.Centre == centre) return;
        (pad.Size, pad.Centre) = (size, centre);
    }
}
