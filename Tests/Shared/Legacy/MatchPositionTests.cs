/*
 * Checks two components that tie one object's place to another's. MatchPosition draws another
 * object to its own place plus an offset and can let it go again; MatchCurvedPosition keeps its
 * distance from an anchor. Both act while the world steps, so the tests move something, step and
 * compare.
 */
namespace Quandrel.Tests.Shared.Legacy;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class MatchPositionTests : IDisposable
{
    private readonly World world = new();

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    [Fact]
    public void Fetches_the_other_keeps_it_lets_it_go_and_fetches_it_again()
    {
        SceneObject other = new("Other", position: new(5, 0, 0)), leader = new("Leader");
        var match = new MatchPosition { other = other.Transform, matchOtherToThis = true, offset = Vector3.UnitY };
        leader.Add(match);
        Scenes.Active.Add(other);
        Scenes.Active.Add(leader);
        world.Step(10);
        for (int i = 0; i < 3; i++)
        {
            leader.Transform.Position += new Vector3(0, 0, 1);
            world.Step();
            // Once it has caught up, the other follows within the same step, without lagging a
            // frame behind.
            Assert.Equal(leader.Transform.Position + Vector3.UnitY, other.Transform.Position);
        }

        match.ResetPosition();
        world.Step(30);
        // The way back takes time: the leader is at X 0 and home at 5, so after 30 steps it is
        // about halfway.
        Assert.InRange(other.Transform.Position.X, 2, 3);
        world.Step(40);
        Assert.Equal(new(5, 0, 0), other.Transform.Position);

        match.StartMatchingPosition();
        world.Step(40);
        Assert.Equal(leader.Transform.Position + Vector3.UnitY, other.Transform.Position);
    }

    [Fact]
    public void An_effect_stays_beside_its_anchor_and_then_in_its_own_place()
    {
        var chest = new SceneObject("Chest", position: new(1, 0, 0));
        var smoke = new SceneObject("Smoke", position: new(1, 2, 0)) { new MatchCurvedPosition { anchor = chest.Transform } };
        Scenes.Active.Add(chest);
        Scenes.Active.Add(smoke);
        CurvedWorld.Current = new(1, 0, default);
        world.Step();
        chest.Transform.Position = new(1, 0, 10);
        world.Step();
        // The distance at the start, (0, 2, 0), is kept: the anchor at (1, 0, 10) gives (1, 2,
        // 10).
        Assert.Equal(new(1, 2, 10), smoke.Transform.Position);
        // The bend lifts only the returned point; the transform itself stays at height 2.
        Assert.Equal(new(1, 2.1f, 10), MatchCurvedPosition.GetCurvedPosition(smoke.Transform.Position, uiPosition: false));
        chest.Destroy();
        world.Step(2);
        // Without its anchor the effect returns to where it was first placed, not to the last
        // place beside the chest.
        Assert.Equal(new(1, 2, 0), smoke.Transform.Position);
    }
}
