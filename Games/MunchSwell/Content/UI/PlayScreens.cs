/*
 * Builds what is shown during play: the counters over the level, the offer at the end of the time,
 * and the controls of the boss fight. Each builder first makes its labels, bars and keys, then
 * gives the same instances both to a UI root, through its underscore fields, and to the tree of
 * scene objects that places them. An element left out of the tree is not on the screen, and one
 * left out of the root cannot be reached through its fields. Two nested helpers work on while the
 * level runs: FirstSteps supplies the hint how to move, and Hurrying watches the text of the
 * clock.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lies over the food, the end of the time, and the fight.</summary>
internal static class PlayScreens
{
    /// <summary>Below the bar over every game, beside the clock. When the eating begins, the boss's bar comes there.</summary>
    public const float StageRow = -318;

    /// <summary>The coins lie in the second row of the bar over every game, the rest below it.</summary>
    private const float CoinRow = -256, Row = -390, Fire = 250;

    /// <summary>Whoever it is puts his own face there.</summary>
    public const string BossPicture = "Boss Picture";

    /// <summary>
    /// The clock and the boss's bar share the height Row, one at the right edge and one at the
    /// left, so both can be seen at once. The stage's title is placed by StageRow, 72 higher.
    /// </summary>
    public static SceneObject Level()
    {
        var coins = Widgets.Counter(RectTransform.At(Anchor.TopLeft, Anchor.Left, Theme.Margin, CoinRow, 214, 0), "Bill", "0");
        Label stage = new("", Theme.Title(84, Theme.Way)), time = new("", Theme.Plain(60) with { Tabular = true }),
            attempts = new("", Theme.Floating(34, Theme.Way)),
            number = new("", Theme.OnColour(46, Theme.Way));
        var clock = new SceneObject("Countdown", RectTransform.At(Anchor.TopRight, Anchor.Right, -Theme.Margin, Row, 352, 112))
        {
            Looks.Card(56), Widgets.Icon(RectTransform.At(Anchor.Left, -14, 4, 124, 124), "Clock"),
            new SceneObject("Time", RectTransform.Fill(112, 14, 20, 10)) { time }, new Hurrying { Text = time },
        };
        var bar = Widgets.Bar(RectTransform.Fill(58, 14, 52, 10), 0, Theme.Treat);
        var boss = new Image { Shadow = .3f };
        var bossBar = new SceneObject("Boss Bar", RectTransform.At(Anchor.TopLeft, Anchor.Left, Theme.Margin + 26, Row, 540, 54))
        {
            Looks.Card(27, 6), bar, Widgets.Icon(RectTransform.At(Anchor.Left, -26, 4, 104, 104), "LevelStar"),
            new SceneObject("Number", RectTransform.At(Anchor.Left, -9, 3, 70, 50)) { number },
            new SceneObject("Boss", RectTransform.At(Anchor.Right, 34, 3, 108, 108)) { boss },
            new SceneObject("Attempts", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, -26, 420, 44)) { attempts },
        };
        // Above the way through the stages.
        var title = new SceneObject("Stage", RectTransform.At(Anchor.Top, -180, StageRow, 440, 104)) { stage };
        // The root gets inner parts, such as the Label in the coin counter and the SliderBar in
        // the bar, beside the whole objects bossBar and clock. The coin text relies on
        // Widgets.Counter having a Label in its tree. The hint line gets Advise as a method, so
        // the hint is not fixed when the screen is built.
        var screen = ScreenParts.Display("Level", new MunchSwellLevelUiRoot
        {
            _coinsText = coins.GetInChildren<Label>(true)!, _levelText = stage, _levelTimerText = time, _sliderLevelText = number,
            _sliderAttemptsText = attempts, _bossIconImage = boss,
            _slider = bar.Require<SliderBar>(), _sliderParent = bossBar, _timerParent = clock,
        }, CanvasBand.Hud, coins, clock, bossBar, title,
            HintLine.While(new FirstSteps { Title = title }.Advise));
        screen.Add(new BehindResult());
        return screen;
    }

    /// <summary>Low at the foot: whoever asks for more is to be seen above it.</summary>
    public static SceneObject TimeOut()
    {
        // Both keys share one row of the card, which is 1000 wide: this one reaches from -180 -
        // 290 = -470 to 110, the other from 130 to 470. Widening either uses up the gap of 20
        // between them.
        var watch = Widgets.Key(RectTransform.At(Anchor.Bottom, -180, 44, 580, 150), "Keep eating", Theme.Video, size: 58, icon: "Video", main: true)
            .PaidByVideo();
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 300, 44, 340, 150), "No, thanks", Theme.Way, size: 46).Tappable();
        var seconds = new Label("", Theme.Title(130, Theme.Video));
        return ScreenParts.Screen("Time Out", new MunchSwellTimeOutUiRoot
        {
            _timeAdvertisementButton = watch.Require<Button>(), _continueButton = proceed.Require<Button>(), _timeAddAmountText = seconds,
            _showClip = SoundBook.GameOver,
        }, Widgets.Dimmer(), new SceneObject("Offer", RectTransform.At(Anchor.Bottom, 0, Theme.Margin, 1000, 440))
        {
            Looks.Card(60, 14), new InvisibleGraphic(), new Appearing(),
            Widgets.Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -4, 560, 120), "Time's up!", Theme.Stop),
            Widgets.Icon(RectTransform.At(Anchor.Centre, -130, 62, 160, 160), "Clock"),
            new SceneObject("Seconds", RectTransform.At(Anchor.Centre, 90, 62, 320, 160)) { seconds }, watch, proceed,
        });
    }

    /// <summary>
    /// The health bar starts full at 1 and takes no touches, for it only shows a value. The boss's
    /// picture starts without a sprite and has no field in the root; its name, the public
    /// BossPicture, is what identifies it.
    /// </summary>
    public static SceneObject Boss()
    {
        var bar = new SliderBar { Interactable = false, CatchesTouches = false, Value = 1 };
        Label share = new("", Theme.OnColour(48, Theme.Treat)), left = new("", Theme.OnColour(50, Theme.Stop));
        var key = new Button { IsMain = true };
        var fire = new SceneObject("Throw", RectTransform.At(Anchor.Bottom, 300, 118, Fire, Fire))
        {
            key, new KeyFace { Tone = Theme.Go, Radius = 80, Lip = 10, Shines = true }, new ButtonAnimation(),
            Widgets.Icon(RectTransform.Fill(30, 36, 30, 24), "Muncher"),
        };
        fire.Add(new SceneObject("Left", RectTransform.At(Anchor.TopRight, Anchor.Centre, -8, -8, 130, 96))
        {
            Looks.Badge(Theme.Stop, 96), new SceneObject("Amount", RectTransform.Fill(4, 4, 4, 2)) { left }
        });
        // Holds the call and the key together, so that _fireInput stands for both at once. The
        // call is centred at 62 and 90 high, so its top at 107 stays just under the foot of the
        // key at 118.
        var input = new SceneObject("Fire", RectTransform.Fill())
        {
            new SceneObject("Call", RectTransform.At(Anchor.Bottom, Anchor.Centre, 262, 62, 540, 90))
            {
                new Breathing { Amount = .06f }, Widgets.Text(RectTransform.Fill(), "Hold to feed!", Theme.Floating(58, Theme.Video)),
            },
            fire,
        };
        return ScreenParts.Display("Boss", new MunchSwellBossUiRoot
        {
            _bossHpSlider = bar, _bossHpText = share, _playerAmmunitionText = left, _fireButton = key, _fireInput = input,
        }, CanvasBand.Input, new SceneObject("Health", RectTransform.At(Anchor.Top, Anchor.Centre, -10, Row, 700, 66))
        {
            bar, new BarFace { IsHealth = true, Tone = Theme.Treat }, new SceneObject("Share", RectTransform.Fill()) { share },
            new SceneObject(BossPicture, RectTransform.At(Anchor.Left, Anchor.Centre, -14, 4, 150, 150)) { new Image { Shadow = .3f } },
        }, input);
    }

    /// <summary>Who has begun and stands there has to be told how to move.</summary>
    private sealed class FirstSteps
    {
        /// <summary>
        /// Looked for on each call that gets past the title until it is found, and kept from then
        /// on.
        /// </summary>
        private MunchSwellPlayerEngine? eater;
        private bool hasMoved;

        /// <summary>Goes when the eating begins.</summary>
        public required SceneObject Title { get; init; }

        /// <summary>
        /// Gives the hint, or an empty text for none. While the title stands nothing is said, and
        /// without an eater there is nobody to move yet. Example: title gone, eater found and not
        /// yet moved gives the hint; once a movement has been seen, hasMoved stays true and later
        /// calls give the empty text.
        /// </summary>
        public string Advise()
        {
            if (Title.ActiveSelf) return "";
            if (eater == null) eater = Scenes.Find<MunchSwellPlayerEngine>();
            hasMoved |= eater != null && eater.HasMovedSinceLoad;        // the engine forgets it when the time is up
            return eater == null || hasMoved ? "" : "Drag to eat!";
        }
    }

    /// <summary>The last seconds are red, and beat.</summary>
    private sealed class Hurrying : Component
    {
        private const float Beat = .08f;

        /// <summary>
        /// The text seen last. It starts empty as the label does, so nothing happens until a time
        /// is written.
        /// </summary>
        private string shown = "";

        public required Label Text { get; init; }

        protected override void OnUpdate()
        {
            // Acts only on a changed text, so the beat comes once for each new time and not in
            // each frame.
            if (Text.Text == shown) return;
            shown = Text.Text;
            // Reads the tens of the seconds: 00 : 09 is late, 00 : 10 and 01 : 05 are not. The
            // prefix depends on the exact spacing of the clock's text and has to change with it.
            bool isLate = shown.StartsWith("00 : 0", StringComparison.Ordinal);
            // Set on each change, late or not, so the ink comes back when time is added.
            Text.TextColour = isLate ? Theme.Stop.Bottom : Theme.Ink;
            if (!isLate) return;
            // Ends a beat that is still running, so the next one does not start from a
            // half-swollen scale.
            Transform.CompleteTweens();
            Transform.TweenPunchScale(new Vector3(Beat), .3f, 1, 1);
        }
    }
}
