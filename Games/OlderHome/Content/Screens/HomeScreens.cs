namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>All that lies over the home: its keys, the drawer, the prices that float in the garden, and what is asked about an item.</summary>
internal static class HomeScreens
{
    private const float KeySize = 124, Side = 32, Low = 44, Step = 150;

    /// <param name="grid">Is given the keys and labels that it writes on.</param>
    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        var floating = new SceneObject("Floating", RectTransform.Fill());
        var fade = new Image { Colour = Theme.Night.Fade(0) };
        var bottom = Drawer.Build(Keys(grid), out var area, out grid.modeText);
        var bubble = ItemScreens.Bubble(out var info);
        var turning = ItemScreens.Turning(out var turns);
        var summon = SummonView.Build(out var view);
        var manager = new UIManager
        {
            gachaButtonTemplate = Prices.Machine, chestButtonTemplate = Prices.Chest, gachaAnimator = view.Animator, gachaIconParent = view.Prize,
            gachaNameText = view.Name, gachaDescriptionText = view.Description, infoBubble = info, rotateButtons = turns, fade = fade,
            bottomArea = area, floatingButtonsParent = floating.Transform,
        };
        view.Close.Clicked += manager.ButtonCloseGacha;
        var wardrobe = Key("Hat", Anchor.TopRight, Anchor.TopRight, -Side, -48, Theme.Video, manager.ToggleCharacterScreen, 116);
        yield return new SceneObject("Home Screens", Canvas.NewRect())
        {
            grid.canvas, new CanvasGroup(), manager, floating, wardrobe, turning, bottom, bubble, NoRoom.Build(grid),
        };
        yield return summon;
        yield return new SceneObject("Fade", Canvas.NewRect())
        {
            new Canvas { SortOrder = 50, CatchesTouches = false }, new SceneObject("Night", RectTransform.Fill()) { fade },
        };
    }

    /// <summary>Along the lower edge, as long as the drawer is shut.</summary>
    private static SceneObject Keys(GridManager grid)
    {
        var moving = new Label("Move Objects Off", Theme.Floating(32, Theme.Treat) with { Wrap = true });
        var move = Key("Hand", Anchor.TopRight, Anchor.BottomRight, -Side, Low + Step + 50, Theme.Treat, grid.ButtonToggleMoveObjects, 104);
        // Above its key, as the others are: beside it, it would cover the price of the land in front.
        move.Add(new SceneObject("Moving", RectTransform.At(Anchor.TopRight, Anchor.BottomRight, 24, 0, 230, 84)) { moving });
        var last = Key("Play", Anchor.TopLeft, Anchor.BottomLeft, Side, Low + Step + 40, Theme.Go, static () =>
        {
            if (Manager.Exists(out var purse)) purse.loadLastGame();
        });
        last.Name = "Last Game";
        last.Add(Widgets.Text(RectTransform.At(Anchor.Top, Anchor.Bottom, 0, 2, 240, 54), "Play again", Theme.Floating(38, Theme.Go)));
        (grid.moveModeText, grid.buttonMoveObjects, grid.lastGameButton) = (moving, move, last);
        return new SceneObject("Keys", RectTransform.Fill())
        {
            Key("Map", Anchor.TopLeft, Anchor.BottomLeft, Side, Low, Theme.Way, grid.ShowMap), last, move,
            Name("Furnish", Anchor.TopRight, Anchor.BottomRight, -Side), Name("Games", Anchor.TopLeft, Anchor.BottomLeft, Side),
        };
    }

    /// <summary>Above a key at the lower edge.</summary>
    private static SceneObject Name(string name, Vector2 corner, Vector2 pivot, float x) =>
        Widgets.Text(RectTransform.At(corner, pivot, x, Low + KeySize + 2, KeySize, 54), name, Theme.Floating(38, Theme.Way), name + " Name");

    private static SceneObject Key(string icon, Vector2 corner, Vector2 pivot, float x, float y, in Tone tone, Action clicked,
        float size = KeySize) =>
        Widgets.IconKey(RectTransform.At(corner, pivot, x, y, size, size), icon, tone, clicked).Clicking();
}
