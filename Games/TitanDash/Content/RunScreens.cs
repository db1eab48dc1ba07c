/*
 * Builds the displays that lie over the run, the fight and the flight. Each method makes its
 * widgets, hands those that change to a UI root and places the same instances on a display from
 * ScreenParts. What the roots are not given is done by the small components below: they look up
 * the level or the runner in the scene and from that write the fighters' names, beat the call to
 * tap, count the flight and clear it away for the prize.
 */
namespace Quandrel.TitanDash.Content;

using System.Globalization;
using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TitanDash.UI;

/// <summary>What lies over the run, the fight and the flight.</summary>
internal static class RunScreens
{
    /// <summary>
    /// The card's corners are rounded by half its size, which makes it a circle. The filling is
    /// inset by 9 on each side and so 158 across; a ring of 26 leaves 106 free, about the size of
    /// the flame in it.
    /// </summary>
    private const float Meter = 176, MeterRing = 26;

    /// <summary>At the foot of the picture hints are given, and it is told how many levels are left until the game is open.</summary>
    private const float AboveHints = 162;

    /// <summary>The bar over every game has its counters above.</summary>
    private const float BelowCounters = -322;

    public static SceneObject Run()
    {
        // Starts empty; the root holds this image and its fill amount is the rage shown.
        var rage = new Image { Fill = ImageFill.Radial, RingWidth = MeterRing, Colour = Theme.Treat.Top, Bottom = Theme.Stop.Bottom, FillAmount = 0 };
        var size = Widgets.Bar(RectTransform.At(Anchor.Bottom, -40, AboveHints, 440, 46), 0, Theme.Go);
        var coins = Widgets.Counter(RectTransform.At(Anchor.TopLeft, Theme.Margin, -216, 206, 0), "Bill", "0");
        var figures = Widgets.Counter(RectTransform.At(Anchor.TopLeft, Theme.Margin, -322, 206, 0), "Dreamling", "0");
        var level = Widgets.Text(RectTransform.At(Anchor.Bottom, -60, AboveHints - 2, 400, 50), "", Theme.Floating(38, Theme.Way), "Level");
        // An empty slot. The four faces are templates, and each one made from them removes itself
        // again, see PassingFace.
        var faces = new SceneObject("Faces", RectTransform.At(Anchor.TopRight, Anchor.Centre, -128, -594, 130, 130));
        // Kept in a variable because the hints below ask it again later whether the runner rages
        // or is new to colours.
        var root = new TitanDashMovementUiRoot
        {
            _rageImage = rage, _sizeSlider = size.Require<SliderBar>(), _charactersCollected = figures.GetInChildren<Label>(true)!,
            _coinsCollectedText = coins.GetInChildren<Label>(true)!, _levelText = level.Require<Label>(), _emojiSlot = faces,
            _emojiSmile = Face("Happy"), _emojiGrin = Face("Cool"), _emojiHeartEyes = Face("Heart"), _emojiSad = Face("Sad"),
        };
        // Rage goes before the colour hint, and the empty text stands for no hint.
        var screen = ScreenParts.Display("Run", root, CanvasBand.Hud,
            HintLine.While(() => root.IsRaging ? "Rage! Catch them all!" : root.IsNewToColours ? "Catch your own colour!" : ""),
            WallHint.Build(() => root.IsRaging), size,
            TitansLevel.Build(RectTransform.At(Anchor.Bottom, Anchor.Left, 150, AboveHints + 30, 260, 92), 50), coins, figures, level,
            new SceneObject("Rage", RectTransform.At(Anchor.TopRight, -Theme.Margin, -330, Meter, Meter))
            {
                Looks.Card(Meter / 2), new SceneObject("Filling", RectTransform.Fill(9, 9, 9, 9)) { rage },
                new SceneObject("Fire", RectTransform.At(Anchor.Centre, 0, 4, 108, 108)) { new Image { Sprite = "Fire" } },
            }, faces);
        // ResultScreens fades the whole run through this group and requires it to be there.
        screen.Add(new CanvasGroup());
        return screen;
    }

    /// <summary>
    /// The bars only show the fight; the one thing to press is a button as large as the picture.
    /// </summary>
    public static SceneObject Fight()
    {
        SceneObject player = Health("You", Anchor.TopLeft, Theme.Way), titan = Health("Titan", Anchor.TopRight, Theme.Stop);
        var tempo = Widgets.Bar(RectTransform.At(Anchor.Bottom, 30, 210, 620, 64), 0, Theme.Treat);
        // It fills the picture together with an invisible graphic, so a tap counts wherever it
        // lands and nothing is drawn for it. It is listed before the bars and the call.
        var glass = new Button();
        return ScreenParts.Display("Fight", new TitanDashFightingUiRoot
        {
            _playerHPSlider = player.GetInChildren<SliderBar>(true)!, _bossHPSlider = titan.GetInChildren<SliderBar>(true)!,
            _fightTempoSlider = tempo.Require<SliderBar>(), _attackButton = glass,
        }, CanvasBand.Input, new SceneObject("Attack", RectTransform.Fill()) { new InvisibleGraphic(), glass }, player, titan, tempo,
            Widgets.Icon(RectTransform.At(Anchor.Bottom, -300, 172, 140, 140), "Fist"),
            new SceneObject("Call", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 420, 900, 170))
            {
                new Beat(), Widgets.Text(RectTransform.Fill(), "Tap!", Theme.Title(150, Theme.Video)),
            });
    }

    public static SceneObject Flight()
    {
        // Built switched off and handed to the root, which holds it as the tip on the wall
        // distance.
        var tip = new SceneObject("Tip", RectTransform.At(Anchor.Bottom, 0, 220, 780, 150), active: false)
        {
            Looks.Card(60), new Appearing(), Widgets.Icon(RectTransform.At(Anchor.Left, 22, 6, 104, 104), "Trophy"),
            Widgets.Text(RectTransform.Fill(140, 16, 24, 16), "Upgrade the distance\nto fly even farther!", Theme.Plain(42) with { Wrap = true }),
        };
        var way = new Label("", Theme.Title(150, Theme.Way));
        // BeforePrize sits on the object that holds both the tip and the distance, so one switch
        // clears them together.
        return ScreenParts.Display("Flight", new TitanDashFlyUiRoot { _upgradeWallDistanceTip = tip }, CanvasBand.Hud,
            new SceneObject("Told", RectTransform.Fill())
            {
                new BeforePrize(), tip,
                new SceneObject("Way", RectTransform.At(Anchor.Top, -240, -240, 600, 190)) { way, new FlownSoFar { Text = way } },
            });
    }

    /// <summary>
    /// The corner decides everything: on the left the margin counts to the right and the name is
    /// the player's, on the right it counts to the left and the name is the titan's. Moving a bar
    /// to the other corner therefore also changes whose level it tells.
    /// </summary>
    private static SceneObject Health(string name, Vector2 corner, Tone tone)
    {
        float side = corner.X < .5f ? 1 : -1;
        var text = new Label(name, Theme.Floating(54, tone));
        return new SceneObject(name, RectTransform.At(corner, side * Theme.Margin, BelowCounters, 460, 120))
        {
            new SceneObject("Name", RectTransform.At(Anchor.Top, 0, 0, 440, 62)) { text, new FighterName { Text = text, IsTitan = side < 0 } },
            Widgets.Health(RectTransform.At(Anchor.Bottom, 0, 0, 440, 50)),
        };
    }

    private static Template Face(string name) =>
        new(() => new SceneObject(name, RectTransform.Fill()) { new Image { Sprite = name, Shadow = .3f }, new PassingFace() });

    /// <summary>Comes with a swing, stays a while and goes.</summary>
    private sealed class PassingFace : Component
    {
        /// <summary>
        /// Together 1.75 seconds, after which the face destroys itself.
        /// </summary>
        private const float In = .25f, Stay = 1.3f, Out = .2f;

        protected override void OnStarted()
        {
            // Must be zero before the first tween, or the face would stand at full size and have
            // nothing to grow from.
            Transform.LocalScale = default;
            Tweens.Sequence().Append(Transform.TweenScale(1, In).Ease(Ease.OutBack)).Wait(Stay).Append(Transform.TweenScale(0, Out))
                .Call(Object.Destroy);
        }
    }

    /// <summary>Makes room for the prize.</summary>
    private sealed class BeforePrize : Component
    {
        protected override void OnUpdate()
        {
            // Switches off its own object and with it all that lies inside; nothing here switches
            // it on again.
            if (Scenes.Find<TitanDashWinScreenUiRoot>() != null) Object.SetActive(false);
        }
    }

    /// <summary>Counts how far the titan has flown, as it multiplies the prize.</summary>
    private sealed class FlownSoFar : Component
    {
        private const float Punch = .16f, PunchSeconds = .18f;

        public required Label Text { get; init; }

        private TitanDashLevelVisuals? level;
        /// <summary>
        /// Starts at 1, so the label stays empty until the multiplier has passed 1.
        /// </summary>
        private float shown = 1;

        protected override void OnStarted() => level = Scenes.Find<TitanDashLevelVisuals>();

        protected override void OnUpdate()
        {
            // The count only rises. If 1.2 is reached, "X 1.2" is written once, and later frames
            // with 1.2 or less change nothing.
            if (level == null || level.MultiplierReached <= shown) return;
            shown = level.MultiplierReached;
            // The invariant culture keeps the point as decimal sign, whatever language the device
            // is set to.
            Text.Text = "X " + shown.ToString("0.0", CultureInfo.InvariantCulture);
            // A punch still under way is brought to its end first; otherwise the next would start
            // from a swollen size and settle there.
            Transform.CompleteTweens();
            Transform.TweenPunchScale(new Vector3(Punch), PunchSeconds, 1, 1);
        }
    }

    /// <summary>Says how large each of them has become: that is what decides the fight.</summary>
    private sealed class FighterName : Component
    {
        public required Label Text { get; init; }
        public bool IsTitan { get; init; }

        /// <summary>
        /// Runs once and appends, so "You" becomes "You 12" if the runner's label says 12. Later
        /// changes of that label are not followed, and if no label is found the bare name stays.
        /// </summary>
        protected override void OnStarted()
        {
            var size = IsTitan ? Scenes.Find<TitanDashLevelVisuals>()?.BossAnimator.BossLevelText
                : Scenes.Find<TitanDashCharacterVisuals>()?._sizeLevelText;
            if (size != null) Text.Text += " " + size.Text;
        }
    }

    /// <summary>Tells the tempo, until there is nothing left to hit.</summary>
    private sealed class Beat : Component
    {
        private const float PerSecond = 12;

        private TitanDashLevelVisuals? level;
        private float shown = 1;

        protected override void OnStarted() => level = Scenes.Find<TitanDashLevelVisuals>();

        protected override void OnUpdate()
        {
            // Without a level the call simply goes on beating.
            bool isOver = level != null && level.KickCamera.IsLive;
            // Each frame covers a share of the way that is left, so the call shrinks smoothly to
            // nothing once the kick camera is live.
            shown += ((isOver ? 0 : 1) - shown) * Clock.Share(PerSecond);
            // The absolute value makes both halves of the sine a beat: about two and a half a
            // second, each swelling by up to 9 percent.
            Transform.LocalScale = new(shown * (1 + .09f * MathF.Abs(MathF.Sin(Clock.Time * 8))));
        }
    }
}
