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

        var seen = Stage.Current.CurvedScreenPoint(place);
        Assert.Equal(seen.X, shape.Place.X, 1f);
        Assert.Equal(GameView.Height - seen.Y, shape.Place.Y, 1f);
    }

    [Fact]
    public void OneThatFacesTheCameraIsUprightAndOfItsSizeInTheWorld()
    {
        Put(0xFF0000, Vector3.Zero);

        var axes = Assert.Single(Shapes()).Axes;

        float pixels = 1 / Stage.Current.Camera.UnitsPerPixel(20, GameView.Height) / WorldPanel.UnitsPerMetre;
        Assert.Equal(new Vector4(pixels, 0, 0, pixels), axes, (a, b) => (a - b).Length() < pixels * .01f);
    }

    [Fact]
    public void TextOnTheGroundReadsFromLeftToRightAndNotMirrored()
    {
        Put(0xFF0000, Vector3.Zero, new(90, 20, 0), facesCamera: false);

        var axes = Assert.Single(Shapes()).Axes;

        Assert.True(axes.X > 0 && axes.W > 0 && axes.X * axes.W - axes.Y * axes.Z > 0);
    }

    [Fact]
    public void FartherPanelsAreDrawnFirst()
    {
        Put(0xFF0000, new(0, 0, -3));
        Put(0x00FF00, new(0, 0, 5));

        Assert.Equal([0x00FF00, 0xFF0000], Shapes().Select(shape => shape.A));
    }

    private WorldPanel PutBeside(Vector2 offset, Vector3 position, Vector3 angles = default, bool facesCamera = true)
    {
        var panel = new WorldPanel { FacesCamera = facesCamera };
        scene.Add(new SceneObject("Panel", position, angles)
        {
            panel,
            new SceneObject("Beside", RectTransform.At(Anchor.Centre, offset.X, offset.Y, 200, 100)) { new Image() },
        });
        return panel;
    }

    [Fact]
    public void WhatStandsHighAboveItsPlaceIsSeenWhileThePlaceIsOutOfThePicture()
    {
        Stage.Current.Camera = new(new(0, 0, -20), Quaternion.Identity);
        PutBeside(new(0, 800), new(0, -8, 0));

        Assert.Single(Shapes());
    }

    [Fact]
    public void TheGroundHidesNothingThatLiesOnIt()
    {
        var panel = PutBeside(new(0, -200), Vector3.Zero, new(90, 20, 0), facesCamera: false);
        Shapes();

        var camera = Stage.Current.Camera;
        var ground = Vector4.Transform(new Vector4(panel.Transform.ToWorld(new(0, -2.5f, 0)), 1), camera.View * camera.Projection(GameView.Width / GameView.Height));

        Assert.True(panel.Depth < ground.Z / ground.W);
    }
}
