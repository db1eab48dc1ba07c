/*
 * Compares a world's step over 10,000 updating components with a plain loop that calls the same
 * Count method. Half the counters go up and half go down, in the scene as in the array. The
 * runtime reaches Count through OnUpdate, the loop calls it directly, so the ratio shows what the
 * runtime adds.
 */
namespace Quandrel.Benchmarks;

using Quandrel.Runtime;

/// <summary>What a component's update costs beside a plain virtual call.</summary>
internal static class Updates
{
    private const int Number = 10_000;

    public static void Measure(Table table)
    {
        using var world = new World();
        var plain = new Counter[Number];
        for (int i = 0; i < Number; i++)
        {
            Scenes.Active.Add(new SceneObject("Counter") { i % 2 == 0 ? new Up() : new Down() });
            // These stay out of the scene, so the world's step does not update them. Neighbours
            // differ in type, so the loop's call changes its target each time.
            plain[i] = i % 2 == 0 ? new Up() : new Down();
        }

        double bare = Stopped.Median(() =>
        {
            foreach (var counter in plain) counter.Count();
        });
        double frame = Stopped.Median(world.Step);
        table.Add("10,000 updating components, against virtual calls over an array", frame / bare, 3, "times");
        table.Add("  ... the whole frame", frame, "ms");
    }

    private abstract class Counter : Component
    {
        protected int Sum;

        public abstract void Count();

        protected override void OnUpdate() => Count();
    }

    private sealed class Up : Counter
    {
        public override void Count() => Sum++;
    }

    private sealed class Down : Counter
    {
        public override void Count() => Sum--;
    }
}
