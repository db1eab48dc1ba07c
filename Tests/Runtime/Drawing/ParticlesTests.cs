/*
 * Checks the life of particles: how many are emitted, when they die, and that those drawn to an
 * Attractor report their arrival. The constructor counts arrivals of one emitter, and the tests
 * step the world until its particles, which live .5, must be gone.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class ParticlesTests : IDisposable
{
    private readonly World world = new();
    private readonly Scene scene;
    private readonly Particles particles = new() { Style = new() { Mesh = new("Dot", [], []), Life = .5f } };
    private int arrived;

    public ParticlesTests()
    {
        scene = world.Scenes.Create("Test");
        particles.Arrived += () => arrived++;
        scene.Add(new SceneObject("Sparks") { particles });
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void EmitsExactlyAsManyAsAskedAndLetsThemDie()
    {
        particles.Emit(50);
        particles.Emit(1, 0xFF0000, 2);
        Assert.Equal(51, particles.Count);

        world.Step(60);

        // Without an attractor particles die unreported, so no arrival is counted.
        Assert.Equal((0, 0), (particles.Count, arrived));
    }

    [Theory]
    [InlineData("reached")]
    [InlineData("destroyed")]
    [InlineData("switched off")]
    public void EachParticleArrivesOnceWhateverHappens(string what)
    {
        var goal = new SceneObject("Goal", new Vector3(5, 2, 0));
        scene.Add(goal);
        particles.Attractor = goal.Transform;
        particles.Emit(30);
        world.Step(10);
        Assert.Equal(0, arrived);

        if (what == "destroyed") goal.Destroy();
        if (what == "switched off") particles.Object.SetActive(false);
        world.Step(100);

        // Exactly 30, so no particle is lost or counted twice when the goal or the emitter goes
        // while they fly.
        Assert.Equal(30, arrived);
    }

    [Fact]
    public void FinishingLetsTheLastOnesFlyAndThenRemovesTheObject()
    {
        particles.Emit(5);
        particles.Finish();
        world.Step(10);
        Assert.False(particles.IsDestroyed);

        world.Step(60);

        // The field still holds its reference, so the comparison is an overloaded one in which a
        // destroyed component equals null; a check of the bare reference would fail.
        Assert.True(particles == null);
    }

    /// <summary>
    /// The failing listener stands between two counting ones. Ten arrivals must reach both and
    /// leave ten errors in the log.
    /// </summary>
    [Fact]
    public void AListenerThatFailsCostsNoOtherArrival()
    {
        int next = 0;
        particles.Arrived += () => throw new InvalidOperationException("No room for it.");
        particles.Arrived += () => next++;
        particles.Attractor = new SceneObject("Goal").Transform;
        particles.Emit(10);

        world.Step(100);

        Assert.Equal((10, 10, 10), (arrived, next, world.Log.Errors));
    }
}
