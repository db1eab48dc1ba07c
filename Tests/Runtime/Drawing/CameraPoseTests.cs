/*
 * Checks how CameraPose turns points of the world into places in the picture and back into rays.
 * ToScreen gives x to the right, y upwards and the depth along the view as z; ToRay must undo it.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class CameraPoseTests
{
    private static readonly Vector2 View = new(900, 1600);

    /// <summary>
    /// In all three cases the point lies 8 ahead of the camera and 1 to its right, so the depth is
    /// 8 and y stays at the middle, 800.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 8)]          // along +z: +x lies on the right
    [InlineData(180, -1, 0, -8)]      // along -z: -x does
    [InlineData(90, 8, 0, -1)]        // along +x: -z does
    public void WhatLiesToTheRightAppearsOnTheRight(float heading, float x, float y, float z)
    {
        var camera = new CameraPose(Vector3.Zero, Angles3.ToRotation(0, heading, 0));

        var seen = camera.ToScreen(new(x, y, z), View);

        Assert.True(seen.X > View.X / 2 + 50, $"x = {seen.X}");
        Assert.Equal(View.Y / 2, seen.Y, .1f);
        Assert.Equal(8, seen.Z, .001f);
    }

    [Fact]
    public void HigherThingsAppearHigherAndThingsBehindHaveNegativeDepth()
    {
        var camera = new CameraPose(new(0, 2, -10), Quaternion.Identity);

        Assert.True(camera.ToScreen(new(0, 3, 0), View).Y > View.Y / 2);
        Assert.Equal(-5, camera.ToScreen(new(0, 2, -15), View).Z, .001f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public void ARayThroughThePixelOfAPointMeetsThatPoint(float height)
    {
        var camera = CameraPose.Orbit(new(1, 0, 2), 33, 41, 20) with { Height = height };
        var point = new Vector3(2.5f, 0, .5f);

        var pixel = camera.ToScreen(point, View);
        var ray = camera.ToRay(new(pixel.X, pixel.Y), View);

        // The point lies on the ground, so the ray is followed down to height 0 and must end
        // there.
        Assert.True(Vector3.Distance(point, ray.At(ray.ToHeight(0)!.Value)) < .002f);
    }

    [Fact]
    public void OrbitLooksAtItsTargetFromBehindItsHeading()
    {
        var camera = CameraPose.Orbit(new(3, 1, 5), 0, 45, 10);

        var seen = camera.ToScreen(new(3, 1, 5), View);

        // A pitch of 45 degrees at distance 10 puts the camera about 7.07 back and up: z = 5 -
        // 7.07 = -2.07 and y = 1 + 7.07 = 8.07.
        Assert.True(camera.Position.Z < 0 && camera.Position.Y > 7);
        Assert.Equal(View.X / 2, seen.X, .05f);
        Assert.Equal(View.Y / 2, seen.Y, .05f);
        Assert.Equal(10, seen.Z, .001f);
    }
}
