namespace Quandrel.Tests.Runtime.Frames;

using Quandrel.Runtime;
using Xunit;

public sealed class DiceTests
{
    [Theory]
    [InlineData(2, 5, "2 3 4")]
    [InlineData(2, -1, "0 1 2")]       // bounds the other way round: the first still counts, the second still does not
    [InlineData(4, 4, "4")]
    public void A_range_of_whole_numbers_leaves_out_its_second_bound(int from, int to, string expected)
    {
        using var world = new World { Random = new(1) };
        var drawn = Enumerable.Range(0, 200).Select(_ => Dice.Range(from, to)).Distinct().Order();
        Assert.Equal(expected, string.Join(' ', drawn));
    }
}
