/*
 * Registers and builds the calendar's screen, and hands its parts to the root. Day is passed on as
 * a method, so boxes are made on demand, for the grid or for the last day's place. The game's
 * panel is built once and lies on that same last place. Boxes and panel are made with all their
 * variants inside, such as coin, gem and chest, and the behaviours receive these parts to choose
 * among them.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.DailyLoginRewards;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The calendar of daily rewards: six days in two rows, the great one below them.</summary>
public sealed class DailyLoginRewardsContent : Content
{
    private const float Width = 960, Height = 1400, Gap = 22, BoxWidth = 272, BoxHeight = 296, GameHeight = 270, Corner = 40;
    /// <summary>
    /// The middle of the last place, measured down from the card's top: 110 + 592 + 44 + 183.52 =
    /// 929.52. Taking 0.62 of a box instead of half leaves about 35 more above a box of plain size.
    /// </summary>
    private const float LastPlace = -110 - 2 * BoxHeight - 2 * Gap - BoxHeight * 0.62f;

    private static readonly Rgba Ground = 0xCFC8F5, Lit = 0xFFC93F, Gold = 0xFFE98A;

    public override void Register() => Assets.Register("Application/DailyLoginRewardsUI", Build);

    private static SceneObject Build()
    {
        var close = Widgets.CloseKey().Closing();
        var claim = Widgets.Key(RectTransform.Across(0, 50, 170, 160, 160), "Collect", Theme.Go, size: 78, main: true).Tappable();
        // Three boxes and two gaps make 3 * 272 + 2 * 22 = 860, which leaves 50 on either side of
        // the card. The grid sets the places, so a box's own position doesn't count here.
        var days = new SceneObject("Days", RectTransform.At(Anchor.Top, 0, -110, 3 * BoxWidth + 2 * Gap, 2 * BoxHeight + Gap))
        {
            new GridLayout { CellSize = new(BoxWidth, BoxHeight), Spacing = new(Gap), Columns = 3 },
        };
        // A point without size, so a box centred on it spreads evenly to all sides, whatever its
        // scale.
        var last = new SceneObject("Last Day", RectTransform.At(Anchor.Top, Anchor.Centre, 0, LastPlace, 0, 0));
        // Shares its middle with the last day and comes before it in the card, so the light stays
        // behind the box or the game's panel.
        var rays = new SceneObject("Rays", RectTransform.At(Anchor.Top, Anchor.Centre, 0, LastPlace, 900, 900))
        {
            new RaysFace { Near = new(255, 214, 90, 150), TurnsPerSecond = 0.02f },
        };

        var game = Game(out var banner, out var later, out var now, out var rim, out var pulse);

        // Not a popup of the usual kind: a tap beside the boxes shall reach the whole screen's button.
        var card = new SceneObject("Card", RectTransform.At(Anchor.Centre, 0, -40, Width, Height))
        {
            Looks.Card(60, 14), rays, days, last, game, claim,
            Widgets.Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -4, 640, 128), "Welcome home!", Theme.Treat), close,
        };
        // Sits on the dimmer, which comes before the card, so it gets the taps that nothing on the
        // card takes.
        var anywhere = new Button();
        var dimmer = Widgets.Dimmer();
        dimmer.Add(anywhere);
        return ScreenParts.Screen("DailyLoginRewardsUI", new DailyLoginRewardsUIRoot
        {
            _closeButton = close.Require<Button>(), _claimButton = claim.Require<Button>(), _fullscreenButton = anywhere,
            _rewardParent = days.Transform, _rewardContainer = new(Day), _finalDayRewardParent = last.Transform,
            _gameRewardButton = game.Require<Button>(), _gameRewardContainer = game, _gameBanner = banner, _unclaimableBanner = later,
            _claimableBanner = now, _claimableRim = rim, _gameRewardUITween = pulse,
        }, dimmer, card);
    }

    /// <summary>The box of one day.</summary>
    private static SceneObject Day()
    {
        // Starts switched off, since a box should not beat until its reward can be collected; the
        // behaviour below holds the reference for that.
        var (button, pulse) = (new Button(), new PeriodicalPunchScaleUITween { _interval = 0.6f, _strength = 0.07f, Enabled = false });
        var rim = new Image { Colour = Rgba.White, Radius = Corner };
        // Lies 8 inside the rim and has a radius smaller by 8, which keeps the rim equally thick
        // round the corners. The golden rim does the same outwards, with 10.
        var gradient = new Image { Colour = Ground, Radius = Corner - 8 };
        SceneObject coins = Picture("Coin"), gems = Picture("Gem");
        var amount = Widgets.Text(RectTransform.Across(0, 14, 74, 8, 8), "", Theme.OnColour(62, Theme.Treat), "Amount");
        var number = Widgets.Text(RectTransform.Across(1, -12, 56, 8, 8), "", Theme.Plain(40), "Day");
        var chest = new SceneObject("Chest", RectTransform.At(Anchor.Bottom, 0, 44, 0, 0));
        chest.Add(ChestStage.Chest(Chests.Common, "Common", 0.33f));
        var golden = new SceneObject("Golden Rim", RectTransform.Fill(-10, -10, -10, -10))
        {
            new Image { Colour = Gold, Radius = Corner + 10, Shadow = 0.3f },
        };
        var today = Widgets.Ribbon(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -22, 190, 66), "Today!", Theme.Stop);
        // The veil's alpha of 165 out of 255 lets the collected reward shine through, and the tick
        // lies on top of it.
        var claimed = new SceneObject("Claimed", RectTransform.Fill())
        {
            new Image { Colour = new(245, 243, 255, 165), Radius = Corner },
            new SceneObject("Tick", RectTransform.At(Anchor.Centre, 0, -14, 132, 132)) { Looks.Badge(Theme.Go, 132), Sign("Tick", 88) },
        };
        var locked = new SceneObject("Lock", RectTransform.At(Anchor.TopRight, Anchor.Centre, -30, -34, 62, 62)) { new Image { Sprite = "Lock" } };
        // Wraps the number in an object of its own, so the whole can be switched off when "Today!"
        // takes over.
        var banner = new SceneObject("Day Banner", RectTransform.Fill()) { number };
        // Order is depth: golden rim, rim and gradient cover one another up to their edges, then
        // come the pictures, and the veil and the lock last.
        return new SceneObject("Day", RectTransform.At(Anchor.Centre, 0, 0, BoxWidth, BoxHeight))
        {
            button, pulse, golden, new SceneObject("Rim", RectTransform.Fill()) { rim },
            new SceneObject("Gradient", RectTransform.Fill(8, 8, 8, 8)) { gradient },
            coins, gems, chest, amount, banner, today, claimed, locked,
            new DailyLoginRewardContainerBehavior
            {
                _button = button, _scaleTween = pulse, _softCurrencyIcon = coins.Require<Image>(), _premiumCurrencyIcon = gems.Require<Image>(),
                _amountText = amount.Require<Label>(), _dayNumberText = number.Require<Label>(), _chestModelContainer = chest, _checkMark = claimed,
                _lockIcon = locked,
                _claimableBanner = today, _dayBanner = banner, _rim = rim, _goldenRim = golden, _gradient = gradient, _claimableColor = Lit,
            },
        };
    }

    /// <summary>The panel of a game: the great present of a week, in the last day's place.</summary>
    private static SceneObject Game(out Image banner, out SceneObject later, out SceneObject now, out SceneObject rim,
        out PeriodicalPunchScaleUITween pulse)
    {
        banner = new Image { Sprite = "Games", Shadow = 0.3f };
        // Shares its rectangle with the text for today, so they must not show together; that one
        // starts inactive. Both begin at 270, just right of the banner, which ends at 16 + 240 =
        // 256.
        later = Widgets.Text(RectTransform.Fill(GameHeight, 20, 30, 20), "A new game is waiting!", Theme.Plain(54) with { Wrap = true }, "Later");
        now = Widgets.Text(
            RectTransform.Fill(GameHeight, 20, 30, 20), "Today: a new game!", Theme.Title(74, Theme.Treat) with { Wrap = true }, "Now");
        rim = new SceneObject("Rim", RectTransform.Fill(-12, -12, -12, -12)) { new Image { Colour = Gold, Radius = Corner + 12 } };
        pulse = new PeriodicalPunchScaleUITween { _interval = 0.6f, _strength = 0.05f, Enabled = false };
        now.SetActive(false);
        rim.SetActive(false);
        // As built, the button takes no touches and the pulse rests, so the panel is only a
        // picture until the root changes that.
        return new SceneObject("Game", RectTransform.At(Anchor.Top, Anchor.Centre, 0, LastPlace, Width - 100, GameHeight))
        {
            new Button { Interactable = false, CatchesTouches = false }, pulse, rim,
            new SceneObject("Panel", RectTransform.Fill()) { Looks.Card(Corner) },
            new SceneObject("Banner", RectTransform.At(Anchor.Left, 16, 0, GameHeight - 30, GameHeight - 30)) { banner }, later, now,
        };
    }

    private static SceneObject Picture(string icon) => Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 14, 150, 150), icon);

    private static SceneObject Sign(string name, float size) =>
        new("Sign", RectTransform.At(Anchor.Centre, 0, 2, size, size)) { new Image { Sprite = name, SignLine = Theme.Go.Line } };
}
