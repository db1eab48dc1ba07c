/*
 * Steps a simulated world frame by frame to check tweens, waiting for tweens and animations, and
 * the hand that shows the pointer. A second is 60 steps, so durations translate directly into
 * frame counts. xUnit builds a new instance for each test, which gives each its own world and
 * buoy; the buoy moves only once a test adds it to the scene.
 */
namespace Quandrel.Tests.Application.Utils;

using System.Numerics;
using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class MovementTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject buoy = new("Buoy", position: new(1, 3, 0)) { new YoyoMoveTween { _endValue = 0.5f, _duration = 0.5f } };

    public void Dispose() => world.Dispose();

    [Fact]
    public void It_sinks_and_rises_for_ever()
    {
        Scenes.Active.Add(buoy);
        world.Step(30);
        Assert.Equal(2.5f, buoy.Transform.Position.Y, 2);
        world.Step(30);
        Assert.Equal(3, buoy.Transform.Position.Y, 2);
        // One way takes 0.5 s or 30 frames, so frame 150 ends the fifth swing, a downward one, at
        // 3 - 0.5.
        world.Step(90);
        Assert.Equal(2.5f, buoy.Transform.Position.Y, 2);
    }

    [Fact]
    public void Waiting_for_a_movement_ends_with_it_and_cancelling_stops_it()
    {
        using var cancel = new CancellationTokenSource();
        // A default tween has nothing to wait for, so its task is finished at once instead of
        // hanging.
        Assert.True(default(Tween).ToTask(cancel.Token).IsCompletedSuccessfully);
        Scenes.Active.Add(buoy);
        var tween = buoy.Transform.TweenMoveX(5, 1);
        var moving = tween.ToTask(cancel.Token);
        world.Step(10);
        Assert.False(moving.IsCompleted);
        cancel.Cancel();
        // Cancelling the token also ends the tween itself; waiting for it afterwards succeeds
        // immediately, as for a default tween.
        Assert.Equal((true, false), (moving.IsCanceled, tween.IsActive));
        Assert.True(tween.ToTask(default).IsCompletedSuccessfully);
    }

    /// <summary>
    /// The trigger takes one frame to start the clip, then the share of its 60 frames follows: 1 +
    /// 60 = 61, or 1 + 30 = 31.
    /// </summary>
    [Theory]
    [InlineData(1, 61)]
    [InlineData(0.5f, 31)]
    public void An_animation_is_awaited_from_the_frame_in_which_it_begins(float share, int frames)
    {
        var animator = new Animator(new StateTable().Add("Closed").AddTriggered("Open", new Clip("Open", 1)));
        Scenes.Active.Add(new SceneObject("Popup") { animator });
        animator.Trigger("Open");
        var opening = animator.AwaitPlayingAnimation(default, share);
        world.Step(frames - 1);
        Assert.False(opening.IsCompleted);
        world.Step();
        Assert.True(opening.IsCompletedSuccessfully);
    }

    [Fact]
    public void The_hand_follows_the_pointer_and_taps_with_it()
    {
        var clips = new ClipPlayer(new Clip("Cursor Hand Down", 1), new Clip("Cursor Hand Up", 1));
        var hand = new SceneObject("Hand") { clips, new CursorVisualisation { _cursorAnimation = clips } };
        Scenes.Active.Add(hand);
        Input.Hands.Press(new(40, 70));
        world.Step();
        Assert.Equal((new Vector3(40, 70, 0), "Cursor Hand Down"), (hand.Transform.Position, clips.Current?.Name));
        Input.Hands.Release();
        world.Step();
        Assert.Equal("Cursor Hand Up", clips.Current?.Name);
    }
}
