/*
 * Checks that GameId compares names by their plain letters and digits, ignoring case, spaces and
 * punctuation, and that it still keeps the text it was given.
 */
namespace Quandrel.Tests.Application.GameInitialization;

using Quandrel.Application.GameInitialization;
using Xunit;

public sealed class GameIdTests
{
    /// <summary>
    /// The é is dropped, so "Café" equals "caf", and "--" has nothing left and equals an empty
    /// text. An id made from null equals nothing, not even another one made from null.
    /// </summary>
    [Theory]
    [InlineData("Game Hub", "game-hub", true)]
    [InlineData("GAMEHUB", "game_hub", true)]
    [InlineData("Café", "caf", true)]
    [InlineData("", "--", true)]
    [InlineData("home", "hom", false)]
    [InlineData("", null, false)]
    [InlineData(null, null, false)]
    public void Identifiers_compare_by_letters_and_digits(string? a, string? b, bool equal)
    {
        GameId first = new(a), second = new(b);
        Assert.Equal((equal, equal, !equal), (first == second, second.Equals((object)first), first != second));
        if (equal) Assert.Equal(first.GetHashCode(), second.GetHashCode());
    }

    [Theory]
    [InlineData("PileDelve", "piledelve")]
    [InlineData("Pile Delve 2", "piledelve2")]
    [InlineData(null, "")]
    public void The_stored_text_is_plain_while_the_given_one_is_kept(string? text, string stored)
    {
        var id = new GameId(text);
        Assert.Equal(stored, id.ToString());
        foreach (string kept in id.Value) Assert.Equal(text, kept);
    }
}
