/*
 * Plays virtual cameras against a CameraBrain and checks the picture that results. The constructor
 * puts one output camera and its brain, with blends of half a second, into the active scene; Shot
 * adds virtual cameras, and each test then changes them or their targets. Which shot is live and
 * whether it blends is read at once, while the picture is read after world.Step. The expected
 * values fit sixty steps a second, so a blend of the brain's own length takes about 30 steps.
 */
namespace Quandrel.Tests.Runtime.Cameras;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class CameraTests : IDisposable
{
    private readonly World world = new();
    private readonly CameraBrain brain;
    private readonly OutputCamera output = new();

    public CameraTests()
    {
        brain = new() { Output = output, BlendSeconds = 0.5f };
        world.Scenes.Active.Add(new SceneObject("Camera") { output, brain });
    }

    public void Dispose() => world.Dispose();

    private VirtualCamera Shot(Vector3 place, int priority = 0)
    {
        // Without damping a shot stands in its place after a single step, which the exact
        // positions below rely on.
        var shot = new VirtualCamera { Priority = priority, Damping = 0 };
        world.Scenes.Active.Add(new SceneObject("Shot", position: place) { shot });
        return shot;
    }

    private Vector3 Picture => Stage.Current.Camera.Position;

    [Fact]
    public void The_highest_priority_is_live_and_among_equals_the_one_switched_on_last()
    {
        VirtualCamera a = Shot(new(1, 0, 0)), b = Shot(new(2, 0, 0)), c = Shot(new(3, 0, 0));
        Assert.Same(c, brain.LiveCamera);
        a.Priority = 2;
        Assert.True(a.IsLive);
        // All three are equal again. With b and c off and b switched on anew, b is the latest and
        // wins; once b is destroyed, c is still off and only a is left.
        a.Priority = 0;
        (b.Enabled, c.Enabled) = (false, false);
        b.Enabled = true;
        Assert.Same(b, brain.LiveCamera);
        b.Object.DestroyNow();
        Assert.Same(a, brain.LiveCamera);
    }

    /// <summary>The picture was empty for a moment when the shot it came over to drew nearer meanwhile.</summary>
    [Fact]
    public void The_near_plane_stays_before_the_lens_while_the_next_shot_changes_its_own()
    {
        Shot(Vector3.Zero);
        world.Step();
        var next = Shot(new(10, 0, 0), priority: 1);
        // Set before the first step, so the blend sets out towards 3 and meets 1 from the second
        // frame on.
        next.NearClip = 3;
        for (int frame = 0; frame < 30; frame++)
        {
            world.Step();
            next.NearClip = 1;
            Assert.InRange(output.NearClip, .05f, 3);
        }
    }

    [Fact]
    public void Whether_it_blends_is_known_at_the_moment_a_shot_is_chosen()
    {
        Shot(Vector3.Zero);
        Assert.False(brain.IsBlending);         // the first picture has nothing to come from
        world.Step();
        var near = Shot(new(10, 0, 0), priority: 1);
        Assert.True(brain.IsBlending);
        world.Step(15);
        Assert.InRange(Picture.X, 4, 6);
        near.Priority = -1;                     // turned back half-way: from where the picture is now
        float before = Picture.X;
        world.Step();
        // One step of a blend back moves the picture only a little; a jump to either shot, at 0 or
        // at 10, would leave this range.
        Assert.InRange(Picture.X, before - 0.5f, before);
        world.Step(29);
        Assert.False(brain.IsBlending);
        Assert.Equal(Vector3.Zero, Picture);

        // The shot's own zero outranks the brain's half second, so the change is a cut and
        // complete after one step.
        near.BlendSeconds = 0;
        near.Priority = 5;
        Assert.False(brain.IsBlending);
        world.Step();
        Assert.Equal(10, Picture.X);
    }

    [Fact]
    public void A_blend_between_two_shots_of_a_runner_keeps_up_with_the_runner()
    {
        var runner = new SceneObject("Runner");
        world.Scenes.Active.Add(runner);
        VirtualCamera far = Shot(default), near = Shot(default, -1);
        (far.Follow, far.FollowOffset, near.Follow, near.FollowOffset) = (runner.Transform, new(0, 0, -10), runner.Transform, new(0, 0, -4));
        world.Step();
        near.Priority = 1;
        // The runner covers 40 units while the distance shrinks from 10 to 4. A blend that set out
        // from a fixed place would fall behind and leave the range.
        for (int i = 0; i < 40; i++)
        {
            runner.Transform.Position += new Vector3(0, 0, 1);
            world.Step();
            Assert.InRange(runner.Transform.Position.Z - Picture.Z, 3.99f, 10.01f);
        }

        runner.DestroyNow();
        world.Step();
        // A shot whose target is gone stays where it last was, at 40 - 4 = 36.
        Assert.Equal(36, Picture.Z, 2);
        Assert.Empty(world.Log.Entries);
    }

    [Fact]
    public void The_subject_stays_in_the_picture_from_a_high_shot_to_a_close_one()
    {
        var hero = new SceneObject("Hero");
        world.Scenes.Active.Add(hero);
        // The high shot has no LookAt, but its pitch of 50 degrees nearly matches the slope down
        // to the hero, atan(11 / 9) = 50.7 degrees, so he is close to the middle from the start.
        VirtualCamera high = Shot(default), close = Shot(default, -1);
        (high.Follow, high.FollowOffset, high.Transform.Angles) = (hero.Transform, new(0, 11, -9), new(50, 0, 0));
        (close.Follow, close.FollowOffset, close.LookAt) = (hero.Transform, new(3, 1, -3), hero.Transform);
        world.Step();
        close.Priority = 1;
        for (int i = 0; i < 32; i++)
        {
            world.Step();
            var seen = output.WorldToViewport(hero.Transform.Position);
            Assert.True(seen is { X: > 0.45f and < 0.55f, Y: > 0.45f and < 0.55f }, $"frame {i}: {seen}");
        }
    }

    /// <summary>
    /// The second shot stands right on its target, at z = 3 with its back to it, or at z = 5 facing
    /// back to it, so the target gives no steady direction to turn by. A dot product above 0.97
    /// allows about 14 degrees a frame; half a turn spread evenly over 30 frames needs 6.
    /// </summary>
    [Theory]
    [InlineData("sits on its target", 0, 0, 40)]
    [InlineData("looks past its target", 0, 3, 0)]
    [InlineData("looks back from the other side", 0, 5, 180)]
    public void A_blend_never_jerks_to_a_shot_that(string does, float y, float z, float heading)
    {
        var target = new SceneObject("Target");
        world.Scenes.Active.Add(target);
        VirtualCamera first = Shot(new(0, 0, -5)), second = Shot(default, -1);
        (second.Follow, second.FollowOffset, second.Transform.Angles) = (target.Transform, new(0, y, z), new(0, heading, 0));
        world.Step();
        first.Priority = -2;
        for (int i = 0; i < 32; i++)
        {
            var before = Stage.Current.Camera.Forward;
            world.Step();
            Assert.True(Vector3.Dot(before, Stage.Current.Camera.Forward) > 0.97f,
                $"{does}, frame {i}: from {before} to {Stage.Current.Camera.Forward}");
        }
    }

    /// <summary>
    /// The target is turned by 90 degrees and faces +X. In world space the offset (0, 0, -5) stays
    /// as it is; by heading it turns to (-5, 0, 0), behind the target. Both ways the target is seen
    /// in the middle, 5 away.
    /// </summary>
    [Theory]
    [InlineData(FollowSpace.World, 0, -5)]
    [InlineData(FollowSpace.Heading, -5, 0)]
    public void A_follow_offset_can_turn_with_its_target(FollowSpace space, float x, float z)
    {
        var target = new SceneObject("Target", angles: new(0, 90, 0));
        world.Scenes.Active.Add(target);
        var shot = Shot(default);
        (shot.Follow, shot.FollowOffset, shot.OffsetSpace, shot.LookAt) = (target.Transform, new(0, 0, -5), space, target.Transform);
        world.Step();
        Assert.True(Vector3.Distance(new(x, 0, z), Picture) < 1e-4f, Picture.ToString());
        var seen = output.WorldToViewport(target.Transform.Position);
        Assert.True(Vector3.Distance(new(0.5f, 0.5f, 5), seen) < 1e-3f, seen.ToString());
    }

    [Fact]
    public void A_damped_shot_catches_up_without_ever_passing_its_target()
    {
        var target = new SceneObject("Target");
        world.Scenes.Active.Add(target);
        var shot = Shot(default);
        (shot.Follow, shot.Damping) = (target.Transform, 0.5f);
        world.Step();
        target.Transform.Position = new(10, 0, 0);
        float last = 0;
        for (int i = 0; i < 30; i++)
        {
            world.Step();
            // The last value as lower bound forbids any step back, and 10 forbids overshooting.
            Assert.InRange(Picture.X, last, 10);
            last = Picture.X;
        }

        // After 30 steps, which is the damping time of half a second, 99 hundredths of the way are
        // done.
        Assert.Equal(9.9f, last, 2);
    }

    [Fact]
    public void A_group_fits_into_a_narrow_picture()
    {
        var group = new TargetGroup();
        world.Scenes.Active.Add(new SceneObject("Group") { group });
        Vector3[] corners = [new(-3, 0, 0), new(3, 0, 0), new(0, 4, 2), new(0, 0, 9)];
        foreach (var corner in corners)
        {
            var member = new SceneObject("Member", position: corner);
            world.Scenes.Active.Add(member);
            group.Include(member.Transform, 0.5f);
        }

        var shot = Shot(default);
        shot.Transform.Angles = new(35, 20, 0);
        shot.Frames = group;
        world.Step();
        // Depth is checked as well, because a point behind the lens can also be projected to
        // between 0 and 1.
        foreach (var corner in corners)
        {
            var seen = output.WorldToViewport(corner);
            Assert.True(seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"{corner} is seen at {seen}");
        }
    }

    [Fact]
    public void A_shake_moves_the_picture_and_leaves_the_camera_where_it_is()
    {
        Shot(new(1, 2, 3));
        world.Step();
        // The source is put into no scene and given no camera, yet the shake reaches the picture.
        // It ends within the 30 steps, so the picture must be exactly back afterwards.
        new ImpulseSource { Seconds = 0.5f }.Shake();
        float most = 0;
        for (int i = 0; i < 30; i++)
        {
            world.Step();
            most = MathF.Max(most, Vector3.Distance(Picture, output.Transform.Position));
            Assert.Equal(new(1, 2, 3), output.Transform.Position);
        }

        Assert.InRange(most, 0.1f, 0.25f);
        Assert.Equal(new(1, 2, 3), Picture);
    }

    [Fact]
    public void Moving_cameras_make_no_garbage()
    {
        var target = new SceneObject("Target");
        world.Scenes.Active.Add(target);
        VirtualCamera a = Shot(default), b = Shot(Vector3.One);
        (a.Follow, a.LookAt, b.Follow) = (target.Transform, target.Transform, target.Transform);
        void Play()
        {
            for (int i = 0; i < 200; i++)
            {
                // Changes every 20 steps: 0 for i = 0 to 19, where b wins the tie as the later
                // one, then 1 for 20 to 39. That is shorter than a blend, so interrupted blends
                // are measured too.
                a.Priority = i / 20 % 2;
                target.Transform.Position += Vector3.UnitX;
                world.Step();
            }
        }

        // The first round pays for compiling and for whatever is set up once; only the second is
        // measured.
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
