namespace Quandrel.Tests.Games.Climber;

using System.Numerics;
using Quandrel.Climbing;
using Quandrel.Runtime;
using Xunit;

public sealed class CliffTests
{
    [Theory]
    [InlineData(-1), InlineData(1)]
    public void Whoever_hangs_at_the_edge_of_the_wall_is_whole_in_the_picture(int side)
    {
        using var world = new World { Random = new(3) };
        GameView.Resize(540, 960);
        foreach (var thing in CliffScene.Build()) Scenes.Active.Add(thing);
        world.Step(5);
        var hold = Scenes.Find<ClimberEngine>()!.Player!._pivotPoint;
        hold.Position = hold.Position with { X = side * 2.5f };
        world.Step(180);
        float seen = OutputCamera.Main!.WorldToViewport(hold.Position + side * 1.3f * Vector3.UnitX).X;
        Assert.InRange(seen, 0, 1);
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
    }
}
