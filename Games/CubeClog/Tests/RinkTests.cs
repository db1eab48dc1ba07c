/*
 * Plays the registered CubeClog scene in a World that moves on only when a test steps it. xUnit
 * makes a new instance for each test, so the constructor gives each a fresh rink with the same
 * random seed. Tests force a situation by overwriting the types of blocks and cars, then tap
 * through the real input and step until the outcome can be read. At finds blocks by cell, and Tap
 * and Step move the time on.
 */
namespace Quandrel.Tests.Games.CubeClog;

using Quandrel.CubeClog;
using Quandrel.CubeClog.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

public sealed class RinkTests : IDisposable
{
    private readonly World world = new();
    private readonly CubeClogEngine rink;

    public RinkTests()
    {
        world.Random = new(8);
        new CubeClogContent().Register();
        var loading = Scenes.Load(CubeClogContent.SCENE);
        // The load gets its frames before Result is read, for reading an unfinished task would
        // block the very thread that steps the world.
        world.Step(2);
        Scenes.Active = loading.Result;
        rink = Scenes.Find<CubeClogEngine>()!;
        world.Step(2);
    }

    public void Dispose()
    {
        // Runs after each test, so a logged error fails it even if its own assertions held.
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void Only_the_edge_can_leave_until_it_has_made_way()
    {
        Assert.All(rink.Blocks, static block => Assert.Equal(block.MyCell!.Coordinates.Y == 0, block.CanMove));
        Tap(At(3, 0));
        Assert.True(At(3, 1).CanMove);
        // The path leaves out the block's own cell: from (3, 1) it is just the freed (3, 0).
        Assert.Equal(new Vector2Int(3, 0), Assert.Single(At(3, 1).PathToGoal!).Coordinates);
        Assert.False(At(2, 1).CanMove);
        Tap(At(3, 1));
        Assert.True(At(2, 1).CanMove);
        // Its way straight ahead, (2, 0), is still taken, so it goes aside to (3, 1) and then to
        // (3, 0): two cells.
        Assert.Equal(2, At(2, 1).PathToGoal!.Count);
    }

    [Fact]
    public void Who_comes_to_a_full_car_of_his_colour_waits_for_the_next()
    {
        foreach (var block in rink.Blocks) block.Type = rink.CurrentVehicle!.Type;
        // Kept in an array before the taps, because At looks in the cells and would not find them
        // there once they have left.
        Block[] four = [At(0, 0), At(1, 0), At(2, 0), At(3, 0)];
        foreach (var block in four) Tap(block);
        Step(1.5f);
        Assert.Equal(3, rink.Tally.Home);
        Assert.Single(rink._trayCells, static place => place.MyBlock != null);
        Assert.All(four, static block => Assert.Equal(1, block.Transform.LocalScale.X, .001f));     // nobody stays as large as the tap has made him
    }

    [Fact]
    public void With_all_places_taken_the_next_one_is_lost_and_one_may_begin_again_when_no_car_can_be_filled()
    {
        var car = rink.CurrentVehicle!.Type;
        var other = car == Block.BlockType.Red ? Block.BlockType.Blue : Block.BlockType.Red;
        foreach (var block in rink.Blocks) block.Type = other;
        int places = rink._trayCells.Length;
        // One tap more than there are places. The columns run from 0 to 7 before the row changes,
        // so i = 8 is (0, 1), whose way was freed by the tap on (0, 0).
        for (int i = 0; i <= places; i++) Tap(At(i % 8, i / 8));
        Step(4);
        Assert.Equal((0, 1, places), (rink.Tally.Home, rink.Tally.Gone, rink._trayCells.Count(static place => place.MyBlock != null)));
        Assert.True(rink.IsOver && ArcadeVisit.Current.IsOver);
    }

    [Fact]
    public void A_car_still_comes_for_those_who_were_on_their_way_when_the_last_one_was_ordered()
    {
        const Block.BlockType Nobody = (Block.BlockType)9;
        var cars = Scenes.FindAll<Vehicle>();
        (cars[0].Type, cars[1].Type) = (Block.BlockType.Red, Block.BlockType.Red);
        // With all others set to 9, the six red ones in front are just enough for the two red
        // cars.
        foreach (var block in rink.Blocks) block.Type = Nobody;
        for (int x = 0; x < 6; x++) At(x, 0).Type = Block.BlockType.Red;
        for (int x = 0; x < 3; x++) Tap(At(x, 0));
        Step(4.5f);
        Assert.Single(Scenes.FindAll<Vehicle>());       // no further one can be filled
        // Gives a third colour its three blocks only after the last car was ordered, so a further
        // car can come only if the choice is made anew.
        for (int x = 0; x < 3; x++) At(x, 1).Type = Block.BlockType.Blue;
        for (int x = 3; x < 6; x++) Tap(At(x, 0));
        Step(5);
        Assert.Equal(Block.BlockType.Blue, rink.CurrentVehicle!.Type);
        Assert.False(rink.IsOver);
    }

    [Fact]
    public void Nobody_leaves_his_place_to_greet_or_to_hop()
    {
        var places = rink.Blocks.Select(static block => (block, block.Transform.Position)).ToArray();
        Tap(At(3, 0));
        for (int i = 0; i < 12; i++)
        {
            Step(.3f);
            // Compares only blocks that still stand in their own cell, and without tolerance. The
            // twelve looks, .3 seconds apart, cover 3.6 seconds.
            Assert.All(places.Where(static one => one.block != null && one.block.MyCell!.MyBlock == one.block && one.block.Transform.Position.Z > 0),
                static one => Assert.Equal(one.Position, one.block.Transform.Position));
        }
    }

    [Fact]
    public void A_new_car_rolls_in_from_the_left()
    {
        foreach (var block in rink.Blocks) block.Type = rink.CurrentVehicle!.Type;
        var last = rink.NextVehicle;
        for (int y = 0; y < 3; y++) Tap(At(3, y));       // the last one comes to his seat when all updates of a frame are over
        // The limit of 600 frames keeps the loop from running for ever if no car follows; the next
        // assertion then fails instead.
        for (int frames = 0; frames < 600 && rink.NextVehicle == last; frames++) world.Step(1);
        Assert.NotSame(last, rink.NextVehicle);
        var look = rink.NextVehicle!.Object.Find("Look")!.Transform;
        float stop = rink.NextVehicle.Transform.Parent!.Position.X;
        // The car's look starts 5 to the left of its stopping place, measured from the parent, and
        // has reached it 2.5 seconds later.
        Assert.Equal(stop - 5, look.Position.X, .01f);
        Step(2.5f);
        Assert.Equal(stop, look.Position.X, .01f);
    }

    private Block At(int x, int y) => rink.GetCell(new(x, y))!.MyBlock!;

    private void Tap(Block block)
    {
        // Aims .55 above the block's position and goes through the screen, so the game has to find
        // the block itself. Press and release get frames of their own, or the game might not see
        // both.
        var seen = Stage.Current.ScreenPoint(block.Transform.Position + new System.Numerics.Vector3(0, .55f, 0));
        Input.Hands.Press(new(seen.X, seen.Y));
        world.Step(2);
        Input.Hands.Release();
        world.Step(2);
    }

    /// <summary>
    /// Parts of a frame are cut off, not rounded.
    /// </summary>
    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}
