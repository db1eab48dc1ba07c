/*
 * Walks the older player over a floor with the stick, the turning area and the keyboard, and
 * measures where he gets to. The constructor builds the whole scene and runs it for 30 steps, so
 * that tests begin with everything at rest. Hands press, drag and hold keys, and each input needs
 * steps before it shows. Disposing fails on logged errors.
 */
namespace Quandrel.Tests.Shared.Legacy;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class OlderPlayerTests : IDisposable
{
    private readonly World world = new() { Random = new Random(4) };
    private readonly SceneObject look = OlderPlayer.Look();
    private readonly SceneObject player;

    public OlderPlayerTests()
    {
        // Set before the scene is built; the drags in the tests are given in pixels of this view.
        GameView.Resize(1080, 1920);
        player = OlderPlayer.Build(look: look.Require<CharacterVisuals>());
        SceneObject[] all = [OlderPlayer.Camera(), OlderPlayer.Stick(share: .5f), OlderPlayer.TurningArea(), Floor(0, 0, 30), look, player];
        foreach (var one in all) Scenes.Active.Add(one);
        world.Step(30);
    }

    private Vector3 Place => player.Transform.Position;

    public void Dispose()
    {
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Fact]
    public void Walks_where_the_stick_points_as_the_camera_sees_it()
    {
        Drag(new(300, 500), new(420, 500));
        Assert.Equal((Vector2.UnitX, 90), (Joysticks.Instance!.Move.Direction, (int)MathF.Round(player.Transform.Angles.Y)));
        // The first 60 steps bring him up to speed; only the second 60 are measured, and 5 units
        // are expected.
        world.Step(60);
        float way = Place.X;
        world.Step(60);
        Assert.Equal(5, Place.X - way, .1f);
        Assert.True(look.Require<CharacterVisuals>().animator!.IsOn("moving"));
        Input.Hands.Release();
        world.Step(30);
        way = Place.X;
        world.Step(30);
        Assert.Equal(way, Place.X, .01f);

        // The stick takes half the width, so a drag that begins at 800 of 1080 pixels turns the
        // camera instead.
        Drag(new(800, 500), new(800 - 600, 500));     // 90 degrees to the left
        Input.Hands.Release();
        world.Step(120);
        Input.Hands.Hold(Key.W);
        world.Step(60);
        // A quarter turn to the left makes "forward" point along negative X, which is 270 degrees.
        Assert.Equal(270, player.Transform.Angles.Y, 1f);
        // The camera stays behind him: 17 times the cosine of 40 degrees is about 13 units.
        Assert.Equal(Place.X, Stage.Current.Camera.Position.X - 17 * MathF.Cos(MathF.PI * 40 / 180), 1.5f);
        Input.Hands.Lift(Key.W);
        world.Step(2);
        Assert.Equal(Vector2.Zero, Joysticks.Instance.Move.Direction);
    }

    [Fact]
    public void Steps_onto_what_can_be_climbed_and_remembers_where_he_stood()
    {
        // The ledge begins at 5 units ahead and ends at 7. At 5 units in 60 steps, 75 steps bring
        // him to about 6, on top of it.
        var ledge = Floor(.6f, 6, 2);
        ledge.Tag = "Climbable";
        Scenes.Active.Add(ledge);
        Input.Hands.Hold(Key.W);
        world.Step(75);
        Assert.Equal(.6f, Place.Y, .05f);
        Input.Hands.Lift(Key.W);
        world.Step(60);
        var safe = Place;
        int falls = 0;
        var ground = player.Require<PlayerGroundDetection>();
        ground.OnFallingOff += _ => falls++;
        // Far outside the floor, which ends at 15, and already below it, so nothing can catch him.
        player.Transform.Position = new(40, -3, 0);
        world.Step(30);
        Assert.True(falls > 0);
        ground.ResetToLastSafePosition();
        world.Step();
        Assert.Equal(safe.Z, Place.Z, .1f);
    }

    [Fact]
    public void Takes_no_wall_for_a_ledge_because_of_its_foot()
    {
        // Each block is one unit high, so the second stands on the first. Together they are a wall
        // up to 1.6, although the lower one alone could be climbed.
        foreach (float top in (float[])[.6f, 1.6f])
        {
            var stone = Floor(top, 6, 2);
            stone.Tag = "Climbable";
            Scenes.Active.Add(stone);
        }

        Input.Hands.Hold(Key.W);
        world.Step(75);
        Assert.Equal(0, Place.Y, .05f);
    }

    /// <summary>
    /// Leaves the finger down, so that the stick stays deflected; the caller has to release it.
    /// </summary>
    private void Drag(Vector2 from, Vector2 to)
    {
        Input.Hands.Press(from);
        world.Step(2);
        Input.Hands.Move(to);
        world.Step(2);
    }

    /// <summary>
    /// The height is that of the top: the box is one unit high and its centre lies half a unit
    /// lower.
    /// </summary>
    private static SceneObject Floor(float height, float ahead, float size) => new("Floor", new Vector3(0, height - .5f, ahead), layer: Layers.Ground)
    {
        new BoxCollider { Size = new(size, 1, size) },
    };
}
