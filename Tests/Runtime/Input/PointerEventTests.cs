/*
 * Puts input into Hand.Hands, steps the world and compares the calls that reach the handlers with
 * an expected sequence. Presser, Dragger and Hoverer write into one shared list, so the order
 * between components and objects is checked too. Handlers hear of input during a step, which is
 * why Press, Move and Release end with one; tests that need several changes within a frame use
 * Hand.Hands directly. Expect also empties the list, so it covers what happened since the last
 * Expect.
 */
namespace Quandrel.Tests.Runtime.Input;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;
using Hand = Quandrel.Runtime.Input;

public sealed class PointerEventTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> calls = [];
    private readonly SceneObject screen = new("Screen", Canvas.NewRect()) { new Canvas() };

    public PointerEventTests()
    {
        GameView.Resize(1080, 1920);
        Scenes.Active.Add(screen);
    }

    public void Dispose() => world.Dispose();

    private sealed class Presser(string name, List<string> calls) : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
    {
        /// <summary>
        /// Runs inside the press, after the call is noted, so a test can change the scene or throw
        /// at that moment.
        /// </summary>
        public Action? Down { get; init; }

        public void OnPointerDown(PointerEvent e)
        {
            calls.Add(name + " down");
            Down?.Invoke();
        }

        public void OnPointerUp(PointerEvent e) => calls.Add(name + " up");
        public void OnPointerClick(PointerEvent e) => calls.Add(name + " click");
    }

    private sealed class Dragger(string name, List<string> calls) : Component, IDragPrepareHandler, IDragBeginHandler, IDragHandler, IDragEndHandler
    {
        public bool AtOnce { get; init; }

        public void OnDragPrepare(PointerEvent e)
        {
            calls.Add(name + " prepare");
            // Clearing this during the preparation lets the drag begin at the first movement,
            // however small.
            if (AtOnce) e.UsesDragThreshold = false;
        }

        public void OnDragBegin(PointerEvent e) => calls.Add(name + " begin");
        public void OnDrag(PointerEvent e) => calls.Add($"{name} drag {e.Delta.X}");
        public void OnDragEnd(PointerEvent e) => calls.Add(name + " end");
    }

    private sealed class Hoverer(string name, List<string> calls) : Component, IPointerEnterHandler, IPointerExitHandler
    {
        public void OnPointerEnter(PointerEvent e) => calls.Add(name + " enter");
        public void OnPointerExit(PointerEvent e) => calls.Add(name + " exit");
    }

    /// <summary>An element of 200 x 200 around a place of its parent, counted from the lower left.</summary>
    private static SceneObject Square(string name, float x, float y, params Component[] components)
    {
        // The graphic gives the pointer something to hit. A square at (100, 100) in another square
        // covers its parent exactly, since both measure 200.
        var square = new SceneObject(name, RectTransform.At(Anchor.BottomLeft, Anchor.Centre, x, y, 200, 200)) { new InvisibleGraphic() };
        foreach (var component in components) square.Add(component);
        return square;
    }

    /// <summary>
    /// Without arguments it demands that no handler was called.
    /// </summary>
    private void Expect(params string[] expected)
    {
        Assert.Equal(expected, calls);
        calls.Clear();
    }

    private void Press(float x, float y)
    {
        Hand.Hands.Press(new(x, y));
        world.Step();
    }

    private void Move(float x, float y)
    {
        Hand.Hands.Move(new(x, y));
        world.Step();
    }

    private void Release()
    {
        Hand.Hands.Release();
        world.Step();
    }

    [Fact]
    public void A_click_reaches_every_component_of_the_nearest_object_that_handles_it()
    {
        var outer = Square("Outer", 500, 500, new Presser("a", calls), new Presser("off", calls) { Enabled = false }, new Presser("b", calls));
        // The inner square lies on top but handles nothing, so the press climbs to the outer one,
        // where the disabled "off" is passed over.
        outer.Add(Square("Inner", 100, 100));
        screen.Add(outer);

        Press(500, 500);
        Expect("a down", "b down");
        Release();
        Expect("a up", "b up", "a click", "b click");

        Press(500, 500);
        // The outer square reaches from 400 to 600, so this is outside. The release still goes to
        // what was pressed, but brings no click.
        Move(900, 900);
        Release();      // lifted elsewhere: no click
        Expect("a down", "b down", "a up", "b up");
    }

    [Fact]
    public void The_press_comes_before_the_drags_target_is_chosen()
    {
        // Disabled until the press enables it. If the target of the drag were chosen before the
        // press was delivered, the list would get the drag instead.
        var item = new Dragger("item", calls) { Enabled = false };
        var surface = Square("Surface", 100, 100, new Presser("item", calls) { Down = () => item.Enabled = true }, item);
        var list = Square("List", 500, 500, new Dragger("list", calls));
        list.Add(surface);
        screen.Add(list);

        Press(500, 500);
        Move(530, 500);
        Expect("item down", "item prepare", "item begin", "item drag 30");
        Release();
        // The object dragged is the one pressed, so the press is kept and the click still comes,
        // before the end of the drag.
        Expect("item up", "item click", "item end");
    }

    [Fact]
    public void A_pulled_list_takes_the_press_away_from_its_button()
    {
        var list = Square("List", 500, 500, new Dragger("list", calls));
        list.Add(Square("Key", 100, 100, new Presser("key", calls)));
        screen.Add(list);

        Press(500, 500);
        Move(506, 500);         // below the threshold
        Expect("key down", "list prepare");
        Move(520, 500);
        // The drag belongs to another object than the press, so the key is let go early and gets
        // no click. The delta counts from the last place: 520 - 506 = 14.
        Expect("list begin", "key up", "list drag 14");
        Release();
        Expect("list end");
    }

    [Fact]
    public void A_held_drag_outlives_a_cover_and_ends_when_its_object_is_switched_off()
    {
        var panel = Square("Panel", 500, 500, new Dragger("panel", calls) { AtOnce = true });
        screen.Add(panel);
        Press(500, 500);
        Move(501, 500);
        Expect("panel prepare", "panel begin", "panel drag 1");

        // The higher sort order puts this cover above the panel, yet the held drag stays with the
        // panel, even at 1050, outside its own 400 to 600.
        Scenes.Active.Add(new SceneObject("Cover", Canvas.NewRect()) { new Canvas { SortOrder = 5 }, new InvisibleGraphic() });
        Move(1050, 500);
        Expect("panel drag 549");

        panel.SetActive(false);
        Move(1000, 500);
        panel.SetActive(true);  // back under the finger, it is not held any more
        Move(990, 500);
        Release();
        // Switching the panel off drops the drag silently: not even an end is reported, and
        // switching it on again does not resume it.
        Expect();
    }

    [Fact]
    public void A_tap_between_two_frames_is_shown_in_two()
    {
        screen.Add(Square("Key", 500, 500, new Presser("key", calls)));
        Hand.Hands.Press(new(500, 500));
        Hand.Hands.Release();
        Hand.Hands.Hold(Key.E);
        Hand.Hands.Lift(Key.E);
        // Press and release both came before this step. The release is kept for the next one, so
        // that a frame sees the pointer and the key down.
        world.Step();
        Expect("key down");
        Assert.True(Hand.IsPressed(Key.E));
        world.Step();
        Expect("key up", "key click");
        Assert.True(Hand.IsReleased(Key.E));
        world.Step();
        Expect();
        Assert.False(Hand.IsReleased(Key.E));
    }

    [Theory]
    [InlineData("press lift press", true)]
    [InlineData("press lift press lift", false)]
    [InlineData("lift press", true)]
    [InlineData("lift press lift", false)]          // a worn mouse bounces
    public void However_quick_the_changes_a_finger_ends_as_it_is(string changes, bool isDown)
    {
        // A course that starts with a lift needs a finger that is already down.
        if (changes.StartsWith("lift")) Press(500, 500);
        foreach (string change in changes.Split(' '))
        {
            if (change == "press") Hand.Hands.Press(new(500, 500));
            else Hand.Hands.Release();
        }

        // Changes may be spread over several frames; five steps give them time to run out before
        // the final state is checked.
        world.Step(5);
        Assert.Equal(isDown, Hand.Pointer.IsHeld);
        // A fresh press must work afterwards as well, so nothing may be left over from the quick
        // changes.
        Release();
        Press(500, 500);
        world.Step(5);
        Assert.True(Hand.Pointer.IsHeld);
    }

    [Fact]
    public void A_press_counts_where_it_was_made_however_far_the_finger_has_moved_since()
    {
        screen.Add(Square("Item", 500, 500, new Dragger("item", calls)));
        Hand.Hands.Press(new(500, 500));
        Hand.Hands.Move(new(900, 500));
        world.Step(2);
        // The drag is found at the place of the press, although the finger was at 900 before the
        // first step, and its delta is the whole 900 - 500 = 400.
        Expect("item prepare", "item begin", "item drag 400");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_pointer_leaves_what_it_entered_whatever_became_of_the_element_below_it(bool isDestroyed)
    {
        var drawer = Square("Drawer", 500, 500, new Hoverer("drawer", calls));
        var item = Square("Item", 100, 100);
        drawer.Add(item);
        screen.Add(drawer);
        // The pointer is over the item, but it is the drawer around it that hears of the entry.
        Move(500, 500);
        if (isDestroyed) item.Destroy();
        else item.SetParent(screen);
        world.Step();
        item.SetActive(false);
        Move(500, 510);
        Move(900, 500);
        // The drawer may be left and entered again on the way, so the check asks for balanced
        // calls and an exit at the end, not for a fixed number.
        Assert.Equal(0, calls.Count(call => call == "drawer enter") - calls.Count(call => call == "drawer exit"));
        Assert.Equal("drawer exit", calls[^1]);
    }

    [Fact]
    public void Fingers_are_told_apart_and_a_failing_handler_stops_no_other()
    {
        // The first handler notes its call and then throws; "beside" on the same object and
        // "right" under the other finger must still be called.
        screen.Add(
            Square(
                "Left", 200, 500, new Presser("left", calls) { Down = () => throw new InvalidOperationException("broken") },
                new Presser("beside", calls)));
        screen.Add(Square("Right", 800, 500, new Presser("right", calls)));
        Hand.Hands.Press(new(200, 500));
        Hand.Hands.Press(new(800, 500), finger: 1);
        world.Step();
        Expect("left down", "beside down", "right down");
        Hand.Hands.Release(1);
        world.Step();
        // Finger 0 is still down, so nothing on the left hears of this release.
        Expect("right up", "right click");
        Assert.Contains(world.Log.Entries, entry => entry.Level == LogLevel.Error);
    }
}
