/*
 * Measures the time of one undrawn frame in the critter field, after opening the game from a saved
 * state and letting it run for two seconds.
 */
namespace Quandrel.Benchmarks;

using Quandrel.CritterCare;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>A field full of plants that give way, and a dozen creatures.</summary>
internal sealed class Field : GameBenchmark
{
    private const string Save = """{"SessionCount":3,"UnlockedGames":["crittercare"]}""";

    public override void Measure(Table table)
    {
        Worker.RunsAtOnce = true;
        using (var house = new PlayedHouse(Save))
        {
            house.Drive(house.Player.PickGame("Critter Care"));
            house.Drive(house.Player.Until(static () => Scenes.Find<PetEngine>() != null, "the field"));
            house.Drive(house.Player.Rest(2));
            table.Add($"A frame among {Scenes.FindAll<Plant>().Count} living plants without drawing", house.MeasureFrame(), 1, "ms");
        }

        // The switch is static and would stay on for whatever runs next, so it goes back after the
        // house is disposed.
        Worker.RunsAtOnce = false;
    }
}
