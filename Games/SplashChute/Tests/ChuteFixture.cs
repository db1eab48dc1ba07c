/*
 * Builds a world with a loaded track and brings its racers to the moment before the start, so that
 * a test can begin with the race itself. The seed is set before anything is loaded, which makes a
 * run repeatable. Tests pass End to the races they start.
 */
namespace Quandrel.Tests.Games.SplashChute;

using Quandrel.Runtime;
using Quandrel.SplashChute;
using Quandrel.SplashChute.Content;
using Xunit;

/// <summary>The first track with all its racers, before the start.</summary>
public sealed class ChuteFixture : IDisposable
{
    private readonly CancellationTokenSource end = new();

    public ChuteFixture(int world = 0, int track = 0, int seed = 2)
    {
        World.Random = new(seed);
        Content.RegisterAll(typeof(SplashChuteContent).Assembly);
        var loading = Scenes.Load("SplashChute/Slide");
        // The load advances with the world, so it gets its steps before Result is read.
        World.Step(2);
        Scenes.Active = loading.Result;
        Engine = loading.Result.GetOnRoots<SplashChuteEngine>()!;
        Engine.InitialSetup(world, track, end.Token).GetAwaiter().GetResult();
        Engine.ReadyForRace();
        World.Step(150);
        Player = Engine.Sliders.First(static slider => slider.IsPlayer);
        Others = [.. Engine.Sliders.Where(static slider => !slider.IsPlayer)];
    }

    public World World { get; } = new();

    public SplashChuteEngine Engine { get; }

    public Slider Player { get; }

    public Slider[] Others { get; }

    public CancellationToken End => end.Token;

    public void Dispose()
    {
        // Ends the races that are still running before the log is read and the world goes.
        end.Cancel();
        // An error in the log fails a test even if its own assertions held.
        Assert.DoesNotContain(World.Log.Entries, static entry => entry.Level == LogLevel.Error);
        World.Dispose();
    }
}
