/*
 * Measures rendering through one hidden window: first whether equal crates share their draw calls,
 * then the calls and triangles of a game scene, last the memory that its frames allocate. The
 * crate counts use worlds of their own, each disposed before the next is made.
 */
namespace Quandrel.Benchmarks;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>Draw calls, and what drawing leaves behind.</summary>
internal static class Drawing
{
    private const int Frames = 60;

    /// <summary>So many milliseconds the coarser forms of what is seen from afar still come up.</summary>
    private const int ComingUp = 6000;

    public static void Measure(Table table)
    {
        using var window = new GameWindow("Benchmark", 960, isHidden: true);
        int one = CallsOf(window, 1), many = CallsOf(window, 1000);
        table.Add("Draw calls of 1,000 equal crates more than of one", many - one, 0, "calls");

        using var world = new World();
        AllContent.Register();
        Icons.Use();
        // The load isn't awaited; the 120 steps after it give it frames to proceed in before
        // anything is shown.
        Scenes.Load(YardContent.Key).Forget();
        world.Step(120);
        window.Show(world);
        table.Add("Draw calls of a game's scene", window.Cost.Calls, 150, "calls");
        table.Add("  ... its triangles, all passes", window.Cost.Triangles, "");
        // Keeps stepping and drawing by the wall clock, so that work done while details come up
        // isn't counted as garbage below.
        for (long end = Environment.TickCount64 + ComingUp; Environment.TickCount64 < end;) ShowNext();
        table.Add("Garbage of a drawn frame", Garbage.Of(ShowNext, Frames), 0, "bytes");

        // Steps the world too, so the garbage figure includes the game's own update.
        void ShowNext()
        {
            world.Step();
            window.Show(world);
        }
    }

    private static int CallsOf(GameWindow window, int crates)
    {
        using var world = new World();
        for (int i = 0; i < crates; i++)
        {
            // Rows of 30, x from -15 to 14; the 15 added puts crate 0, the only one in the single
            // case, at the origin.
            var place = new Vector3((i + 15) % 30 - 15, 0, i / 30);
            Scenes.Active.Add(new SceneObject("Crate", place) { Harbour.Crate.Drawn(Palette.Jumpers[i % 4]) });
        }

        world.Step(3);
        window.Show(world);
        window.Show(world);
        return window.Cost.Calls;
    }
}
