/*
 * Drives the swipe control with a simulated finger and sums what HorizontalChange emits, which
 * measures travel as a share of the screen's width. The constructor opens the control and gives it
 * five frames to settle. Swipe presses and moves the finger but leaves it down, so lifting it is
 * up to the test.
 */
namespace Quandrel.Tests.Shared.Swipe;

using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Swipe;
using Quandrel.Tests.Application.Platform;
using R3;
using Xunit;

public sealed class SwipeTests : IDisposable
{
    private readonly PlayerServices services = new(bind: static bindings => bindings.Install<SwipeInstaller>());
    private readonly List<float> changes = [];
    private readonly ISwipeController swipe;
    private int tutorials;

    public SwipeTests()
    {
        Content.RegisterAll(typeof(SwipeContent).Assembly);
        swipe = services.Get<ISwipeController>();
        // A reactive property sends its current value on subscribing; without the skip that value
        // would land among the changes.
        swipe.HorizontalChange.Skip(1).Subscribe(changes.Add);
        swipe.TutorialShown += () => tutorials++;
        swipe.SetSwipeEnabled(true);
        swipe.OpenControl(true, default).Forget();
        services.World.Step(5);
    }

    public void Dispose() => services.Dispose();

    private void Swipe(float from, float to, int frames)
    {
        Input.Hands.Press(new(from, 900));
        services.World.Step();
        for (int i = 1; i <= frames; i++)
        {
            Input.Hands.Move(new(from + (to - from) * i / frames, 900));
            services.World.Step();
        }
    }

    [Theory]
    [InlineData(5)]
    [InlineData(60)]
    public void An_even_swipe_steers_as_far_as_the_finger_went(int frames)
    {
        Swipe(100, 640, frames);
        services.World.Step(3);
        // The 540 travelled are half the width, hence .5. With 5 frames a fifth of that may be
        // missing, so .389 is enough; with 60 it takes about .481.
        Assert.InRange(changes.Sum(), 0.5f - 0.5f / frames - 0.011f, 0.5f);      // its very first movement only tells that it is a swipe
        Assert.Equal(0, swipe.HorizontalChange.CurrentValue);
    }

    [Fact]
    public void The_hand_goes_after_the_first_swipe_and_nobody_steers_on_an_area_that_is_off()
    {
        Assert.True(services.Find("Tutorial/Hand").IsActive);
        Swipe(500, 300, 10);
        swipe.SetSwipeEnabled(false);
        // Switching off sets the value to 0 at once, without a step and with the finger still
        // down.
        Assert.Equal(0, swipe.HorizontalChange.CurrentValue);
        Assert.Equal(0, tutorials);
        services.World.Step(80);
        swipe.SetSwipeEnabled(true);
        Assert.True(tutorials > 0);
        Assert.Throws<InvalidOperationException>(() => services.Find("Tutorial/Hand"));
    }

    [Fact]
    public void A_finger_that_is_down_before_the_area_is_on_steers_until_it_is_lifted()
    {
        swipe.SetSwipeEnabled(false);
        Swipe(200, 300, 5);
        swipe.SetSwipeEnabled(true);
        services.World.Step(3);
        // The way the finger went while the area was off isn't made up for later.
        Assert.Equal(0, changes.Sum());
        Input.Hands.Move(new(300 + GameView.Width / 4, 900));
        services.World.Step(5);
        Assert.Equal(.25f, changes.Sum(), .001f);
        Input.Hands.Release();
        services.World.Step(2);
        Input.Hands.Move(new(100, 900));
        services.World.Step(5);
        // After the release, moving without a new press adds nothing.
        Assert.Equal(.25f, changes.Sum(), .001f);
        Swipe(500, 300, 10);
        services.World.Step(3);
        // The new swipe goes left, so it takes away from the .25 and leaves less than .1.
        Assert.InRange(changes.Sum(), 0, .2f);
    }
}
