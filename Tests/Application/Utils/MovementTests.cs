namespace Quandrel.Tests.Application.Utils;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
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
        world.Step(90);
        Assert.Equal(2.5f, buoy.Transform.Position.Y, 2);
    }

    [Fact]
    public void Waiting_for_a_movement_ends_with_it_and_cancelling_stops_it()
    {
        using var cancel = new CancellationTokenSource();
        Assert.True(default(Tween).ToTask(cancel.Token).IsCompletedSuccessfully);
        Scenes.Active.Add(buoy);
        var tween = buoy.Transform.TweenMoveX(5, 1);
        var moving = tween.ToTask(cancel.Token);
        world.Step(10);
        Assert.False(moving.IsCompleted);
        cancel.Cancel();
        Assert.Equal((true, false), (moving.IsCanceled, tween.IsActive));
        Assert.True(tween.ToTask(default).IsCompletedSuccessfully);
    }
}
