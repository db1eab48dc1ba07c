/*
 * Checks that a StickTo tag on a canvas stands where its target in the 3D scene is seen. The
 * constructor builds a 540 x 960 view with a camera, a target and a tag nested in a panel. The
 * tests then move or destroy the target, step the world and read the tag's position through Place.
 * The tag aims one unit above its target, so expected points carry that offset too.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class StickToTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject camera = new("Camera", position: new(0, 0, -10)) { new OutputCamera() };
    private readonly SceneObject walker = new("Walker");
    private readonly StickTo tag = new() { Offset = Vector3.UnitY };

    public StickToTests()
    {
        GameView.Resize(540, 960);
        tag.Target = walker.Transform;
        Scenes.Active.Add(camera);
        Scenes.Active.Add(walker);
        // The panel stands off-centre and the tag hangs from its top right corner, so a place
        // worked out without regard to the parents would come out wrong.
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas(),
            new SceneObject("Panel", RectTransform.At(Anchor.BottomLeft, 70, 30, 400, 300))
            {
                new SceneObject("Tag", RectTransform.At(Anchor.TopRight, 0, 0, 80, 40)) { tag },
            },
        });
    }

    public void Dispose() => world.Dispose();

    private Vector2 Place => new(tag.Transform.Position.X, tag.Transform.Position.Y);

    [Fact]
    public void It_stands_where_its_place_is_drawn_in_the_same_frame()
    {
        CurvedWorld.Current = new(-30, 0, new(0, 0, -10));
        foreach (var (at, from) in ((Vector3, Vector3)[])[(new(1, 0, 4), new(0, 2, -10)), (new(-2, 1, 9), new(1, 0, -12))])
        {
            (walker.Transform.Position, camera.Transform.Position) = (at, from);
            // A single step after both have moved: a tag placed by the last frame's camera would
            // miss the point.
            world.Step();
            var seen = Stage.Current.CurvedScreenPoint(at + Vector3.UnitY);
            Assert.Equal(seen.X, Place.X, .01f);
            Assert.Equal(seen.Y, Place.Y, .01f);
        }
    }

    [Fact]
    public void What_lies_behind_the_camera_is_not_seen()
    {
        walker.Transform.Position = new(0, 0, -20);
        world.Step();
        Assert.False(new Rect(0, 0, GameView.Width, GameView.Height).Contains(Place));

        Assert.False(((RectTransform)tag.Transform).PlaceOver(walker.Transform.Position));
    }

    /// <summary>
    /// At a height of -1 the tag's offset of 1 puts the aimed point at 0, exactly behind the
    /// camera, where no direction is given.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 0, 500, null)]
    [InlineData(-50, 0, -20, 40, null)]     // behind, to the left
    [InlineData(0, 50, -20, 270, 920f)]
    [InlineData(0, -1, -20, 270, 40f)]       // right behind: the lower edge
    public void It_can_be_kept_in_view(float x, float y, float z, float seenX, float? seenY)
    {
        tag.KeptFromEdge = 80;
        walker.Transform.Position = new(x, y, z);
        world.Step();
        Assert.Equal(seenX, Place.X, .01f);
        if (seenY is { } height) Assert.Equal(height, Place.Y, .01f);
        else Assert.InRange(Place.Y, 40, 920);
    }

    [Fact]
    public void It_stays_when_its_target_is_destroyed()
    {
        walker.Destroy();
        world.Step();
        var last = Place;
        // If the tag still followed, this move of the camera would shift it.
        camera.Transform.Position = new(3, 0, -10);
        world.Step();
        Assert.Equal(last, Place);
    }
}
