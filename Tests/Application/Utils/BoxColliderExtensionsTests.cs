/*
 * Draws many random points from a turned, scaled and off-centre box and compares their extremes
 * with corners worked out by hand, then shrinks the box to a single point.
 */
namespace Quandrel.Tests.Application.Utils;

using System.Numerics;
using Quandrel.Application.Scripts.Utils.Engine;
using Quandrel.Runtime;
using Xunit;

public sealed class BoxColliderExtensionsTests
{
    [Fact]
    public void Points_fill_the_box_as_it_is_turned_and_scaled()
    {
        using var world = new World { Random = new Random(3) };
        var box = new BoxCollider { Size = new(4, 0, 2), Centre = new(1, 0, 0) };
        // Along x the box runs from -1 to 3, doubled to -2 to 6, which the turn maps to z from 2
        // down to -6; its depth of ±1 becomes x from 8 to 12.
        Scenes.Active.Add(new SceneObject("Area", position: new(10, 5, 0), angles: new(0, 90, 0), scale: 2) { box });
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < 2000; i++)
        {
            var point = box.GetRandomPointInsideCollider();
            (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
        }

        // A quarter turn to the right leads the box's length (x) towards the viewer.
        Assert.True(Vector3.Distance(low, new(8, 5, -6)) < 0.1f, $"{low}");
        Assert.True(Vector3.Distance(high, new(12, 5, 2)) < 0.1f, $"{high}");
        box.Size = Vector3.Zero;
        Assert.True(Vector3.Distance(new(10, 5, -2), box.GetRandomPointInsideCollider()) < 1e-4f);
    }
}
