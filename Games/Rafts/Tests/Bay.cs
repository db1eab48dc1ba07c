/*
 * Gives the raft tests a world of their own, built anew for each test, and the helpers to fill it:
 * Launch puts a raft into the scene, Bring lets something touch it, and Pass moves time on. When a
 * test ends, Dispose first searches the log and then drops the world.
 */
namespace Quandrel.Tests.Games.Rafts;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Rafts;
using Quandrel.Rafts.Content;
using Quandrel.Runtime;
using Xunit;

/// <summary>Still water with nothing in it but what a test brings.</summary>
public abstract class Bay : IDisposable
{
    /// <summary>
    /// Fixes the picture's size, against which tests compare screen positions.
    /// </summary>
    protected Bay() => GameView.Resize(540, 960);

    /// <summary>
    /// The fixed seed makes chance fall alike in every run.
    /// </summary>
    protected World Water { get; } = new() { Random = new(4) };

    public void Dispose()
    {
        // A single warning or error in the log fails a test whose own checks all passed.
        Assert.DoesNotContain(Water.Log.Entries, static entry => entry.Level != LogLevel.Information);
        Water.Dispose();
    }

    protected Raft Launch(int blocks, int crew = 0, int cannons = 0, float x = 0, bool isPlayer = true)
    {
        var raft = Fleet.Build(new(x, 0, 0), blocks, "Raft", Palette.Blue, isPlayer, crew, cannons);
        Scenes.Active.Add(raft);
        return raft.Require<Raft>();
    }

    /// <summary>Lets something drift against the raft.</summary>
    protected static T Bring<T>(Raft raft, Template<T> template, Vector3 from = default) where T : Component
    {
        var thing = template.Create(from, Quaternion.Identity);
        // Calls the contact directly, so the thing counts as touched from wherever it was created.
        raft.Touch(thing.Object);
        return thing;
    }

    /// <summary>
    /// Rounds up to whole frames, so that even the shortest wait moves the world by one.
    /// </summary>
    protected void Pass(float seconds) => Water.Step((int)MathF.Ceiling(seconds * WorldClock.FramesPerSecond));
}
