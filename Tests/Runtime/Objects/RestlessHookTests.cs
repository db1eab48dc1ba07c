/*
 * Checks that switching on, loading and destroying a tree survive hooks which change that same
 * tree meanwhile. A Restless component records its hooks in the shared list, "+" for created, "on"
 * for enabled, the bare name for an update and "-" for destroyed, and then runs the action a test
 * gave it. The tests compare these records, often sorted, because who was reached and how often
 * matters there and not in which order.
 */
namespace Quandrel.Tests.Runtime.Objects;

using Quandrel.Runtime;
using Xunit;

/// <summary>Hooks that move, destroy or switch objects while their family is being switched on or destroyed.</summary>
public sealed class RestlessHookTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> calls = [];

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The actions get the component's own object and run after the hook is recorded, so the record
    /// stays even if the action destroys that object.
    /// </summary>
    private sealed class Restless(string name, List<string> calls, Action<SceneObject>? created = null, Action<SceneObject>? destroyed = null)
        : Component
    {
        protected override void OnCreated()
        {
            calls.Add("+" + name);
            created?.Invoke(Object);
        }

        protected override void OnEnabled() => calls.Add("on " + name);

        protected override void OnUpdate() => calls.Add(name);

        protected override void OnDestroyed()
        {
            calls.Add("-" + name);
            destroyed?.Invoke(Object);
        }
    }

    private static SceneObject One(string name, Restless component) => new(name) { component };

    [Theory]
    [InlineData("leaves", "a b c")]         // it plays on at its new place, and its siblings are not forgotten
    [InlineData("dies", "a c")]
    [InlineData("kills the next", "a b")]
    [InlineData("kills the one before", "b c")]
    public void All_who_stay_come_to_life(string deed, string alive)
    {
        // The deed is done by b from its created hook, while its family is still being switched
        // on: a comes before it in the list of children and c after it.
        Action<SceneObject> act = deed switch
        {
            "leaves" => static item => item.SetParent(null),
            "dies" => static item => item.DestroyNow(),
            "kills the next" => static item => item.Parent!.Find("c")!.DestroyNow(),
            _ => static item => item.Parent!.Find("a")!.DestroyNow(),
        };
        Scenes.Active.Add(new SceneObject("Family")
        {
            One("a", new("a", calls)), One("b", new("b", calls, created: act)), One("c", new("c", calls)),
        });
        string[] names = alive.Split(' ');
        // Exactly one entry each: a sibling skipped because the list shifted would have none, one
        // visited twice would have two.
        Assert.All(names, name => Assert.Single(calls, "on " + name));
        calls.Clear();
        world.Step();
        // After the clearing, a frame adds only updates, so this also shows that the dead ones no
        // longer run. For "dies" the list must be a and c.
        Assert.Equal(names, calls.Order());
    }

    [Fact]
    public void Nobody_survives_a_family_in_which_one_takes_another_along()
    {
        var family = new SceneObject("Family")
        {
            One("a", new("a", calls)), One("b", new("b", calls, destroyed: static item => item.Parent!.Find("a")!.DestroyNow())),
            One("c", new("c", calls)), One("d", new("d", calls)),
        };
        Scenes.Active.Add(family);
        calls.Clear();
        family.DestroyNow();
        // Comparing the whole list catches both errors: a child left out when a is taken along,
        // and a destroyed hook that runs twice.
        Assert.Equal(["-a", "-b", "-c", "-d"], calls.Order());
    }

    [Fact]
    public void Who_is_put_into_an_inert_tree_stops_and_goes_on_when_he_comes_back()
    {
        var item = One("a", new("a", calls));
        Scenes.Active.Add(item);
        world.Step();
        // The box was never added to a scene, so whatever is put into it becomes inactive and gets
        // no updates.
        item.SetParent(new SceneObject("Box"));
        calls.Clear();
        world.Step();
        Assert.Empty(calls);
        Assert.False(item.IsActive);
        Scenes.Active.Add(item.Parent!);
        world.Step();
        // Coming back brings enabled and update, but no second "+a": an object is created once,
        // however often it changes its tree.
        Assert.Equal(["on a", "a"], calls);
    }

    [Fact]
    public void What_a_scene_destroys_while_it_loads_stays_dead()
    {
        // While the scene is loading it is the last in the loaded list, and its root 1 is b. The
        // hook of a therefore destroys b before b has been created.
        world.Assets.Register("Scene", () => new SceneTemplate(() =>
            [One("a", new("a", calls, created: static _ => Scenes.Loaded[^1].Roots[1].DestroyNow())), One("b", new("b", calls)),
                One("c", new("c", calls))]));
        Scenes.Load("Scene").Forget();
        world.Step(2);
        Assert.DoesNotContain("+b", calls);
        // The bare name is written by an update only, so c did not just come into being but goes
        // on living after the loss of its neighbour.
        Assert.Contains("c", calls);
    }

    [Fact]
    public void The_destroyed_hook_runs_once_whoever_it_takes_along()
    {
        var scene = Scenes.Create("Level");
        // The two hooks lead back into a destruction already under way: the child destroys its
        // parent, and the parent unloads the scene that holds both. Each may still be recorded
        // only once.
        var last = One("last", new("last", calls, destroyed: _ => Scenes.Unload(scene).Forget()));
        var child = One("child", new("child", calls, destroyed: static item => item.Parent!.DestroyNow()));
        last.Add(child);
        scene.Add(last);
        last.Destroy();
        world.Step();
        Assert.Equal(["-child", "-last"], calls.Where(static call => call[0] == '-').Order());
        Assert.True(last == null && child == null);
    }

    [Fact]
    public void A_failing_listener_to_an_objects_end_is_logged_and_the_frame_goes_on()
    {
        var (first, second) = (new SceneObject("First"), new SceneObject("Second"));
        Scenes.Active.Add(first);
        Scenes.Active.Add(second);
        // Both listeners hang on the first object and throw at different moments, one when it is
        // switched off and one when it is destroyed. That makes two errors, and the second object
        // must still go in the same frame.
        using var _ = first.DisableToken.Register(static () => throw new InvalidDataException("switched off"));
        using var __ = first.DestroyToken.Register(static () => throw new InvalidDataException("destroyed"));
        first.Destroy();
        second.Destroy();
        world.Step();
        Assert.Empty(Scenes.Active.Roots);
        Assert.Equal(2, world.Log.Errors);
    }
}
