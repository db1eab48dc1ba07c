/*
 * Follows one Routine through a restart and the destruction of its owner, using the names that
 * Count writes into a shared list.
 */
namespace Quandrel.Tests.Runtime.Frames;

using Quandrel.Runtime;
using Xunit;

public sealed class RoutineTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> told = [];

    public void Dispose()
    {
        // A cancelled run must not be reported as a failure, so the log has to be empty at the
        // end.
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    private sealed class Worker : Component;

    [Fact]
    public void ANewStartEndsTheRunBeforeAndTheObjectEndsTheLast()
    {
        var worker = new Worker();
        Scenes.Active.Add(new SceneObject("Worker") { worker });
        var routine = new Routine(worker);
        routine.Start(ct => Count("a", ct));
        Assert.Equal(["a0"], told);
        world.Step();
        routine.Start(ct => Count("b", ct));
        world.Step(2);
        Assert.True(routine.IsRunning);
        worker.Object.Destroy();        // at the end of the next frame
        world.Step(3);
        Assert.False(routine.IsRunning);
        // The second start ends "a" before it can write a2. Destroy takes effect after the next
        // frame's waits, so b3 is still written.
        Assert.Equal(["a0", "a1", "b0", "b1", "b2", "b3"], told);
    }

    private async Task Count(string name, CancellationToken ct)
    {
        for (int i = 0; ; i++)
        {
            told.Add(name + i);
            await Wait.NextFrame(ct);
        }
    }
}
