/*
 * Checks the ground of two battlefields by geometry alone, with no world running. The atoll is
 * sampled along a way laid by hand, while the moorings are searched by Routes, which must be
 * explored from a start before distances and turns are asked of it.
 */
namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.RampartRaise.Content;
using Xunit;

public sealed class BattlefieldTests
{
    /// <summary>
    /// Shoulders is the room wanted around each sampled point, Step the share of a stretch between
    /// two samples.
    /// </summary>
    private const float Shoulders = .2f, Step = .1f;

    /// <summary>From the beach at home over the sandbanks to the next island, on either side.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void Sandbanks_of_the_atoll_lead_from_island_to_island(int side)
    {
        // Written for the right side; a side of -1 mirrors it, so (3.2, -6) becomes (-3.2, -6).
        Vector2[] way = [new(3.2f, -6), new(4.2f, -4.9f), new(5, -3.8f), new(5.5f, -2.5f), new(5.7f, -1.2f), new(5.9f, -.3f), new(6, .4f)];
        for (int i = 1; i < way.Length; i++)
            for (float share = 0; share <= 1; share += Step)
            {
                var place = Vector2.Lerp(way[i - 1], way[i], share) * new Vector2(side, 1);
                Assert.True(Atoll.Field.IsFree(place, Shoulders), $"{place:0.0} lies in the water");
            }
    }

    /// <summary>The arrow for bricks pointed straight over the water, and into rivals' forts.</summary>
    [Fact]
    public void Ways_lead_over_the_decks_and_around_rings()
    {
        var field = Moorings.Field;
        Vector2 home = field.Homes[0] - new Vector2(0, .5f), across = field.Homes[2] - new Vector2(0, .5f);
        var routes = new Routes(field);
        routes.Explore(home, []);
        Assert.True(routes.DistanceTo(across) > Vector2.Distance(home, across) + 1);
        var turn = routes.TurnTo(across);
        Assert.True(turn.X > home.X + 1, $"{turn:0.0} lies in the water");
        // A negative distance means inside the land, so the whole stretch to the first turn must
        // be dry.
        for (float share = 0; share <= 1; share += Step) Assert.True(field.Land.DistanceTo(Vector2.Lerp(home, turn, share)) < 0);
        // Explored again with a ring in the way: what lies beside home stays in reach, and the far
        // side becomes infinitely distant.
        routes.Explore(home, [new(new(0, 0), 2)]);
        Assert.Equal((true, false), (float.IsFinite(routes.DistanceTo(home + new Vector2(2, 0))), float.IsFinite(routes.DistanceTo(across))));
    }
}
