/*
 * Measures how long a frame takes in a crowded village, without drawing. Save writes a village as
 * JSON, Measure opens it in a played house, waits until the blocks stand and the villagers have
 * had time to come, and only then counts both and takes the time.
 */
namespace Quandrel.Benchmarks;

using System.Text.Json.Nodes;
using Quandrel.HamletCraft;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>A village larger than any task asks for.</summary>
internal sealed class Hamlet : GameBenchmark
{
    private const int Side = 6, Houses = 30;

    public override void Measure(Table table)
    {
        using var house = new PlayedHouse(Save());
        house.Drive(house.Player.PickGame("Hamlet Craft"));
        house.Drive(house.Player.Until(static () => Scenes.Find<HamletCraftEngine>() is var village && village != null
            && village.LevelBlocks.Count > Houses, "the village to stand"));
        house.Drive(house.Player.Rest(8));
        int blocks = Scenes.Find<HamletCraftEngine>()!.LevelBlocks.Count, people = Scenes.FindAll<HamletCraftCharacter>().Count;
        table.Add($"A frame in a village of {blocks} blocks and {people} villagers without drawing", house.MeasureFrame(), 1, "ms");
    }

    private static string Save()
    {
        var blocks = new JsonArray();
        for (int i = 0; i < Side * Side; i++) blocks.Add(Block(i, 0));
        // Two storeys on each of the first 15 places: i = 7 gives place 3 at height 2.
        for (int i = 0; i < Houses; i++) blocks.Add(Block(i / 2, 1 + i % 2));
        var record = new JsonObject { ["Level"] = 8, ["Coins"] = 100, ["Blocks"] = blocks };
        return new JsonObject { ["SessionCount"] = 3, ["GameSaveStates"] = new JsonObject { ["hamletcraft"] = record } }.ToJsonString();

        // Places run row by row: 7 lies at X = -1, Z = 2 and has type 2.
        static JsonObject Block(int place, int height) =>
            new() { ["X"] = place % Side - 2, ["Y"] = height, ["Z"] = 3 - place / Side, ["TypeIndex"] = place % 5 };
    }
}
