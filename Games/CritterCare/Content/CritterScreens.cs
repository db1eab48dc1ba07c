/*
 * Builds the bar that hangs over a creature, as a template, and the screen with a greeting key, a
 * hide key and a count of pictures. The template's function makes new sliders, a new face and a
 * new animator at each call, while the table of moves is one for them all. Build hands its keys
 * and label to ExampleUIRoot, and the hint line asks again and again for the time of the last
 * greeting.
 */
namespace Quandrel.CritterCare.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.CritterCare.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The counter of pictures, and the bars over creatures.</summary>
public static class CritterScreens
{
    /// <summary>
    /// Each pair is a share of the clip's length and a scale: opening passes 1.2 at .6 of its .3
    /// and then settles at 1.
    /// </summary>
    private static readonly StateTable BarMoves = new StateTable()
        .Add("Closed", new Clip("Closed", .2f).Scale("Bar", [(0, 1), (1, 0)]))
        .Add("Open", new Clip("Open", .3f).Scale("Bar", [(0, 0), (.6f, 1.2f), (1, 1)]))
        .Go("Closed", "Open", When.On("Open")).Go("Open", "Closed", When.Off("Open"));

    /// <summary>Grows out of nothing at the first blow.</summary>
    public static readonly Template<HealthBar> Health = new(static () =>
    {
        var face = new HurtFace();
        SliderBar share = new() { Interactable = false, CatchesTouches = false, Value = 1 },
            before = new() { Interactable = false, CatchesTouches = false, Value = 1 };
        var moves = new Animator(BarMoves, PrototypeScreens.Previews);
        var health = new HealthBar { _slider = share, _damageSlider = before, _fill = face, _animator = moves, _offset = new(0, 1.75f, 0) };
        // The clips in BarMoves scale their part by this name, so both have to change together.
        var bar = new SceneObject("Bar", RectTransform.Fill()) { face, new HurtLook { Face = face, Bar = health } };
        // No size at all is where the Closed clip ends and the Open clip begins.
        bar.Transform.LocalScale = default;
        return new("Health", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 100, 20))
        {
            health, moves,
            new SceneObject("Share", RectTransform.Fill()) { share }, new SceneObject("Before", RectTransform.Fill()) { before }, bar,
        };
    });

    /// <summary>Small things that nobody needs, but each says what it is.</summary>
    public static SceneObject Build()
    {
        const float answers = 2;
        // So far back that adding two seconds still lies before the clock, and no greeting shows
        // until the first click.
        float greeted = float.MinValue;
        var count = new Label("0", Theme.Floating(26, Theme.Way, TextAlign.Left));
        SceneObject hello = Widgets.Key(RectTransform.At(Anchor.TopLeft, 40, -214, 130, 60), "Hello!", Theme.Way, size: 28).Tappable(),
            hide = Widgets.Key(RectTransform.At(Anchor.TopLeft, 182, -214, 110, 60), "Hide", Theme.Off, size: 28).Closing();
        // A click at 10 shows the greeting until 12, and another click at 11 keeps it until 13.
        hello.Require<Button>().Clicked += () => greeted = Clock.Time;
        return ScreenParts.Display("ExampleUI",
            new ExampleUIRoot { logButton = hello.Require<Button>(), exitButton = hide.Require<Button>(), frameCountText = count },
            CanvasBand.Hud, hello, hide, new SceneObject("Frames", RectTransform.At(Anchor.TopLeft, 308, -212, 200, 32)) { count },
            Widgets.Text(RectTransform.At(Anchor.TopLeft, 308, -242, 200, 32), "pictures drawn", Theme.Floating(26, Theme.Way, TextAlign.Left)),
            HintLine.While(() => Clock.Time < greeted + answers ? "Hello World!" : ""));
    }
}
