/*
 * Checks where layouts put their children and how large they make them. Place puts the items under
 * a parent of 400 x 300 at the origin and steps the world once, which lays them out; Of then reads
 * the resulting rectangles, with y growing upwards. Later changes take hold with the next step, or
 * at once through RebuildNow.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class LayoutTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    private static SceneObject Item(float width, float height, params Component[] components)
    {
        var item = new SceneObject("Item", RectTransform.At(Anchor.Centre, 0, 0, width, height));
        foreach (var component in components) item.Add(component);
        return item;
    }

    /// <summary>Lays items out in 400 x 300 whose lower left corner is the origin.</summary>
    private SceneObject Place(LayoutGroup layout, params SceneObject[] items)
    {
        var parent = new SceneObject("Parent", RectTransform.At(Anchor.BottomLeft, Anchor.BottomLeft, 0, 0, 400, 300)) { layout };
        foreach (var item in items) parent.Add(item);
        Scenes.Active.Add(parent);
        world.Step();
        return parent;
    }

    private static Rect Of(SceneObject item) => ((RectTransform)item.Transform).ScreenRect;

    /// <summary>
    /// Each case gives a factory, so that the layout is built inside the test, followed by the
    /// rectangles of a 100 x 100 and a 50 x 50 item. In the first row, y is 300 - 20 - 100 = 180
    /// for the first item, and the second starts at x = 20 + 100 + 10 = 130. In the middle, the two
    /// and their gap are 160 wide and start at (400 - 160) / 2 = 120.
    /// </summary>
    public static TheoryData<string, Func<LayoutGroup>, Rect, Rect> Layouts => new()
    {
        { "row", () => new Row { Spacing = 10, Padding = 20 }, new(20, 180, 100, 100), new(130, 230, 50, 50) },
        { "row in the middle", () => new Row { Spacing = 10, Align = Anchor.Centre }, new(120, 100, 100, 100), new(230, 125, 50, 50) },
        { "row, stretched", () => new Row { Stretch = true }, new(0, 0, 100, 300), new(100, 0, 50, 300) },
        { "column", () => new Column { Spacing = 10 }, new(0, 200, 100, 100), new(0, 140, 50, 50) },
        { "column, bottom right", () => new Column { Align = Anchor.BottomRight }, new(300, 50, 100, 100), new(350, 0, 50, 50) },
        { "grid", () => new GridLayout { CellSize = new(80, 60), Spacing = new(5, 5) }, new(0, 240, 80, 60), new(85, 240, 80, 60) },
        {
            "grid of one column", () => new GridLayout { CellSize = new(80, 60), Columns = 1, RowAlign = 0.5f }, new(160, 240, 80, 60),
            new(160, 180, 80, 60)
        },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void Children_stand_in_order(string what, Func<LayoutGroup> layout, Rect first, Rect second)
    {
        SceneObject a = Item(100, 100), b = Item(50, 50), hidden = Item(70, 70);
        // It stands between the other two, so any room or spacing kept for it would push b away.
        hidden.SetActive(false);
        Place(layout(), a, hidden, b);
        Assert.True((first, second) == (Of(a), Of(b)), $"{what}: {Of(a)}, {Of(b)}");
    }

    [Fact]
    public void Spare_room_goes_to_those_who_grow()
    {
        // The items need 200 of 400. The other 200 are shared 1 to 3, so a gets 50 more and c 150
        // more.
        SceneObject a = Item(100, 20, new LayoutItem { Grow = 1 }), b = Item(50, 20), c = Item(50, 20, new LayoutItem { Grow = 3 });
        Place(new Row(), a, b, c);
        Assert.Equal([150f, 50f, 200f], [Of(a).Width, Of(b).Width, Of(c).Width]);
    }

    [Fact]
    public void Sizes_follow_texts_at_once_when_asked()
    {
        var label = new Label("Short", TextStyle.Plain(40, 0));
        var text = Item(10, 10, label, new FittedSize { Padding = new(20, 0) });
        var parent = Place(new Row { FitWidth = true, Spacing = 10 }, text, Item(50, 50));
        float before = Of(parent).Width;
        // The row fits its width to the text, the gap of 10 and the item of 50.
        Assert.Equal(Of(text).Width + 60, before, 1);

        label.Text = "Very much longer";
        // Rebuilding the text's size must also reach the row around it, as no step follows.
        text.Get<FittedSize>()!.RebuildNow();
        Assert.True(Of(parent).Width > before + 100);
        Assert.Equal(Of(text).Width + 60, Of(parent).Width, 1);
    }

    [Fact]
    public void What_a_tween_moves_stays_moved_until_the_layout_changes()
    {
        SceneObject a = Item(100, 100), b = Item(50, 50);
        var parent = Place(new Row(), a, b);
        var rect = (RectTransform)a.Transform;
        rect.AnchoredPosition += new Vector2(0, -40);
        // Nothing about the layout has changed, so this step must leave a at 200 - 40 = 160.
        // Switching b off is a change and puts it back to 200, though b is still counted as a
        // child.
        world.Step();
        Assert.Equal(160, Of(a).Y);
        b.SetActive(false);
        world.Step();
        Assert.Equal(200, Of(a).Y);
        Assert.Equal(2, parent.Children.Count);
    }

    [Fact]
    public void What_has_grown_shrinks_when_there_is_less_room()
    {
        SceneObject a = Item(100, 20, new LayoutItem { Grow = 1 }), b = Item(100, 20), later = Item(50, 20);
        later.SetActive(false);
        var parent = Place(new Row(), a, b, later);
        // Growth is worked out anew from a's own 100, not from the width it last grew to: 400 -
        // 100 = 300, then 300 - 100 = 200, then 150 once the later item takes 50.
        Assert.Equal(300, Of(a).Width);
        ((RectTransform)parent.Transform).Width = 300;
        world.Step();
        Assert.Equal(200, Of(a).Width);
        later.SetActive(true);
        world.Step();
        Assert.Equal(150, Of(a).Width);
        ((RectTransform)a.Transform).Width = 240;       // its new own size, too long to grow
        world.Step();
        // 240 + 100 + 50 is more than 300, so nothing is left to share, and a keeps its own size
        // rather than shrinking.
        Assert.Equal(240, Of(a).Width);
    }

    [Fact]
    public void A_layout_that_is_switched_off_moves_and_sizes_nothing()
    {
        var fit = new FittedSize();
        var text = Item(10, 10, new Label("Words", TextStyle.Plain(40, 0)), fit);
        var parent = Place(new Row(), text, Item(50, 50));
        parent.Get<Row>()!.Enabled = false;
        ((RectTransform)text.Transform).AnchoredPosition += new Vector2(0, -40);
        float y = Of(text).Y;
        // The text may be sized anew, but the row that is off must not put it back in line.
        fit.RebuildNow();
        Assert.Equal(y, Of(text).Y);

        parent.Get<Row>()!.Enabled = true;
        fit.Enabled = false;
        ((RectTransform)text.Transform).SizeDelta = new(300, 20);
        // Now the row works and the fitting is off, so the width set by hand has to stay.
        parent.Get<Row>()!.RebuildNow();
        Assert.Equal(300, Of(text).Width);
    }

    private sealed class Broken : Component, ILayoutSized
    {
        public Vector2 PreferredSize(float width) => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void A_layout_that_fails_stops_no_other()
    {
        // Added after the first layout has run, so that it fails during the step taken by the next
        // Place.
        Place(new FittedSize(), Item(10, 10)).Add(new Broken());
        var item = Item(100, 100);
        Place(new Row(), item);
        // An item that was never laid out would still stand in the middle, at x = 150.
        Assert.Equal(0, Of(item).X);
        Assert.Contains(world.Log.Entries, entry => entry.Level == LogLevel.Error);
    }
}
