namespace Quandrel.Tests.Games.ShapeTwin;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.ShapeTwin;
using Quandrel.ShapeTwin.Content;
using Xunit;

public sealed class HeapTests
{
    [Fact]
    public void No_heap_is_easier_than_the_one_before_and_the_first_ten_are_harder()
    {
        var heaps =
            Heaps.All.Levels.Select(static heap => (Sets: heap.Objectives.Sum(static wanted => wanted.Count), Kinds: heap.ItemSet.Items.Length,
            Triples: heap.NumberOfTripleItemsToSpawn)).ToList();
        for (int i = 1; i < heaps.Count; i++)
        {
            var (easier, harder) = (heaps[i - 1], heaps[i]);
            Assert.True(i < 10 ? harder.Sets > easier.Sets : harder.Sets >= easier.Sets,
                $"Heap {i + 1} wants {harder.Sets} sets after {easier.Sets}");
            Assert.True(harder.Kinds >= easier.Kinds && harder.Triples >= easier.Triples, $"Heap {i + 1}: {harder} after {easier}");
        }
    }

    [Fact]
    public void Toys_that_have_come_to_rest_look_at_the_player()
    {
        using var world = new World { Random = new(6) };
        new ShapeTwinContent().Register();
        var loading = Scenes.Load(ShapeTwinContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        world.Step(5 * WorldClock.FramesPerSecond);
        var toys = Scenes.FindAll<Item>();
        int looking =
            toys.Count(static toy => Vector3.Dot(-toy.Model.Transform.Forward,
                Vector3.Normalize(Stage.Current.Camera.Position - toy.Transform.Position)) > .6f);
        Assert.True(looking > toys.Count * .9f, $"{looking} of {toys.Count}");
    }
}
