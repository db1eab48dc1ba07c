/*
 * Checks the height that CurvedWorld adds to a point by its distance from the pivot.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class CurvedWorldTests
{
    /// <summary>
    /// Lift is bend times squared distance over 1000: 1 * 10 * 10 / 1000 = .1 along z.
    /// </summary>
    [Theory]
    [InlineData(1, 0, .1f)]
    [InlineData(0, 1, .009f)]
    [InlineData(-2, 0, -.2f)]
    public void TheFirstBendWeighsTheDistanceAlongZ(float x, float z, float lift) =>
        Assert.Equal(lift, new CurvedWorld(x, z, Vector3.Zero).Lift(new(3, 2, 10)), 1e-6f);

    [Fact]
    public void NothingIsLiftedAtThePivotOrWithoutBend()
    {
        var pivot = new Vector3(4, 9, -7);

        Assert.Equal(0, new CurvedWorld(5, 5, pivot).Lift(pivot with { Y = 100 }));
        Assert.Equal(new Vector3(1, 2, 3), default(CurvedWorld).Bend(new(1, 2, 3)));
    }
}
