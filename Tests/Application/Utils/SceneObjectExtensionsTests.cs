/*
 * Checks the helpers that search, extend, empty and schedule on scene objects. Destruction comes
 * in two kinds here: DestroyNow acts at once, while Destroy and DestroyChildren take effect only
 * when the world steps, so several results depend on where Step is called.
 */
namespace Quandrel.Tests.Application.Utils;

using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class SceneObjectExtensionsTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    private sealed class Badge : Component;

    /// <summary>
    /// Direct children are tried first, then each child's whole subtree in turn. So "c" gives
    /// root/c, but "d" gives root/a/b/d although root/e/d lies higher, because a comes before e.
    /// Inactive objects are searched too, and the root itself is not matched.
    /// </summary>
    [Theory]
    [InlineData("c", "root/c")]
    [InlineData("d", "root/a/b/d")]
    [InlineData("b/d", "root/a/b/d")]
    [InlineData("root", null)]
    public void Children_are_found_by_name_before_anything_below_them(string name, string? path)
    {
        var root = new SceneObject("root")
        {
            new SceneObject("a") { new SceneObject("b", active: false) { new SceneObject("d"), new SceneObject("c") } },
            new SceneObject("e") { new SceneObject("d") },
            new SceneObject("c"),
        };
        Assert.Equal(path.ToOption(), root.Transform.FindRecursive(name).Map(found => found.Object.Path));
    }

    [Fact]
    public void A_component_is_added_only_once_and_never_to_a_destroyed_object()
    {
        var item = new SceneObject("Item");
        Assert.Equal(item.GetOrAddComponent<Badge>(), item.Transform.GetOrAddComponent<Badge>());
        Assert.Single(item.Components);
        item.DestroyNow();
        Assert.False(item.GetOrAddComponent<Badge>().HasValue);
    }

    [Fact]
    public void Children_are_destroyed_at_the_end_of_the_frame()
    {
        var row = new SceneObject("Row") { new SceneObject("a"), new SceneObject("b", active: false) };
        Scenes.Active.Add(row);
        row.DestroyChildren();
        Assert.Equal(2, row.Children.Count);
        world.Step();
        Assert.Empty(row.Children);
    }

    [Fact]
    public void Repeated_calls_come_after_each_interval_while_the_object_lives()
    {
        var badge = new Badge();
        var item = new SceneObject("Item") { badge };
        Scenes.Active.Add(item);
        int three = 0, once = 0, endless = 0, atOnce = 0;
        badge.InvokeRepeating(TimeSpan.FromSeconds(0.5), () => three++, 3);
        badge.InvokeAfter(TimeSpan.FromSeconds(1), () => once++);
        badge.InvokeRepeating(TimeSpan.Zero, () => endless++, default(Option<int>));
        badge.InvokeRepeating(TimeSpan.Zero, () => atOnce++, 4);
        // With no interval and a count of 4, the calls happen inside InvokeRepeating itself;
        // without a count they come once per frame.
        Assert.Equal((0, 0, 0, 4), (three, once, endless, atOnce));
        world.Step(60);
        Assert.Equal((2, 1, 60), (three, once, endless));
        item.Destroy();
        world.Step(60);
        // Destroy acts at the end of the frame, so the endless call runs once more, 60 + 1. The
        // third half-second call, due at 1.5 s, no longer comes.
        Assert.Equal((2, 1, 61), (three, once, endless));
    }
}
