/*
 * Checks what a Mood works out from the camera, the place and size of the shadow square and the
 * direction of the sun, and which of several moods the stage follows.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class MoodTests
{
    [Fact]
    public void ShadowsLieAroundWhatTheCameraShowsOfTheGroundOrOfItsHero()
    {
        var camera = CameraPose.Orbit(new(3, 0, 5), 14, 45, 22, 27);
        var tower = CameraPose.Orbit(new(0, 40, 0), 0, 27, 25, 27);

        var (ground, reach) = new Mood().ShadowSquare(camera);
        // This camera circles a point 40 above the ground, so the square must lie around the hero
        // passed in and not around the ground.
        var (hero, _) = new Mood().ShadowSquare(tower, new Vector3(0, 40, 0));

        Assert.True(Vector3.Distance(new(3, 0, 5), ground) < .01f);
        Assert.InRange(reach, 6, 9);
        Assert.True(Vector3.Distance(new(0, 40, 0), hero) < .01f);
    }

    [Fact]
    public void TheLightStaysWhereItIsWhenTheCameraTurns()
    {
        var mood = new Mood();

        var first = mood.ToSun(CameraPose.Orbit(default, 30, 40, 20));
        var later = mood.ToSun(CameraPose.Orbit(default, 200, 40, 20));

        Assert.Equal(first, later);
        Assert.True(first.Y > .7f);
    }

    /// <summary>
    /// The mood added later holds while it is on; switching its object off gives the stage back to
    /// the earlier one.
    /// </summary>
    [Fact]
    public void TheMoodSwitchedOnLastHolds()
    {
        using var world = new World();
        Mood day = new(), night = new();
        world.Scenes.Create("A").Add(new SceneObject("Day") { day });
        var evening = new SceneObject("Night") { night };
        world.Scenes.Create("B").Add(evening);
        Assert.Same(night, Stage.Current.Mood);

        evening.SetActive(false);

        Assert.Same(day, Stage.Current.Mood);
    }
}
