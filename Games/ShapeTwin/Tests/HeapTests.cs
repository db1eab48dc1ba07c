/*
 * Goes through the heaps in playing order and holds each against the one before it, by sets
 * wanted, kinds and triples, so that a heap put in the wrong place fails here.
 */
namespace Quandrel.Tests.Games.ShapeTwin;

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
            // At i = 9 the tenth heap still has to want more sets than the ninth; from the
            // eleventh on, as many are enough.
            Assert.True(i < 10 ? harder.Sets > easier.Sets : harder.Sets >= easier.Sets,
                $"Heap {i + 1} wants {harder.Sets} sets after {easier.Sets}");
            Assert.True(harder.Kinds >= easier.Kinds && harder.Triples >= easier.Triples, $"Heap {i + 1}: {harder} after {easier}");
        }
    }
}
