/*
 * Checks how a capsule driven by velocity moves over tiles, steps, slopes and triangles, along
 * walls and up a step. A test builds its ground from Box, Tiles or Hills, adds a Figure at the
 * origin, lets it settle for some frames and then compares its position from frame to frame. The
 * nested Walker sets the velocity in each physics step. Frames count as 1/60 of a second, so a way
 * per frame times 60 is a speed.
 */
namespace Quandrel.Tests.Runtime.Physics;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

/// <summary>A figure that walks as the player's does: its velocity is set in every step, and it is held down on the ground.</summary>
public sealed class WalkTests : IDisposable
{
    private const float Speed = 5;
    private readonly World world = new();

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    private sealed class Walker : Component
    {
        public Vector3 Direction;

        protected override void OnPhysicsStep()
        {
            var body = Get<Body>()!;
            // Adding the difference to the current velocity leaves exactly Direction * Speed,
            // which also removes what gravity or a contact added.
            body.AddVelocity(Direction * Speed - body.Velocity);
            // Presses a moving figure down so that it follows falling ground. A standing one gets
            // no push, which could make it creep down a slope.
            if (Direction != Vector3.Zero) body.AddVelocity(new(0, -5, 0));
        }
    }

    /// <summary>
    /// The direction must not be zero, since normalizing it would give NaN; a test that wants a
    /// standing figure sets Direction to zero afterwards. The capsule's centre is half its height
    /// up, so Position is the point between the feet.
    /// </summary>
    private static Transform Figure(Vector3 direction)
    {
        var figure = new SceneObject("Figure", layer: Layers.Player)
        {
            new CapsuleCollider { Radius = 0.4f, Height = 1.8f, Centre = new(0, 0.9f, 0) },
            new Body { Locked = Axes.Turn },
            new Walker { Direction = Vector3.Normalize(direction) },
        };
        Scenes.Active.Add(figure);
        return figure.Transform;
    }

    private static void Box(Vector3 at, Vector3 size, Vector3 angles = default) =>
        Scenes.Active.Add(new SceneObject("Box", at, angles) { new BoxCollider { Size = size } });

    private static void Tiles(Func<int, float> height)
    {
        // Twelve tiles along x, from -1 to 10, in five rows along z, from -2 to 2. Half a unit is
        // taken off because height means the top of a tile, not its centre.
        for (int i = 0; i < 60; i++) Box(new(i % 12 - 1, height(i % 12 - 1) - 0.5f, i / 12 - 2), Vector3.One);
    }

    private static Mesh Hills()
    {
        const int side = 12;
        var vertices = new Vertex[side * side];
        var indices = new List<int>();
        for (int i = 0; i < vertices.Length; i++)
        {
            int x = i % side, z = i / side;
            vertices[i].Position = new(x - 2, MathF.Sin(x - 2) * 0.4f, z - 6);
            vertices[i].Normal = Vector3.UnitY;
            // The last column and the last row start no cell, which leaves 11 by 11 cells of two
            // triangles each.
            if (x + 1 < side && z + 1 < side) indices.AddRange([i, i + 1, i + side, i + 1, i + side, i + side + 1]);
        }

        return new("Hills", vertices, [.. indices]);
    }

    /// <summary>
    /// Each ground has to lie near height 0 at the origin, where the figure starts. The actions
    /// delay the building until the test runs in its own world.
    /// </summary>
    public static TheoryData<string, Action> Grounds => new()
    {
        { "a tile a cell", () => Tiles(_ => 0) },
        { "tiles with lips of 2 cm", () => Tiles(x => x % 2 * 0.02f) },
        { "stairs of 10 cm", () => Tiles(x => x * 0.1f) },
        { "stairs down", () => Tiles(x => x * -0.1f) },
        { "a slope up", () => Box(new(0, -0.5f, 0), new(40, 1, 10), new(0, 0, 20)) },
        { "a slope down", () => Box(new(0, -0.5f, 0), new(40, 1, 10), new(0, 0, -20)) },
        { "hills of triangles", () => Scenes.Active.Add(new SceneObject("Hills") { new MeshCollider { Mesh = Hills(), Convex = false } }) },
    };

    [Theory]
    [MemberData(nameof(Grounds))]
    public void Walks_at_its_exact_speed_in_every_frame_over(string ground, Action build)
    {
        build();
        var figure = Figure(new(1, 0, 0.2f));
        world.Step(15);
        var last = figure.Position;
        for (int i = 0; i < 80; i++)
        {
            world.Step();
            var way = figure.Position - last;
            // Only x and z count, so climbing doesn't hide lost speed; 1 percent of 5 allows an
            // error of 0.05.
            Assert.True(MathF.Abs(new Vector2(way.X, way.Z).Length() * 60 - Speed) < 0.01f * Speed, $"{ground}: {way * 60} at {figure.Position}");
            // The walker's push down is 5, so 5.5 leaves room for that but not for a hop off an
            // edge.
            Assert.True(MathF.Abs(way.Y * 60) < 5.5f, $"{ground}: jumps {way.Y} at {figure.Position}");
            last = figure.Position;
        }

        // The ray starts one unit above the feet and skips the figure's own layer. A distance near
        // 1 means that it still stands on the ground.
        Assert.True(Physics.Raycast(last + Vector3.UnitY, -Vector3.UnitY, out var below, layers: ~Layers.Mask(Layers.Player)));
        Assert.InRange(below.Distance, 0.9f, 1.15f);
    }

    [Theory]
    [InlineData(1, 0, 5)]
    [InlineData(1, 1, 3.5355f)]     // what leads into the wall is lost, the rest is kept
    public void Glides_along_a_wall_of_many_pieces(float x, float z, float expected)
    {
        Box(new(0, -0.5f, 0), new(40, 1, 10));
        // The near face of the wall is at z = 0.4, just the radius of the capsule, so the figure
        // touches it from the start and passes a joint at each unit.
        for (int i = -2; i < 12; i++) Box(new(i, 1, 0.9f), new(1, 3, 1));
        var figure = Figure(new(x, 0, z));
        world.Step(15);
        var last = figure.Position;
        for (int i = 0; i < 80; i++)
        {
            world.Step();
            // For the diagonal, 5 divided by the root of 2 is 3.5355. Checking each frame shows a
            // snag at a joint that an average would hide.
            Assert.Equal(expected, (figure.Position.X - last.X) * 60, 0.01f * expected);
            last = figure.Position;
        }
    }

    [Fact]
    public void A_hop_lifted_by_code_clears_a_step_at_full_speed()
    {
        Box(new(0, -0.5f, 0), new(40, 1, 10));
        Box(new(12.3f, 0, 0), new(20, 1, 10));      // its edge is at x = 2.3, its top at 0.5
        var figure = Figure(Vector3.UnitX);
        world.Step(12);
        for (int i = 1; i <= 24; i++)
        {
            world.Step();
            float left = 1 - i / 24f;
            // Only the height is replaced, so x stays what physics made of it. The curve rises
            // quickly and flattens out: halfway, at i = 12, it is at 0.45, and at the end at 0.6.
            figure.Position = figure.Position with { Y = 0.6f * (1 - left * left) };
        }

        world.Step(24);
        // 12 + 24 + 24 frames are one second, so at speed 5 any halt at the edge would show in x.
        Assert.Equal(5, figure.Position.X, 0.1f);
        Assert.Equal(0.5f, figure.Position.Y, 0.02f);
    }

    [Fact]
    public void Stands_still_on_a_slope()
    {
        Box(new(0, -0.5f, 0), new(40, 1, 10), new(0, 0, 20));
        var figure = Figure(Vector3.UnitX);
        figure.Object.Get<Walker>()!.Direction = Vector3.Zero;
        world.Step(30);
        var place = figure.Position;
        world.Step(300);
        Assert.True(Vector3.Distance(place, figure.Position) < 0.01f, $"{place} {figure.Position}");
    }
}
