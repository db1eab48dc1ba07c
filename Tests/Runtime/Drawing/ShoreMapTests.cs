namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class ShoreMapTests
{
    /// <summary>Land of 2 x 1 cells in a sea of 10 x 10, which begins at -5.</summary>
    [Theory]
    [InlineData(0, 0, 0)]           // a corner of the land
    [InlineData(3, .5f, 1)]
    [InlineData(1, -2, 2)]
    [InlineData(1, .5f, -.5f)]      // in the middle of it
    [InlineData(1, 12, 11)]         // beyond the map
    public void DistancesAreRightNearTheShore(float x, float z, float expected)
    {
        var map = new ShoreMap(new(-5, -5), 1, 10, 10, static (column, row) => column is 5 or 6 && row == 5);
        Assert.Equal(expected, map.DistanceAt(new(x, z)), .15f);
    }
}
