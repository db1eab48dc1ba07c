/*
 * Checks that smooth curves and straight lines through the same keys hit each key, stay between
 * neighbouring values and keep the end values outside their range.
 */
namespace Quandrel.Tests.Runtime.Animation;

using Quandrel.Runtime;
using Xunit;

public sealed class CurveTests
{
    [Fact]
    public void A_curve_meets_its_points_and_never_leaves_the_space_between_them()
    {
        (float Time, float Value)[] keys = [(0, 1), (10, 3), (30, 12), (31, 40), (60, 40), (70, 0)];
        foreach (var curve in new[] { new Curve(keys), Curve.Lines(keys) })
        {
            Assert.Equal((1, 0), (curve.At(-5), curve.At(99)));
            for (int i = 1; i < keys.Length; i++)
            {
                var (from, to) = (keys[i - 1], keys[i]);
                Assert.Equal(to.Value, curve.At(to.Time), 1e-4f);
                // The flat piece at 40 right after the jump from 12 is the hard case, as a
                // careless smooth curve would swing beyond it.
                for (float share = 0; share <= 1; share += 0.05f)
                    Assert.InRange(
                        curve.At(float.Lerp(from.Time, to.Time, share)), MathF.Min(from.Value, to.Value) - 1e-4f,
                        MathF.Max(from.Value, to.Value) + 1e-4f);
            }
        }

        // A single key gives its value at any time, even before it.
        Assert.Equal(7, new Curve((2, 7)).At(0));
    }
}
