namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.RampartRaise.Content;
using Xunit;

public sealed class BattlefieldTests
{
    private const float Shoulders = .2f, Step = .1f;

    /// <summary>From the beach at home over the sandbanks to the next island, on either side.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void Sandbanks_of_the_atoll_lead_from_island_to_island(int side)
    {
        Vector2[] way = [new(3.2f, -6), new(4.2f, -4.9f), new(5, -3.8f), new(5.5f, -2.5f), new(5.7f, -1.2f), new(5.9f, -.3f), new(6, .4f)];
        for (int i = 1; i < way.Length; i++)
            for (float share = 0; share <= 1; share += Step)
            {
                var place = Vector2.Lerp(way[i - 1], way[i], share) * new Vector2(side, 1);
                Assert.True(Atoll.Field.IsFree(place, Shoulders), $"{place:0.0} lies in the water");
            }
    }
}
