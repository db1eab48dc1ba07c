/*
 * Checks that the newest block still held decides what the controller reports and what its object
 * in the scene does. Each row is a small script: a letter adds a block, and a minus with a number
 * disposes the block added at that position, counted from 0. State is read after each step and
 * gives one letter of the expected result.
 */
namespace Quandrel.Tests.Application.UIBlocker;

using Quandrel.Application.Content;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Xunit;

public sealed class UIBlockerTests : IDisposable
{
    private readonly World world = new();
    private readonly UIBlockerController blocker = new();

    public void Dispose() => world.Dispose();

    /// <summary>What the controller says, and what its object does: N lets touches through, B catches them, O dims the view as well.</summary>
    private char State
    {
        get
        {
            var look = Scenes.Find<UIBlockerBehaviour>()!;
            char shown = (look._blocker.ActiveSelf, look._overlay.ActiveSelf) switch { (true, true) => 'O', (true, false) => 'B', _ => 'N' };
            // Reading the state is a check too: the first letter of the enum value has to match
            // the objects.
            Assert.Equal(shown, $"{blocker.CurrentBlockType.CurrentValue}"[0]);
            return shown;
        }
    }

    /// <summary>
    /// In the last row block 1 is disposed twice, and the second time changes nothing.
    /// </summary>
    [Theory]
    [InlineData("B O -1 -0", "BOBN")]
    [InlineData("B N -0 -1", "BNNN")]
    [InlineData("B O -0 -1", "BOON")]
    [InlineData("B N -1 -1 -0", "BNBBN")]
    public void Of_all_blocks_held_the_newest_decides(string steps, string states)
    {
        Content.RegisterAll(typeof(ScreenFrameContent).Assembly);
        blocker.Initialize();
        // Disposed blocks stay in the list, so the numbers in a script keep their meaning.
        var held = new List<IUIBlock>();
        string seen = "";
        foreach (string step in steps.Split(' '))
        {
            if (step[0] == '-') held[step[1] - '0'].Dispose();
            else held.Add(blocker.AddUIBlock(step switch { "B" => UIBlockType.Blocked, "O" => UIBlockType.Overlay, _ => UIBlockType.None }));
            seen += State;
        }

        Assert.Equal(states, seen);
        blocker.Dispose();
        world.Step();
        Assert.Null(Scenes.Find<UIBlockerBehaviour>());
    }
}
