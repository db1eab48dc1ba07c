/*
 * Builds physics chains between two bodies and checks their shape, their hold and their clearing
 * away. End makes a body in the active scene, Chain ties two of them together and calls
 * Recalculate, and the tests then read the children of the chain or step the world. Each test owns
 * its world, and Dispose also requires that nothing was logged in it.
 */
namespace Quandrel.Tests.Shared.PhysicsChain;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PhysicsChain;
using Xunit;

public sealed class PhysicsChainTests : IDisposable
{
    private readonly World world = new();

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    /// <summary>
    /// An end is kinematic and stays where it is put, unless it hangs and is left to gravity.
    /// </summary>
    private static Body End(Vector3 place, bool hangs = false)
    {
        var body = new Body { IsKinematic = !hangs, Drag = 0.9f };
        Scenes.Active.Add(new SceneObject("End", place) { body, new SphereCollider { Radius = 0.2f } });
        return body;
    }

    private static PhysicsChainConnection Chain(Body a, Body b, int segments = 5)
    {
        var chain = new PhysicsChainConnection
        {
            _endBodyA = a, _endBodyB = b, _sampleSize = segments,
            _jointVisualTemplate = new(static () => new SceneObject("Rope") { new PhysicsChainJointVisuals() }),
        };
        // The chain's own object stands away from both ends, so the elements come out right only
        // if they are placed by the ends and not by their parent.
        Scenes.Active.Add(new SceneObject("Chain", position: new(3, 1, 2)) { chain });
        chain.Recalculate();
        return chain;
    }

    [Theory]
    [InlineData(5, 1)]
    [InlineData(1, 3)]
    public void Is_built_evenly_and_anew_each_time(int segments, float spacing)
    {
        // Six units with n elements leave n + 1 gaps: five elements stand 1 apart, a single one 3.
        // Chain has already built once, so the second Recalculate must replace the elements and
        // not add to them.
        var chain = Chain(End(Vector3.Zero), End(new(6, 0, 0)), segments);
        chain.Recalculate();
        var elements = chain.Object.GetAllInChildren<Body>();
        Assert.Equal(Enumerable.Range(0, segments).Select(static i => $"Element ({i})"), elements.Select(static body => body.Object.Name));
        for (int i = 0; i < segments; i++) Assert.Equal((i + 1) * spacing, elements[i].Transform.Position.X, 1e-4f);
        var joints = chain.Object.GetAllInChildren<LimitedJoint>();
        Assert.Equal(segments + 1, joints.Count);
        Assert.All(joints, joint => Assert.Equal((spacing, 3000f), (joint.Limit, joint.Spring)));
        Assert.Equal(segments + 1, chain.Object.GetAllInChildren<PhysicsChainJointVisuals>().Count);
    }

    [Fact]
    public void Carries_what_hangs_on_it_and_lets_go_when_an_end_is_gone()
    {
        Body hook = End(new(0, 10, 0)), load = End(new(3, 10, 0), hangs: true);
        var chain = Chain(hook, load);
        world.Step(900);
        // Six joints of 0.5 each make a rope of 3, so the load ends about 3 below the hook at 10.
        // The first piece of rope reaches from 10 to 9.5, with its middle at 9.75 and a length of
        // 0.5.
        Assert.InRange(load.Transform.Position.Y, 6.8f, 7.05f);
        Assert.Equal(0, load.Transform.Position.X, 0.3f);
        var rope = chain.Object.GetInChildren<PhysicsChainJointVisuals>()!.Transform;
        Assert.Equal(new Vector3(0, 9.75f, 0), rope.Position, static (a, b) => Vector3.Distance(a, b) < 0.1f);
        Assert.Equal(0.5f, rope.LocalScale.Z, 0.05f);

        // With the hook gone nothing holds the rope, and the load falls well below the 7 where it
        // hung.
        hook.Object.Destroy();
        world.Step(60);
        Assert.True(load.Transform.Position.Y < 4);
    }

    [Fact]
    public void Without_both_ends_there_is_no_chain()
    {
        // Chain builds a complete chain first, so the empty list at the end shows that Recalculate
        // clears the old parts even when it cannot build new ones.
        var chain = Chain(End(Vector3.Zero), End(Vector3.UnitX));
        chain._endBodyB = null;
        chain.Recalculate();
        Assert.Empty(chain.Object.Children);
    }
}
