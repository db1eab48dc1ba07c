/*
 * Builds three displays for a run: an invisible layer for input, the level number, and the view
 * before the start with a steering hint and two upgrade keys. PreGame calls Upgrade twice, which
 * returns the key and, by an out parameter, the UpgradeOffer behind it, and then gives both offers
 * and the parts of the lesson to PreGameUIRoot. The lesson is laid out around the right key, Fire
 * Power. Greying then keeps each key's tone in step with its video cover.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lies over a run: the glass to steer on, the level's number, and the upgrades before the start.</summary>
internal static class RunScreens
{
    private const float KeyWide = 330, KeyHigh = 300, KeysUp = 60, Sign = 64;

    /// <summary>One still sees who is about to run.</summary>
    private static readonly Rgba Dim = new(40, 30, 120, 8);

    public static SceneObject CharacterInput() => ScreenParts.Display(
        "CharacterInputUI", new CharacterInputUIRoot(), CanvasBand.Input, new SceneObject("Glass", RectTransform.Fill()) { new InvisibleGraphic() });

    /// <summary>
    /// The word keeps 64 free on its right, where the number stands. The number starts empty, and
    /// the root holds its label.
    /// </summary>
    public static SceneObject Overlay()
    {
        var number = new Label("", Theme.OnColour(36, Theme.Way));
        return ScreenParts.Display("OverlayUI", new OverlayUIRoot { _levelNumberLabel = number }, CanvasBand.Hud,
            new SceneObject("Level", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -169, 170, 52))
            {
                Looks.Tag(Theme.Way, 26),
                Widgets.Text(RectTransform.Fill(20, 5, 64, 5), "Level", Theme.OnColour(32, Theme.Way, TextAlign.Left), "Word"),
                new SceneObject("Number", RectTransform.At(Anchor.Right, -10, 0, 64, 48)) { number },
            });
    }

    public static SceneObject PreGame()
    {
        // The finger group fills the screen, so it lets touches through; otherwise the hint could
        // take those meant for what lies below.
        CanvasGroup overlay = new(), finger = new() { BlocksTouches = false };
        SceneObject rate = Upgrade("Fire Rate", "Fire", -1, out var fireRate), power = Upgrade("Fire Power", "Fist", 1, out var firePower);
        // Centre of the right key, measured from the lower right corner: 330 / 2 = 165 further in
        // than the margin, and 60 + 150 = 210 up. Rays and glow are placed by their centre, while
        // Upgrade places the key by its corner.
        var place = new Vector2(-Theme.Margin - KeyWide / 2, KeysUp + KeyHigh / 2);
        var glow = new SceneObject("Glow", RectTransform.At(Anchor.BottomRight, Anchor.Centre, place.X + 96, place.Y - 70, 190, 190), active: false)
        {
            new Image { Sprite = "Hand", Shadow = .35f }, new TappingFinger(),
        };
        // The order singles out one key: Dark comes after rate and before power, so it dims the
        // first key and catches its touches, while power and glow lie above it.
        var section = new SceneObject("Upgrades", RectTransform.Fill())
        {
            rate,
            new SceneObject("Lesson", RectTransform.Fill())
            {
                overlay, new SceneObject("Dark", RectTransform.Fill()) { new Image { Colour = Dim, CatchesTouches = true } },
                Widgets.Text(RectTransform.At(Anchor.Bottom, 0, KeysUp, 350, 220), "Make every shot count!",
                    Theme.Floating(62, Theme.Video) with { Wrap = true }, "Call"),
                new SceneObject("Rays", RectTransform.At(Anchor.BottomRight, Anchor.Centre, place.X, place.Y, 560, 560)) { new RaysFace() },
            },
            power, glow,
        };
        var root = new PreGameUIRoot
        {
            _fireRate = fireRate, _firePower = firePower, _tutorialOverlay = overlay, _finger = finger, _upgradeSection = section,
            _tutorialGlow = glow,
            _upgradeClip = SoundBook.LevelUp,
        };
        return ScreenParts.Display("PreGameUI", root, CanvasBand.Hud,
            new SceneObject("Steering", RectTransform.Fill())
            {
                finger, Widgets.Text(RectTransform.At(Anchor.Bottom, 0, KeysUp, 320, 170), "Drag to run!",
                    Theme.Floating(70, Theme.Treat) with { Wrap = true }, "Drag"),
                new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, KeysUp + 236, 150, 150))
                {
                    new Image { Sprite = "Hand", Shadow = .35f }, new GuidingHand { Reach = 70, IsLevel = true },
                },
            },
            section);
    }

    /// <param name="side">-1 for the left lower corner, 1 for the right one.</param>
    private static SceneObject Upgrade(string name, string icon, int side, out UpgradeOffer offer)
    {
        // The side also flips the margin, -side * Margin, so both keys move inward from their
        // corners.
        var corner = side < 0 ? Anchor.BottomLeft : Anchor.BottomRight;
        Label now = new("", Theme.OnColour(60, Theme.Go)), next = new("", Theme.OnColour(60, Theme.Treat)), cost = new("", Theme.Plain(50));
        var button = new Button();
        var group = new CanvasGroup();
        // price and video take the same place, 286 wide, so they must not be active together;
        // price is the one shown at the start.
        var price = new SceneObject("Price", RectTransform.At(Anchor.Bottom, 0, 28, KeyWide - 44, 76))
        {
            Looks.Well(34), Widgets.Icon(RectTransform.At(Anchor.Left, 16, 2, Sign + 12, Sign + 12), "Bill"),
            new SceneObject("Cost", RectTransform.Fill(96, 4, 20, 4)) { cost },
        };
        // The same colour at top and bottom gives one even shade instead of a gradient.
        var unpaid = new Label("", Theme.Plain(40) with { Top = Theme.Stop.Bottom, Bottom = Theme.Stop.Bottom });
        var free = new SceneObject("Video", RectTransform.At(Anchor.Right, 0, 0, 148, 76))
        {
            new KeyFace { Tone = Theme.Video, Radius = 34, Lip = 0 },
            Widgets.Icon(RectTransform.At(Anchor.Left, 6, 2, Sign - 10, Sign - 10), "Video"),
            Widgets.Text(RectTransform.Fill(56, 6, 8, 6), "Free", Theme.OnColour(38, Theme.Video), "Free"),
        };
        // Must run before the key is put together: Greying below asks free for its VideoRest.
        VideoRest.AddTo(free, gain: "Free");
        // Bill and cost take 132 from the left and the free key 148 from the right: 280 of 286,
        // which leaves a gap of 6.
        var video = new SceneObject("For a video", RectTransform.At(Anchor.Bottom, 0, 28, KeyWide - 44, 76), active: false)
        {
            new SceneObject("Price", RectTransform.At(Anchor.Left, 0, 0, 132, 76))
            {
                Looks.Well(34), Widgets.Icon(RectTransform.At(Anchor.Left, 4, 2, 52, 52), "Bill"),
                new SceneObject("Cost", RectTransform.Fill(54, 4, 6, 4)) { unpaid },
            },
            free,
        };
        var face = new KeyFace { Tone = Theme.Go, Radius = 48 };
        offer = new UpgradeOffer
        {
            _upgradeButton = button, _supplyCost = price, _byAd = video, _currentLevel = now, _nextLevel = next, _cost = cost, _unpaidCost = unpaid,
            _canvasGroup = group,
        };
        // One object carries offer, button and face; Greying gets the same face, so what it
        // changes is the key itself.
        return new SceneObject(name, RectTransform.At(corner, -side * Theme.Margin, KeysUp, KeyWide, KeyHigh))
        {
            offer, group, button, face, new Greying { Face = face, Rest = free.Require<VideoRest>().Cover },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -14, KeyWide - 24, 58), name, Theme.OnColour(46, Theme.Go), "Name"),
            Widgets.Icon(RectTransform.At(Anchor.Left, 14, 16, 116, 116), icon),
            new SceneObject("Now", RectTransform.At(Anchor.Right, -138, 18, 64, 80)) { now },
            Widgets.Icon(RectTransform.At(Anchor.Right, -86, 18, 50, 50), "Play", 0),
            new SceneObject("Next", RectTransform.At(Anchor.Right, -18, 18, 66, 80)) { next },
            price, video,
        }.Tappable();
    }

    /// <summary>A key that only a video could pay is grey while there is none.</summary>
    private sealed class Greying : Component
    {
        public required KeyFace Face { get; init; }
        public required SceneObject Rest { get; init; }

        /// <summary>
        /// Set on each late update in both directions, so the key turns back by itself once the
        /// cover goes, and a tone set elsewhere is soon overwritten.
        /// </summary>
        protected override void OnLateUpdate() => Face.Tone = Rest.IsActive ? Theme.Off : Theme.Go;
    }
}
