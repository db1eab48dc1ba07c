/*
 * Checks how animators and clip players move parts, change states and tell events, frame by frame.
 * Most tests build a StateTable, let Place put an animator beside a part named "Lid", then set
 * values or triggers, step the world and read the state or the height of the lid. A frame lasts a
 * sixtieth of a second, so the numbers of frames follow from the lengths of the clips. Events of
 * the placed animators gather in one shared list.
 */
namespace Quandrel.Tests.Runtime.Animation;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class AnimatorTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> events = [];

    public void Dispose() => world.Dispose();

    private Animator Place(StateTable table)
    {
        var animator = new Animator(table);
        animator.EventReached += events.Add;
        world.Scenes.Active.Add(new SceneObject("Thing") { animator, new SceneObject("Lid") });
        return animator;
    }

    /// <summary>
    /// The times of the keys are shares of the clip and not seconds: a lift of 2 within half a
    /// second has reached 1 after a quarter of a second.
    /// </summary>
    private static Clip Lift(string name, float seconds, float height, bool loops = false) =>
        new Clip(name, seconds, loops).Move("Lid", [(0, Vector3.Zero), (1, new(0, height, 0))], Ease.Linear);

    private static float Height(Animator animator) => animator.Object.Find("Lid")!.Transform.LocalPosition.Y;

    /// <summary>
    /// "Closed" has no clip and therefore no length. "Open" can be reached from any state as long
    /// as "locked" is off, and a value that was never set counts as off.
    /// </summary>
    private static StateTable Chest() => new StateTable()
        .Add("Closed")
        .Add("Timer", Lift("Timer", 1, 1, loops: true))
        .Add("Ready", Lift("Ready", 0.5f, 2))
        .Add("Open", Lift("Open", 1, 3))
        .Go("Closed", "Timer", When.Trigger("ActivateTimer"))
        .Go("Timer", "Ready", When.Trigger("Ready"))
        .GoFromAny("Open", When.Trigger("Open"), When.Off("locked"));

    [Theory]
    [InlineData("ActivateTimer", "Timer")]
    [InlineData("ActivateTimer Ready", "Ready")]                // one after the other, in the same frame
    [InlineData("Ready ActivateTimer", "Timer")]                // the first is lost, not kept
    [InlineData("Open Open", "Open")]
    [InlineData("Nobody knows ActivateTimer", "Timer")]
    [InlineData("Open ActivateTimer | Ready", "Open")]
    public void Triggers_are_taken_in_order_by_the_state_reached_so_far_or_lost(string triggers, string state)
    {
        // For "Ready ActivateTimer", "Ready" finds no way out of "Closed" and is dropped, then
        // "ActivateTimer" leads to "Timer". The other way round both steps are taken within one
        // frame.
        var animator = Place(Chest());
        foreach (string frame in triggers.Split('|'))
        {
            foreach (string trigger in frame.Split(' ')) animator.Trigger(trigger);
            world.Step();
        }

        Assert.Equal(state, animator.StateOf());
        // Five more frames would bring to light a trigger that was kept instead of dropped.
        world.Step(5);
        Assert.Equal(state, animator.StateOf());
        Assert.Equal(0, world.Log.Errors);
    }

    [Fact]
    public void Only_the_last_value_written_in_a_frame_counts()
    {
        var animator = Place(new StateTable().Add("Idle").AddWhile("moving", Lift("Walk", 1, 1)).AddWhile("sitting", Lift("Sit", 1, 1)));
        animator.Set("moving", true);
        animator.Set("moving", false);
        world.Step();
        Assert.Equal("Idle", animator.StateOf());
        // With both values on, the state added first wins. Once "moving" is off, "sitting" is
        // still on and takes over without being set again. A name the table does not know changes
        // nothing.
        animator.Set("moving", true);
        animator.Set("sitting", true);
        animator.Set("nothing of ours", 5);
        world.Step(3);
        Assert.Equal("moving", animator.StateOf());
        animator.Set("moving", false);
        world.Step();
        Assert.Equal("sitting", animator.StateOf());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]          // after the animators have moved, as from a late update
    public void The_length_of_a_state_is_known_one_frame_after_its_trigger(bool late)
    {
        var animator = Place(Chest());
        float length = -1;
        async Task Open()
        {
            if (late) await Wait.EndOfFrame();
            Assert.Equal(0, animator.LengthOf());
            animator.Trigger("Open");
            await Wait.NextFrame();
            length = animator.LengthOf();
        }

        // Writes a value in each frame while the trigger is on its way, which must not delay or
        // undo it. The loop ends when Open has stored a length, as -1 stands for not yet measured.
        async Task KeepWriting()
        {
            while (length < 0)
            {
                await Wait.NextFrame();
                animator.Set("locked", false);
            }
        }

        KeepWriting().Forget();
        Open().Forget();
        world.Step(3);
        Assert.Equal(1, length);
        animator.Speed = 4;
        // The length takes the speed into account: one second at speed 4 lasts a quarter of a
        // second.
        Assert.Equal(0.25f, animator.LengthOf());
    }

    [Theory]
    [InlineData(1, 0, 30, 0.5f)]
    [InlineData(0, 0.5f, 30, 0.5f)]
    [InlineData(-1, 0.5f, 15, 0.25f)]
    [InlineData(2, 0, 300, 1)]          // stays at its end
    [InlineData(-1, 0, 30, 0.5f)]       // backwards it begins at the end
    public void Clips_play_at_any_speed_from_any_moment(float speed, float from, int frames, float height)
    {
        // Backwards from .5, 15 frames take away .25 and leave .25. Backwards from 0 the clip
        // starts at its end, so 30 frames lead from 1 down to .5.
        var animator = Place(new StateTable().Add("Up", Lift("Up", 1, 1)));
        animator.Speed = speed;
        animator.Play("Up", from);
        world.Step(frames + 1);         // the first frame shows the first moment
        Assert.Equal(height, Height(animator), 3);
    }

    [Fact]
    public void Events_come_once_a_pass_after_all_animators_have_moved()
    {
        var table = new StateTable().Add("Chop", Lift("Chop", 0.5f, 1, loops: true).Event(0, "Swing").Event(0.5f, "Hit").Event(1, "Back"));
        var animator = Place(table);
        var later = Place(table);
        float seen = -1;
        // Reads the height of the other animator at the moment of the event. If events were told
        // while animators still move, it could show the frame before, about .467 instead of .5.
        animator.EventReached += name => { if (name == "Hit" && seen < 0) seen = Height(later); };
        later.Object.SetActive(false);
        later.Object.SetActive(true);
        // A pass takes 30 frames. The first frame shows moment 0, so the 16th is 15 frames on, at
        // half the clip, where "Hit" lies.
        world.Step(16);
        Assert.Equal(0.5f, seen, 3);
        later.Object.SetActive(false);
        // Both animators write to this list, so one is switched off before it is emptied. From
        // frame 17 to 76 the other ends two passes and reaches the middle of the next ones, in
        // frames 46 and 76.
        events.Clear();
        world.Step(60);
        Assert.Equal(["Back", "Swing", "Hit", "Back", "Swing", "Hit"], events);
    }

    [Fact]
    public void Typed_calls_and_listeners_beside_the_player_hear_events()
    {
        var ear = new Ear();
        var player = new ClipPlayer(new Clip("Bell", 0.1f).Event(0.5f, "Ding").Call<Ear>(1, e => e.Heard.Add("Dong")));
        world.Scenes.Active.Add(new SceneObject("Tower") { ear, player });
        Assert.False(player.Play("No such clip"));
        player.Play("Bell");
        // The clip lasts 6 frames, so 4 frames reach "Ding" in the middle but not the call at the
        // end. Playing again therefore gives a second "Ding" and the only "Dong".
        world.Step(4);
        player.Play("Bell");            // rewinds
        world.Step(60);
        Assert.Equal(["Ding", "Ding", "Dong"], ear.Heard);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_clip_that_hides_its_object_still_tells_its_end_but_who_was_stopped_by_an_event_is_silent()
    {
        var outro = new ClipPlayer(new Clip("Outro", 0.1f).Switch("", (0, true), (1, false)).Event(1, "Gone"));
        var fighter = new ClipPlayer(new Clip("Blow", 0.1f).Event(1, "Hit"));
        outro.EventReached += events.Add;
        // Both clips end in the same frame. "Gone" is told although its clip has just hidden the
        // object, and its listener switches the fighter off before "Hit" is told.
        outro.EventReached += _ => fighter.Object.SetActive(false);
        fighter.EventReached += events.Add;
        world.Scenes.Active.Add(new SceneObject("Curtain") { outro });
        world.Scenes.Active.Add(new SceneObject("Fighter") { fighter });
        outro.Play();
        fighter.Play();
        world.Step(10);
        Assert.Equal(["Gone"], events);
    }

    [Fact]
    public void Leaving_a_state_puts_its_parts_back_and_switching_off_begins_anew()
    {
        var animator = Place(new StateTable().Add("Rest").AddTriggered("Open", Lift("Open", 0.5f, 3)).AddTriggered("Wave", new Clip("Wave", 1)));
        animator.Trigger("Open");
        world.Step(60);
        Assert.Equal(3, Height(animator));
        // "Wave" does not move the lid, so the height of 3 left by "Open" must go back to 0 and
        // not stay.
        animator.Trigger("Wave");
        world.Step();
        Assert.Equal(0, Height(animator));
        animator.Object.SetActive(false);
        animator.Trigger("Wave");       // nobody is there to wave
        world.Step(2);
        animator.Object.SetActive(true);
        Assert.Equal("Rest", animator.StateOf());
        world.Step();
        Assert.Equal("Rest", animator.StateOf());
        animator.Object.SetActive(false);
        // Unlike the "Wave" above, no frame passes before the object is active again, so this
        // trigger still counts.
        animator.Trigger("Open");       // in the frame in which it comes back
        animator.Object.SetActive(true);
        world.Step();
        Assert.Equal("Open", animator.StateOf());
    }

    [Fact]
    public void Worlds_on_several_threads_share_a_table()
    {
        int lost = 0;
        for (int i = 0; i < 2000; i++)
        {
            // A new table each round makes several threads meet at its very first use. The threads
            // count failures together, hence the Interlocked.
            var table = Chest();
            Parallel.For(0, 4, _ =>
            {
                if (!table.Knows("Open")) Interlocked.Increment(ref lost);
            });
        }

        Assert.Equal(0, lost);
    }

    [Fact]
    public void A_crowd_of_animators_makes_no_garbage()
    {
        // The pose also names a part that none of the walkers has, so a missing part must do no
        // harm.
        var walk = new Clip("Walk", 0.8f, loops: true).Event(0.5f, "Step")
            .Pose(["Lid", "Missing"], static (parts, time) => parts[0].LocalAngles = new(MathF.Sin(time) * 30, 0, 0))
            .Scale("Lid", [(0, 1), (0.5f, 1.2f), (1, 1)]);
        var table = new StateTable().Add("Idle").AddWhile("moving", walk, speedBy: "speed");
        var crowd = new List<Animator>();
        for (int i = 0; i < 100; i++)
        {
            var animator = new Animator(table);
            crowd.Add(animator);
            world.Scenes.Active.Add(new SceneObject("Walker") { animator, new SceneObject("Lid") });
            animator.Set("moving", true);
        }

        // These frames let everything that is allocated once happen before the count begins.
        world.Step(120);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 120; i++)
        {
            // The speed changes between 1 and 2 from frame to frame, so writing a new value is
            // measured too. The count covers this thread only, which keeps tests running beside it
            // out.
            foreach (var animator in crowd) animator.Set("speed", 1 + i % 2);
            world.Step();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_table_without_weight_leaves_its_parts_to_the_one_before()
    {
        // Both tables turn the same arm, to 10 and to 90 degrees. Equal keys at start and end hold
        // the angle still, so the result depends on the weight alone and not on the moment.
        var body = new StateTable().Add("Walk", new Clip("Walk", 1, loops: true).Turn("Arm", [(0, new(10, 0, 0)), (1, new(10, 0, 0))]));
        var hands = new StateTable().Add("Hold", new Clip("Hold", 1, loops: true).Turn("Arm", [(0, new(90, 0, 0)), (1, new(90, 0, 0))]));
        var animator = new Animator(body, hands);
        var arm = new SceneObject("Arm");
        world.Scenes.Active.Add(new SceneObject("Figure") { animator, arm });
        foreach (var (weight, angle) in ((float, float)[])[(1, 90), (0, 10), (1, 90)])
        {
            // Index 1 is the second table, the hands. At weight 0 the 10 degrees of the body show
            // through, and at 1 the hands take the arm back.
            animator.SetWeight(1, weight);
            animator.SetWeight(7, weight);      // there is no such table
            world.Step(2);
            Assert.Equal(angle, arm.Transform.LocalAngles.X, .01f);
        }
    }

    private sealed class Ear : Component, IClipListener
    {
        public List<string> Heard { get; } = [];

        public void OnClipEvent(string name) => Heard.Add(name);
    }
}
