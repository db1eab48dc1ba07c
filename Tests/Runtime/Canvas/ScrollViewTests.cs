/*
 * Checks how a ScrollView places its content and moves it by pull, momentum and wheel. A view 400
 * high shows content 1000 high, so 600 are hidden: position 1 shows the top, with the content's
 * lower edge at -600, and position 0 the bottom, with that edge at 0. The constructor steps once
 * so that each test starts from a settled view.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class ScrollViewTests : IDisposable
{
    private readonly World world = new();
    private readonly ScrollView view = new();
    private readonly RectTransform content = RectTransform.Across(1, 0, 1000);

    public ScrollViewTests()
    {
        GameView.Resize(1080, 1920);
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas(),
            new SceneObject("View", RectTransform.At(Anchor.BottomLeft, 0, 0, 400, 400)) { view, new SceneObject("Content", content) },
        });
        world.Step();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Position_is_the_share_of_what_is_hidden()
    {
        Assert.Equal(1, view.VerticalPosition, 4);
        view.VerticalPosition = 0.5f;
        Assert.Equal(-300, content.ScreenRect.Y, 2);
        view.VerticalPosition = 0;
        Assert.Equal(0, content.ScreenRect.Y, 2);
        view.VerticalPosition = -0.25f;                     // may lie beyond the end
        Assert.Equal(-0.25f, view.VerticalPosition, 4);
        world.Step(120);                                    // and springs back
        Assert.Equal(0, view.VerticalPosition, 3);
    }

    [Fact]
    public void Momentum_carries_on_after_a_pull_and_dies_down()
    {
        Input.Hands.Press(new(200, 100));
        world.Step();
        for (int i = 1; i <= 6; i++)
        {
            Input.Hands.Move(new(200, 100 + i * 20));
            world.Step();
        }

        // Six moves of 20 take the content along by exactly 120 from its start at -600.
        Assert.Equal(120, content.ScreenRect.Y + 600, 1);
        Assert.True(view.Velocity.Y > 300);
        Input.Hands.Release();
        world.Step(10);
        // Another 40 after the release can only come from momentum.
        Assert.True(content.ScreenRect.Y + 600 > 160);
        world.Step(600);
        Assert.Equal(Vector2.Zero, view.Velocity);
        Assert.InRange(view.VerticalPosition, 0, 1);
    }

    [Fact]
    public void An_endless_list_wraps_without_losing_speed()
    {
        view.Changed += position =>
        {
            var speed = view.Velocity;
            // Past the lower end the position goes on one whole length higher, -0.05 becoming
            // 0.95. The speed is kept and set again, so that placing the content cannot cost it.
            if (position.Y < 0) view.VerticalPosition = position.Y + 1;
            view.Velocity = speed;
        };
        view.VerticalPosition = 0.1f;
        // The end is 0.1 * 600 = 60 away, about three steps at 20 a step. The other steps carry on
        // from the top, which leaves the position in the upper half.
        view.Velocity = new(0, 1200);                       // content goes up: towards its lower end
        world.Step(10);
        Assert.InRange(view.VerticalPosition, 0.5f, 1);
        Assert.True(view.Velocity.Y > 800);
    }

    [Fact]
    public void The_wheel_moves_it_as_far_as_its_end()
    {
        // The pointer has to be over the view for the wheel to reach it.
        Input.Hands.Move(new(200, 200));
        Input.Hands.Wheel = -1;
        world.Step(60);
        Assert.InRange(view.VerticalPosition, 0.6f, 0.8f);
        Input.Hands.Wheel = -20;
        world.Step(120);
        Assert.Equal(0, view.VerticalPosition, 3);
    }
}
