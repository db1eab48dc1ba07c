/*
 * Checks the physics by playing small scenes and comparing places, speeds and contacts with values
 * worked out by hand. A test builds objects with colliders and bodies, puts them into the active
 * scene through Add, and advances the world with Step, where 60 steps are one second. Much of it
 * concerns the border between code that moves a Transform and the solver that moves a Body:
 * neither may undo or distort the work of the other. Ear collects the contacts for the tests that
 * listen.
 */
namespace Quandrel.Tests.Runtime.Physics;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class BodyTests : IDisposable
{
    private readonly World world = new();

    /// <summary>
    /// Runs after each test, so a hook or solver error that was merely logged fails the test too.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    private static SceneObject Add(SceneObject item)
    {
        Scenes.Active.Add(item);
        return item;
    }

    /// <summary>
    /// One unit thick with its centre at -0.5, so the surface lies at height 0 and a box of size 1
    /// rests at 0.5.
    /// </summary>
    private static SceneObject Floor() => Add(new SceneObject("Floor", new Vector3(0, -0.5f, 0)) { new BoxCollider { Size = new(100, 1, 100) } });

    /// <summary>
    /// Steers in two ways at once: the forward speed goes through the body, the sideways place
    /// straight into the Transform. Height and forward place are kept as they are, so only the
    /// solver changes them.
    /// </summary>
    private sealed class Runner : Component
    {
        protected override void OnPhysicsStep() => Get<Body>()!.Velocity = new(0, Get<Body>()!.Velocity.Y, 5);

        protected override void OnUpdate() => Transform.Position = Transform.Position with { X = MathF.Sin(Clock.Time * 3) };
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Steering_by_hand_costs_no_forward_speed(bool isBelowLevel)
    {
        Floor();
        var runner = new SceneObject("Runner", new Vector3(0, 0.5f, 0))
        {
            new SphereCollider(), new Body { Locked = Axes.Turn, UsesGravity = false }, new Runner(),
        };
        Add(runner);
        // SetParent keeps the place in the world, so the same world values must hold below a level
        // that is moved, turned and scaled.
        if (isBelowLevel) runner.SetParent(Add(new SceneObject("Level", new Vector3(60, 0, 80), new Vector3(0, 30, 0), 1.5f)));
        world.Step(12);
        float last = runner.Transform.Position.Z;
        for (int i = 0; i < 120; i++)
        {
            world.Step();
            // The way of one frame times 60 is the speed. At 5 a frame covers about 0.083, and a
            // step lost to the sideways write would show at once.
            Assert.Equal(5, (runner.Transform.Position.Z - last) * 60, 0.01f);
            Assert.Equal(MathF.Sin(Clock.Time * 3), runner.Transform.Position.X, 1e-5f);
            last = runner.Transform.Position.Z;
        }
    }

    [Theory]
    [InlineData(0, 0.005f)]
    [InlineData(100, 0.05f)]
    [InlineData(1000, 0.5f)]
    public void Slow_moves_and_turns_by_hand_add_up(float away, float speed)
    {
        var slider = new SceneObject("Slider", new Vector3(0, 0, away)) { new BoxCollider(), new Body { IsKinematic = true } };
        Add(new SceneObject("Level") { slider });
        for (int i = 0; i < 600; i++)
        {
            // The smallest case moves 0.005 / 60, about 0.00008 a frame. Such a step must not be
            // dropped as no change, or the sum after 600 frames would fall short.
            slider.Transform.Position += new Vector3(speed / 60, 0, 0);
            slider.Transform.Rotate(new(0, 2 / 60f, 0));
            world.Step();
        }

        // Ten seconds at the given speed, with one percent of the way allowed as error. The turn
        // is 600 times 2 / 60, that is 20 degrees.
        Assert.Equal(speed * 10, slider.Transform.Position.X, speed / 10);
        Assert.Equal(20, slider.Transform.Angles.Y, 0.1f);
    }

    [Fact]
    public void A_kinematic_body_keeps_its_place_in_a_room_that_drifts_and_pops_up_from_nothing()
    {
        var coin = new SceneObject("Coin", new Vector3(3, 1, 100)) { new SphereCollider(), new Body { IsKinematic = true } };
        var room = Add(new SceneObject("Room") { coin });
        for (int i = 0; i <= 60; i++)
        {
            room.Transform.Position += new Vector3(0.0005f, 0, 0);
            // The scale runs from 1 down to 0 at i = 30 and back to 1. At 0 the places in the room
            // fall together, and a local place could no longer be worked out from the world pose.
            room.Transform.LocalScale = new(MathF.Abs(i - 30) / 30f);
            world.Step();
        }

        // Compared exactly: the local place must not be rewritten from the body at all, as even
        // rounding would show here.
        Assert.Equal(new(3, 1, 100), coin.Transform.LocalPosition);
        Assert.Equal(coin.Transform.Position, coin.Get<Body>()!.CentreOfMass);
    }

    [Fact]
    public void A_kinematic_body_stays_where_it_is_put_and_falls_when_let_go()
    {
        Floor();
        var box = Add(new SceneObject("Box", new Vector3(0, 3, 0)) { new BoxCollider(), new Body { IsKinematic = true } });
        var body = box.Get<Body>()!;
        // Neither speed nor force may move a kinematic body, hence the exact comparison after half
        // a second.
        body.Velocity = new(5, 0, 0);
        body.AddForce(new(1000, 0, 0));
        world.Step(30);
        Assert.Equal(new(0, 3, 0), box.Transform.Position);
        box.Transform.Position = new(2, 4, 0);
        world.Step(5);
        Assert.Equal(new(2, 4, 0), box.Transform.Position);

        body.IsKinematic = false;
        world.Step(18);     // 0.3 s
        // Free fall from height 4: 9.81 * 0.09 / 2 is about 0.44, so the box is near 3.56.
        Assert.Equal(4 - 9.81f * 0.3f * 0.3f / 2, box.Transform.Position.Y, 0.1f);
        world.Step(120);
        Assert.Equal(0.5f, box.Transform.Position.Y, 0.02f);
        // The sideways place is still 2, so the speed and force given while it was kinematic did
        // not come out on release.
        Assert.Equal(2, box.Transform.Position.X, 0.01f);
    }

    [Fact]
    public void Half_the_time_scale_is_half_the_way()
    {
        var ball = Add(new SceneObject("Ball") { new SphereCollider(), new Body { UsesGravity = false, Velocity = new(6, 0, 0) } });
        world.Step(60);
        Assert.Equal(6, ball.Transform.Position.X, 0.15f);
        // The scale holds until the using block disposes it. A second at half speed adds 3 to the
        // 6 covered before.
        using (Clock.Scale(0.5f, "test")) world.Step(60);
        Assert.Equal(9, ball.Transform.Position.X, 0.15f);
    }

    [Fact]
    public void Pushes_change_the_speed_as_the_laws_say()
    {
        Body Ball(float mass, Vector3 at)
        {
            var body = new Body { Mass = mass, UsesGravity = false };
            Add(new SceneObject("Ball", at) { new SphereCollider(), body });
            return body;
        }

        var (light, heavy, far) = (Ball(1, new(2, 0, 0)), Ball(4, new(-2, 0, 0)), Ball(1, new(0, 0, 5)));
        foreach (var body in new[] { light, heavy, far }) body.AddExplosion(2000, Vector3.Zero, 4);
        Assert.Equal(new(20, 0, 0), light.Velocity, (a, b) => Vector3.Distance(a, b) < 0.01f);      // 2000 * 0.02 s, half of it at half the radius
        // The same push as on the light ball, 20, divided by a mass of 4, and to the left because
        // the ball lies on that side. The far one is 5 away, outside the radius of 4, and gets
        // nothing.
        Assert.Equal(-5, heavy.Velocity.X, 0.01f);
        Assert.Equal(Vector3.Zero, far.Velocity);
        // An impulse of 4 on a mass of 4 gives a speed of 1. The point lies 1 to the right of the
        // centre at -2, so the upward push also turns the ball about +z.
        heavy.AddImpulse(new(0, 4, 0), new(-1, 0, 0));
        Assert.Equal(1, heavy.Velocity.Y, 0.01f);
        Assert.True(heavy.Spin.Z > 0.1f);
        light.Drag = 1;
        world.Step(60);
        // With a drag of 1 the speed falls by the factor e in a second, from 20 to about 7.36.
        Assert.Equal(20 / MathF.E, light.Velocity.X, 0.2f);
    }

    /// <summary>
    /// Sits beside a body or collider and keeps the impacts in the order they are told, so tests
    /// can check number, order and content.
    /// </summary>
    private sealed class Ear : Component, ICollisionEnter, ICollisionExit
    {
        public readonly List<Impact> Impacts = [];
        public int Parted;

        public void OnCollisionEnter(in Impact impact) => Impacts.Add(impact);
        public void OnCollisionExit(Collider other) => Parted++;
    }

    /// <summary>The solver finds them in another order in every process, and no play would go the same way twice.</summary>
    [Fact]
    public void What_is_hit_at_once_is_told_in_the_order_of_its_making()
    {
        string[] names = [.. Enumerable.Range(0, 9).Select(static number => $"Post {number}")];
        // A grid of three by three at -4, 0 and 4, in which the whole-number division picks the
        // row: post 5 stands at x = 4, z = 0.
        for (int i = 0; i < names.Length; i++) Add(new SceneObject(names[i], new Vector3(i % 3 * 4 - 4, .5f, i / 3 * 4 - 4)) { new BoxCollider() });
        var ear = new Ear();
        // Wide enough to cover all posts and kept from turning, so it comes down flat and meets
        // the nine together.
        Add(new SceneObject("Plate", new Vector3(0, 3, 0)) { new BoxCollider { Size = new(12, 1, 12) }, new Body { Locked = Axes.Turn }, ear });
        world.Step(60);
        Assert.Equal(names, ear.Impacts.Select(static impact => impact.Other.Object.Name));
    }

    /// <summary>On a slope that falls away before him, nothing pushes a walker.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(-4)]
    public void Whoever_lands_on_a_slope_is_told_once_and_once_more_when_he_leaves_it(float speed)
    {
        var turn = Angles3.ToRotation(0, 0, -15);
        // The centre is moved half a thickness back along the tilted up direction, which puts the
        // middle of the upper face at the origin.
        Add(new SceneObject("Slope", -Vector3.Transform(new(0, .5f, 0), turn), new(0, 0, -15)) { new BoxCollider { Size = new(12, 1, 10) } });
        var ear = new Ear();
        var body = new Body { Locked = Axes.Turn };
        Add(new SceneObject("Walker", new Vector3(0, 2, 0)) { new SphereCollider { Radius = .4f }, body, ear });
        // Ends at the first parting. The limit of 240 frames keeps the loop finite if none is
        // told, and the count below then fails.
        for (int i = 0; i < 240 && ear.Parted == 0; i++)
        {
            // Only the sideways speed is held. The vertical one stays with gravity and the
            // contact, so the walker has to follow the slope by himself.
            body.Velocity = body.Velocity with { X = speed };
            world.Step();
        }

        // Brief losses of contact on the way along the slope must not be told, or the counts would
        // rise above one.
        Assert.Equal((1, 1), (ear.Impacts.Count, ear.Parted));
        Assert.Equal("Slope", ear.Impacts[0].Other.Object.Name);
        // A straight fall of 1.6, from 2 to the radius of 0.4, gives about 5.6. The tilt and the
        // sideways speed shift that a little, hence the wide range.
        Assert.InRange(ear.Impacts[0].Speed, 4, 8);
    }

    [Fact]
    public void Collisions_tell_both_sides_where_and_how_hard()
    {
        var floorEar = new Ear();
        Floor().Add(floorEar);
        var ear = new Ear();
        // The collider sits on a child while body and ear sit on the parent, so the contact has to
        // reach the object of the body.
        var ball = Add(new SceneObject("Ball", new Vector3(1, 2, 0))
        {
            new Body { Bounce = 0.8f }, ear, new SceneObject("Shell") { new SphereCollider() },
        });
        while (ear.Impacts.Count == 0) world.Step();
        var hit = Assert.Single(ear.Impacts);
        Assert.Equal("Floor", hit.Other.Object.Name);
        Assert.True(Vector3.Distance(new(1, 0, 0), hit.Point) < 0.15f, hit.ToString());
        Assert.Equal(1, hit.Normal.Y, 0.001f);
        // The centre falls from 2 to 0.5, the radius of the ball, so the speed is the root of 2 *
        // 9.81 * 1.5, about 5.4.
        Assert.Equal(MathF.Sqrt(2 * 9.81f * 1.5f), hit.Speed, 0.3f);
        // The normal points towards the one who is told: up for the ball, down for the floor.
        Assert.Equal(-1, Assert.Single(floorEar.Impacts).Normal.Y, 0.001f);

        world.Step(20);
        Assert.True(ball.Transform.Position.Y > 0.8f, "it bounces");
        Assert.Equal(1, ear.Parted);
        // Laid down at its resting height without speed or bounce, so that the 30 frames after it
        // end in a steady contact before the count is taken.
        ball.Transform.Position = new(1, 0.5f, 0);
        ball.Get<Body>()!.Velocity = Vector3.Zero;
        ball.Get<Body>()!.Bounce = 0;
        world.Step(30);
        int heard = ear.Impacts.Count;
        for (int i = 0; i < 30; i++)
        {
            ball.Transform.Position += new Vector3(0.01f, 0, 0);      // pushed along the floor by hand: one long contact
            world.Step();
        }

        // Moving the Transform of a touching body must not break the contact and begin it anew,
        // which would add an impact for each push.
        Assert.Equal(heard, ear.Impacts.Count);
    }

    [Fact]
    public void A_raft_of_pieces_moves_as_one_and_takes_and_loses_pieces_on_the_way()
    {
        static SceneObject Piece(float x) => new("Piece", new Vector3(x, 0, 0)) { new BoxCollider() };
        var raft = Add(new SceneObject("Raft") { new Body { UsesGravity = false, Velocity = new(0, 0, 2) }, Piece(0), Piece(1) });
        var body = raft.Get<Body>()!;
        world.Step(60);
        // The raft has no collider of its own. Its mass comes from the pieces below it, and two
        // equal ones at 0 and 1 have their centre at 0.5.
        Assert.Equal(0.5f, body.CentreOfMass.X, 0.001f);
        // Add takes the piece's place as local to the raft, so it joins at x = 2 wherever the raft
        // has drifted to. The centre of mass must follow without a step in between.
        raft.Add(Piece(2));
        Assert.Equal(1, body.CentreOfMass.X, 0.001f);
        world.Step(60);
        Assert.True(Vector3.Distance(new(0, 0, 4), raft.Transform.Position) < 0.1f, raft.Transform.Position.ToString());
        // The ray comes down where the new piece should be after two seconds at speed 2, which
        // shows that its collider travels with the raft and not just its Transform.
        Assert.True(Physics.Raycast(new(2, 5, 4), -Vector3.UnitY, out var hit));
        Assert.Equal(new(2, 0, 4), hit.Object.Transform.Position, (a, b) => Vector3.Distance(a, b) < 0.1f);

        var lost = raft.Children[0];
        lost.SetParent(null);
        world.Step(60);
        // The lost piece stays where it was let go, while the rest goes on from 4 to 6. Without a
        // body above it, its collider belongs to none.
        Assert.Equal(4, lost.Transform.Position.Z, 0.1f);
        Assert.Equal(6, raft.Transform.Position.Z, 0.1f);
        Assert.Null(lost.Get<Collider>()!.Body);
    }

    [Fact]
    public void A_body_below_another_goes_with_it_while_kinematic_and_its_own_way_when_let_go()
    {
        var bone = new SceneObject("Bone", new Vector3(0, 1, 0))
        {
            new SphereCollider { Radius = 0.1f }, new Body { IsKinematic = true, UsesGravity = false }
        };
        var figure = Add(new SceneObject("Figure") { new SphereCollider(), new Body { UsesGravity = false, Velocity = new(5, 0, 0) }, bone });
        for (int i = 0; i < 60; i++)
        {
            world.Step();
            Assert.True(Vector3.Distance(new(0, 1, 0), bone.Transform.LocalPosition) < 1e-4f, bone.Transform.LocalPosition.ToString());
            // The figure covers 5 / 60, about 0.083, in a frame. The tolerance lets the bone's
            // body trail its Transform by one frame, but not by two.
            Assert.True(Vector3.Distance(bone.Transform.Position, bone.Get<Body>()!.CentreOfMass) < 0.11f);
        }

        Assert.Equal(5, figure.Transform.Position.X, 0.15f);
        bone.Get<Body>()!.IsKinematic = false;
        bone.Get<Body>()!.Velocity = new(0, 3, 0);
        var from = bone.Transform.Position;
        world.Step(60);
        // Once free, the bone follows its own speed only: three up from where it was, and not
        // along with the parent, which goes on to 10.
        Assert.True(Vector3.Distance(from + new Vector3(0, 3, 0), bone.Transform.Position) < 0.1f, $"{from} {bone.Transform.Position}");
        Assert.Equal(10, figure.Transform.Position.X, 0.15f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_walker_picks_up_does_not_slip_from_his_hands(bool isOlderThanHe)
    {
        static SceneObject Log() => Add(new SceneObject("Log", new Vector3(9, 0, 9)) { new BoxCollider(), new Body { IsKinematic = true } });
        // Made in both cases, before the walker. The second log comes after him, so the test
        // covers a carried body that is older than its carrier and one that is younger.
        var older = Log();
        var walker = Add(new SceneObject("Walker")
        {
            new SphereCollider(), new Body { Locked = Axes.Turn, UsesGravity = false, Velocity = new(5, 0, 0) },
        });
        var log = isOlderThanHe ? older : Log();
        log.SetParent(walker);
        log.Transform.LocalPosition = new(0, 2, 0);
        for (int i = 0; i < 60; i++)
        {
            world.Step();
            // Checked in each frame, because a log moved before its walker would lag by a frame's
            // way, about 0.083, and that is far above the tolerance.
            Assert.True(Vector3.Distance(new(0, 2, 0), log.Transform.LocalPosition) < 1e-4f, $"frame {i}: {log.Transform.LocalPosition}");
        }
    }

    [Fact]
    public void Hulls_come_to_rest_on_ground_of_triangles()
    {
        static Mesh Plate(float size, float thickness)
        {
            var vertices = new Vertex[8];
            for (int i = 0; i < 8; i++)
            {
                // The three bits of i choose the corner: 5 is 101 in binary, which gives +0.5,
                // -0.5, +0.5 for x, y and z.
                var corner = new Vector3((i & 1) - 0.5f, (i >> 1 & 1) - 0.5f, (i >> 2) - 0.5f);
                (vertices[i].Position, vertices[i].Normal) = (corner * new Vector3(size, thickness, size), corner);
            }

            // Twelve triangles, two for each side of the box. With a thickness of 0 the upper and
            // lower sides fall together into a flat sheet.
            return new("Plate", vertices, [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4,
                6, 1, 3, 5, 3, 7, 5]);
        }

        Add(new SceneObject("Ground") { new MeshCollider { Mesh = Plate(20, 1), Convex = false } });
        // Tilted about all three axes, so it lands on a corner and has to tumble before it can lie
        // flat.
        var crate = Add(
            new SceneObject("Crate", new Vector3(0.3f, 3, 0.2f), new Vector3(10, 20, 30)) { new MeshCollider { Mesh = Plate(1, 1) }, new Body() });
        var sheet = Add(new SceneObject("Sheet", new Vector3(5, 1, 0)) { new MeshCollider { Mesh = Plate(1, 0) }, new Body() });
        world.Step(300);
        // The ground reaches up to 0.5. The crate's centre rests half its size above that, at 1,
        // while the sheet has no thickness and lies at 0.5 itself.
        Assert.Equal(1, crate.Transform.Position.Y, 0.03f);
        Assert.Equal(0.5f, sheet.Transform.Position.Y, 0.03f);
        Assert.Equal(Vector3.Zero, crate.Get<Body>()!.Velocity, (a, b) => Vector3.Distance(a, b) < 0.01f);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(70)]
    [InlineData(150)]
    public void Fast_bodies_do_not_fly_through_thin_walls(float speed)
    {
        for (int i = 0; i < 10; i++)
        {
            Add(new SceneObject("Wall", new Vector3(10, i * 10, 0)) { new BoxCollider { Size = new(0.1f, 5, 5) } });
            // Each ball has its own lane and starts 0.1 further on, so they reach the wall at
            // different points of a step. At 150 a ball covers 2.5 in a frame, 25 times the
            // thickness of the wall.
            Add(new SceneObject("Ball", new Vector3(i * 0.1f, i * 10, 0))
            {
                new SphereCollider { Radius = 0.2f }, new Body { UsesGravity = false, Velocity = new(speed, 0, 0) },
            });
        }

        world.Step(60);
        Assert.Equal(0, Scenes.Active.Roots.Count(item => item.Name == "Ball" && item.Transform.Position.X > 10));
    }

    /// <summary>
    /// Each row holds a way for the wall to end, repeated for 120 frames, and the height the box
    /// must reach. Sinking covers 2.4, which takes the top from 2 to below the floor, so the box
    /// lands at 0.5. Flattening shrinks the wall towards its centre at height 1 until almost
    /// nothing is left, so the box comes to lie at 1.5.
    /// </summary>
    public static TheoryData<string, float, Action<SceneObject>> Ends => new()
    {
        { "goes", 0.5f, wall => wall.Destroy() },
        { "sinks", 0.5f, wall => wall.Transform.Position -= new Vector3(0, 0.02f, 0) },
        { "flattens", 1.5f, wall => wall.Transform.LocalScale *= new Vector3(1, 0.9f, 1) },
        { "lets everything through", 0.5f, wall => wall.Get<Collider>()!.IsTrigger = true },
    };

    [Theory]
    [MemberData(nameof(Ends))]
    public void What_rests_on_a_wall_falls_when_the_wall(string ends, float to, Action<SceneObject> end)
    {
        Floor();
        SceneObject[] walls =
        [
            .. new[] { 0, 10, 20 }.Select(x => Add(new SceneObject("Wall", new Vector3(x, 1, 0)) { new BoxCollider { Size = new(2, 2, 2) } })),
        ];
        // Lets the walls enter the physics first, so that the next two lines change walls it
        // already knows: the first stays as it was, the second is moved and the third gets a body.
        world.Step(2);
        walls[1].Transform.Position += new Vector3(0, 0, 0.5f);
        walls[2].Add(new Body { IsKinematic = true });
        // Placed just on top, 1.5 above the centre of each wall, and after the move, so the second
        // box stands over the wall's new place.
        SceneObject[] boxes =
        [
            .. walls.Select(wall => Add(new SceneObject("Box", wall.Transform.Position + new Vector3(0, 1.5f, 0)) { new BoxCollider(), new Body() })),
        ];
        // Long enough for the boxes to come to rest. What follows must wake them, as nothing else
        // touches them.
        world.Step(300);
        Assert.All(boxes, box => Assert.Equal(2.5f, box.Transform.Position.Y, 0.03f));
        for (int i = 0; i < 120; i++)
        {
            foreach (var wall in walls) end(wall);
            world.Step();
        }

        world.Step(60);
        Assert.All(boxes, box => Assert.True(MathF.Abs(box.Transform.Position.Y - to) < 0.03f, $"{ends}: {box.Transform.Position}"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gate_moved_by_code_pushes_what_has_come_to_rest(bool hasBody)
    {
        Floor();
        var box = Add(new SceneObject("Box", new Vector3(0, 0.5f, 0)) { new BoxCollider(), new Body() });
        // Its right side is at -0.6 and the box begins at -0.5, so the gate starts without
        // touching it.
        var gate = Add(new SceneObject("Gate", new Vector3(-1.1f, 0.5f, 0)) { new BoxCollider() });
        if (hasBody) gate.Add(new Body { IsKinematic = true });
        world.Step(300);
        for (int i = 0; i < 60; i++)
        {
            gate.Transform.Position += new Vector3(0.03f, 0, 0);
            world.Step();
        }

        // The gate travels 1.8 and its face ends at 1.2, so a box pushed all the way would stand
        // at 1.7. The upper limit makes sure that it is pushed and not flung away.
        Assert.InRange(box.Transform.Position.X, 0.65f, 1.8f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_crate_rides_a_lift_up_and_down(bool hasBody)
    {
        var lift = Add(new SceneObject("Lift") { new BoxCollider { Size = new(5, 1, 5) } });
        if (hasBody) lift.Add(new Body { IsKinematic = true });
        var crate = Add(new SceneObject("Crate", new Vector3(0, 1, 0)) { new BoxCollider(), new Body() });
        Add(new SceneObject("Passenger", new Vector3(1, 1, 1)) { new SphereCollider(), new Body { Locked = Axes.Turn } });      // never sleeps
        world.Step(120);
        // Up by 2.4 and down again by the same. Going down is a case of its own, since the lift
        // then draws away from the crate instead of pressing against it.
        foreach (float way in new[] { 0.02f, -0.02f })
        {
            for (int i = 0; i < 120; i++)
            {
                lift.Transform.Position += new Vector3(0, way, 0);
                world.Step();
            }

            world.Step(90);
            // Half the lift and half the crate, so the centres are 1 apart. The 90 frames before
            // let the crate settle after the stop.
            Assert.Equal(lift.Transform.Position.Y + 1, crate.Transform.Position.Y, 0.03f);
        }
    }

    [Fact]
    public void Still_blocks_side_by_side_cost_the_solver_nothing_and_still_carry()
    {
        for (int i = 0; i < 30; i++) Add(new SceneObject("Block", new Vector3(i, 0, 0)) { new BoxCollider() });
        // Falls on the seam between the blocks at 14 and 15, so it also shows that the row carries
        // where two blocks meet.
        var ball = Add(new SceneObject("Ball", new Vector3(14.5f, 2, 0)) { new SphereCollider(), new Body() });
        int most = 0;
        for (int i = 0; i < 120; i++)       // the pairs of a ball that has fallen asleep are forgotten, sooner or later
        {
            world.Step();
            int pairs = 0;
            world.Get<PhysicsSystem>().World.DynamicTree.EnumerateOverlaps((_, _) => pairs++, false);
            // The peak is kept, as the last frame alone could read zero.
            most = Math.Max(most, pairs);
        }

        Assert.Equal(1, ball.Transform.Position.Y, .05f);
        // At least one pair proves that the ball was seen at all. The 29 pairs of touching
        // neighbours in the row would go far beyond 4.
        Assert.InRange(most, 1, 4);
    }
}
