/*
 * Checks how figures and pets look in motion: feet, loops, hats, eyes and the passage from one
 * movement to the next. Each test opens a World of its own and puts its figure into the active
 * scene. Place hangs a ClipPlayer on the figure, so that a test can show any share of a clip
 * without stepping the world; the tests of transitions, blinking and pace add an animator instead
 * and step frame by frame. Pose turns a whole figure into a list of points that can be compared or
 * searched.
 */
namespace Quandrel.Tests.Art;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public class FigureTests
{
    /// <summary>At the stated speed a foot on the ground stays where it is: the floor passes as fast as the foot moves back.</summary>
    [Theory]
    [InlineData("Walk")]
    [InlineData("Carry Walk")]
    [InlineData("Run")]
    public void Feet_do_not_slide(string name)
    {
        using var world = new World();
        var clip = name == "Run" ? FigureClips.Run : name == "Walk" ? FigureClips.Walk : FigureClips.CarryWalk;
        float speed = name == "Run" ? FigureClips.RunSpeed : FigureClips.WalkSpeed;
        var (figure, player) = Place(clip);
        var leg = figure.FindDeep("Leg.R")!.Transform;

        // Two hundred moments make the moves between neighbours small enough to tell a standing
        // foot from a swinging one.
        const int steps = 200;
        float lowest = float.MaxValue, before = 0, worst = 0;
        int standing = 0;
        for (int i = 0; i < steps; i++)
        {
            player.Show(name, i / (float)steps);
            // The sole lies one hip height below the joint of the leg, so it is taken in the leg's
            // own space and turns with it.
            var foot = leg.ToWorld(new(0, -Figure.Hip, 0));
            // The share of the clip times its length gives seconds, and times the speed the way
            // walked so far. While the foot stands, its Z falls by as much as that way grows, and
            // the sum stays the same.
            float place = foot.Z + speed * clip.Length * i / steps;
            lowest = MathF.Min(lowest, foot.Y);
            // Less than .002 between two moments counts as standing. Larger moves forward are the
            // swing of the leg and pass; only moves back are measured as sliding. The first moment
            // has nothing before it to compare with.
            if (i > 0 && MathF.Abs(place - before) < .002f) standing++;
            else if (i > 0 && place < before) worst = MathF.Max(worst, before - place);
            before = place;
        }

        // More than 50 of the 200 moments must stand still, otherwise a foot that only ever swings
        // forward would pass the test for sliding.
        Assert.True(standing > steps / 4, $"stands still for {standing} of {steps} moments");
        Assert.True(worst < .01f, $"slides back by {worst}");
        Assert.InRange(lowest, -.01f, .08f);
    }

    /// <summary>What loops must end as it began, or the figure twitches once a round.</summary>
    [Fact]
    public void Loops_close()
    {
        using var world = new World();
        var faults = new List<string>();
        foreach (var (clips, build) in new (Type, Func<SceneObject>)[]
        {
            (typeof(FigureClips), () => Figure.Create(Outfit.Player)), (typeof(PetClips), () => Pet.Create(Pets.Dragon)),
        })
            foreach (var field in clips.GetFields())
            {
                // The clips are found by reflection, so a new public looping clip in either class
                // is tested without being listed here. Clips that do not loop may end anywhere.
                if (field.GetValue(null) is not Clip { Loops: true } clip) continue;
                // Each clip gets a freshly built figure, so no pose is left over from the clip
                // before.
                var (figure, player) = Place(clip, build());
                player.Show(clip.Name, 0);
                var start = Pose(figure);
                // A share just short of 1 is the last moment before the round begins again.
                player.Show(clip.Name, .9999f);
                var end = Pose(figure);
                // Both lists come from the same tree walked in the same order, so equal indices
                // mean the same part.
                for (int i = 0; i < start.Count; i++)
                    if (Vector3.Distance(start[i].Place, end[i].Place) > .02f)
                        faults.Add($"{clips.Name} {clip.Name}: {start[i].Name} jumps from {start[i].Place} to {end[i].Place}");
            }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void A_hat_in_the_slot_takes_the_place_of_the_own_one()
    {
        using var world = new World();
        var figure = Figure.Create(Outfit.Player with { Hair = Hairs.Curls });
        Scenes.Active.Add(figure);
        var slot = figure.FindDeep("Prop Slot")!;
        var own = figure.FindDeep("Hat")!;
        // Activity is read only after a step, here and after each change to the slot, since the
        // world has to run before the figure answers to it.
        world.Step();
        Assert.True(own.IsActive);

        var crown = new SceneObject("Crown") { Hats.Crown.Drawn() };
        slot.Add(crown);
        world.Step();
        Assert.False(own.IsActive);
        // Under the crown the curls of the outfit give way to the short hair, not just the hat to
        // the crown.
        Assert.Equal(Hairs.Short.Mesh, figure.FindDeep("Hair")!.Get<MeshRenderer>()!.Mesh);

        crown.Destroy();
        world.Step(2);
        Assert.True(own.IsActive);
    }

    [Fact]
    public void A_figure_glides_from_one_movement_into_the_next()
    {
        using var world = new World();
        var figure = Figure.Create(Outfit.Player);
        var animator = FigureMoves.Animator();
        figure.Add(animator);
        Scenes.Active.Add(figure);
        // Ten frames let the figure settle first, so that what is measured below comes from lying
        // down alone.
        world.Step(10);
        var rig = figure.FindDeep("Rig")!.Transform;

        animator.Set("Laying", true);
        float before = rig.LocalPosition.Z, largest = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            world.Step();
            // Keeps the largest way the rig goes within one frame; a jump would put nearly the
            // whole way into a single one.
            largest = MathF.Max(largest, MathF.Abs(rig.LocalPosition.Z - before));
            before = rig.LocalPosition.Z;
        }

        Assert.Equal("Lie", animator.StateOf());
        Assert.Equal(.62f, before, 3);
        // The lower bound proves that the rig moved at all, the upper one that no frame carried it
        // further than .2 on its way to .62.
        Assert.InRange(largest, .01f, .2f);
    }

    [Fact]
    public void No_face_is_without_eyes_while_a_laugh_begins_and_ends()
    {
        using var world = new World();
        var figure = Figure.Create(Outfit.Player);
        var animator = FigureMoves.Animator();
        figure.Add(animator);
        Scenes.Active.Add(figure);
        world.Step();
        Transform open = figure.FindDeep("Eyes")!.Transform, shut = figure.FindDeep("Shut Eyes")!.Transform;
        var seen = new HashSet<bool>();
        animator.Trigger("Cheer");
        for (int frame = 0; frame < 120; frame++)
        {
            // For 60 frames the laugh plays at rest, then the figure starts moving, so that both
            // the beginning and the end of the laugh are seen.
            animator.Set("moving", frame >= 60);
            world.Step();
            // The sum and the maximum together allow only 1 and 0 or 0 and 1. Half and half has
            // the right sum but a maximum of .5, and 2 with -1 fails by its maximum too.
            Assert.Equal(1, open.LocalScale.X + shut.LocalScale.X);
            Assert.Equal(1, MathF.Max(open.LocalScale.X, shut.LocalScale.X));
            seen.Add(open.LocalScale.X == 1);
        }

        // Both states must have come up; if the eyes never shut, the checks above would pass
        // without a laugh.
        Assert.Equal(2, seen.Count);
    }

    /// <summary>In one picture of ten somebody looked sleepy.</summary>
    [Fact]
    public void Whoever_blinks_is_hardly_ever_seen_with_his_eyes_half_shut()
    {
        using var world = new World();
        var figure = Figure.Create(Outfit.Player);
        figure.Add(FigureMoves.Animator());
        Scenes.Active.Add(figure);
        world.Step();
        var eyes = figure.FindDeep("Eyes")!.Transform;
        int shut = 0, half = 0;
        for (int frame = 0; frame < 336; frame++)
        {
            world.Step();
            // Only a height of exactly 0 is shut, and .95 or more counts as open; what lies
            // between is the sleepy look.
            if (eyes.LocalScale.Y == 0) shut++;
            else if (eyes.LocalScale.Y < .95f) half++;
        }

        // The lower bound makes sure that the figure blinked, as no blink at all would also leave
        // no half shut eyes.
        Assert.InRange(shut, 6, 18);
        Assert.InRange(half, 0, 6);
    }

    [Fact]
    public void Whoever_is_glad_has_his_eyes_open_or_shut()
    {
        using var world = new World();
        foreach (var clip in (Clip[])[FigureClips.Clap, FigureClips.SitAndCheer])
        {
            var (figure, player) = Place(clip);
            var eyes = figure.FindDeep("Eyes")!.Transform;
            for (float share = 0; share < 1; share += .01f)
            {
                player.Show(clip.Name, share);
                // The comparison is exact: a height blended between two keys, such as .5, fails.
                Assert.True(eyes.LocalScale.Y is 0 or 1, $"{clip.Name} at {share}: {eyes.LocalScale.Y}");
            }
        }
    }

    [Fact]
    public void Feet_find_their_pace_again_after_a_figure_was_too_small_to_see()
    {
        using var world = new World();
        var figure = Figure.Create(Outfit.Player);
        var animator = FigureMoves.Animator();
        figure.Add(animator);
        figure.Add(new FeetPace());
        Scenes.Active.Add(figure);
        animator.Set("moving", true);
        world.Step(5);
        // At a scale of zero all parts fall onto one point and distances vanish. A NaN that came
        // out of this and was kept would spread through later frames, so the figure is looked at
        // only after it has its size back.
        figure.Transform.LocalScale = Vector3.Zero;
        world.Step(5);
        figure.Transform.LocalScale = Vector3.One;
        world.Step(5);
        // The length is NaN as soon as one coordinate is, so one check covers all three.
        Assert.All(Pose(figure), static part => Assert.False(float.IsNaN(part.Place.Length()), part.Name));
    }

    /// <summary>
    /// Without a figure of its own the caller gets the player's. The world is not stepped here; the
    /// pose comes from the caller's Show.
    /// </summary>
    private static (SceneObject Figure, ClipPlayer Player) Place(Clip clip, SceneObject? figure = null)
    {
        if (figure == null) figure = Figure.Create(Outfit.Player);
        var player = new ClipPlayer(clip);
        figure.Add(player);
        Scenes.Active.Add(figure);
        return (figure, player);
    }

    /// <summary>A point off the axis of every part, so that turns show as well.</summary>
    private static List<(string Name, Vector3 Place)> Pose(SceneObject root)
    {
        // The root comes first, then each child with all that hangs below it. Loops_close relies
        // on this order being the same at each call.
        var places = new List<(string, Vector3)> { (root.Name, root.Transform.ToWorld(new(.1f, .2f, .3f))) };
        foreach (var child in root.Children) places.AddRange(Pose(child));
        return places;
    }
}
