/*
 * Builds the level card with two alternative bodies: one with the progress to the next level and
 * its rewards, one for the highest level. Both are stacked in the same card and handed to the root
 * component, together with the labels, bar and slots it fills. A column on the card sets its
 * height from its contents, so a body that is switched off should take no room.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The card about the player's level, as tall as what the next level brings.</summary>
public sealed class PlayerInfoPopupContent : Content
{
    private const float Width = 940, Inner = 820, StarSize = 150;

    public override void Register() => Assets.Register("PlayerInfoPopupUI", Build);

    private static SceneObject Build()
    {
        var title = Widgets.Text(RectTransform.At(Anchor.Centre, 0, 0, Inner, 66), "", Theme.Plain(54), "Title");
        SceneObject current = Star(RectTransform.At(Anchor.Left, 0, 0, StarSize, StarSize), 62),
            next = Star(RectTransform.At(Anchor.Right, 0, 0, StarSize, StarSize), 62);
        // The bar is 820 - 1.4 * 150 = 610 wide, while the two stars leave only 820 - 2 * 150 =
        // 520 between them. Each end thus reaches 45 units under a star and no gap shows.
        var bar = Widgets.Bar(RectTransform.At(Anchor.Centre, 0, 0, Inner - StarSize * 1.4f, 60), 0, Theme.Treat, "");
        bar.Add(Widgets.Icon(RectTransform.At(Anchor.Centre, -128, 2, 62, 62), "Star"));
        var wanted = Widgets.Text(RectTransform.At(Anchor.Centre, 0, 0, Inner, 60), "", Theme.Soft(42), "Wanted");
        var sources = Widgets.Text(RectTransform.At(Anchor.Centre, 0, 0, Inner, 54), "Games, land and chests bring <sprite name=\"Star\">", Theme.Plain(40));
        var game = GameRow.Build(Inner, "New game!");
        var rewards = RewardSlots.Build(240);
        // The order of the arguments is the order from top to bottom. Within "Progress" the bar
        // comes before the stars, so that they cover its ends.
        var info = Column("Next Level",
            new SceneObject("Progress", RectTransform.At(Anchor.Centre, 0, 0, Inner, StarSize)) { bar, current, next }, sources, wanted, game.Root,
            rewards.TopRow, rewards.BottomRow);
        var highest = Star(RectTransform.At(Anchor.Centre, 0, 34, 470, 470), 200);
        var last = Column("Highest Level", Glory(highest));

        var close = Widgets.CloseKey().Closing();
        // The 1500 is just a starting height, since the column added below fits the card to its
        // parts.
        var card = Widgets.Popup("", Width, 1500, Theme.Way, null, title, info, last, close);
        // The ribbon is made inside Popup, so it has to be found by name. Should that name change,
        // building fails here at once instead of leaving the header unset.
        var header = card.Find("Ribbon") ?? throw new InvalidOperationException("A popup has a ribbon.");
        // Ribbon and close key keep their own places on the card's edge. Without this the column
        // would stack them among the contents and count them in the height.
        foreach (var fixedPart in new[] { header, close }) fixedPart.Add(new LayoutItem { Ignored = true });
        card.Add(new Column { Align = Anchor.Top, Spacing = 20, FitHeight = true, Padding = new(50, 60, 50, 108) });

        var dimmer = Widgets.Dimmer();
        // Makes the whole dimmer a button, so that the root also hears of a tap beside the card.
        var behind = new Button();
        dimmer.Add(behind);
        return ScreenParts.Screen("PlayerInfoPopupUI", new PlayerInfoPopupUIRoot
        {
            _headerText = header.GetInChildren<Label>(includeInactive: true)!, _titleText = title.Require<Label>(),
            _levelInfoContent = info, _maxLevelContent = last, _maxLevelNumber = Number(highest),
            _currentLevelText = Number(current), _nextLevelText = Number(next),
            _levelProgressSlider = bar.Require<SliderBar>(), _levelProgress = Number(bar), _levelRewardsTitle = wanted.Require<Label>(),
            _gameRewardRow = game.Root, _gameRewardBannerSlot = game.Banner, _gameRewardTitle = game.Title,
            _slots = rewards.Slots, _topRow = rewards.TopRow.Transform, _bottomRow = rewards.BottomRow.Transform,
            _closeButton = close.Require<Button>(), _fullScreenButton = behind,
        }, dimmer, card);
    }

    /// <summary>The last level in its own light.</summary>
    private static SceneObject Glory(SceneObject star) => new("Glory", RectTransform.At(Anchor.Centre, 0, 0, Inner, 700))
    {
        new Image { Colour = Theme.Treat.Top, Bottom = Theme.Treat.Bottom, Radius = 44 },
        new SceneObject("Window", RectTransform.Fill())
        {
            new Mask { Radius = 44 },
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 34, 1200, 1200))
            {
                new RaysFace { Near = new(255, 255, 255, 150), TurnsPerSecond = 0.02f },
            },
        },
        new SceneObject("Stars", RectTransform.At(Anchor.Centre, 0, 40, Inner, 560)) { new GlitterFace { Icon = "Star" } },
        star,
        new SceneObject("Glints", RectTransform.Fill(60, 120, 60, 60)) { new GlitterFace() },
        Widgets.Text(RectTransform.Across(0, 26, 90, 40, 40), "Highest level reached!", Theme.OnColour(56, Theme.Treat)),
    };

    /// <summary>
    /// Stacks the parts under one another; the height of 100 gives way to what they need. Inside,
    /// "new Column" makes the layout component, not a call to this method.
    /// </summary>
    private static SceneObject Column(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var column = new SceneObject(name, RectTransform.At(Anchor.Centre, 0, 0, Inner, 100))
        {
            new Column { Align = Anchor.Centre, Spacing = 22, FitHeight = true },
        };
        foreach (var part in parts) column.Add(part);
        return column;
    }

    /// <summary>
    /// The number's box follows the size of the star: a star of 150 gets 90 by 75, moved down by 6,
    /// and one of 470 gets 282 by 235, moved down by 18.8. The font size does not follow and must
    /// be passed to match.
    /// </summary>
    private static SceneObject Star(RectTransform place, float size) => new("Star", place)
    {
        new Image { Sprite = "LevelStar", Shadow = 0.3f },
        Widgets.Text(
            RectTransform.At(Anchor.Centre, 0, -place.SizeDelta.Y * 0.04f, place.SizeDelta.X * 0.6f, place.SizeDelta.Y * 0.5f), "",
            Theme.OnColour(size, Theme.Way), "Number"),
    };

    /// <summary>
    /// Gives the first label below the element, even an inactive one. The element must have one:
    /// the exclamation mark only quiets the compiler, and a missing label would come out as null.
    /// </summary>
    private static Label Number(SceneObject element) => element.GetInChildren<Label>(includeInactive: true)!;
}
