/*
 * Gives a falling box a NaN velocity and checks that it keeps a usable position, falls on
 * afterwards and leaves exactly one log entry, which is why there is no check for an empty log
 * here.
 */
namespace Quandrel.Tests.Runtime.Physics;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class SqueezedBodyTests
{
    [Fact]
    public void Who_is_squeezed_beyond_all_numbers_stays_in_the_world_and_moves_again()
    {
        using var world = new World();
        var body = new Body();
        var box = new SceneObject("Box", new Vector3(0, 9, 0)) { new BoxCollider(), body };
        Scenes.Active.Add(box);
        world.Step(5);
        body.Velocity = new(float.NaN, 0, 0);
        world.Step(3);
        float height = box.Transform.Position.Y;
        // The upper bound is the starting height. A NaN position would fail this check too, as it
        // lies in no range.
        Assert.InRange(height, 5, 9);
        world.Step(30);
        Assert.InRange(box.Transform.Position.Y, 0, height - .1f);
        Assert.Single(world.Log.Entries);
    }
}
