/*
 * Assembles the whole interface over the board, for one player or for two. Labels, banners and the
 * cursor are made first, because the UIManager gets references to the same objects that are then
 * placed in the overlay; it changes them there, so a replaced object has to be replaced in both
 * places. Advice, cheers and the meaning of the mode have components of their own that follow the
 * grid. The end screens are just passed on to the UIManager and not added here.
 */
namespace Quandrel.ClashPair.Content;

using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lies over the board.</summary>
public static class LakeOverlay
{
    /// <summary>Whoever is at the end of a line keeps his head free, and so does the next one.</summary>
    private const float AboveCell = 150;

    /// <summary>
    /// Alone, the score hangs at the top right at about the height of the banners, so these move
    /// aside; for two the scores hang lower and the banners stay in the middle.
    /// </summary>
    private const float LeftOfScore = -48;

    public static SceneObject Build(
        bool isForTwo, GridManager grid, LineRenderer line, LineRenderer lastLine, SceneObject won, SceneObject lost, SceneObject draw)
    {
        // The second score and the mode are made for one player as well, since the UIManager is
        // given them, but they are placed on the screen just for two.
        Label first = new("", Theme.OnColour(50, Theme.Stop)), second = new("", Theme.OnColour(50, Theme.Video)),
            mode = new("Single Turn", Theme.OnColour(42, Theme.Way)),
            power = new("", Theme.OnColour(62, Theme.Treat));
        // One icon with two users besides the bubble that shows it: StarCount is built with it,
        // and the UIManager has it as its attack icon.
        var attack = new SceneObject("Attack", RectTransform.At(Anchor.Left, -46, 4, 64, 64), active: false) { new Image { Sprite = "Sword" } };
        var cursor = new SceneObject("Cursor", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 10, 10), active: false)
        {
            new SceneObject("Bubble", RectTransform.At(Anchor.Bottom, Anchor.Bottom, 0, AboveCell, 104, 76))
            {
                new BubbleFace { Tone = Theme.Treat }, attack, StarCount.Build(grid, attack),
                new SceneObject("Power", RectTransform.Fill(8, 4, 8, 2)) { power }
            },
        };
        float middle = isForTwo ? 0 : LeftOfScore;
        SceneObject ours = Banner(isForTwo ? "Red's turn" : "Draw a line!", Theme.Stop, middle), theirs = Banner("Violet's turn", Theme.Video),
            playing = Banner("Off they go!", Theme.Treat, middle);
        // Made before the UIManager, whose template for the buttons captures it: each choice has
        // to close the list it stands in. It grows upwards from above the key that opens it.
        var list = new SceneObject("Boards", RectTransform.At(Anchor.BottomRight, Anchor.BottomRight, -40, 190, 330, 1000),
            active: false) { new Column { Align = Anchor.Bottom, Spacing = 10 } };
        var ui = new UIManager
        {
            cursor = cursor, powerNumberText = power, cursorAttackIcon = attack, playerATurnBanner = ours, playerBTurnBanner = theirs,
            playingBanner = playing, playerAVictoryMessage = won,
            playerBVictoryMessage = lost, drawMessage = draw, lineRend = line, lastLineRend = lastLine, p1ScoreText = first,
            p2ScoreText = second, modeText = mode,
            loadLevelButtonTemplate = new(() => Choice(list)), levelList = list,
        };
        var overlay = new SceneObject("Overlay", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, ui,
            Score(isForTwo ? RectTransform.At(Anchor.TopLeft, 40, -176, 210, 88) : RectTransform.At(Anchor.TopRight, -40, -52, 210, 88), first,
                Theme.Stop), ours, theirs,
            playing, cursor, list,
            Widgets.Key(RectTransform.At(Anchor.BottomRight, -40, 56, 230, 108), "Boards", Theme.Way, () => list.SetActive(!list.ActiveSelf), 42)
                .Clicking(),
        };
        Label advice = new("", Theme.Floating(isForTwo ? 54 : 44, Theme.Treat)), cheer = new("", Theme.Title(76, Theme.Treat));
        // Alone one has no key at the left: there it lies on bare water, below those who watch.
        overlay.Add(new SceneObject("Advice",
            isForTwo ? RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 250, 1000, 80) : RectTransform.At(Anchor.BottomLeft, 30, 14, 760, 80))
        {
            advice, new Advice { Grid = grid, Text = advice }
        });
        // The word starts out invisible and lets touches through, as it lies over the board for
        // the whole game.
        CanvasGroup face = new() { Alpha = 0, BlocksTouches = false }, other = new();
        // Makes the banner of the walk fade out while a word is shown, because both have their
        // place at the top around the same middle.
        playing.Add(other);
        overlay.Add(new SceneObject("Cheers", RectTransform.At(Anchor.Top, Anchor.Centre, middle, -106, 560, 120))
        {
            face, new Cheers { Grid = grid, Text = cheer, Face = face, Other = other }, new SceneObject("Word", RectTransform.Fill()) { cheer }
        });
        // What follows is for two: the second score and the key for the mode with its explanation.
        if (!isForTwo) return overlay;
        overlay.Add(Score(RectTransform.At(Anchor.TopRight, -40, -176, 210, 88), second, Theme.Video));
        overlay.Add(new SceneObject("Mode", RectTransform.At(Anchor.BottomLeft, 40, 56, 330, 108))
        {
            new Button(grid.ChangeMode), new KeyFace { Tone = Theme.Way }, new SceneObject("Text", RectTransform.Fill(14, 26, 14, 14)) { mode }
        }.Clicking());
        // Stays empty until ModeMeaning writes to it. Its place begins at 172, just above the key,
        // which ends at 56 + 108 = 164.
        var meaning = new Label("", Theme.Floating(34, Theme.Way));
        overlay.Add(new SceneObject("Meaning", RectTransform.At(Anchor.BottomLeft, 40, 172, 470, 50))
        {
            meaning, new ModeMeaning { Grid = grid, Text = meaning }
        });
        return overlay;
    }

    /// <summary>
    /// Starts switched off, so that no banner is seen before the UIManager has a turn to announce.
    /// </summary>
    private static SceneObject Banner(string text, in Tone tone, float middle = 0)
    {
        var banner = Widgets.Ribbon(RectTransform.At(Anchor.Top, middle, -48, 420, 96), text, tone);
        banner.SetActive(false);
        return banner;
    }

    /// <summary>
    /// Takes the label from outside, because the UIManager needs the same one to write the points
    /// into.
    /// </summary>
    private static SceneObject Score(RectTransform place, Label text, in Tone side) => new("Score", place)
    {
        Looks.Tag(side, 44), Widgets.Icon(RectTransform.At(Anchor.Left, -6, 4, 100, 100), "Star"),
        new SceneObject("Points", RectTransform.Fill(84, 12, 14, 10)) { text },
    };

    /// <summary>
    /// Makes a new button at each call, with a label that its LoadLevelButton holds too. The click
    /// reads the board from that component when it happens, so the component can be filled in after
    /// this has returned.
    /// </summary>
    private static SceneObject Choice(SceneObject list)
    {
        var text = new Label("", Theme.OnColour(34, Theme.Way));
        var choice = new LoadLevelButton { buttonText = text };
        return new SceneObject("Board", RectTransform.At(Anchor.Centre, 0, 0, 330, 88))
        {
            choice, new Button(() =>
            {
                list.SetActive(false);
                choice.LoadLevel();
            }),
            new KeyFace { Tone = Theme.Way, Radius = 26, Lip = 8 }, new SceneObject("Text", RectTransform.Fill(10, 18, 10, 8)) { text },
        }.Clicking();
    }
}
