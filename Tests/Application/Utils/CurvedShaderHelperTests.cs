/*
 * Checks the helper that translates between the flat positions used by game logic and the bent
 * picture the player sees. Each test sets the static CurvedWorld.Current before it asks the
 * helper, as the results depend on it.
 */
namespace Quandrel.Tests.Application.Utils;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class CurvedShaderHelperTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(5, 10, -0.1f)]
    [InlineData(25, 10, -0.1f)]
    public void The_bend_in_depth_does_not_count_the_width(float x, float z, float offset)
    {
        CurvedWorld.Current = new(-1, 0, new(5, 3, 0));
        Assert.Equal(offset, CurvedShaderHelper.GetYOffsetForPosition(new(x, 7, z)), 5);
    }

    [Fact]
    public void Segments_lead_to_the_point_that_is_seen()
    {
        CurvedWorld.Current = new(-2, -1, Vector3.Zero);
        var target = new Vector3(4, 0, 30);
        var seen = CurvedWorld.Current.Bend(target);
        var eye = new Vector3(0, 10, -5);
        var look = new Ray(eye, Vector3.Normalize(seen - eye));
        // The look aims at the bent place, yet the segments must pass the flat target. Samples are
        // 0.05 apart, so a spot on a segment is at most about 0.025 from one, well inside the
        // tolerance.
        float nearest = float.MaxValue;
        foreach (var ray in CurvedShaderHelper.GetCurvedSegmentRays(look, 0.5f, 100))
            for (float at = 0; at <= 0.5f; at += 0.05f) nearest = MathF.Min(nearest, Vector3.Distance(ray.At(at), target));
        Assert.InRange(nearest, 0, 0.05f);
    }

    [Fact]
    public void In_a_flat_world_segments_run_along_the_look()
    {
        var look = new Ray(new(1, 2, 3), Vector3.Normalize(new(1, -1, 2)));
        Assert.Empty(CurvedShaderHelper.GetCurvedSegmentRays(look, 2, 0));
        var rays = CurvedShaderHelper.GetCurvedSegmentRays(look, 2, 4).ToArray();
        // The first ray carries no direction, so only those after it can be compared with the
        // look.
        Assert.Equal(Vector3.Zero, rays[0].Direction);
        Assert.All(rays[1..], ray => Assert.True(Vector3.Distance(ray.Direction, look.Direction) < 1e-4f));
    }
}
