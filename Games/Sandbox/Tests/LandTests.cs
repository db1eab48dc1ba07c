/*
 * Builds the island's land without the rest of the scene and checks that it lies still, that its
 * dunes stay dry, that blocks land on roofs and that its material is enough. Tests that simulate
 * first add the grid to the active scene; the count of materials needs only the grid's list of
 * blocks.
 */
namespace Quandrel.Tests.Games.Sandbox;

using Quandrel.Runtime;
using SandBox;
using SandBox.Content;
using Xunit;

public sealed class LandTests : IDisposable
{
    private readonly World world = new() { Random = new(1) };
    /// <summary>
    /// Initialisers run in the order of the fields, so the world with its seed exists before the
    /// land is built.
    /// </summary>
    private readonly GridManager grid = Land.Build(out _);

    public void Dispose() => world.Dispose();

    [Fact]
    public void Nothing_moves_until_somebody_digs()
    {
        Scenes.Active.Add(grid.Object);
        world.Step(5);
        // ToArray takes a snapshot; a lazy query would later compare the moved blocks with
        // themselves.
        var before = grid.blocks.Select(static block => block.coordinates).ToArray();
        Assert.InRange(before.Length, 400, 1000);
        world.Step(60);
        Assert.Equal(before, grid.blocks.Select(static block => block.coordinates));
        Assert.False(grid.busy);
    }

    /// <summary>It had wiped the house out.</summary>
    [Fact]
    public void A_block_that_is_set_down_on_a_house_lands_on_its_roof()
    {
        Scenes.Active.Add(grid.Object);
        Scenes.Active.Add(Village.Build(grid));
        world.Step(60);
        Assert.Equal(new(15, 17, 5), grid.GetFreeVerticalPosition(new(15, 17, 0), Kinds.Brick.Inert, 0));
    }

    /// <summary>Or sand and water would become soil, and too little sand would be left for all that is to be built.</summary>
    [Fact]
    public void Dunes_stay_dry_over_the_brook_below_them()
    {
        Scenes.Active.Add(grid.Object);
        world.Step(5);
        // Indestructible blocks are left out, so this counts only sand that can be dug.
        int sand = Count(static block => !block.indestructible)[Kinds.SAND];
        grid.Simulate(0).Forget();
        world.Step(5 * 60);
        Assert.Equal(sand, Count(static block => !block.indestructible)[Kinds.SAND]);
    }

    /// <summary>Whoever wastes half of everything can still finish all.</summary>
    [Fact]
    public void The_island_holds_twice_what_its_building_sites_want()
    {
        const int sandInBrick = 1;
        // Counted before the sites add their own blocks to the same grid, or the plans would pass
        // as supply.
        var there = Count(static block => !block.indestructible);
        _ = Sites.Build(grid).ToArray();
        var wanted = Count(static block => block.constructionID is not null);
        // Turns bricks into the sand they cost: 10 sand and 6 bricks make 16, so the island must
        // hold 32. Bricks are then removed, as they are not looked for in the land.
        wanted[Kinds.SAND] += wanted[Kinds.BRICK] * sandInBrick;
        wanted.Remove(Kinds.BRICK);
        Assert.All(wanted, kind => Assert.True(there.GetValueOrDefault(kind.Key) >= 2 * kind.Value,
            $"{kind.Key}: {there.GetValueOrDefault(kind.Key)} for {kind.Value}"));
    }

    /// <summary>
    /// Groups by object name; a kind without blocks gets no entry at all, so a reader must allow
    /// for a missing key.
    /// </summary>
    private Dictionary<string, int> Count(Func<Block, bool> which) =>
        grid.blocks.Where(which).GroupBy(static block => block.Object.Name).ToDictionary(static kind => kind.Key, static kind => kind.Count());
}
