/*
 * Checks the life of scene objects and their components: the order of hooks, what a destroyed
 * object still answers, searches by name, reparenting and angles. A Spy writes each hook it gets
 * into the shared list, a test drives the world with Step, and Expect compares the list and
 * empties it. The world has to exist before objects enter a scene, so it is a field, made anew
 * with the test class for each test and disposed after it.
 */
namespace Quandrel.Tests.Runtime.Objects;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class HookTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> calls = [];

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The list is handed in, so several spies write into one sequence and the order between them
    /// can be checked, not just the calls of each.
    /// </summary>
    private sealed class Spy(string name, List<string> calls) : Component
    {
        protected override void OnCreated() => calls.Add(name + " created");
        protected override void OnEnabled() => calls.Add(name + " enabled");
        protected override void OnStarted() => calls.Add(name + " started");
        protected override void OnUpdate() => calls.Add(name + " update");
        protected override void OnDisabled() => calls.Add(name + " disabled");
        protected override void OnDestroyed() => calls.Add(name + " destroyed");
    }

    private sealed class Thrower : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("broken");
    }

    /// <summary>
    /// Compares the exact sequence, then clears it, so each call covers just what happened since
    /// the one before. Without arguments it states that no hook ran.
    /// </summary>
    private void Expect(params string[] expected)
    {
        Assert.Equal(expected, calls);
        calls.Clear();
    }

    [Fact]
    public void Hooks_run_parents_first_and_only_while_active()
    {
        // The child enters an active tree while switched off itself, so not even its created hook
        // may run until SetActive(true) below.
        var child = new SceneObject("Child", active: false) { new Spy("c", calls) };
        var root = new SceneObject("Root") { new Spy("a", calls), new Spy("b", calls), child };
        Expect();

        Scenes.Active.Add(root);
        Expect("a created", "b created", "a enabled", "b enabled");
        // Two frames tell the start, which comes once, from the update, which comes per frame:
        // both starts, then a and b, then a and b again.
        world.Step(2);
        Expect("a started", "b started", "a update", "b update", "a update", "b update");

        child.SetActive(true);
        Expect("c created", "c enabled");
        root.SetActive(false);
        Expect("a disabled", "b disabled", "c disabled");
        world.Step();
        Expect();

        root.SetActive(true);
        // Created does not come again after a pause. In the next frame only c starts, because a
        // and b had started before they were switched off while c had not yet seen a frame.
        Expect("a enabled", "b enabled", "c enabled");
        world.Step();
        Expect("c started", "a update", "b update", "c update");
    }

    [Fact]
    public void A_destroyed_object_answers_until_the_frame_ends_and_then_reads_as_none()
    {
        var spy = new Spy("a", calls);
        var root = new SceneObject("Root") { spy };
        Scenes.Active.Add(root);
        world.Step();
        calls.Clear();
        var seen = new List<string>();
        // The callback notes the last hook recorded when it runs, which proves that the token
        // fires after the destroyed hook.
        root.DestroyToken.Register(() => seen.Add("token after " + calls[^1]));

        root.Destroy();
        // Destroy only marks the object. It still compares unequal to null until the frame ends,
        // while a search already passes over it.
        Assert.False(root == null);
        Assert.Null(Scenes.Find<Spy>());
        world.Step();
        // The == of these types counts a destroyed object as null though the reference is still
        // there. The cast to object checks that IsAlive sees the same through a plain reference.
        Assert.True(root == null && spy == null && !((object?)spy).IsAlive());
        Expect("a update", "a disabled", "a destroyed");
        Assert.Equal(["token after a destroyed"], seen);
        Assert.Empty(Scenes.Active.Roots);
    }

    [Fact]
    public void A_destroyed_object_comes_back_nowhere_and_takes_nobody_in()
    {
        var (box, coin, late) = (new SceneObject("Box"), new SceneObject("Coin"), new SceneObject("Late") { new Spy("late", calls) });
        var scene = Scenes.Create("Level");
        scene.Add(box);
        box.Add(coin);
        box.Add(late);
        coin.DestroyNow();
        // Three ways back are tried after the destruction: as a root, under the old parent and
        // straight into the scene. None may show up in the two lists below.
        coin.SetParent(null);
        coin.SetParent(box);
        scene.Add(coin);
        Assert.Equal([late], box.Children);
        Assert.Equal([box], scene.Roots);

        // A destroyed parent takes nobody in, but the move still takes late out of the box, so it
        // ends up as a root beside it.
        late.SetParent(coin);
        Assert.Equal([box, late], scene.Roots);
        Scenes.Unload(scene).Forget();
        Assert.Contains("late destroyed", calls);
    }

    [Fact]
    public void A_search_by_name_skips_what_is_about_to_go()
    {
        var figure = new SceneObject("Figure")
        {
            new SceneObject("Old") { new SceneObject("Hand") }, new SceneObject("Hat"), new SceneObject("New") { new SceneObject("Hand") },
        };
        Scenes.Active.Add(figure);
        // Old comes before New and holds a Hand too, so a deep search that overlooked the mark on
        // the parent would return the wrong one.
        figure.Find("Old")!.Destroy();
        figure.Find("Hat")!.Destroy();
        Assert.Null(figure.Find("Hat"));
        Assert.Equal("Figure/New/Hand", figure.FindDeep("Hand")!.Path);
        // No frame has ended yet, so the two marked children are still in the list of three.
        Assert.Equal(3, figure.Children.Count);
    }

    [Fact]
    public void A_throwing_hook_is_named_in_the_log_and_the_frame_goes_on()
    {
        // The thrower stands before the spy on the same object, so the spy's update shows that the
        // exception ended neither the object's turn nor the frame.
        Scenes.Active.Add(new SceneObject("Bad") { new Thrower(), new Spy("a", calls) });
        world.Step();
        Assert.Contains("a update", calls);
        var entry = Assert.Single(world.Log.Entries);
        Assert.Contains("Thrower on \"Bad\"", entry.Text);
    }

    [Fact]
    public void Components_may_come_and_go_while_the_frame_runs()
    {
        var many = Enumerable.Range(0, 200).Select(i => new SceneObject("o" + i) { new Spy(i.ToString(), calls) }).ToList();
        many.ForEach(Scenes.Active.Add);
        world.Step();
        // Switching off the even ones leaves 100 objects, numbered 1, 3 and so on to 199, which
        // must still update in the order they were added.
        for (int i = 0; i < 200; i += 2) many[i].SetActive(false);
        world.Step();
        calls.Clear();
        world.Step();
        Assert.Equal(Enumerable.Range(0, 100).Select(i => $"{i * 2 + 1} update"), calls);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world()
    {
        var hand = new SceneObject("Hand", new Vector3(3, 1, 2), new Vector3(0, 90, 0), 2);
        var item = new SceneObject("Item", new Vector3(1, 0, 0), new Vector3(0, 30, 0));
        Scenes.Active.Add(hand);
        Scenes.Active.Add(item);
        // The world pose stays, so the local one has to make up for a parent turned by 90 degrees
        // and scaled by 2: the item's scale of 1 in the world is a half below the hand.
        item.SetParent(hand);
        Assert.Equal(new Vector3(1, 0, 0), item.Transform.Position, (a, b) => Vector3.Distance(a, b) < 1e-5f);
        Assert.Equal(30, item.Transform.Angles.Y, 3);
        Assert.Equal(1, item.Transform.Scale.X, 4);
        // Moving the parent by 1 moves the item by 1 in the world, from 1 to 2. The parent's scale
        // does not stretch its own movement.
        hand.Transform.Position += Vector3.UnitX;
        Assert.Equal(2, item.Transform.Position.X, 4);
    }

    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]      // a turn to the right looks along +x
    [InlineData(90, 0, 0, 0, -1, 0)]     // a positive pitch looks down
    [InlineData(0, 180, 0, 0, 0, -1)]
    public void Angles_are_left_handed_degrees(float x, float y, float z, float fx, float fy, float fz)
    {
        var turned = new SceneObject("T", angles: new Vector3(x, y, z)).Transform;
        Assert.True(Vector3.Distance(new(fx, fy, fz), turned.Forward) < 1e-5f);
        // The way back has to give 300 and not -60, which is the same turn but would lie 360 away
        // in this comparison.
        var angles = new Vector3(20, 300, 45);
        Assert.True(Vector3.Distance(angles, Angles3.From(Angles3.ToRotation(angles))) < 0.01f);
    }
}
