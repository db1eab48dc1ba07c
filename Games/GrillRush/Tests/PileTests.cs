/*
 * Tries a pile of things against its capacity, with no restaurant around it. xUnit makes a new
 * instance for each case, so each has a World of its own, which Dispose ends. Build needs that
 * World, because it puts a small pile into the active scene; the tests then fill it, take from it
 * and compare what it counts with what it shows.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;
using Xunit;

public sealed class PileTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Only the lowest things are there; the others are counted, and made when they are taken.</summary>
    [Theory]
    [InlineData(5, 3, 8, 5, 3)]
    [InlineData(20, 3, 8, 8, 3)]
    [InlineData(2, 9, 8, 2, 2)]
    [InlineData(7, 7, 7, 6, 6)]
    public void A_pile_holds_whole_layers_and_shows_the_lowest(int added, int taken, int capacity, int held, int given)
    {
        var pile = Build();
        pile.SetCapacity(capacity);
        // The capacity is cut to whole layers: where 7 are allowed and 7 are offered, 6 are held,
        // and only 4 of them exist as children.
        pile.SetTo(added);
        Assert.Equal(held, pile.Amount);
        Assert.Equal(Math.Min(held, pile._maximumForVisualPile), pile.Object.Children.Count);
        Assert.Equal(given, pile.RemoveFrom(taken).Count);
        Assert.Equal(held - given, pile.Amount);
    }

    [Fact]
    public void A_full_pile_leaves_the_rest_to_who_brings_it()
    {
        var pile = Build();
        pile.SetCapacity(4);
        pile.SetTo(1);
        SceneObject[] burgers = [new("a"), new("b"), new("c"), new("d"), new("e")];
        Assert.Equal(3, pile.AddTo(burgers));
        Assert.Equal(4, pile.Amount);
        // One lay there and three were taken, so a single burger finds no room either.
        Assert.False(pile.AddTo(burgers[3]));
    }

    private static PileOfThings Build()
    {
        var pile = new PileOfThings
        {
            _id = "Tray", _pileTemplate = new Template(static () => new SceneObject("Burger")), _pileDimensions = [2, 2, 1],
            _maximumForVisualPile = 4,
        };
        Scenes.Active.Add(new SceneObject("Pile") { pile });
        return pile;
    }
}
