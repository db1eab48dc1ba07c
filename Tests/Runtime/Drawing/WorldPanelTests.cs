/*
 * Places panels in a scene, lets Stage.Current gather them into a DrawList and inspects the
 * resulting PanelShapes. Put adds a panel and Shapes does the gathering, so a test sets the camera
 * and the curve of the world before it calls Shapes. Expected places and sizes are worked out from
 * the same stage and camera, not written down as fixed pixels.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class WorldPanelTests : IDisposable
{
    private readonly World world = new();
    private readonly DrawList list = new();
    private readonly Scene scene;

    public WorldPanelTests()
    {
        scene = world.Scenes.Create("Test");
        Stage.Current.Camera = CameraPose.Orbit(Vector3.Zero, 20, 40, 20);
    }

    public void Dispose() => world.Dispose();

    private void Put(Rgba colour, Vector3 position, Vector3 angles = default, bool facesCamera = true) =>
        scene.Add(WorldPanel.With("Panel", new Image { Colour = colour }, new(100, 50), position, angles, facesCamera));

    private ShapeInstance[] Shapes()
    {
        Stage.Current.Gather(list);
        return list.PanelShapes.Items.ToArray();
    }

    [Fact]
    public void APanelIsDrawnWhereTheBentWorldShowsItsPlace()
    {
        var place = new Vector3(2, 1, 3);
        CurvedWorld.Current = new(-40, 0, Vector3.Zero);
        Put(0xFF0000, place);

        var shape = Assert.Single(Shapes());

        // ScreenPoint values and shape places count Y from opposite edges, hence the subtraction
        // from the height.
        var seen = Stage.Current.CurvedScreenPoint(place);
        Assert.Equal(seen.X, shape.Place.X, 1f);
        Assert.Equal(GameView.Height - seen.Y, shape.Place.Y, 1f);
    }

    [Fact]
    public void OneThatFacesTheCameraIsUprightAndOfItsSizeInTheWorld()
    {
        Put(0xFF0000, Vector3.Zero);

        var axes = Assert.Single(Shapes()).Axes;

        // UnitsPerPixel at distance 20 is inverted to pixels per metre, then divided by
        // UnitsPerMetre to get the pixels of one panel unit.
        float pixels = 1 / Stage.Current.Camera.UnitsPerPixel(20, GameView.Height) / WorldPanel.UnitsPerMetre;
        Assert.Equal(new Vector4(pixels, 0, 0, pixels), axes, (a, b) => (a - b).Length() < pixels * .01f);
    }

    [Fact]
    public void TextOnTheGroundReadsFromLeftToRightAndNotMirrored()
    {
        Put(0xFF0000, Vector3.Zero, new(90, 20, 0), facesCamera: false);

        var axes = Assert.Single(Shapes()).Axes;

        // Read as a 2 x 2 matrix, the axes have a positive determinant when nothing is mirrored;
        // positive X and W also rule out a half turn.
        Assert.True(axes.X > 0 && axes.W > 0 && axes.X * axes.W - axes.Y * axes.Z > 0);
    }

    [Fact]
    public void FartherPanelsAreDrawnFirst()
    {
        Put(0xFF0000, new(0, 0, -3));
        Put(0x00FF00, new(0, 0, 5));

        Assert.Equal([0x00FF00, 0xFF0000], Shapes().Select(shape => shape.A));
    }

    [Fact]
    public void WhatStandsHighAboveItsPlaceIsSeenWhileThePlaceIsOutOfThePicture()
    {
        Stage.Current.Camera = new(new(0, 0, -20), Quaternion.Identity);
        // The one Image sits 800 units above the panel's centre, so a shape appears only if
        // visibility does not hang on the panel's place alone.
        scene.Add(new SceneObject("Panel", new Vector3(0, -8, 0))
        {
            new WorldPanel(),
            new SceneObject("Above", RectTransform.At(Anchor.Centre, 0, 800, 200, 100)) { new Image() },
        });

        Assert.Single(Shapes());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]        // without perspective
    public void APriceOnTheGroundHidesNobodyWhoStandsOnItAndIsNotHiddenByTheGround(float height)
    {
        Stage.Current.Camera = Stage.Current.Camera with { Height = height };
        scene.Add(WorldPanel.With("Price", new Image(), new(300, 300), angles: new(90, 0, 0), facesCamera: false));
        // Called for its effect: it fills the list whose masks IsBeforePanels reads.
        Shapes();

        for (int i = 0; i < 9; i++)
        {
            // A grid of nine points from -1.4 to 1.4; i = 5 gives (1.4, 0, 0).
            var ground = new Vector3(i % 3 - 1, 0, i / 3 - 1) * 1.4f;
            Assert.True(IsBeforePanels(ground + new Vector3(0, .2f, 0)), $"someone at {ground} is hidden");
            Assert.False(IsBeforePanels(ground), $"the ground at {ground} hides the price");
        }
    }

    private bool IsBeforePanels(Vector3 point)
    {
        var clip = Vector4.Transform(
            new Vector4(point, 1), Stage.Current.Camera.View * Stage.Current.Camera.Projection(GameView.Width / GameView.Height));
        var pixel = Stage.Current.ScreenPoint(point);
        // This mask entry holds a plane, from which the panel's depth at a pixel is X * x + Y * y
        // + Z. A smaller depth is nearer.
        var depth = list.PanelShapes.Masks(0)[2 * ShapeBatch.MaskLength - 1];
        return clip.Z / clip.W < depth.X * pixel.X + depth.Y * (GameView.Height - pixel.Y) + depth.Z;
    }
}
