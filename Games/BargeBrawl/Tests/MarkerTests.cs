/*
 * Tests that markers crowded at one edge of the screen are moved apart. It builds a canvas with
 * two compasses, one for enemies and one for swimmers, each with a SideBySide that has a rank and
 * two corners. After some steps it reads how far the Look inside each marker has been shifted,
 * since the marker itself keeps its own position.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Xunit;

public sealed class MarkerTests : IDisposable
{
    private const float Size = 90, Left = 96, Bottom = 150;

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Once the arrow to the last swimmer lay hidden below that to an enemy.</summary>
    [Fact]
    public void Arrows_that_point_the_same_way_stand_side_by_side_and_the_one_that_matters_most_keeps_its_place()
    {
        // Three markers stand on the left edge within 30 units, though each is 90 high; the last
        // enemy stands alone at the bottom.
        SceneObject[] swimmers = [Marker(Left, 700), Marker(Left, 720)], enemies = [Marker(Left, 690), Marker(500, Bottom)];
        // The swimmers are added last but have the lower rank, so it is rank and not order that
        // must decide who stays.
        var screen = new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), Compass(2, enemies), Compass(1, swimmers) };
        new Template(() => screen).Create();
        world.Step(120);
        // The height at which a marker is seen is its own position plus the shift of its Look,
        // sorted so that neighbours can be compared.
        float[] heights = [.. swimmers.Append(enemies[0])
            .Select(static marker => Look(marker).AnchoredPosition.Y + ((RectTransform)marker.Transform).AnchoredPosition.Y).Order()];
        // Exactly 0: the first swimmer must not move at all.
        Assert.Equal(0, Look(swimmers[0]).AnchoredPosition.Y);
        // With one at 700, the others could be seen at 605 and 795.
        Assert.True(heights[1] - heights[0] > Size && heights[2] - heights[1] > Size, string.Join(' ', heights));
        // Nothing is near this one, so it has no reason to move.
        Assert.Equal(0, Look(enemies[1]).AnchoredPosition.Length(), .01f);
    }

    /// <summary>
    /// Relies on Look being the first child that Marker adds.
    /// </summary>
    private static RectTransform Look(SceneObject marker) => (RectTransform)marker.Children[0].Transform;

    private static SceneObject Compass(int rank, SceneObject[] markers)
    {
        // The two corners are measured from opposite corners of the screen, hence the negative
        // offsets of the second. Both also go into the scene as objects below.
        RectTransform lowest = RectTransform.At(Anchor.BottomLeft, Anchor.Centre, Left, Bottom, 0, 0),
            highest = RectTransform.At(Anchor.TopRight, Anchor.Centre, -Left, -545, 0, 0);
        return new("Markers", RectTransform.Fill())
        {
            new SideBySide { Rank = rank, Lowest = lowest, Highest = highest }, new SceneObject("Corner", lowest),
            new SceneObject("Corner", highest), markers,
        };
    }

    private static SceneObject Marker(float x, float y)
    {
        var group = new CanvasGroup();
        return new("Marker", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, x, y, Size, Size))
        {
            group, new WaypointGuideCompassUITarget { _fadeGroup = group, _rotatingTransform = RectTransform.Fill() },
            new SceneObject("Look", RectTransform.Fill()),
        };
    }
}
