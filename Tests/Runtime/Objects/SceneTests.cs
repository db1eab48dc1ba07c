namespace Quandrel.Tests.Runtime.Objects;

using Quandrel.Runtime;
using Xunit;

public sealed class SceneTests
{
    /// <summary>Unloads every other scene of its group when it goes, as the flow of a game does that ends with its scene.</summary>
    private sealed class LastOne : Component
    {
        protected override void OnDestroyed()
        {
            foreach (var scene in Scenes.Loaded.Where(scene => Equals(scene.Group, Object.Scene!.Group)).ToArray()) Scenes.Unload(scene).Forget();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Scenes_may_take_each_other_along(bool isReplaced)
    {
        using var world = new World();
        world.Assets.Register("Next", static () => new SceneTemplate(static () => [new SceneObject("Next")]));
        foreach (string name in new[] { "Ground", "Sky", "Level" }) Scenes.Create(name, "game");
        Scenes.Loaded[^1].Add(new SceneObject("Last") { new LastOne() });
        if (!isReplaced) return;        // the world ends with all of them
        Scenes.Replace("Next", "game").Forget();
        world.Step();
        Assert.Equal(["Lasting", "Next"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Empty(world.Log.Entries);
    }
}
