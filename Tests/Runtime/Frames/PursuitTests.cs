/*
 * Checks Nearing over a second of game time at two clock scales, and TurnTo on the angles of a
 * single object.
 */
namespace Quandrel.Tests.Runtime.Frames;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class PursuitTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Whoever_follows_softly_comes_as_far_in_slow_motion()
    {
        float usual = Follow(60);
        using var slow = Clock.Scale(.25f, "Test");
        // At a quarter of the speed 240 frames make the same game second as 60, so both must come
        // equally far.
        Assert.Equal(usual, Follow(240), 4);
        Assert.InRange(usual, 9, 10);
    }

    [Fact]
    public void Who_turns_to_a_point_stays_upright_and_ignores_his_own_place()
    {
        var thing = new SceneObject("Thing", new Vector3(1, 2, 3)).Transform;
        thing.TurnTo(new(5, 90, 3));
        Assert.Equal(new(0, 90, 0), thing.Angles, static (a, b) => Vector3.Distance(a, b) < .01f);
        // This point lies straight above the object and gives no sideways direction, so the 90
        // degrees stay.
        thing.TurnTo(new(1, 50, 3));
        Assert.Equal(90, thing.Angles.Y, .01f);
        // The point ahead means 0 degrees; half of the way there from 90 is 45.
        thing.TurnTo(new(1, 2, 9), .5f);
        Assert.Equal(45, thing.Angles.Y, .01f);
    }

    /// <summary>In one second of the game.</summary>
    private float Follow(int frames)
    {
        float place = 0;
        for (int i = 0; i < frames; i++)
        {
            world.Step();
            place = place.Nearing(10, 3);
        }

        return place;
    }
}
