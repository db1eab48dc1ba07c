namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.ChestSlotItems.UI;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Points to a chest whose clock nobody has started, else to the cheapest land once the player could pay for it: the list of games tells the same
/// price.
/// </summary>
internal sealed class WayAhead : Component
{
    private const float Size = 116, WordsWide = 250, WordsHigh = 116, LooksEvery = .25f;

    /// <summary>Within these borders, in units of the screen, no key is covered.</summary>
    private const float Side = 145, Top = 290, Bottom = 400;

    /// <summary>How far the keys at both sides reach into the picture, and down from its top.</summary>
    private const float KeysWide = 250, KeysHigh = 720;

    /// <summary>From the middle of a bubble that tells another price: so far to the side, or over it, and both can be read.</summary>
    private const float PastPrice = 400, OverPrice = 310;

    /// <summary>What is so near to the border of the picture is out of sight.</summary>
    private const float SeenSide = 90, SeenTop = 180, SeenBottom = 60;

    /// <summary>A mark that hangs over the chest itself.</summary>
    private const float AtIt = 2;

    /// <summary>Seconds until everybody has read what it leads to; from then on the arrow is enough.</summary>
    private const float Reading = 6;

    private readonly CanvasGroup look;
    private readonly Transform needle;
    private readonly Label words;
    private readonly Image sign;
    private List<StandHere> rings = [];
    private Vector3? goal;
    private BendPoint? view;
    private ChestSlotItemsUIRoot? chests;
    private PlayerCharacterEngine? walk;
    private float nextLook, read;

    /// <summary>He has come to a ring that asks for more.</summary>
    private bool isCheaper;

    private WayAhead(CanvasGroup look, Transform needle, Label words, Image sign) =>
        (this.look, this.needle, this.words, this.sign) = (look, needle, words, sign);

    public required MainButtonsUIRoot Purse { get; init; }

    public static SceneObject Build(MainButtonsUIRoot purse)
    {
        var (look, needle) = (new CanvasGroup { Alpha = 0, BlocksTouches = false }, RectTransform.Fill());
        var words = new Label("", Theme.Floating(44, Theme.Treat) with { Wrap = true });
        var sign = Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 2, 80, 80), "Coin");
        return new("Way Ahead", RectTransform.At(Anchor.Centre, 0, 0, Size, Size))
        {
            look, new WayAhead(look, needle, words, sign.Require<Image>()) { Purse = purse },
            new CompassFace { Tone = Theme.Treat, Needle = needle },
            new SceneObject("Needle", needle),
            sign,
            new SceneObject("Words", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -14, WordsWide, WordsHigh)) { words },
        };
    }

    protected override void OnLateUpdate()
    {
        if (Clock.RealTime >= nextLook)
        {
            nextLook = Clock.RealTime + LooksEvery;
            goal = FindGoal();
        }

        if (walk == null) walk = Scenes.Find<PlayerCharacterEngine>();
        bool isBeyond = goal is { } place && walk != null && !walk.IsResting && PointAt(place);
        look.Alpha = look.Alpha.Blinking(isBeyond);
        if (isBeyond) read += Clock.Delta;
        words.Alpha = words.Alpha.Blinking(isCheaper || read < Reading);
    }

    /// <summary>
    /// None while an empty stand talks to him, and while he pays or builds. Where another mark leads him, only the chest is named, as words say that
    /// it waits.
    /// </summary>
    private Vector3? FindGoal()
    {
        if (view == null) view = Scenes.Find<BendPoint>();
        if (view == null || view.Builder.IsLive || Scenes.Find<PlayerCharacterVisuals>() is not { } player) return null;
        var marks = Scenes.FindAll<WaypointGuideTarget>().FindAll(static target => target.IsActive.CurrentValue);
        if (Scenes.FindAll<RoomForChest>().Exists(static stand => stand.IsTalking)) return null;
        rings = Scenes.FindAll<StandHere>();
        var lands = Scenes.FindAll<GridSectionDepositPoint>();
        if (lands.Exists(static land => land.IsPlayerInTrigger.CurrentValue)) return null;
        if (chests == null) chests = Scenes.Find<ChestSlotItemsUIRoot>();
        if (chests != null)
            foreach (var chest in chests.WaitingChest)
            {
                if (marks.Exists(mark => Vector3.Distance(mark.Position, chest) < AtIt)) return null;
                if (IsSeen(WaypointGuideCompassUITarget.Seen(OutputCamera.Main!, chest))) break;
                isCheaper = false;
                Name("Chest", "Your chest");
                return chest;
            }

        if (marks.Count > 0) return null;
        var (best, price, distance, dearer) = ((Vector3?)null, Purse.Coins, float.PositiveInfinity, 0);
        foreach (var land in lands)
        {
            var mark = land.Object.Parent!.GetInChildren<StandHere>();
            if (mark != null && mark.Price.HasValue) dearer = Math.Max(dearer, land.Missing);
            if (land.Missing <= 0 || land.Missing > price) continue;
            var (at, way) = (player.Transform.Position, mark != null && mark.Place is { } place ? place : land.Transform.Position);
            float far = Vector3.Distance(at, way);
            if (land.Missing == price && far >= distance) continue;
            (best, price, distance) = (way, land.Missing, far);
        }

        if (best == null) return null;      // the words stay as they are while they fade
        isCheaper = dearer > price;
        Name("Coin", $"{(isCheaper ? "Cheaper" : "New")} land:\n{price} coins");
        return best;
    }

    /// <summary>The words stay for long enough to be read whenever it leads to another kind of thing.</summary>
    private void Name(Sprite kind, string text)
    {
        if (sign.Sprite != kind) read = 0;
        (sign.Sprite, words.Text) = (kind, text);
    }

    /// <summary>False when the land is in the picture anyway.</summary>
    private bool PointAt(Vector3 place)
    {
        var seen = WaypointGuideCompassUITarget.Seen(OutputCamera.Main!, place);
        float unit = GameView.ScaleFactor;
        Vector2 low = new(Side * unit, Bottom * unit), high = new(GameView.Width - Side * unit, GameView.Height - Top * unit),
            edge = Vector2.Clamp(seen, low, high);
        float top = edge.X < KeysWide * unit || edge.X > GameView.Width - KeysWide * unit ? GameView.Height - KeysHigh * unit : high.Y;
        edge.Y = MathF.Min(edge.Y, top);
        foreach (var ring in rings)
        {
            if (ring == null || ring.Price is not { } told) continue;
            if (ring.Place == place) return false;      // its own price shows the way
            var other = WaypointGuideCompassUITarget.Seen(OutputCamera.Main!, told);
            if (MathF.Abs(edge.X - other.X) > PastPrice * unit || MathF.Abs(edge.Y - other.Y) > OverPrice * unit) continue;
            edge.Y = other.Y + OverPrice * unit;
            if (edge.Y > top) return false;
        }

        var way = seen - edge;
        if (way == Vector2.Zero || IsSeen(seen)) return false;
        Transform.Position = new(edge, 0);
        needle.LocalAngles = new(0, 0, MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI);
        return true;
    }

    private static bool IsSeen(Vector2 place)
    {
        float unit = GameView.ScaleFactor;
        return place.X > SeenSide * unit && place.X < GameView.Width - SeenSide * unit
            && place.Y > SeenBottom * unit && place.Y < GameView.Height - SeenTop * unit;
    }
}
