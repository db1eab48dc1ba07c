/*
 * Plays simulated touches against the end screen of a won level and counts how often its Next
 * callback runs. xUnit builds a new instance for each test, so the counter starts at zero and the
 * constructor puts a new screen into the active scene. Touches go in through the shared
 * Input.Hands and the world is stepped after each change, so a test is a script of touches and
 * frames.
 */
namespace Quandrel.Tests.Shared.Ends;

using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class EndScreenTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject won;
    private int pressed;

    public EndScreenTests()
    {
        GameView.Resize(540, 960);
        Scenes.Active.Add(won = EndScreens.Won(new EndKeys { Next = () => pressed++, Leave = static () => { } }));
    }

    public void Dispose() => world.Dispose();

    /// <summary>Also the second time, when the next level ends.</summary>
    [Fact]
    public void The_first_press_on_a_key_that_can_be_seen_counts()
    {
        for (int round = 1; round <= 2; round++)
        {
            won.Require<EndScreen>().Show();
            var key = won.FindDeep("Next level")!;
            int frames = 0;
            // Gives up after 120 steps, so a key that stays away fails the test instead of hanging
            // it.
            do world.Step();
            while (!key.IsActive && ++frames < 120);
            Tap(key);
            // The counter runs on over both rounds: 1, then 2, so a lost press and a doubled one
            // both show.
            Assert.Equal(round, pressed);
            won.Require<EndScreen>().Hide();
            world.Step();
        }
    }

    [Fact]
    public void Who_is_still_tapping_does_not_skip_it()
    {
        won.Require<EndScreen>().Show();
        // A tap takes 6 frames, so these 15 last 90, with the finger up for only three frames at a
        // time.
        for (int tap = 0; tap < 15; tap++) Tap(won.FindDeep("Next level")!);
        Assert.Equal(0, pressed);
    }

    /// <summary>Players who still held the stick were thrown out of the game by "Leave", which came up below it.</summary>
    [Fact]
    public void Who_steers_on_presses_nothing()
    {
        won.Require<EndScreen>().Show();
        var key = won.FindDeep("Next level")!;
        var middle = ((RectTransform)key.Transform).ScreenRect.Centre;
        Input.Hands.Press(middle);
        // A finger that stays down keeps the key away even for 300 frames; 80 frames after it is
        // lifted the key is there.
        world.Step(300);
        Assert.False(key.IsActive);
        Input.Hands.Release();
        world.Step(80);
        Assert.True(key.IsActive);
        Input.Hands.Press(middle);
        world.Step(3);
        // This touch begins on the visible key but slides 70 to the right before it is lifted,
        // which must not count.
        Input.Hands.Move(middle + new System.Numerics.Vector2(70, 0));
        world.Step(3);
        Input.Hands.Release();
        world.Step(3);
        Assert.Equal(0, pressed);
    }

    private void Tap(SceneObject key)
    {
        Input.Hands.Press(((RectTransform)key.Transform).ScreenRect.Centre);
        world.Step(3);
        Input.Hands.Release();
        world.Step(3);
    }
}
