/*
 * Tests the climber without the real alley: two walls, a camera rig and a body are put together by
 * hand, so that heights and times can be reckoned in advance. Leap taps and then lets the world
 * run long enough for him to land and slide a little. He begins at the left wall at height 3, with
 * the rig at 5.
 */
namespace Quandrel.Tests.Games.WallJumper;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class WallJumperTests : IDisposable
{
    private const float Hold = 1.5f;

    private readonly World world = new();
    private readonly SceneObject camera = new("Camera Rig", new Vector3(0, 5, 0));
    private readonly Coat coat = new();
    private readonly global::WallJumper jumper;

    public WallJumperTests()
    {
        // Kinematic from the start, because he begins clinging; Jump frees the body and Cling
        // holds it again.
        var body = new Body { IsKinematic = true, Locked = Axes.Turn | Axes.MoveZ };
        var point = new SceneObject("Point", new Vector3(Hold, 0, 0));
        jumper = new()
        {
            _jumpForce = new(6, 7, 0), _rb = body, _wallPoint = point.Transform, _camereParent = camera.Transform, _characterRend = coat,
            _jumpEffect = new(static () => new("Puff")),
        };
        SceneObject[] all =
        [
            camera, point, new("Jumper", new Vector3(-Hold, 3, 0)) { jumper, body, new BoxCollider { Size = new(.6f) }, coat }, Wall(-1), Wall(1),
        ];
        foreach (var one in all) Scenes.Active.Add(one);
    }

    private Vector3 Place => jumper.Transform.Position;

    public void Dispose()
    {
        // Stricter than a look for errors: any entry in the log fails the test.
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    [Fact]
    public void Slides_leaps_to_the_other_wall_and_back_and_only_a_higher_landing_lifts_the_camera()
    {
        // Sixty frames are one second, and at a slide of 1 per second he sinks from 3 to 2.
        world.Step(60);
        Assert.Equal(2, Place.Y, .05f);
        Leap();
        Assert.Equal((true, false, Hold), (jumper.IsClinging, jumper.IsFromLeft, Place.X));
        Assert.InRange(Place.Y, 3, 4.9f);
        // He landed below 5, where the rig is, so it must not move. Seventy frames outlast its
        // tween of one second, which would have shown by then.
        world.Step(70);
        Assert.Equal(5, camera.Transform.Position.Y);

        Leap();
        Leap();
        float height = Place.Y;
        Assert.Equal((true, false), (jumper.IsClinging, jumper.IsFromLeft));
        Assert.True(height > 5);
        world.Step(70);
        // The rig went to the height at which he landed, while Place was read after he had slid on
        // a little; hence the room above it.
        Assert.InRange(camera.Transform.Position.Y, height, height + .6f);
    }

    [Fact]
    public void Who_hits_an_obstacle_turns_red_and_never_clings_again()
    {
        var obstacle = new SceneObject("Obstacle", new Vector3(0, 3, 0), tag: "Obstacle")
        {
            new Obstacle(), new BoxCollider { Size = new(.5f, 3, 1) }
        };
        Scenes.Active.Add(obstacle);
        // Half of the obstacle's three seconds, so it has done half of its 2 units: from 3 to 4.
        world.Step(90);
        Assert.Equal(4, obstacle.Transform.Position.Y, .05f);
        Leap();
        Assert.Equal((false, false, (byte)255), (jumper.IsAlive, jumper.IsClinging, coat.Cover.R));
        // With the obstacle gone, a push to the right brings him to the other wall. Only the
        // collision stops him there, so his place is rounded, and he falls on instead of clinging.
        obstacle.Destroy();
        world.Step();
        jumper._rb.Velocity = new(6, 0, 0);
        world.Step(60);
        Assert.Equal((Hold, false), (MathF.Round(Place.X, 1), jumper.IsClinging));
        Assert.True(Place.Y < 0);
    }

    private void Leap()
    {
        Tap();
        world.Step(50);
    }

    private void Tap()
    {
        Input.Hands.Press(new(100, 100));
        world.Step();
        Input.Hands.Release();
    }

    /// <summary>
    /// The inner face lies at 1.5 + .8 - .5 = 1.8. His box reaches .3 to each side, so he touches
    /// it at 1.5, just where Cling puts him.
    /// </summary>
    private static SceneObject Wall(int side) =>
        new("Wall", new Vector3(side * (Hold + .8f), 0, 0), tag: "Wall") { new BoxCollider { Size = new(1, 100, 4) } };
}
