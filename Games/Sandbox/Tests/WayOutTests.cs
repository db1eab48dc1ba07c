/*
 * Checks how a hero gets free when blocks close in on him. Hero lays the floor, sets up the player
 * with HeroFeel and steps the world once; each test then puts blocks and steps 60 times before it
 * looks at his position. One test covers blocks that grow over him, the other blocks that wall him
 * in.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox.Content;
using Xunit;

/// <summary>A building may grow over and around whoever stands in it; he never stays shut in.</summary>
public sealed class WayOutTests : TestIsland
{
    private static readonly Vector3 Place = new(.5f, 1, .5f);

    [Theory]
    [InlineData(1, 2)]      // sand that runs over him
    [InlineData(2, 3)]      // a brick over his head, room for his legs
    public void Is_lifted_onto_what_closes_over_him(int height, float top)
    {
        var player = Hero();
        foreach (var (x, y) in ((int, int)[])[(0, 0), (1, 0), (0, 1), (1, 1)]) Put(Stone, x, y, height).immovable = true;
        World.Step(60);
        // Only Y may change, and it ends one above the block height: height 1 gives 2, height 2
        // gives 3.
        Assert.Equal(Place with { Y = top }, player.Position);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Climbs_over_walls_that_no_axe_breaks_but_digs_through_others(int height)
    {
        var player = Hero();
        foreach (var (x, y) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)])
            Put(Stone, x, y, height).immovable = true;
        World.Step(60);
        Assert.Equal(Place, player.Position);
        // The same walls stay and only this flag changes, so the climb that follows can have no
        // other cause. Before it he had to stay exactly at Place.
        foreach (var block in Grid.blocks) block.indestructible = true;
        World.Step(60);
        Assert.True(player.Position.Y > height + 1, $"{player.Position}");
    }

    private Transform Hero()
    {
        Floor(-3, 3);
        var player = Player(Place);
        var stance = new SceneObject("Stance");
        player.Object.Add(stance);
        player.Object.Add(new HeroFeel { Grid = Grid, Stance = stance.Transform });
        World.Step();
        return player;
    }
}
