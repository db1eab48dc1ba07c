/*
 * Checks that a TweenChain plays its tweens one at a time in the order they were added. Completion
 * callbacks fill a list of numbers, and the thing's X position shows how far the running tween has
 * come. The second half destroys the chain while it is busy and then uses it again.
 */
namespace Quandrel.Tests.Games.Sandbox;

using Quandrel.Runtime;
using Xunit;

public sealed class TweenChainTests : TestIsland
{
    [Fact]
    public void Plays_one_after_the_other_in_their_order()
    {
        var chain = new TweenChain();
        var thing = new SceneObject("Thing") { chain };
        Scenes.Active.Add(thing);
        List<int> ended = [];
        for (int i = 0; i < 3; i++)
        {
            // The callback captures a variable, not its value; with i itself, all three would add
            // 3 once the loop is over.
            int number = i;
            chain.AddAndPlay(thing.Transform.TweenMoveX(number + 1, .2f).OnComplete(() => ended.Add(number)));
        }

        World.Step(Pass + 3);
        Assert.Equal([0], ended);
        // The first move has ended at 1 and the second is still on its way to 2.
        Assert.InRange(thing.Transform.Position.X, 1, 1.99f);
        World.Step(2 * Pass);
        Assert.Equal([0, 1, 2], ended);
        Assert.False(chain.IsRunning());

        chain.AddAndPlay(thing.Transform.TweenMoveX(9, 1));
        chain.AddAndPlay(thing.Transform.TweenMoveX(5, 1));
        World.Step(5);
        chain.Destroy();
        chain.AddAndPlay(thing.Transform.TweenMoveX(0, .1f));
        World.Step(10);
        Assert.Equal(0, thing.Transform.Position.X);
    }
}
