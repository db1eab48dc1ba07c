/*
 * Checks which canvas element a touch finds and whether buttons then react. Tests build screens
 * with Screen and Full, then ask Touched for the name of the topmost element at a point, or null
 * if nothing catches the touch there. Clicks go the whole way through Input.Hands and two steps of
 * the world. Points are in view units, with the left edge of the 1080 x 1920 view at 0 and the
 * sides of a wide window below 0 and above 1080.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class TouchTests : IDisposable
{
    private readonly World world = new();

    public TouchTests() => GameView.Resize(1080, 1920);

    public void Dispose() => world.Dispose();

    private static SceneObject Screen(string name, CanvasBand band, int order, params SceneObject[] children)
    {
        var screen = new SceneObject(name, Canvas.NewRect()) { new Canvas { Band = band, SortOrder = order } };
        foreach (var child in children) screen.Add(child);
        Scenes.Active.Add(screen);
        return screen;
    }

    /// <summary>
    /// The invisible graphic catches touches over the whole parent, so the name given here is what
    /// Touched reports.
    /// </summary>
    private static SceneObject Full(string name, params Component[] components)
    {
        var full = new SceneObject(name, RectTransform.Fill()) { new InvisibleGraphic() };
        foreach (var component in components) full.Add(component);
        return full;
    }

    private static string? Touched(float x = 500, float y = 500) => Input.ElementAt(new(x, y)) is { } found ? found.Name : null;

    /// <summary>
    /// Screen lies above Hud and Hud above Input, whatever the orders: 99 in Hud loses to 1 in
    /// Screen. At equal band and order the screen added later wins. Switching off the object or
    /// just its canvas uncovers the next one.
    /// </summary>
    [Fact]
    public void Bands_count_before_orders_and_later_screens_before_earlier_ones()
    {
        Screen("a", CanvasBand.Screen, 1, Full("screen"));
        Screen("b", CanvasBand.Input, 9, Full("stick"));
        Screen("c", CanvasBand.Screen, 1, Full("later"));
        Screen("d", CanvasBand.Hud, 99, Full("bar"));
        Assert.Equal("later", Touched());
        Scenes.FindObject("c")!.SetActive(false);
        Assert.Equal("screen", Touched());
        Scenes.FindObject("a")!.Get<Canvas>()!.Enabled = false;
        Assert.Equal("bar", Touched());
    }

    [Fact]
    public void What_reaches_a_side_of_the_view_is_touched_beside_it_too()
    {
        GameView.Resize(1080, 1920, beside: 300);
        Screen("world", CanvasBand.Input, 0, Full("floor"));
        // The card covers 40 to 1040 across and so stops short of both sides, while the floor
        // fills its screen. With 300 beside the view, touches count from -300 to 1380, but not
        // above or below the picture.
        Screen("panel", CanvasBand.Screen, 0, new SceneObject("card", RectTransform.At(Anchor.Centre, 0, 0, 1000, 1900)) { new InvisibleGraphic() });
        Assert.Equal("card", Touched());
        Assert.Equal("floor", Touched(-299));
        Assert.Equal("floor", Touched(1379));
        Assert.Null(Touched(-301));
        Assert.Null(Touched(y: -1));
    }

    [Fact]
    public void What_belongs_to_the_sides_of_a_wide_window_is_touched_there_also_through_a_hole()
    {
        var key = new SceneObject("key", RectTransform.At(Anchor.BottomLeft, 20, 0, 100, 1920)) { new InvisibleGraphic() };
        var cover = new HoleCover();
        Screen("keys", CanvasBand.Hud, 0, key);
        Screen("cover", CanvasBand.Screen, 0, new SceneObject("cover", RectTransform.Fill()) { cover });
        // A wide canvas begins at the outer edge of the window. With 300 beside the view the key
        // reaches from -280 to -180, its middle being -230; without sides it reaches from 20 to
        // 120, its middle being 70.
        foreach (string name in (string[])["keys", "cover"]) Scenes.FindObject(name)!.Get<Canvas>()!.IsWide = true;
        GameView.Resize(1080, 1920, beside: 300);
        Assert.Equal("cover", Touched(-230));
        cover.Add((RectTransform)key.Transform);
        Assert.Equal("key", Touched(-230));
        // The hole has gone to the side with its key, so the cover is whole at the key's place in
        // a narrow window.
        Assert.Equal("cover", Touched(70));
        GameView.Resize(1080, 1920);
        Assert.Equal("key", Touched(70));
    }

    /// <summary>
    /// Functions rather than components, so that each case builds its own inside the test, after
    /// the world has been made.
    /// </summary>
    public static TheoryData<string, Func<Component>, string?> Passers => new()
    {
        { "a picture", () => new Image(), "below" },
        { "a text", () => new Label(), "below" },
        { "a picture that catches", () => new Image { CatchesTouches = true }, "above" },
        { "a button that cannot be pressed now", () => new Button { Interactable = false }, "above" },
        { "a button that is switched off", () => new Button { Enabled = false }, "below" },
    };

    [Theory]
    [MemberData(nameof(Passers))]
    public void Only_what_catches_touches_hides_what_lies_below(string what, Func<Component> component, string? expected)
    {
        Screen("s", CanvasBand.Screen, 0, Full("below"), new SceneObject("above", RectTransform.Fill()) { component() });
        // The case's name is passed as the message, since a bare comparison would not tell which
        // component failed.
        Assert.True(expected == Touched(), what);
    }

    [Fact]
    public void Groups_masks_and_holes_let_touches_through()
    {
        var target = new SceneObject("target", RectTransform.At(Anchor.BottomLeft, 400, 400, 200, 200)) { new InvisibleGraphic() };
        var cover = new HoleCover();
        var group = new CanvasGroup();
        Screen("s", CanvasBand.Screen, 0, target, new SceneObject("cover", RectTransform.Fill()) { group, cover });
        Assert.Equal("cover", Touched());

        cover.Add((RectTransform)target.Transform);
        Assert.Equal("target", Touched());
        Assert.Equal("cover", Touched(600, 500));           // the right edge no longer belongs to the hole
        // The target moves from 400-600 to 700-900 across, so 500 is covered again and 800 is
        // open.
        target.Transform.LocalPosition += new Vector3(300, 0, 0);
        Assert.Equal("cover", Touched());                   // the hole follows its element
        Assert.Equal("target", Touched(800, 500));

        target.Destroy();
        world.Step(2);
        Assert.Equal("cover", Touched(800, 500));
        Assert.Empty(cover.Holes);

        // With the target gone and the cover letting touches through, nothing is left to catch
        // them. The last check below needs this too: otherwise the cover would answer beside the
        // window.
        group.BlocksTouches = false;
        Assert.Null(Touched());

        var masked = new SceneObject("window", RectTransform.At(Anchor.BottomLeft, 0, 0, 300, 300)) { new Mask(), Full("content") };
        ((RectTransform)masked.Children[0].Transform).SizeDelta = new(500, 500);
        Screen("m", CanvasBand.Screen, 1, masked);
        // The content is larger than its window of 300 x 300, so at 310 it is the mask that keeps
        // it from being found.
        Assert.Equal("content", Touched(299, 299));
        Assert.Null(Touched(310, 299));
    }

    [Fact]
    public void Buttons_react_to_clicks_only_when_they_may()
    {
        int clicks = 0;
        var group = new CanvasGroup();
        var button = new Button(() => clicks++);
        Screen("s", CanvasBand.Screen, 0, new SceneObject("group", RectTransform.Fill())
        {
            group, new SceneObject("key", RectTransform.Fill()) { button }
        });
        Click();
        Assert.Equal(1, clicks);
        group.Interactable = false;
        Click();
        Assert.Equal(1, clicks);
        button.Click();                                     // raised by code it always counts
        Assert.Equal(2, clicks);
    }

    /// <summary>
    /// Press and release get a step of their own, so that the button sees the hand go down in one
    /// frame and up in a later one.
    /// </summary>
    private void Click()
    {
        Input.Hands.Press(new(500, 500));
        world.Step();
        Input.Hands.Release();
        world.Step();
    }
}
