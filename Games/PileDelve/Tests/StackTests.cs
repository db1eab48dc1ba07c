/*
 * Checks the tower that Stack.Setup makes from a level index and a height: that the same index
 * repeats it, that each ring can be passed, that a hand-made level is followed, and which rings a
 * landing clears. Each test gets its tower from Build, which puts a Stack and its goal ring into
 * the active scene before it runs Setup. Pattern and ColourOf then boil rings down to values that
 * can be compared.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.Art;
using Quandrel.PileDelve;
using Quandrel.PileDelve.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class StackTests : IDisposable
{
    private readonly World world = new();
    private readonly Material soft = new("Soft") { Colour = Palette.Mint };

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(13)]
    [InlineData(41)]
    public void A_level_drawn_by_lot_is_the_same_at_each_attempt(int levelIndex)
    {
        var first = Build(levelIndex, 50);
        Assert.Equal(Patterns(first), Patterns(Build(levelIndex, 50)));
        // Guards against a lot that ignores the level index: without this, one fixed tower for all
        // levels would pass the line above.
        Assert.NotEqual(Patterns(first), Patterns(Build(levelIndex + 3, 50)));
    }

    [Fact]
    public void Every_ring_has_a_way_through_and_the_rare_ring_comes_up_by_the_tenth()
    {
        for (int levelIndex = 0; levelIndex < 30; levelIndex++)
        {
            var stack = Build(levelIndex, 50);
            Assert.Equal(50, stack.Rings.Count);
            Assert.All(stack.Rings, static ring => Assert.Contains(ring.Segments, static segment => segment.Breakable));
            // Eleven rings, 0 to 10, are searched.
            Assert.Contains(stack.Rings.Take(11), static ring => ring.Object.Name == "Alt Ring");
            Assert.NotEqual("Ring B", stack.Rings[0].Object.Name);
            Assert.Equal(-50 * RingSets.Step, stack._goalRing.Transform.LocalPosition.Y, 3);
        }
    }

    [Fact]
    public void A_hand_made_tower_follows_its_patterns_in_the_colours_of_the_rainbow()
    {
        var set = RingSets.Levels(new()).RingSets[0];
        // The eleven entries of Stack outweigh the height of 30 asked for below. Each entry picks
        // one of Rings: the third is 1, so ring 2 gets the empty pattern.
        var level = new PileDelveLevelData
        {
            RingSet = set, RainbowColors = true, Rings = [new(true, false, true), new([])], Stack = [0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0],
        };
        var stack = Build(0, 30, level);
        Assert.Equal(11, stack.Rings.Count);
        // Three values are given for eight segments; those left out count as unbreakable.
        Assert.Equal("10100000", Pattern(stack.Rings[0]));
        Assert.Equal("00000000", Pattern(stack.Rings[2]));
        Assert.Equal(Rgba.FromHsv(0.1f, 0.3f, 0.8f), ColourOf(stack.Rings[0]));
        // The hue goes round in ten rings: 0.1 at ring 0, back to 0 at ring 9, and ring 10 looks
        // like ring 0.
        Assert.Equal(Rgba.FromHsv(0, 0.3f, 0.8f), ColourOf(stack.Rings[9]));
        Assert.Equal(ColourOf(stack.Rings[0]), ColourOf(stack.Rings[10]));
    }

    [Fact]
    public void Landing_clears_only_what_hangs_above()
    {
        var stack = Build(5, 20);
        stack.ClearRingsAboveCurrent(stack.Rings[7]);
        for (int i = 0; i < stack.Rings.Count; i++) Assert.Equal(i < 7, stack.Rings[i].Dead);
    }

    private static string Patterns(Stack stack) => string.Join(' ', stack.Rings.Select(Pattern));

    private static string Pattern(Ring ring) => string.Concat(ring.Segments.Select(static segment => segment.Breakable ? '1' : '0'));

    private static Rgba ColourOf(Ring ring) => ring.Segments[0].Rend!.Colour;

    private Stack Build(int levelIndex, int height, PileDelveLevelData? level = null)
    {
        var goal = new Ring();
        // With no level given, Levels stays empty and the rings are drawn by lot.
        var stack = new Stack
        {
            _levels = new() { RingSets = RingSets.Levels(new()).RingSets, Levels = level is null ? [] : [level] },
            _goalRing = goal, _softMaterials = [soft], RingMaterial = soft,
        };
        Scenes.Active.Add(new SceneObject("Tower") { stack, new SceneObject("Goal") { goal } });
        stack.Setup(levelIndex, height);
        return stack;
    }
}
