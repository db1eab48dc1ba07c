/*
 * Drives a drag over a full-screen panel with simulated input, one pointer move per frame, and
 * records how far the figure has turned.
 */
namespace Quandrel.Tests.Application.Utils;

using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class DragToRotateTests
{
    [Fact]
    public void A_drag_to_the_right_turns_the_figure_faster_and_faster()
    {
        using var world = new World();
        var figure = new SceneObject("Figure");
        Scenes.Active.Add(figure);
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas(),
            new SceneObject("Panel", RectTransform.Fill())
            {
                new InvisibleGraphic(), new DragToRotate { _objectToRotate = figure, _rotationSpeed = 3 },
            },
        });

        var turned = new List<float>();
        Input.Hands.Press(new(300, 500));
        for (int x = 300; x <= 540; x += 60)
        {
            Input.Hands.Move(new(x, 500));
            world.Step();
            // The angle runs down from 360, so the untouched figure reads as 360 here, not 0.
            turned.Add(360 - figure.Transform.Angles.Y);
        }

        // Each frame adds the distance from the press times 3 / 60: 60 pixels give 3 degrees, then
        // 6, 9 and 12, which sum to 30.
        Assert.Equal([360, 3, 9, 18, 30], turned.Select(degrees => MathF.Round(degrees)));
        Input.Hands.Release();
        Input.Hands.Move(new(100, 500));
        world.Step(3);
        Assert.Equal(30, 360 - figure.Transform.Angles.Y, 2);
    }
}
