/*
 * Checks what Stage gathers into a DrawList: which renderers and particles are drawn, in which
 * pass, and how copies of a mesh are grouped. Put places a renderer before a camera at z = -10,
 * and Shown gathers anew and counts the copies of a mesh in one pass. The stage is reached through
 * Stage.Current, while the world made for the test holds the scene and the log. Later tests cover
 * light, failing visibles and memory.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class StageTests : IDisposable
{
    private static readonly Mesh Cube = Block("Cube"), Other = Block("Other");

    private readonly World world = new();
    private readonly DrawList list = new();
    private readonly Scene scene;

    public StageTests()
    {
        scene = world.Scenes.Create("Test");
        Stage.Current.Camera = new(new(0, 0, -10), Quaternion.Identity);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// A single triangle, but its corners span a box from -.5 to .5 on each axis, so it takes as
    /// much room as a unit cube.
    /// </summary>
    private static Mesh Block(string name) =>
        new(name, [new() { Position = new(-.5f) }, new() { Position = new(.5f) }, new() { Position = new(.5f, -.5f, 0) }], [0, 1, 2]);

    private MeshRenderer Put(Vector3 position, Mesh mesh, DrawPass pass = DrawPass.Airy, int layer = 0)
    {
        var renderer = new MeshRenderer { Mesh = mesh, Pass = pass };
        scene.Add(new SceneObject("Thing", position, layer: layer) { renderer });
        return renderer;
    }

    /// <summary>
    /// Gathers before it counts, so changes made since the last call are seen. A mesh may stand in
    /// several groups of a pass, hence the sum.
    /// </summary>
    private int Shown(Mesh mesh, DrawPass pass)
    {
        Stage.Current.Gather(list);
        return list.Groups.Where(group => group.Mesh == mesh && group.Pass == pass).Sum(group => group.Count);
    }

    [Fact]
    public void EqualMeshesFormOneGroupWhateverTheirColours()
    {
        Put(Vector3.Zero, Cube).Colour = 0xFF0000;
        Put(Vector3.UnitX, Cube).Colour = 0x00FF00;
        Put(Vector3.UnitY, Other);

        Stage.Current.Gather(list);

        Assert.Equal([2, 1], list.Groups.Select(group => group.Count));
        // Colours travel with the copies and not with the group, in the order in which the things
        // were added.
        Assert.Equal([0xFF0000, 0x00FF00], list.Groups[0].Copies.ToArray().Select(copy => copy.First));
    }

    /// <summary>
    /// At a height of 2.9 the block reaches down to 2.4 and still shows; at 3.8 its lowest corner
    /// is at 3.3, which is above the picture.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, true)]
    [InlineData(0, 0, -12, false)]       // behind the camera
    [InlineData(30, 0, 0, false)]
    [InlineData(0, 3.8f, 0, false)]
    [InlineData(0, 2.9f, 0, true)]       // its edge still shows
    [InlineData(0, 0, 400, false)]       // farther than the camera sees
    public void OnlyWhatTheCameraCanSeeIsDrawn(float x, float y, float z, bool isShown)
    {
        Put(new(x, y, z), Cube);

        Assert.Equal(isShown ? 1 : 0, Shown(Cube, DrawPass.Airy));
    }

    /// <summary>
    /// Two blocks at the same place above the picture: the solid one is kept, as its shadow may
    /// fall into view, and the airy one is dropped.
    /// </summary>
    [Fact]
    public void AThingAboveThePictureIsDrawnForItsShadow()
    {
        Put(new(0, 4.5f, 0), Cube, DrawPass.Solid);
        Put(new(0, 4.5f, 0), Cube);

        Assert.Equal(1, Shown(Cube, DrawPass.Solid));
        Assert.Equal(0, Shown(Cube, DrawPass.Airy));
    }

    /// <summary>Where the processor draws.</summary>
    [Theory]
    [InlineData(35, 1, 1)]
    [InlineData(150, 1, 0)]         // far behind the square that has shadows
    [InlineData(4000, 0, 0)]        // smaller than a pixel
    public void WhatNobodySeesCostsNothingWithoutAGraphicsCard(float away, int shown, int shadows)
    {
        list.CoarseFor = 960;
        // The far limit is moved out beyond 4000, so that the last case is dropped for its size
        // and not for its distance.
        Stage.Current.Camera = Stage.Current.Camera with { Far = 10000 };
        Put(new(0, 0, away), Cube, DrawPass.Solid);

        Assert.Equal((shown, shadows), (Shown(Cube, DrawPass.Solid), Shown(Cube, DrawPass.Shadow)));
    }

    [Fact]
    public void TheBendBringsThingsIntoThePictureAndOutOfIt()
    {
        Put(new(0, 20, 60), Cube);
        Assert.Equal(0, Shown(Cube, DrawPass.Airy));

        // The block is 60 from the pivot along z, so it sinks by 5 * 60 * 60 / 1000 = 18, from 20
        // to 2, and comes into the picture.
        CurvedWorld.Current = new(-5, 0, Vector3.Zero);      // 18 units lower there

        Assert.Equal(1, Shown(Cube, DrawPass.Airy));
    }

    [Fact]
    public void ObjectsThatAreOffGoneOrOfAnotherLayerAreNotDrawn()
    {
        var off = Put(Vector3.Zero, Cube);
        var gone = Put(Vector3.Zero, Cube);
        Put(Vector3.Zero, Cube, layer: ModelView.UiLayer);
        // The third block is on the layer of the screens' models and is not counted from the
        // start.
        Assert.Equal(2, Shown(Cube, DrawPass.Airy));

        off.Enabled = false;
        gone.Object.DestroyNow();

        Assert.Equal(0, Shown(Cube, DrawPass.Airy));
    }

    /// <summary>
    /// Setting a colour on a renderer gives it a look of its own. The other one still reads the
    /// shared material and follows its later change.
    /// </summary>
    [Fact]
    public void AnOwnColourLeavesTheSharedMaterialAlone()
    {
        var shared = new Material("Shared") { Colour = 0x112233 };
        MeshRenderer one = Put(Vector3.Zero, Cube), two = Put(Vector3.Zero, Cube);
        one.SharedMaterial = two.SharedMaterial = shared;

        one.Colour = 0xFFFFFF;
        shared.Colour = 0x445566;

        Assert.Equal((Rgba)0xFFFFFF, one.Colour);
        Assert.Equal((Rgba)0x445566, two.Colour);
    }

    /// <summary>
    /// Half opacity moves the thing from the solid pass to the clear one, and the outline adds a
    /// copy in a pass of its own.
    /// </summary>
    [Fact]
    public void FadedThingsLeaveTheSolidOnesAndOutlinesComeOnTop()
    {
        var thing = Put(Vector3.Zero, Cube, DrawPass.Solid);
        thing.Opacity = .5f;
        thing.OutlineWidth = 4;

        Assert.Equal((0, 1, 1), (Shown(Cube, DrawPass.Solid), Shown(Cube, DrawPass.Clear), Shown(Cube, DrawPass.Outline)));
    }

    /// <summary>
    /// One mirrored axis turns a triangle's corners the other way round, so its outside would face
    /// inwards; two mirrored axes amount to a turn and cancel out.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(-1, 1)]
    [InlineData(-1, -1)]
    public void MirroredThingsShowTheirOutsideToo(float x, float z)
    {
        Put(Vector3.Zero, Cube).Transform.LocalScale = new(x, 1, z);
        Stage.Current.Gather(list);

        // The mesh is taken from the group and not assumed to be Cube, since a mirrored thing may
        // be drawn with another one.
        var (shown, copy) = (list.Groups[0].Mesh, list.Groups[0].Copies[0]);
        Vector3 Corner(Mesh mesh, int i) => mesh.Vertices[mesh.Indices[i]].Position;
        // Applies the copy's three rows to a corner as the drawing would; the 1 as fourth part
        // brings in the position held in W.
        Vector3 Drawn(int i) => new(
            Vector4.Dot(copy.Row0, new(Corner(shown, i), 1)), Vector4.Dot(copy.Row1, new(Corner(shown, i), 1)),
            Vector4.Dot(copy.Row2, new(Corner(shown, i), 1)));
        static Vector3 Facing(Vector3 a, Vector3 b, Vector3 c) => Vector3.Cross(b - a, c - a);

        // The cube's triangle faces (.5, .5, -1), so mirrored along x its outside is (-.5, .5,
        // -1). Its mirrored corners in the old order would face (.5, -.5, 1), just the opposite,
        // and the product below would be -1.5.
        var outside = Facing(Corner(Cube, 0), Corner(Cube, 1), Corner(Cube, 2)) * new Vector3(x, 1, z);
        Assert.True(Vector3.Dot(outside, Facing(Drawn(0), Drawn(1), Drawn(2))) > 0);
    }

    [Fact]
    public void HalfClearParticlesLeaveTheSolidOnes()
    {
        var smoke = new Particles { Style = new() { Mesh = Cube } };
        scene.Add(new SceneObject("Smoke") { smoke });
        smoke.Emit(2, 0xFFFFFF);
        smoke.Emit(3, new Rgba(255, 255, 255, 100));

        // The alpha of each particle decides: the two full ones stay in the style's pass, and the
        // three with alpha 100 go to the clear one.
        Assert.Equal((2, 3), (Shown(Cube, DrawPass.Airy), Shown(Cube, DrawPass.Clear)));
    }

    [Fact]
    public void BurstsThatFollowEachOtherFlyDifferentWays()
    {
        var style = new ParticleStyle { Mesh = Cube, Radius = 1 };
        for (int i = 0; i < 2; i++) scene.Add(new SceneObject("Burst") { new Particles { Style = style, Burst = 1 } });
        world.Step();
        Stage.Current.Gather(list);

        var sparks = list.Groups.Single(static group => group.Mesh == Cube && group.Count == 2);
        // W of the first row is the x position. Two emitters of the same style that start in the
        // same frame must not repeat each other's throw.
        Assert.NotEqual(sparks.Copies[0].Row0.W, sparks.Copies[1].Row0.W);
    }

    /// <summary>
    /// The model on the screens' layer stays throughout and must not keep the stage from being
    /// empty. Once it has been empty, the light is worked out anew from the camera, so a turned
    /// camera gives another direction.
    /// </summary>
    [Fact]
    public void ModelsOfScreensBringNoSkyAndNoLightOfTheLastGame()
    {
        Put(Vector3.Zero, Other, layer: ModelView.UiLayer);
        var thing = Put(Vector3.Zero, Cube);
        Stage.Current.Gather(list);
        Assert.False(Stage.Current.IsEmpty);
        var light = Stage.Current.Mood.ToSun(Stage.Current.Camera);

        thing.Object.DestroyNow();
        Stage.Current.Gather(list);
        Assert.True(Stage.Current.IsEmpty);

        Stage.Current.Camera = CameraPose.Orbit(Vector3.Zero, 120, 30, 10);
        Assert.NotEqual(light, Stage.Current.Mood.ToSun(Stage.Current.Camera));
    }

    private sealed class Broken : Visible
    {
        protected internal override void Draw(DrawList list) => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void WhatCannotBeDrawnIsReportedOnceAndHidesNothingElse()
    {
        Put(Vector3.Zero, Cube);
        // Added between two sound blocks, so an error that ended the gathering would lose the
        // second one.
        scene.Add(new SceneObject("Broken") { new Broken() });
        Put(Vector3.Zero, Cube);

        Assert.Equal(2, Shown(Cube, DrawPass.Airy));
        Assert.Equal(2, Shown(Cube, DrawPass.Airy));

        // Two gathers met the same failure, but the log holds one error.
        Assert.Equal(1, world.Log.Errors);
    }

    [Fact]
    public void APictureOfManyThingsLeavesNoGarbage()
    {
        for (int i = 0; i < 500; i++) Put(new(i % 5 - 2, i % 3, i * .1f), i % 2 == 0 ? Cube : Other, DrawPass.Solid);
        scene.Add(new SceneObject("Sparks")
        {
            new Particles { Style = new() { Mesh = Cube, Life = 100 }, Burst = 50 }, new ContactShade(), new Trail(),
        });
        scene.Add(WorldPanel.WithText("Text", new Label("Level 12", TextStyle.Plain(42, 0xFFFFFF))));
        // A few rounds first, so that lists can grow to their size and things made on first use
        // exist before the counting starts.
        for (int i = 0; i < 3; i++)
        {
            world.Step();
            Stage.Current.Gather(list);
        }

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++) Stage.Current.Gather(list);

        // Counts what this thread allocates in ten gathers, garbage or not, so a single small
        // object fails the test.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Shows that the gathers had plenty to do, as an empty picture would cost nothing either.
        Assert.True(list.Groups.Sum(group => group.Count) > 400);
    }
}
