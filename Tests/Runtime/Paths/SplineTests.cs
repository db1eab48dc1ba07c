/*
 * Checks that a spline is walked at even speed, keeps its frame steady and finds the share of a
 * place beside it. Both tests read poses from the one shared curve through At, where 0 is the
 * start and 1 the end.
 */
namespace Quandrel.Tests.Runtime.Paths;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class SplineTests
{
    /// <summary>Steep bends, and points at very different distances.</summary>
    private static readonly Spline Chute = new(
        new(0, 60, 0), new(0, 55, 30), new(25, 48, 45), new(60, 40, 40), new(70, 36, 25), new(55, 25, 5), new(20, 18, -10), new(-10, 5, 15));

    [Fact]
    public void EqualSharesAreEqualWaysAndNothingFlips()
    {
        const int steps = 500;
        var last = Chute.At(0);
        for (int i = 1; i <= steps; i++)
        {
            var now = Chute.At(i / (float)steps);
            // A step is measured against a 500th of the length, so 1 means even speed.
            Assert.InRange(Vector3.Distance(last.Position, now.Position) / (Chute.Length / steps), .96f, 1.03f);
            // The up vectors of neighbouring steps give nearly 1. A flip would give about -1.
            Assert.InRange(Vector3.Dot(Vector3.Transform(Vector3.UnitY, last.Rotation), Vector3.Transform(Vector3.UnitY, now.Rotation)), .99f,
                1.001f);
            Assert.InRange(Vector3.Dot(Vector3.Transform(Vector3.UnitZ, now.Rotation), Vector3.Normalize(now.Position - last.Position)), .98f,
                1.001f);
            last = now;
        }
    }

    [Fact]
    public void ThePlaceBesideItIsFoundAgain()
    {
        for (float share = .01f; share < .99f; share += .013f)
        {
            var place = Chute.At(share);
            var beside = place.Position + Vector3.Transform(new(1.5f, .3f, 0), place.Rotation);
            // Half a unit of way, turned into a share by dividing by the length.
            Assert.Equal(share, Chute.Nearest(beside, share), .5f / Chute.Length);
        }
    }
}
