/*
 * Measures an island of Side by Side places in a played house: first an ordinary frame, then the
 * longest frame around a rebuild of the creatures' ground, over several rebuilds. Each round waits
 * for the last rebuild before it asks for another.
 */
namespace Quandrel.Benchmarks;

using Hexa;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>An island of four hundred places, larger than most will ever see, and creatures whose ground is made anew as it grows on.</summary>
internal sealed class GrownIsland : GameBenchmark
{
    private const int Side = 20, Rebuilds = 9;

    public override void Measure(Table table)
    {
        using var house = new PlayedHouse("""{"SessionCount":3}""");
        house.Drive(house.Player.PickGame("Arcade"));
        house.Drive(house.Player.PickFromList("Hex Island"));
        house.Drive(house.Player.See("Price"));
        var grid = GridManager.Instance!;
        for (int x = 0; x < Side; x++)
            for (int y = 0; y < Side; y++) grid.CreateCell(new(x - Side / 2, y - Side / 2, 0), createGround: true);
        house.Drive(house.Player.Rest(2));
        table.Add($"A frame on an island of {Side * Side} places without drawing", house.MeasureFrame(), 2, "ms");

        var longest = new double[Rebuilds];
        for (int i = 0; i < Rebuilds; i++)
        {
            house.Drive(house.Player.Until(() => !grid.navmeshRequested, "the last rebuild", 20));
            grid.FillCell(grid.cellsWithFillableNeighbor[0]);
            // Only frames from 3.9 to 4.3 after the fill are looked at; a rebuild outside that
            // window would go unmeasured.
            house.Drive(house.Player.Rest(3.9));
            longest[i] = house.Drive(house.Player.Rest(.4)).Longest;
        }

        // The median, fifth of nine in order, so that one stray hitch does not decide the result.
        table.Add("  ... the longest while its creatures get new ground", longest.Order().ElementAt(Rebuilds / 2), 4, "ms");
    }
}
