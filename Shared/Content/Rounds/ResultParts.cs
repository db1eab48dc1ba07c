namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>What the screens after a round are made of.</summary>
public static class ResultParts
{
    private const float DialRadius = 280, NumbersAt = 206;

    /// <summary>A heart that runs out of time, 310 wide.</summary>
    /// <param name="y">Of its middle, from the lower edge of the screen.</param>
    public static HeartClock Heart(float y)
    {
        var heart = new Image { Sprite = "Heart", Fill = ImageFill.FromBottom, FillAmount = 1 };
        var time = new Label("", Theme.OnColour(120, Theme.Stop));
        var clock = new HeartClock { _heartFill = heart, _remainingTimeText = time };
        _ = new SceneObject("Heart", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, y, 310, 310))
        {
            clock, new SceneObject("Empty", RectTransform.Fill()) { new Image { Sprite = "Heart", Colour = new(60, 50, 120, 200), Shadow = .3f } },
            new SceneObject("Full", RectTransform.Fill()) { heart },
            new SceneObject("Time", RectTransform.At(Anchor.Centre, 0, 12, 240, 140)) { time },
        };
        return clock;
    }

    /// <summary>
    /// Half a dial, 560 wide, whose fields multiply a prize: 3, 2, 4, 2, 3 from left to right. The game swings the arrow: 90 degrees is the
    /// left end, -90 the right one, and the borders lie at 72 and 20 on both sides.
    /// </summary>
    /// <param name="place">Its hub.</param>
    public static SceneObject Dial(RectTransform place, out Transform arrow)
    {
        var needle = new SceneObject("Arrow", RectTransform.At(Anchor.Centre, new(.5f, .12f), 0, 0, 64, 196)) { new NeedleFace() };
        needle.Transform.LocalAngles = new(0, 0, 90);
        arrow = needle.Transform;
        var wheel = new SceneObject("Wheel", place)
        {
            new SceneObject("Dial", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, DialRadius * 2, DialRadius)) { new DialFace() },
        };
        foreach (var (degrees, times) in ((float, string)[])[(-81, "3"), (-46, "2"), (0, "4"), (46, "2"), (81, "3")])
        {
            var (x, y) = MathF.SinCos(degrees * MathF.PI / 180);
            var letters = Theme.OnColour(times == "3" ? 46 : 70, Theme.Video);
            wheel.Add(Widgets.Text(RectTransform.At(Anchor.Centre, x * NumbersAt, y * NumbersAt, 130, 90), "×" + times, letters, "×" + times));
        }

        wheel.Add(needle);
        return wheel;
    }
}
