/*
 * Measures how the character runs, stops, climbs and is held up in a Yard, mostly frame by frame.
 * A frame counts as a sixtieth of a second, so a distance per frame times 60 is a speed. Keys stay
 * down until they are lifted, which lets a test change the surroundings while the character is
 * still being steered.
 */
namespace Quandrel.Tests.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class WalkingTests
{
    /// <summary>
    /// Units a second, or about 0.083 a frame. It has to match the speed of the real character,
    /// since the tolerances below are taken from it.
    /// </summary>
    private const float Speed = 5;

    [Theory]
    [InlineData(0, Key.W, 0)]
    [InlineData(0, Key.D, 90)]
    [InlineData(32, Key.W, 32)]
    [InlineData(32, Key.A, -58)]
    public void Goes_evenly_where_the_stick_points_as_the_camera_sees_it(float heading, Key key, float expected)
    {
        using var yard = new Yard(heading);
        // The first three frames are left for getting up to speed and are not measured.
        yard.Hold(key, 3);
        var eyes = OutputCamera.Main!.Transform;
        var (from, last, seenFrom) = (yard.Character.Position, yard.Character.Position, Vector3.Zero);
        for (int i = 0; i < 100; i++)
        {
            yard.Step(1);
            var way = yard.Character.Position - last;
            last += way;
            Assert.Equal(Speed, new Vector2(way.X, way.Z).Length() * 60, Speed * 0.01f);
            Assert.Equal(0, way.Y, 0.0005f);
            // The camera gets 60 frames to catch up; after that its distance from the character
            // may change by less than 0.001 a frame.
            if (i > 60) Assert.True(Vector3.Distance(seenFrom, eyes.Position - last) < 0.001f, "the camera swims");
            seenFrom = eyes.Position - last;
        }

        var walked = last - from;
        // With X before Z, an angle of 0 points along +Z and 90 along +X. Key A under a camera
        // turned by 32 therefore gives 32 - 90 = -58. The difference is taken on the circle, so
        // -58 and 302 count as equal.
        Assert.Equal(0, Angles3.Difference(expected, MathF.Atan2(walked.X, walked.Z) * 180 / MathF.PI), 0.5f);
        Assert.Equal(0, Angles3.Difference(expected, yard.Character.Object.Find("Skin")!.Transform.Angles.Y), 0.5f);
        Assert.Equal("Run", yard.Animator.StateOf());
        Assert.InRange(StandingFeet(yard, 48), 21, 28);       // in the others the character flies, or a foot sets down or lifts

        last = yard.Character.Position;
        yard.LetGo(key, 3);
        // Two frames of running, about 0.17 units, are the most it may travel in the three frames
        // after the key is lifted.
        Assert.True(Vector3.Distance(last, yard.Character.Position) < Speed / 60 * 2, "slides on");
        last = yard.Character.Position;
        yard.Step(30);
        Assert.Equal(last, yard.Character.Position);
        Assert.Equal("Idle", yard.Animator.StateOf());
    }

    /// <summary>In how many frames a foot of the running character rests on the ground without sliding.</summary>
    private static int StandingFeet(Yard yard, int frames)
    {
        var feet = new[] { "Leg.L", "Leg.R" }.Select(name => yard.Character.Object.FindDeep(name)!.Transform).ToArray();
        int standing = 0;
        for (int i = 0; i < frames; i++)
        {
            var before = feet.Select(Sole).ToArray();
            yard.Step(1);
            // A foot stands when its sole moves by less than 0.05 units a second over the ground.
            // One such foot is enough for the frame to count.
            if (feet.Where((foot, side) => Vector3.Distance(Sole(foot), before[side]) * 60 < Speed * 0.01f).Any()) standing++;
        }

        return standing;

        // The sole lies a hip's height below the origin of the leg. Its height is dropped, so
        // sliding along the ground is the only movement measured.
        static Vector3 Sole(Transform leg) => leg.ToWorld(new(0, -Figure.Hip, 0)) with { Y = 0 };
    }

    [Fact]
    public void Hops_onto_low_steps_without_losing_speed()
    {
        using var yard = new Yard(things: Yard.Box(new(-3, 0, 4), new(3, 0.5f, 12), "Climbable"));
        // Eight starts from 0 to 0.49 let the character meet the edge at different points of its
        // stride of 0.083 a frame, so a hitch at one particular distance is not missed.
        for (float from = 0; from < 0.5f; from += 0.07f)
        {
            yard.PutAt(0, 0, from);
            yard.Hold(Key.W, 3);
            float last = yard.Character.Position.Z;
            // 80 frames cover about 6.7 units, which leads over the edge at z = 4 and stops well
            // before the far end at 12.
            for (int i = 0; i < 80; i++)
            {
                yard.Step(1);
                Assert.Equal(Speed, (yard.Character.Position.Z - last) * 60, Speed * 0.01f);
                last = yard.Character.Position.Z;
            }

            yard.LetGo(Key.W, 30);
            Assert.Equal(0.5f, yard.Character.Position.Y, 0.02f);
        }
    }

    /// <summary>
    /// Each case lacks one of the two things that the step in the test above has, the tag and the
    /// ground layer. Either lack turns the box into a wall.
    /// </summary>
    [Theory]
    [InlineData("", Layers.Ground)]
    [InlineData("Climbable", Layers.Default)]
    public void Is_held_up_by_what_is_not_for_climbing(string tag, int layer)
    {
        using var yard = new Yard(things: Yard.Box(new(-3, 0, 4), new(3, 0.5f, 12), tag, layer));
        yard.Hold(Key.W, 120);
        Assert.Equal(0, yard.Character.Position.Y, 0.02f);
        // Unhindered, 120 frames would lead to about z = 10. The face of the box is at 4, and the
        // remaining 0.3 to 0.5 is the room the body takes up.
        Assert.InRange(yard.Character.Position.Z, 3.5f, 3.7f);
    }

    [Fact]
    public void Stands_still_while_the_player_builds()
    {
        using var yard = new Yard();
        yard.Player.SetBuilderMode(true);
        yard.Hold(Key.W, 30);
        Assert.Equal(Vector3.Zero, yard.Character.Position, (a, b) => Vector3.Distance(a, b) < 0.01f);
        // The key is still held, so the character sets off without a new press and covers about
        // 2.5 units in 30 frames.
        yard.Player.SetBuilderMode(false);
        yard.Step(30);
        Assert.True(yard.Character.Position.Z > 2);
    }
}
