/*
 * Builds the display over the running game as one tree and hands the parts that change to
 * HamletCraftUI. Build first makes labels, counters and keys, then the UI component that refers to
 * them, and last the tree that shows them. The clips find their targets by name or path, such as
 * "Game/Task", "Done" or "Words", so an object and its clip have to be renamed together. Colour
 * and Coin are not placed in the tree but go to the UI as templates. Much starts unseen, through
 * alpha 0, scale 0 or being inactive.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;

/// <summary>What lies over the village: the task, people and purse, the colours to build with, and what is said now and then.</summary>
public static class VillageScreen
{
    /// <summary>The icon of the coins that are spent in the village; they are not those of the house.</summary>
    public const string Money = "Penny";

    /// <summary>
    /// Purse and task share the height of -288, and the people stand 112 lower, at -400. Swatch is
    /// the side of a colour button, from which the width of their row is worked out.
    /// </summary>
    private const float Row = -288, Swatch = 112;

    /// <summary>
    /// Makes the number jump to 1.25 and settle. Its player sits on the purse, so "Amount" is the
    /// purse's own child and not that of the people counter.
    /// </summary>
    private static readonly Clip Count = new Clip("Count", .25f).Scale("Amount", [(0, 1.25f), (1, 1)]);

    /// <summary>
    /// Key times are shares of a clip's length: in Appear, .5 long, the peak of 1.06 comes at .25.
    /// Hide leaves the task at scale 0, where it stays until Appear takes it up again from .7.
    /// Appear and both cheers are marked to start over when triggered again; Hide is not.
    /// </summary>
    private static readonly StateTable TaskMoves = new StateTable().Add("Rest")
        .AddTriggered("Appear", new Clip("Appear", .5f).Scale("Game/Task", [(0, .7f), (.5f, 1.06f), (1, 1)]), restarts: true)
        .AddTriggered("Complete", Cheer("Complete"), restarts: true)
        .AddTriggered("Level Complete", Cheer("Level Complete"))
        .AddTriggered("Hide", new Clip("Hide", .3f).Scale("Game/Task", [(0, 1), (1, 0)]));

    public static SceneObject Build()
    {
        // The group sits on "Game" and begins at alpha 0, so counters, task and keys stay unseen
        // until the UI, which holds it as _gameUICanvasGroup, raises it.
        var group = new CanvasGroup { Alpha = 0 };
        Label description = new("", Theme.Plain(30, TextAlign.Left)), progress = new("", Theme.Soft(34, TextAlign.Right)),
            level = new("1", Theme.OnColour(38, Theme.Way)),
            price = new("1", Theme.OnColour(44, Theme.Way));
        var people = Widgets.Counter(RectTransform.At(Anchor.TopLeft, Anchor.Centre, 130, Row - 112, 180, 0), "Happy", "0");
        var purse = Widgets.Counter(RectTransform.At(Anchor.TopLeft, Anchor.Centre, 145, Row, 210, 0), Money, "0");
        var counting = new ClipPlayer(Count);
        purse.Add(counting);
        var slider = Widgets.Bar(RectTransform.At(Anchor.Bottom, 0, 18, 456, 28), 0, Theme.Treat);
        var task = new SceneObject("Task", RectTransform.At(Anchor.TopLeft, Anchor.Centre, 528, Row, 520, 112))
        {
            Looks.Card(36, 8), new SceneObject("Text", RectTransform.Fill(72, 46, 96, 10)) { description },
            new SceneObject("Progress", RectTransform.Fill(400, 46, 28, 10)) { progress }, slider,
            new SceneObject("Level", RectTransform.At(Anchor.TopLeft, Anchor.Centre, 34, -34, 66, 66))
            {
                Looks.Badge(Theme.Way, 66), new SceneObject("Number", RectTransform.Fill(2, 6, 2, 2)) { level },
            },
        };
        var cost = new SceneObject("Cost", RectTransform.At(Anchor.BottomLeft, 40, 204, 290, 76))
        {
            Looks.Tag(Theme.Way, 30), Widgets.Icon(RectTransform.At(Anchor.Left, 14, 2, 56, 56), "Hammer"),
            Widgets.Icon(RectTransform.At(Anchor.Left, 84, 2, 54, 54), Money), new SceneObject("Price", RectTransform.Fill(140, 8, 14, 6)) { price },
        };
        // Wide enough for six buttons with their gaps: 6 × (112 + 14) = 756. The row starts empty;
        // the UI receives both this container and the template of the buttons.
        var colours = new SceneObject("Colours",
            RectTransform.At(Anchor.BottomLeft, 40, 56, 6 * (Swatch + 14), Swatch)) { new Row { Align = Anchor.Left, Spacing = 14 } };

        // The keys need the UI and the UI needs the keys. The lambdas capture this variable, not
        // its value of the moment, so they find the UI that is assigned further down, before Build
        // returns.
        HamletCraftUI? ui = null;
        var trash = Widgets.IconKey(RectTransform.At(Anchor.BottomRight, -40, 56, 132, 132), "Trash", Theme.Way, () => ui!.ToggleEraseMode())
            .Tappable();
        // Same place and same action as the trash key, so only one of the two may be active at a
        // time. The hammer, which leads back to building, starts switched off.
        var hammer = Widgets.IconKey(RectTransform.At(Anchor.BottomRight, -40, 56, 132, 132), "Hammer", Theme.Go, () => ui!.ToggleEraseMode())
            .Tappable();
        hammer.SetActive(false);
        var erasing = new SceneObject("Erasing", RectTransform.At(Anchor.Bottom, 0, 532, 620, 84), active: false)
        {
            Looks.Tag(Theme.Stop, 34), new Appearing(),
            Widgets.Text(RectTransform.Fill(20, 8, 20, 6), "Tap what has to go", Theme.OnColour(44, Theme.Stop)),
        };
        // The last prompt lies higher so that it can show together with one of the others: those
        // begin at 320 and are 96 high, which ends at 416, below its 424.
        SceneObject wait = Prompt("Wait for coins ...", "Penny", out var waitGroup),
            sell = Prompt("Too poor? Remove some land!", "Trash", out var sellGroup),
            turn = Prompt("Turn the village: right button, or Z and X", "Hand", out var turnGroup, up: 424);
        SceneObject poor = Shout("Not enough coins", out var tooPoor), high = Shout("As high as it gets!", out var tooHigh);
        var animator = new Animator(TaskMoves);
        // The icon's name given to Counter is also the name of the child that holds it, which is
        // why Find(Money) works here; the number is called "Amount" in both counters.
        ui = new()
        {
            _taskAnimator = animator, _taskDescription = description, _taskProgress = progress, _taskSlider = slider.Require<SliderBar>(),
            _coinCountText = purse.Find("Amount")!.Require<Label>(), _villagerCount = people.Find("Amount")!.Require<Label>(), _nextBlockCost = price,
            _levelNumber = level, _coinCountAnim = counting, _notEnoughCoinsPrompt = tooPoor, _maxHeightPromt = tooHigh, _eraseButton = trash,
            _eraseModeIndicator = erasing, _createButton = hammer, _gameUICanvasGroup = group, _buttonBlockTemplate = new(Colour),
            _blockButtonsContainer = colours, _coinCountIcon = (RectTransform)purse.Find(Money)!.Transform, _coinIconTemplate = new(Coin),
            _waitForCoinsCanvasGroup = waitGroup, _eraseLandCanvasGroup = sellGroup, _rotateTutorialCanvasGroup = turnGroup,
        };
        var done = new SceneObject("Done", RectTransform.At(Anchor.Top, -14, -150, 900, 170))
        {
            Widgets.Text(RectTransform.Fill(), "Well built!", Theme.Title(104, Theme.Go) with { Arch = 5 }),
        };
        // Scale 0 hides it although it is active, as the clips change only its scale. Cheer keeps
        // it at 0 for .42 of its 2.4, about 1, while the task goes, and ends at 0 again.
        done.Transform.LocalScale = default;
        // "Game" is the first half of the path that TaskMoves uses. Prompts, shouts and "Done" lie
        // beside it, outside the group that starts at alpha 0, and so can show without it.
        var screen = ScreenParts.Display("GameUI", ui, CanvasBand.Hud,
            new SceneObject("Game", RectTransform.Fill()) { group, people, purse, task, cost, colours, trash, hammer, erasing }, wait, sell,
            turn, poor, high, done);
        // On the screen itself, because the paths in TaskMoves, "Game/Task" and "Done", start from
        // there.
        screen.Add(animator);
        return screen;
    }

    /// <summary>Comes when the task has gone, in whose place it stands.</summary>
    private static Clip Cheer(string name) => new Clip(name, 2.4f)
        .Scale("Done", [(0, 0), (.42f, 0), (.44f, 1.15f), (.5f, 1), (.97f, 1.03f), (1, 0)]);

    /// <summary>Stays until it is heeded.</summary>
    private static SceneObject Prompt(string text, string icon, out CanvasGroup group, float up = 320)
    {
        // Touches are not blocked, so a prompt does not keep the player from tapping the village
        // under it. It is hidden twice, by alpha 0 and by being inactive: to show it, both have to
        // change.
        group = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        return new("Prompt", RectTransform.At(Anchor.Bottom, 0, up, 860, 96), active: false)
        {
            group, Looks.Card(40, 8), Widgets.Icon(RectTransform.At(Anchor.Left, 20, 4, 76, 76), icon),
            Widgets.Text(RectTransform.Fill(100, 14, 24, 8), text, Theme.Plain(40)),
        };
    }

    /// <summary>Comes up for a moment.</summary>
    private static SceneObject Shout(string text, out ClipPlayer player)
    {
        // The words pop up and rock by 3 degrees to either side, stand still from .28 on, and
        // shrink away in the last .15 of the clip. Beginning and ending at scale 0, they need no
        // switching on or off; playing the clip is enough.
        player = new(new Clip("Shout", 1.5f).Scale("Words", [(0, 0), (.1f, 1.12f), (.17f, 1), (.85f, 1), (1, 0)])
            .Turn("Words", [(0, default), (.12f, new(0, 0, 3)), (.2f, new(0, 0, -3)), (.28f, default)]));
        var words = Widgets.Text(RectTransform.Fill(), text, Theme.Floating(74, Theme.Stop), "Words");
        words.Transform.LocalScale = default;
        return new("Shout", RectTransform.At(Anchor.Centre, 0, -420, 1000, 130)) { player, words };
    }

    /// <summary>A small front of a house in its colours.</summary>
    private static SceneObject Colour()
    {
        var roof = new Image { Radius = 12 };
        // Insets of -9 let the frame reach 9 beyond each side: 130 around a button of 112, which
        // leaves 5 of the gap of 14 before the next one.
        var chosen = new SceneObject("Chosen", RectTransform.Fill(-9, -9, -9, -9))
        {
            new PanelFace { Skin = new Skin { Top = Palette.Yellow, Bottom = Palette.Orange, Edge = Rgba.White, Border = 4, Radius = 40 } },
        };
        var fresh = Widgets.Tag(RectTransform.At(Anchor.TopRight, Anchor.Centre, -14, -2, 92, 46), "NEW", Theme.Stop);
        // Gets the three things that differ from button to button: the frame of the chosen one,
        // the "NEW" tag and the roof, which is given no colour here.
        var choice = new BlockTypeButton { _selectedIndicator = chosen, _newPrompt = fresh, _colorField = roof };
        return new SceneObject("Colour", RectTransform.At(Anchor.Left, 0, 0, Swatch, Swatch))
        {
            choice, new Button(choice.ButtonPressed), chosen,
            new SceneObject("Front", RectTransform.Fill())
            {
                new PanelFace
                {
                    Skin = new Skin { Top = Palette.Cream, Bottom = Palette.Cream, Edge = Rgba.White, Border = 8, Radius = 32 },
                    ShadowSoftness = 14, ShadowDrop = 8
                },
            },
            // for pale roofs
            new SceneObject("Eaves", RectTransform.At(Anchor.Top, 0, -14, 88, 42))
            {
                new Image { Colour = Palette.Ink with { A = 70 }, Radius = 15 }
            },
            new SceneObject("Roof", RectTransform.At(Anchor.Top, 0, -18, 80, 34)) { roof },
            new SceneObject("Window", RectTransform.At(Anchor.Bottom, 0, 20, 30, 32)) { new Image { Colour = Palette.YellowLight, Radius = 8 } },
            fresh,
        }.Tappable();
    }

    /// <summary>
    /// Picture and Hop sit on the inner "Face", which leaves the place of the outer object to
    /// whoever moves the coin.
    /// </summary>
    private static SceneObject Coin() => new("Coin", RectTransform.At(Anchor.Centre, 0, 0, 84, 84))
    {
        new SceneObject("Face", RectTransform.Fill()) { new Image { Sprite = Money, Shadow = .3f }, new Hop() },
    };
}
