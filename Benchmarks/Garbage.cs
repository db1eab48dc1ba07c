/*
 * Counts the bytes that the current thread allocates while a filled restaurant runs, and accepts
 * none. Measure sets up the world, the restaurant, the widgets and fifty waiting loops, then hands
 * three pieces of work to Of: the step, the gathering of the stage and the drawing of the
 * canvases. The world has to exist before Build, which adds to the active scene.
 */
namespace Quandrel.Benchmarks;

using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>A steady frame makes no garbage, whatever takes part in it.</summary>
internal static class Garbage
{
    private const int Frames = 600, Rounds = 4;

    public static void Measure(Table table)
    {
        Icons.Use();
        using var world = new World();
        Restaurant.Build();
        new WidgetsContent().Register();
        Assets.Instantiate(WidgetsContent.Key);
        for (int i = 0; i < 50; i++) Loop(i).Forget();
        var list = new DrawList();
        table.Add("Garbage of a steady frame: loop, waits, tweens, triggers, animators", Of(world.Step), 0, "bytes");
        table.Add("  ... of gathering what the world shows", Of(() => world.Get<Stage>().Gather(list)), 0, "bytes");
        table.Add("  ... of gathering what the canvases show", Of(() => world.Get<CanvasSystem>().Draw()), 0, "bytes");
    }

    /// <returns>Bytes a frame, in the best of some rounds: now and then a pool still grows.</returns>
    public static double Of(Action work, int frames = Frames)
    {
        long least = long.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < frames; i++) work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        // Divided as a double, so that little is not lost: 300 bytes in 600 frames give 0.5, which
        // misses the limit of 0.
        return least / (double)frames;
    }

    private static async Task Loop(int number)
    {
        while (true)
        {
            await Wait.NextFrame();
            // Loops 0 to 3 wait 0, 0.05, 0.1 and 0.15 seconds, and so on in turn.
            await Wait.Seconds(.05 * (number % 4));
            await Wait.PhysicsStep();
        }
    }
}
