/*
 * Checks the arithmetic of RectTransform: anchors, pivots, margins, scale and turning, and how a
 * canvas fits the view. Each test puts a small tree into the active scene and compares screen
 * rectangles with values worked out by hand. No test steps the world, so a change to the view, a
 * parent or a scale must show in the next reading.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class RectTransformTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The rows agree with a factor that is the smaller of width / 1080 and height / 1500. For 750
    /// x 1000 these are 0.694 and 0.667, so the canvas is 750 / 0.667 = 1125 wide.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1f, 1080, 1920)]
    [InlineData(540, 960, 0.5f, 1080, 1920)]
    [InlineData(750, 1000, 2 / 3f, 1125, 1500)]     // wide for its height: the canvas grows wider, 1500 stay visible
    [InlineData(1000, 1500, 1000 / 1080f, 1080, 1620)]
    public void Canvas_covers_the_view(float width, float height, float factor, float unitsWide, float unitsHigh)
    {
        var corner = RectTransform.At(Anchor.TopRight, -40, -48, 104, 104);
        var screen = new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), new SceneObject("Corner", corner) };
        Scenes.Active.Add(screen);
        GameView.Resize(width, height);

        var rect = (RectTransform)screen.Transform;
        Assert.Equal(factor, GameView.ScaleFactor, 4);
        Assert.Equal(factor, rect.Scale.X, 4);
        Assert.Equal(unitsWide, rect.Width, 1);
        Assert.Equal(unitsHigh, rect.Height, 1);
        Assert.Equal(new Vector2(0, 0), new Vector2(rect.ScreenRect.X, rect.ScreenRect.Y));
        Assert.Equal(width - 40 * factor, corner.ScreenRect.Right, 1);
        Assert.Equal(height - 48 * factor, corner.ScreenRect.Top, 1);
        Assert.Equal(104 * factor, corner.ScreenRect.Width, 1);
    }

    [Fact]
    public void Elements_follow_their_parents_edges_and_their_own_pivot()
    {
        // The margins are left, bottom, right and top: 200 - 10 - 30 = 160 wide and 100 - 20 - 40
        // = 40 high.
        var inner = RectTransform.Fill(10, 20, 30, 40);
        // Its pivot is its upper right corner, which hangs at (10 + 50, 20 + 60) = (60, 80), so
        // the rectangle starts at (40, 70).
        var hung = RectTransform.At(Anchor.BottomLeft, new(1, 1), 50, 60, 20, 10);
        var outer = RectTransform.At(Anchor.Centre, Anchor.BottomLeft, 0, 0, 200, 100);
        Scenes.Active.Add(new SceneObject("Outer", outer) { new SceneObject("Inner", inner) { new SceneObject("Hung", hung) } });

        Assert.Equal(new Rect(10, 20, 160, 40), inner.ScreenRect);
        Assert.Equal(new Rect(40, 70, 20, 10), hung.ScreenRect);

        outer.Size = new(400, 300);
        Assert.Equal(new Rect(10, 20, 360, 240), inner.ScreenRect);

        outer.LocalScale = new(2);
        Assert.Equal(new Rect(80, 140, 40, 20), hung.ScreenRect);

        hung.Position = new(100, 100, 0);       // a place in the world lands in the anchored position
        Assert.Equal(new Rect(60, 80, 40, 20), hung.ScreenRect);
        // Under the scale of 2, 100 in the world is 50 in the parent, less inner's corner at (10,
        // 20).
        Assert.Equal(new Vector2(40, 30), hung.AnchoredPosition);
    }

    [Fact]
    public void Points_are_found_inside_turned_elements()
    {
        var rect = RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 100, 100, 100, 20);
        rect.LocalAngles = new(0, 0, 90);
        Scenes.Active.Add(new SceneObject("Turned", rect));
        // Turned, the rectangle spans x from 90 to 110 and y from 50 to 150. Unturned, both
        // answers would be the other way round.
        Assert.True(rect.Contains(new(100, 140)));
        Assert.False(rect.Contains(new(140, 100)));
    }

    [Fact]
    public void One_place_that_is_no_number_is_refused_and_spoils_no_later_one()
    {
        var rect = RectTransform.At(Anchor.Centre, 0, 0, 10, 10);
        Scenes.Active.Add(new SceneObject("Tag", rect));
        Assert.Throws<ArgumentException>(() => rect.Position = new(float.NaN, 0, 0));
        // Infinity is let through without an exception. Were the next place worked out from this
        // one, infinity minus infinity would give NaN and stick.
        rect.Position = new(float.PositiveInfinity, 0, 0);
        rect.Position = new(5, 6, 7);
        Assert.Equal(new Vector3(5, 6, 7), rect.Position);
    }
}
