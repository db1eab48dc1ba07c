/*
 * Loads the real town scene and checks rules that depend on its layout: regrowth, the edge of the
 * walkable ground, the player's height and the light. The constructor does the loading for each
 * test, and Dispose fails it if an error was logged, while warnings pass. Each test changes one
 * thing, steps the world at sixty steps a second and looks at the result.
 */
namespace Quandrel.Tests.Games.ShardCarve;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.ShardCarve;
using Quandrel.ShardCarve.Content;
using Quandrel.Shared.Slicing;
using Xunit;

public sealed class TownTests : IDisposable
{
    private readonly World world = new() { Random = new(5) };

    public TownTests()
    {
        GameView.Resize(540, 960);
        // Content must be registered before the scene is loaded by name. The load is not awaited,
        // so the ten steps give it time to finish.
        Content.RegisterAll(typeof(ShardCarveContent).Assembly);
        Scenes.Load("ShardCarve/Town").Forget();
        world.Step(10);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    private static Transform Eater => Scenes.Find<CollectorManager>()!.Player;

    [Fact]
    public void Whoever_has_grown_is_baked_something_larger()
    {
        var cottage = Scenes.FindAll<SliceObject>().Find(static thing => thing.Object.Name == Quandrel.Art.Town.Cottage.Name)!.Object;
        var place = cottage.Transform.Position;
        Eater.LocalScale = new(2);
        cottage.Destroy();
        world.Step(16 * 60);
        // The successor is another object with another name, so it is found by the place noted
        // before the cottage was destroyed.
        var next = Scenes.FindAll<SliceObject>().Find(thing => Vector3.Distance(thing.Transform.Position, place) < .1f)!;
        Assert.Equal("Tier Cake", next.Object.Name);
    }

    /// <summary>The cake is small for him: if all of it had to be out of his reach, it would stay bare.</summary>
    [Fact]
    public void The_candle_stands_again_while_a_giant_waits_for_it()
    {
        Eater.LocalScale = new(6);
        Eater.Position = new(0, 0, -6);
        world.Step(2);
        Scenes.FindObject("Grand Candle")!.Destroy();
        world.Step(60 * 60);
        Assert.NotNull(Scenes.FindObject("Grand Candle"));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(1, -1)]
    [InlineData(-1, 1)]
    [InlineData(-1, -1)]
    public void Nobody_can_flee_off_the_cake(int x, int z)
    {
        world.Step(60);
        // The corners lie 10.5 out on both axes, about 14.8 from the centre. The message is built
        // after the call, so it can name the place found.
        Assert.False(Scenes.Find<WalkGround>()!.FindNearest(new Vector3(x, 0, z) * 10.5f, 1.2f, out var place), $"{place:0.0} can be walked on");
    }

    [Fact]
    public void Nothing_lifts_him_up_to_the_roofs()
    {
        world.Step(30);
        Eater.Object.Require<Body>().AddVelocity(new(0, 9, 0));
        // Unhindered and without gravity, speed 9 would carry him 3 units up in these 20 steps.
        world.Step(20);
        Assert.InRange(Eater.Position.Y, 0, .5f);
    }

    [Fact]
    public void A_felled_candle_changes_the_light()
    {
        var candle = Scenes.FindObject("Grand Candle")!;
        var air = Scenes.Find<Mood>()!;
        var sky = air.SkyTop;
        Assert.True(candle.Require<Sliceable>().Cut(Blade.Through(candle.Transform.Position + new Vector3(0, 2, 0), Vector3.UnitY)));
        world.Step(240);
        Assert.NotEqual(sky, air.SkyTop);
    }
}
