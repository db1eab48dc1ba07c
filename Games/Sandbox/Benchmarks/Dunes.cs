/*
 * Times a large block world on 32 by 32 columns and adds three rows to the table. Measure builds
 * the grid, its walkable ground and the scene once, and the timings then run on that same world in
 * turn. The fall comes last because it adds blocks, which would change what the other rows
 * measure.
 */
namespace Quandrel.Benchmarks;

using System.Diagnostics;
using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using SandBox.Content;

/// <summary>Far more land than the island has: dunes that must be looked after, a lake on top of them, and then a hill that comes down.</summary>
internal sealed class Dunes : GameBenchmark
{
    private const int Side = 32, Layers = 3, Lake = 10, Falling = 100, Falls = 12;

    public override void Measure(Table table)
    {
        using var world = new World { Random = new Random(1) };
        var grid = new GridManager { grid = new(Vector3.One), pallette = Kinds.Pallette, findDropForWater = true };
        var land = new SceneObject("Grid") { grid };
        // Layers 0 to 3 make 32 x 32 x 4 = 4096 blocks; the lowest layer is immovable, so the rest
        // has something to lie on.
        for (int x = 0; x < Side; x++)
            for (int y = 0; y < Side; y++)
                for (int z = 0; z <= Layers; z++) Land.Put(grid, KindOf(x, y, z), new(x, y, z)).immovable = z == 0;
        Scenes.Active.Add(land);
        grid.surface = SandboxScene.Ground(grid);
        Scenes.Active.Add(new SceneObject("Ways", new Vector3(Land.Size / 2f, 0, Land.Size / 2f)) { grid.surface });
        world.Step(120);

        float pause = grid.cascadeSpeed;
        grid.cascadeSpeed = 0;      // each request is one whole step then
        table.Add($"A step of the sandbox over {grid.blocks.Count} blocks", Stopped.Median(() => grid.Simulate(0).Forget()), 2, "ms");
        // The fall below needs the usual pause between cascades again.
        grid.cascadeSpeed = pause;

        table.Add("  ... the frame in which creatures get new ground", Stopped.Median(() =>
        {
            grid.surface.BuildAside().Forget();
            world.Step();
        }), 4, "ms");
        table.Add($"  ... a frame with a step while {Falling} more blocks fall", MeasureFall(world, grid), 4, "ms");
        if (world.Log.Errors > 0) throw new InvalidOperationException(world.Log.Entries[0].Text);
    }

    private static Template<Block> KindOf(int x, int y, int z)
    {
        // Strictly less than 5 from the middle gives 12 to 20 on either axis, so the lake is 9 by
        // 9.
        bool isLake = Math.Abs(x - Side / 2) < Lake / 2 && Math.Abs(y - Side / 2) < Lake / 2;
        return isLake ? z == Layers ? Kinds.Water : Kinds.Soil : (x + y) % 9 == 0 ? Kinds.Soil : Kinds.Sand;
    }

    private static double MeasureFall(World world, GridManager grid)
    {
        // Twenty in a row, five rows deep, all at height 19: y runs from 6 to 10 and so misses the
        // lake.
        for (int i = 0; i < Falling; i++) Land.Put(grid, Kinds.Wood, new(i % 20 + 6, i / 20 + 6, Layers + Falls + 4));
        grid.Simulate(0).Forget();
        var times = new List<double>();
        for (int i = 0; i < Falls; i++)
        {
            double longest = 0;
            for (int frame = 0; frame < 12; frame++)
            {
                long start = Stopwatch.GetTimestamp();
                world.Step();
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }

            // Keeps the worst frame of each twelve, as a single slow frame is what a player
            // notices.
            times.Add(longest);
        }

        times.Sort();
        // With twelve rounds this is the seventh shortest.
        return times[times.Count / 2];
    }
}
