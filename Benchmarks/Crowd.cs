namespace Quandrel.Benchmarks;

using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>A crowd that must find its way anew whenever the furniture is moved.</summary>
internal static class Crowd
{
    public static void Measure(Table table)
    {
        using var world = new World();
        world.Random = new Random(1);
        foreach (var thing in MarketContent.Build(isDrawn: false)) Scenes.Active.Add(thing);
        world.Step(60);
        table.Add($"A frame of {MarketContent.Shoppers} who walk around moving furniture", Stopped.Median(world.Step, 600), 1, "ms");
        if (world.Log.Errors > 0) throw new InvalidOperationException(world.Log.Entries[0].Text);
    }
}
