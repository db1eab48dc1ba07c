/*
 * Gives one Water a second Shore function and expects ShoreVersion to differ from the value read
 * after the first.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class WaterTests
{
    [Fact]
    public void ANewShoreIsMeasured()
    {
        var water = new Water { Shore = static at => at.Length() - 5 };
        int first = water.ShoreVersion;

        water.Shore = static at => Vector2.Distance(at, Vector2.One) - 8;

        Assert.NotEqual(first, water.ShoreVersion);
    }
}
