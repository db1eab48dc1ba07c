/*
 * Checks when trigger events are told, to whom and in which order. Place gives each object an Ear,
 * which writes the events it hears into the one list that the test owns, and Expect compares that
 * list with the expected lines and empties it. A test therefore moves or switches something, steps
 * the world and calls Expect, which covers everything since the previous call. Dispose fails a
 * test whose world logged anything.
 */
namespace Quandrel.Tests.Runtime.Physics;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class TriggerTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> calls = [];

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    private sealed class Ear(List<string> calls) : Component, ITriggerEnter, ITriggerStay, ITriggerExit
    {
        /// <summary>
        /// Runs inside the event, after the line is written, so a test can change the world while
        /// events are still being handed out.
        /// </summary>
        public Action<Collider>? Entered;
        /// <summary>
        /// Off by default, because a stay is told in each physics step and would flood the list.
        /// </summary>
        public bool HearsStay;

        public void OnTriggerEnter(Collider other)
        {
            calls.Add($"{Object.Name} enter {other.Object.Name}");
            Entered?.Invoke(other);
        }

        public void OnTriggerStay(Collider other)
        {
            if (HearsStay) calls.Add($"{Object.Name} stay {other.Object.Name}");
        }

        public void OnTriggerExit(Collider other) => calls.Add($"{Object.Name} exit {other.Object.Name}");
    }

    private SceneObject Place(string name, Vector3 at, params Component[] components)
    {
        // The Ear goes in before the other components and shares the list of the test, so lines
        // from different objects keep their true order.
        var item = new SceneObject(name, at) { new Ear(calls) };
        foreach (var component in components) item.Add(component);
        Scenes.Active.Add(item);
        return item;
    }

    /// <summary>
    /// With no arguments it asserts that nothing at all was heard.
    /// </summary>
    private void Expect(params string[] expected)
    {
        Assert.Equal(expected, calls);
        calls.Clear();
    }

    [Theory]
    [InlineData("kinematic body")]
    [InlineData("dynamic body")]
    [InlineData("moved by hand, without a body")]
    public void A_walker_enters_stays_in_and_leaves_a_trigger(string kind)
    {
        Place("Floor", Vector3.Zero, new BoxCollider { Size = new(50, 1, 50) });
        var pad = Place("Pad", new(3, 1, 0), new BoxCollider { IsTrigger = true, Size = new(2, 2, 2) });
        // The first letter of the description picks the parts: 'm' gives a bare collider, 'k' a
        // kinematic body and 'd' a dynamic one without gravity, which stays at the height it is
        // put at.
        Component[] parts = kind[0] == 'm' ? [new SphereCollider()]
            : [new SphereCollider(), new Body { IsKinematic = kind[0] == 'k', UsesGravity = false }];
        var walker = Place("Walker", new(0, 1.1f, 0), parts);
        world.Step(2);
        // The pad spans y 0 to 2 and so dips into the floor, whose top is at 0.5, yet neither of
        // them may report the other.
        Expect();

        // The pad covers x from 2 to 4. The walker is set down in its middle and later at 6, clear
        // of it.
        walker.Transform.Position = new(3, 1.1f, 0);
        world.Step(2);
        Expect("Pad enter Walker", "Walker enter Pad");
        // Just the pad listens for stays, so the walker's own stays don't show up below.
        pad.Get<Ear>()!.HearsStay = true;
        world.Step(6);
        Expect([.. Enumerable.Repeat("Pad stay Walker", 5)]);       // five steps in six frames

        walker.Transform.Position = new(6, 1.1f, 0);
        world.Step(2);
        Expect("Pad exit Walker", "Walker exit Pad");
    }

    [Fact]
    public void Switching_on_around_a_body_is_told_and_switching_off_is_not()
    {
        var walker = Place("Walker", Vector3.Zero, new SphereCollider(), new Body { IsKinematic = true });
        var pad = Place("Pad", Vector3.Zero, new BoxCollider { IsTrigger = true });
        world.Step(2);
        Expect("Pad enter Walker", "Walker enter Pad");

        pad.SetActive(false);
        world.Step(2);
        // The pad vanished around the walker, and neither side may be told of an exit.
        Expect();
        pad.SetActive(true);
        world.Step(2);
        Expect("Pad enter Walker", "Walker enter Pad");

        // The same with the collider alone. The list isn't checked while it is off, but an exit
        // would still turn up in the next Expect.
        pad.Get<Collider>()!.Enabled = false;
        world.Step(2);
        pad.Get<Collider>()!.Enabled = true;
        world.Step(2);
        Expect("Pad enter Walker", "Walker enter Pad");

        pad.Destroy();
        world.Step(2);
        Expect();

        var wall = Place("Wall", Vector3.Zero, new BoxCollider());
        world.Step(2);
        // A solid wall around the walker tells no trigger events; they begin once the same
        // collider is turned into a trigger.
        Expect();
        wall.Get<Collider>()!.IsTrigger = true;
        world.Step(2);
        Expect("Wall enter Walker", "Walker enter Wall");
        walker.Transform.Position += Vector3.UnitX * 5;
        world.Step(2);
        Expect("Wall exit Walker", "Walker exit Wall");
    }

    [Fact]
    public void Who_loses_the_body_inside_a_trigger_has_not_left_it()
    {
        Place("Floor", new(0, -1, 0), new BoxCollider { Size = new(9, 1, 9) });
        Place("Pad", Vector3.Zero, new BoxCollider { IsTrigger = true });
        var crash = new Crash();
        // The kart's underside is at -0.45 and the floor's top at -0.5, so it drops a little,
        // touches the floor, and Crash disables its body while it is still inside the pad.
        var kart = Place("Kart", Vector3.Zero, new BoxCollider { Size = new(0.9f) }, new Body(), crash);
        world.Step(30);
        Assert.False(kart.Get<Body>()!.Enabled);
        // Crash has to go first, or the next contact could disable the body again.
        crash.Remove();
        kart.Get<Body>()!.Enabled = true;
        world.Step(2);
        kart.Get<Body>()!.Remove();
        world.Step(2);
        // One enter for each side and no exit: disabling, enabling and removing the body must not
        // look like leaving and coming back.
        Expect("Pad enter Kart", "Kart enter Pad");
        kart.Transform.Position = new(5, 0, 0);
        world.Step(2);
        Expect("Pad exit Kart", "Kart exit Pad");
    }

    private sealed class Crash : Component, ICollisionEnter
    {
        public void OnCollisionEnter(in Impact impact) => Get<Body>()!.Enabled = false;
    }

    [Fact]
    public void A_collider_switched_off_by_the_first_event_gets_no_second()
    {
        var first = Place("First", Vector3.Zero, new BoxCollider { IsTrigger = true });
        var second = Place("Second", Vector3.Zero, new BoxCollider { IsTrigger = true });
        // Ball is inside both triggers in the same step. The handler of the first event disables
        // Second, so the pair of Ball and Second must be dropped although it already overlapped.
        first.Get<Ear>()!.Entered = _ => second.Get<Collider>()!.Enabled = false;
        Place("Ball", Vector3.Zero, new SphereCollider(), new Body { IsKinematic = true });
        world.Step(3);
        Expect("First enter Ball", "Ball enter First");
    }

    [Theory]
    [InlineData(10)]
    [InlineData(70)]
    public void A_falling_ball_enters_every_ring_in_order_however_fast(float speed)
    {
        // The rings are created out of order, so the order heard can't simply be the order of
        // creation.
        foreach (int i in new[] { 3, 1, 4, 2, 5 })
            Place($"Ring {i}", new(0, -i, 0), new BoxCollider { IsTrigger = true, Size = new(3, 0.1f, 3) });
        var ball = Place("Ball", Vector3.Zero, new SphereCollider { Radius = 0.2f });
        world.Step(2);
        while (ball.Transform.Position.Y > -8)
        {
            // At speed 70 the ball moves about 1.17 a frame, while ball and ring together are only
            // 0.5 high. Testing the end positions alone would miss rings; the way between them has
            // to count.
            ball.Transform.Position -= Vector3.UnitY * speed / 60;
            world.Step();
        }

        world.Step(3);
        // The last character of each line is the digit of the ring, and subtracting '0' turns it
        // into a number.
        Assert.Equal([1, 2, 3, 4, 5], calls.Where(call => call.StartsWith("Ball enter")).Select(call => call[^1] - '0'));
        Assert.Equal(5, calls.Count(call => call.StartsWith("Ball exit")));
    }

    [Fact]
    public void Layers_that_do_not_want_each_other_never_meet()
    {
        var pad = new SceneObject("Pad", layer: Layers.Ground)
        {
            new BoxCollider { IsTrigger = true, Meets = Layers.Mask(Layers.Player) }, new Ear(calls)
        };
        Scenes.Active.Add(pad);
        Scenes.Active.Add(new SceneObject("Dog") { new SphereCollider(), new Body { IsKinematic = true } });
        Scenes.Active.Add(new SceneObject("Player", layer: Layers.Player) { new SphereCollider(), new Body { IsKinematic = true } });
        world.Step(3);
        // All three stand at the origin. Only the pad has an Ear, so its single line shows that
        // Dog was refused by the pad's mask alone.
        Expect("Pad enter Player");
    }

    [Fact]
    public void A_hundred_triggers_and_forty_walkers_allocate_nothing()
    {
        // These objects carry no Ear, because the strings it builds would count as allocations.
        for (int i = 0; i < 100; i++)
            Scenes.Active.Add(
                new SceneObject("Pad", new Vector3(i % 10 * 3, 0, i / 10 * 3)) { new BoxCollider { IsTrigger = true, Size = new(2, 2, 2) } });
        var walkers = new Transform[40];
        for (int i = 0; i < 40; i++)
        {
            var walker = new SceneObject("Walker", new Vector3(i % 8 * 4, 0, i / 8 * 4)) { new SphereCollider(), new Body { IsKinematic = true } };
            Scenes.Active.Add(walker);
            walkers[i] = walker.Transform;
        }

        void Walk(int frames)
        {
            for (int frame = 0; frame < frames; frame++)
            {
                // Steps back and forth by 0.01 cancel out, so the walkers move in each frame but
                // don't drift away from their pads.
                foreach (var walker in walkers) walker.Position += new Vector3(frame % 2 == 0 ? 0.01f : -0.01f, 0, 0);
                world.Step();
            }
        }

        // A warm-up, so that compiling and the growth of buffers happen before the measuring
        // starts.
        Walk(300);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Walk(600);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
