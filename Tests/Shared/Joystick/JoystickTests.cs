/*
 * Plays fingers and keys against the joystick controller and compares the events it sends. The
 * constructor subscribes to its four streams and writes each event as a short line into one list,
 * so the tests check order, values and the absence of anything else together. Drag moves the
 * finger to a place relative to Start, not to where it was last, and then plays one frame.
 */
namespace Quandrel.Tests.Shared.Joystick;

using System.Globalization;
using System.Numerics;
using Quandrel.Application.Highlight;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Joystick;
using Quandrel.Tests.Application.Platform;
using R3;
using Xunit;

public sealed class JoystickTests : IDisposable
{
    /// <summary>The knob's way in the template, and a place that nothing else covers.</summary>
    private const float Reach = 120;

    private static readonly Vector2 Start = new(400, 800);

    private readonly PlayerServices services = new(bind: static bindings =>
    {
        bindings.Install<JoystickInstaller>();
        bindings.Install<HighlightInstaller>();
    });

    private readonly List<string> heard = [];
    private readonly IJoystickController stick;

    public JoystickTests()
    {
        Content.RegisterAll(typeof(JoystickContent).Assembly);
        stick = services.Get<IJoystickController>();
        stick.Pressed.Subscribe(way => Hear("press", way));
        stick.DirectionChanged.Subscribe(way => Hear("turn", way));
        stick.Released.Subscribe(way => Hear("release", way));
        stick.Tap.Subscribe(place => Hear("tap", place));
        stick.ShowUI(false);
        services.World.Step(5);
    }

    public void Dispose() => services.Dispose();

    /// <summary>
    /// The invariant culture keeps the decimal point on any machine, and two decimals turn 0.7071
    /// into 0.71.
    /// </summary>
    private void Hear(string what, Vector2 value) => heard.Add(string.Create(CultureInfo.InvariantCulture, $"{what} {value.X:0.##} {value.Y:0.##}"));

    private void Drag(Vector2 by, int finger = 0)
    {
        Input.Hands.Move(Start + by, finger);
        services.World.Step();
    }

    [Fact]
    public void A_short_touch_is_a_tap_and_a_drag_walks_up_to_the_rim()
    {
        Input.Hands.Press(Start);
        services.World.Step();
        Drag(new(Reach * 0.09f, 0));
        Input.Hands.Release();
        services.World.Step();
        // 0.09 of 120 is 10.8, too short for a drag. A tap tells the place on the screen, while
        // the other events tell a direction.
        Assert.Equal(["tap 410.8 800"], heard);

        heard.Clear();
        Input.Hands.Press(Start);
        services.World.Step();
        Drag(new(Reach / 2, 0));
        Assert.True(stick.IsPressed.CurrentValue);
        // Nine times the reach is cut to length 1, hence "turn 0 1".
        Drag(new(0, Reach * 9));
        Drag(new(Reach * 0.05f, 0));        // back in the middle it is still a movement
        Input.Hands.Release();
        services.World.Step();
        // 60 of 120 gives 0.5 and 6 of 120 gives 0.05. There is no tap at the end, although the
        // finger lies nearer to Start than in the tap above.
        Assert.Equal(["press 0.5 0", "turn 0 1", "turn 0.05 0", "release 0.05 0"], heard);
        Assert.False(stick.IsPressed.CurrentValue);
    }

    [Fact]
    public void Keys_are_one_more_finger_that_everything_stops()
    {
        Input.Hands.Hold(Key.W);
        services.World.Step();
        Input.Hands.Hold(Key.Right);
        services.World.Step(3);
        var block = services.Get<IUIBlockerController>().AddUIBlock(UIBlockType.Blocked);
        services.World.Step(3);
        // Two keys together are brought to length 1, so each part is 0.71. The turn is told once
        // although three frames pass, and the block ends the hold with the last direction.
        Assert.Equal(["press 0 1", "turn 0.71 0.71", "release 0.71 0.71"], heard);
        block.Dispose();
        services.World.Step();
        Assert.True(stick.IsPressed.CurrentValue);      // still held, as the player expects
        // Both keys go up before the list is cleared, so the next part starts from rest.
        Input.Hands.Lift(Key.W);
        Input.Hands.Lift(Key.Right);
        services.World.Step();
        Assert.False(stick.IsPressed.CurrentValue);

        heard.Clear();
        using var end = new CancellationTokenSource();
        var door = RectTransform.At(Anchor.Top, 0, -100, 100, 100);
        Scenes.Active.Add(new SceneObject("Display", Canvas.NewRect()) { new Canvas(), new SceneObject("Door", door) });
        services.Get<IHighlightController>().Highlight(end.Token, new HighlightArea(door, false)).Forget();
        // Lets the highlight come up before a key is held.
        services.World.Step(60);
        Input.Hands.Hold(Key.A);
        services.World.Step(3);
        Assert.Empty(heard);        // a forced step holds for keys as well
        end.Cancel();
        services.World.Step(60);
        // A has been down all along; the press is told only once the highlight is gone.
        Assert.Equal(["press -1 0"], heard);
    }

    [Fact]
    public void Who_holds_already_when_it_appears_steers_without_pressing_again()
    {
        stick.SetJoystickEnabled(false);
        services.World.Step();
        // The finger goes down while the stick is off, and must still count as a hold once it is
        // on.
        Input.Hands.Press(Start);
        services.World.Step(2);
        stick.SetJoystickEnabled(true);
        services.World.Step(2);
        Drag(new(0, Reach));
        Input.Hands.Release();
        services.World.Step();
        // The way is measured from where the finger already lay: one full reach up gives 0 1.
        Assert.Equal(["press 0 1", "release 0 1"], heard);
    }

    [Fact]
    public void Switching_it_off_ends_the_hold_and_it_comes_back_at_rest()
    {
        // Taken at rest, before the first touch, to compare with at the end.
        var place = ((RectTransform)services.Find("Stick/Ring").Transform).ScreenRect;
        Input.Hands.Press(Start);
        services.World.Step();
        Drag(new(0, Reach));
        stick.SetJoystickEnabled(false);
        // A move while the stick is off must not be heard.
        Drag(new(Reach, 0));
        stick.SetJoystickEnabled(true);
        Drag(new(0, Reach));
        // The release comes from switching off, not from a lifted finger: that one stays down to
        // the end.
        Assert.Equal(["press 0 1", "release 0 1"], heard);
        Assert.Equal(place, ((RectTransform)services.Find("Stick/Ring").Transform).ScreenRect);
    }
}
