/*
 * Checks the arrow that leads a walker to a place, which must show only while that place is out of
 * the picture. The camera hangs 20 above the walker and looks straight down, so X and Z alone
 * decide what is seen.
 */
namespace Quandrel.Tests.Shared.Hints;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class WayOutTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void It_leads_only_to_what_lies_outside_of_the_picture()
    {
        GameView.Resize(540, 960);
        SceneObject walker = new("Walker"), way;
        Vector3? place = new Vector3(40, 0, 0);
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, 20, 0), new(90, 0, 0)) { new OutputCamera() });
        Scenes.Active.Add(walker);
        Scenes.Active.Add(way = new("Way") { new WayOut { Walker = walker.Transform, Place = () => place } });
        world.Step(60);
        var arrow = way.Find("Arrow")!;
        Assert.True(arrow.IsActive);
        // From the origin to (40, 0, 0) is straight along X; rounding takes out small remainders.
        Assert.Equal((1, 0), (MathF.Round(arrow.Transform.Forward.X, 2), MathF.Round(arrow.Transform.Forward.Z, 2)));
        // Hidden for a place in view and for no place at all.
        foreach (var seen in (Vector3?[])[new(2, 0, 1), null])
        {
            place = seen;
            world.Step(60);
            Assert.False(arrow.IsActive);
            // Brings the arrow back in between, so that each hiding is a real change.
            place = new(0, 0, -40);
            world.Step(60);
            Assert.True(arrow.IsActive);
        }

        // Nine units aside is too far for the narrow view, but not for the wide one below.
        place = new(9, 0, 0);
        world.Step(60);
        Assert.True(arrow.IsActive);
        GameView.Resize(540, 960, beside: 900);      // a wide window shows that, too
        world.Step(60);
        Assert.False(arrow.IsActive);
    }
}
