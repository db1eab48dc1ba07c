/*
 * Checks the static Physics queries (rays, swept boxes and spheres, overlaps) against colliders
 * set at known places. Each test has its own World, puts objects into Scenes.Active through Place
 * and compares the hits with distances worked out by hand. No test here steps the world, so the
 * queries must see objects as soon as they are added or moved. Dispose ends each test by asserting
 * that the world logged nothing, so a logged entry fails a test whose own checks have passed.
 */
namespace Quandrel.Tests.Runtime.Physics;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class CastTests : IDisposable
{
    private readonly World world = new();

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    private static SceneObject Place(string name, Vector3 at, Collider collider, int layer = 0, Vector3 angles = default, float scale = 1)
    {
        // The layer is an index, not a mask: a query that looks for it needs Layers.Mask(layer).
        var item = new SceneObject(name, at, angles, scale, layer: layer) { collider };
        Scenes.Active.Add(item);
        return item;
    }

    private static Mesh Cube()
    {
        var vertices = new Vertex[8];
        // Bits 0, 1 and 2 of i choose the side in x, y and z: i = 5 is binary 101 and gives (0.5,
        // -0.5, 0.5). The index list below relies on this numbering. The normals are the positions
        // themselves, about 0.87 long rather than 1.
        for (int i = 0; i < 8; i++) vertices[i].Position = vertices[i].Normal = new((i & 1) - 0.5f, (i >> 1 & 1) - 0.5f, (i >> 2) - 0.5f);
        return new("Cube", vertices, [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5]);
    }

    /// <summary>
    /// Each shape reaches 0.5 upwards from its centre, so one set of expected numbers serves them
    /// all; a shape added here has to keep to that.
    /// </summary>
    public static TheoryData<string, Func<Collider>> Shapes => new()
    {
        { "box", () => new BoxCollider() },
        { "sphere", () => new SphereCollider() },
        { "capsule", () => new CapsuleCollider { Height = 1 } },
        { "hull", () => new MeshCollider { Mesh = Cube() } },
        { "triangles", () => new MeshCollider { Mesh = Cube(), Convex = false } },
    };

    [Theory]
    [MemberData(nameof(Shapes))]
    public void Every_shape_answers_rays_boxes_and_spheres_where_it_stands(string name, Func<Collider> create)
    {
        var target = Place(name, new(10, 2, 0), create(), scale: 2);        // its top is at 3
        // The direction is five units long, yet the expected distance is 7: distances count in
        // world units, not in lengths of the direction.
        Assert.True(Physics.Raycast(new(10, 10, 0), new(0, -5, 0), out var ray));
        Assert.True(Physics.BoxCast(new(10, 10, 0), new(0.3f, 0.1f, 0.1f), Quaternion.Identity, -Vector3.UnitY, out var box));
        Assert.True(Physics.SphereCast(new(10, 10, 0), 0.5f, -Vector3.UnitY, out var sphere));
        // A swept shape stops where its surface touches: from 10 down to 3 is 7 for the ray, less
        // 0.1 for the half height of the box and 0.5 for the radius of the sphere.
        foreach (var (hit, distance) in new[] { (ray, 7), (box, 6.9f), (sphere, 6.5f) })
        {
            Assert.Same(target, hit.Object);
            Assert.Equal(distance, hit.Distance, 0.01f);
            Assert.Equal(3, hit.Point.Y, 0.01f);
            Assert.Equal(1, hit.Normal.Y, 0.01f);
        }

        target.Transform.Position += new Vector3(0, 1, 0);      // seen at once, without a step
        Assert.True(Physics.Raycast(new(10, 10, 0), -Vector3.UnitY, out ray));
        Assert.Equal(6, ray.Distance, 0.01f);
        // The top is now at 4, which is 6 below the start, so a limit of 5.9 ends just short of
        // it.
        Assert.False(Physics.Raycast(new(10, 10, 0), -Vector3.UnitY, out _, distance: 5.9f));
        target.Get<Collider>()!.Enabled = false;
        Assert.False(Physics.Raycast(new(10, 10, 0), -Vector3.UnitY, out _));
    }

    [Fact]
    public void No_ray_falls_through_the_seams_between_triangles()
    {
        Place("Cube", Vector3.Zero, new MeshCollider { Mesh = Cube(), Convex = false }, angles: new(20, 30, 40));
        for (int i = 0; i < 500; i++)
        {
            // Scattered but repeatable starting points, 5 from the centre of the cube, with each
            // ray aimed at that centre.
            var from = Vector3.Normalize(new(MathF.Sin(i), MathF.Sin(i * 1.7f), MathF.Cos(i * 2.3f))) * 5;
            Assert.True(Physics.Raycast(from, -from, out var hit));
            // The surface of a unit cube lies between 0.5 (middle of a face) and about 0.87
            // (corner) from its centre, however it is turned.
            Assert.InRange(hit.Distance, 5 - 0.87f, 4.5f);
            Assert.True(Vector3.Dot(hit.Normal, from) > 0);
            Assert.False(Physics.Raycast(from, from, out _));
        }
    }

    [Fact]
    public void Casts_without_a_direction_meet_nothing()
    {
        Place("Floor", Vector3.Zero, new BoxCollider { Size = new(50, 1, 50) });
        // Normalizing a zero vector gives NaN in each component, so the second pass covers a
        // direction that is not even a number.
        foreach (var way in new[] { Vector3.Zero, Vector3.Normalize(Vector3.Zero) })
        {
            Assert.False(Physics.Raycast(new(0, 5, 0), way, out _));
            Assert.Equal(0, Physics.RaycastAll(new(0, 5, 0), way, new CastHit[2]));
            Assert.False(Physics.SphereCast(new(0, 5, 0), 1, way, out _));
        }
    }

    [Fact]
    public void A_ray_that_just_misses_a_hull_does_not_hit_it_far_behind()
    {
        Place("Cube", Vector3.Zero, new MeshCollider { Mesh = Cube() }, angles: new(20, 30, 40));
        for (int i = 0; i < 3000; i++)
        {
            var from = Vector3.Normalize(new(MathF.Sin(i), MathF.Sin(i * 1.7f), MathF.Cos(i * 2.3f))) * 5;
            // Targets lie up to 0.8 off the centre on each axis, so some rays hit and others pass
            // close by. A miss is accepted, but a reported hit may lie no farther out than a
            // corner.
            var to = new Vector3(MathF.Sin(i * 3.1f), MathF.Cos(i * 4.3f), MathF.Sin(i * 5.9f)) * 0.8f;
            if (Physics.Raycast(from, to - from, out var hit)) Assert.True(hit.Point.Length() < 0.88f, $"ray {i} hits at {hit.Point}");
        }
    }

    [Fact]
    public void Casts_see_the_layers_of_their_mask_and_triggers_only_when_asked()
    {
        Place("Cloud", new(0, 8, 0), new BoxCollider(), Layers.IgnorePicks);
        Place("Zone", new(0, 6, 0), new BoxCollider { IsTrigger = true });
        Place("Roof", new(0, 4, 0), new BoxCollider());
        Place("Road", new(0, 0, 0), new BoxCollider { Size = new(100, 1, 100) }, Layers.Ground);
        // The four boxes stand one above another, so the name of the nearest hit tells which of
        // them the mask and the trigger flag let through.
        string? First(int layers = Layers.Pickable, bool triggers = false) =>
            Physics.Raycast(new(0, 20, 0), -Vector3.UnitY, out var hit, layers: layers, triggers: triggers) ? hit.Object.Name : null;
        Assert.Equal("Roof", First());
        Assert.Equal("Zone", First(triggers: true));
        Assert.Equal("Cloud", First(Layers.Everything));
        Assert.Equal("Road", First(Layers.Mask(Layers.Ground)));
        Assert.Null(First(Layers.Mask(Layers.Player)));

        var hits = new CastHit[4];
        Assert.Equal(4, Physics.RaycastAll(new(0, 20, 0), -Vector3.UnitY, hits, layers: Layers.Everything, triggers: true));
        Assert.Equal(["Cloud", "Zone", "Roof", "Road"], hits.Select(hit => hit.Object.Name));
        // The default mask without triggers leaves just Roof and Road, which fill the two places.
        Assert.Equal(2, Physics.RaycastAll(new(0, 20, 0), -Vector3.UnitY, hits.AsSpan(0, 2)));
        Assert.Equal(["Roof", "Road"], hits.Take(2).Select(hit => hit.Object.Name));
        // Roof and Road both lie in the path but there is room for one, and it must be the nearer.
        Assert.Equal(1, Physics.SphereCastAll(new(0, 20, 0), 1, -Vector3.UnitY, hits.AsSpan(0, 1)));
        Assert.Equal("Roof", hits[0].Object.Name);

        // What encloses the start is no obstacle.
        Assert.True(Physics.Raycast(new(0, 4, 0), -Vector3.UnitY, out var below));
        Assert.Equal("Road", below.Object.Name);
        Assert.True(Physics.BoxCast(new(0, 4, 0), new(0.1f), Quaternion.Identity, -Vector3.UnitY, out below));
        Assert.Equal("Road", below.Object.Name);

        var found = new Collider[3];
        // The sphere spans y 4 to 6, so it cuts into Zone, which begins at 5.5, and Roof, which
        // ends at 4.5, while Road ends at 0.5.
        Assert.Equal(2, Physics.OverlapSphere(new(0, 5, 0), 1, found, triggers: true));
        Assert.Equal(["Zone", "Roof"], found.Take(2).Select(collider => collider.Object.Name));
        Assert.Equal(1, Physics.OverlapBox(new(0, 5, 0), new(1), Quaternion.Identity, found));
    }
}
