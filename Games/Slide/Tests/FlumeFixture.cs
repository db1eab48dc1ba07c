/*
 * Loads the slide scene into a world of its own with a seeded Random and offers the moves that the
 * tests share. Start must come before LeaveFlume, and time passes only through Step or World.Step.
 * Dispose also fails a test that logged an error.
 */
namespace Quandrel.Tests.Games.Slide;

using global::Slide;
using Quandrel.Runtime;
using Quandrel.Sliding;
using Xunit;

/// <summary>The whole flume, before anybody has pressed the key.</summary>
public sealed class FlumeFixture : IDisposable
{
    public FlumeFixture(int seed = 2)
    {
        World = new() { Random = new(seed) };
        new SlideContent().Register();
        var loading = Scenes.Load(SlideContent.SCENE);
        // The load needs frames to complete, so the world is stepped before Result is read, and
        // again for the scene to settle before the instances are fetched.
        World.Step(2);
        Scenes.Active = loading.Result;
        World.Step(2);
        (Race, Player) = (GameManager.Instance!, SlidePlayerController.Instance!);
        Rivals = Scenes.FindAll<SlideNPC>();
    }

    public World World { get; }

    public GameManager Race { get; }

    public SlidePlayerController Player { get; }

    public List<SlideNPC> Rivals { get; }

    public void Step(double seconds) => World.Step((int)Math.Round(seconds * WorldClock.FramesPerSecond));

    /// <summary>The player slides, with steering and surface.</summary>
    public void Start()
    {
        Race.StartButton();
        // The player sets out 2.7 seconds after the button; the rest lets him get going.
        Step(2.7 + .6);
        Assert.True(Player.active);
    }

    /// <summary>Where the first arrows point over the right rim, the finger pulls there until he has left the flume.</summary>
    public void LeaveFlume()
    {
        Player.follower.Percent = (Flume.Exits.First(static exit => exit.Side > 0).From + 1) / Flume.Way.Length;
        World.Step(2);
        PullRight();
        Assert.True(Player.flying);
    }

    /// <summary>
    /// Asserts nothing itself, so that a test can also expect the rim to hold him. The finger moves
    /// 2% of the width a frame and gives up after 60.
    /// </summary>
    public void PullRight()
    {
        Input.Hands.Press(new(GameView.Width / 2, 300));
        for (int i = 0; i < 60 && !Player.flying; i++)
        {
            Input.Hands.Move(new(GameView.Width * (.5f + i * .02f), 300));
            World.Step();
        }

        Input.Hands.Release();
        World.Step();
    }

    public void Dispose()
    {
        Assert.DoesNotContain(World.Log.Entries, static entry => entry.Level == LogLevel.Error);
        World.Dispose();
    }
}
