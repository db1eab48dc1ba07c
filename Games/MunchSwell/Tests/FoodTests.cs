/*
 * Tests what happens between the eater and the things around him: swallowing, pushing, falling,
 * fleeing, the arrow, the cameras, borrowed skins and the floating gains. Each test builds a Meal,
 * which loads a real scene with the given food, then walks, grows or steps frames and looks at the
 * outcome. Meal's Dispose fails a test that logged an error, so the using is part of each check.
 */
namespace Quandrel.Tests.Games.MunchSwell;

using System.Numerics;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Xunit;

public sealed class FoodTests
{
    [Fact]
    public void What_is_small_enough_is_swallowed_and_the_rest_is_pushed_until_it_is()
    {
        // The eater starts half a unit large: the crumb of .3 fits him, the block of .8 does not.
        using var meal = new Meal([Meal.Cube("Crumb", .3f, 1), Meal.Cube("Block", .8f, 2)]);
        meal.Walk(1, 0, 60);
        Assert.Null(meal.Find("Crumb"));
        // A cube counts with the length of its edge, here .3.
        Assert.Equal(.3f, meal.State.TotalSizeCollected.Value, 3);
        // It stood at 2, so at least .05 of the way is owed to the push. The upper bound only has
        // to be out of reach.
        Assert.InRange(meal.Find("Block")!.Transform.Position.X, 2.05f, 90);

        meal.Grow(2);
        meal.Walk(1, 0, 120);
        Assert.Null(meal.Find("Block"));
        Assert.True(meal.State.IsCleared.Value);
    }

    /// <summary>The table looked empty, and the clock ran on.</summary>
    [Fact]
    public void Crumbs_keep_nobody_at_the_table_who_can_grow_no_further()
    {
        // The crumb of .02 lies 9 units behind him, off the path of both walks.
        using var meal = new Meal([Meal.Cube("Crumb", .02f, -9), Meal.Cube("Bun", .3f, 1), Meal.Cube("Cake", .8f, 3)]);
        meal.Walk(1, 0, 40);
        Assert.Null(meal.Find("Bun"));
        // The cake of .8 is still too large for him now, but can be eaten later, so the table does
        // not count as cleared.
        Assert.False(meal.State.IsCleared.Value);
        meal.Grow(2);
        meal.Walk(1, 0, 160);
        Assert.Null(meal.Find("Cake"));
        Assert.NotNull(meal.Find("Crumb"));
        Assert.True(meal.State.IsCleared.Value);
        // The sums have to meet although the crumb is still lying there, or the progress would
        // stop short of full.
        Assert.Equal(meal.State.TotalSizeInLevel.Value, meal.State.TotalSizeCollected.Value);
    }

    /// <summary>Once a thing stood still in the air over whoever had grown below it.</summary>
    [Fact]
    public void What_falls_on_somebody_who_grows_ends_in_his_mouth_or_on_the_floor()
    {
        SceneObject tower = new("Tower", new Vector3(1.2f, 0, 0)) { new MunchSwellEdibleStack() };
        // Six bricks edge on edge, their feet at 0, .7, 1.4 and so on up to 3.5.
        for (int i = 0; i < 6; i++) tower.Add(Meal.Cube("Brick", .7f, 0, i * .7f));
        using var meal = new Meal([tower]);
        meal.Walk(1, 0, 40);
        // Grows while the bricks above may still be on their way down.
        meal.Grow(3);
        meal.Step(200);
        // A brick may be eaten, thus gone or inactive, or lie with its foot on the floor; anything
        // active above .1 would be hanging in the air.
        Assert.DoesNotContain(Scenes.FindAll<MunchSwellEdibleBlock>(), static brick => brick.Object.IsActive && brick.Transform.Position.Y > .1f);
    }

    [Fact]
    public void An_arrow_leads_to_the_next_mouthful_that_fits_while_there_is_none_near()
    {
        // The crumb fits but lies 9 units to the left; the block is near, at (2, 0, 1), and too
        // large.
        using var meal = new Meal([Meal.Cube("Crumb", .4f, -9), Meal.Cube("Block", .8f, 2, 0, 1)]);
        meal.Walk(0, 1, 2);
        meal.Step(240);
        var arrow = Scenes.Find<MunchSwellPlayerVisual>()!.Object.FindDeep("Arrow")!;
        Assert.True(arrow.IsActive);
        // A forward X close to -1 means the arrow points at the crumb, past the nearer block.
        Assert.InRange(arrow.Transform.Forward.X, -1, -.95f);
        meal.Grow(2);
        meal.Step(120);
        // Now the block fits as well and is near, so no arrow is needed.
        Assert.False(arrow.IsActive);
    }

    [Fact]
    public void Who_can_run_runs_as_soon_as_he_could_be_eaten()
    {
        var runner = Meal.Cube("Runner", .8f, 2);
        // He flees from within 3 units and calms down beyond 4.
        runner.Add(new MunchSwellEdibleBlock { _escapeFromPlayer = true, _escapeDistance = 3, _calmDistance = 4 });
        using var meal = new Meal([runner]);
        meal.Step(60);
        // He is already within 3 units of the eater at 0, but too large to be eaten, so he has not
        // moved at all.
        Assert.Equal(2, runner.Transform.Position.X);
        meal.Grow(2);
        meal.Step(120);
        // The run ends around the calm distance of 4, with some room for the last steps.
        Assert.InRange(runner.Transform.Position.X, 3.9f, 4.5f);
    }

    /// <summary>His size and the way to the next one are counted by the same level, or he grows on at "Max".</summary>
    [Fact]
    public void A_boosted_eater_grows_when_his_bar_is_full()
    {
        using var meal = new Meal([]);
        meal.State.SizeBonus.Value = 3;
        meal.Grow(2);
        // Meal sets the requirements 4, 8, 16 and 32. Size level 2 takes the second, 8, and the
        // bonus of 3 must not shift that.
        Assert.Equal(8, meal.State.PlayerExperienceRequirement.Value);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(1.5f)]
    [InlineData(3)]
    [InlineData(7.2f)]
    public void A_boss_is_seen_whole_by_eaters_of_any_size(float size)
    {
        using var meal = new Meal([]);
        // Takes one level for each boss icon, as levels with the same boss would only repeat the
        // measurement.
        foreach (var level in Assets.Load<MunchSwellConfig>("MunchSwellConfig").Result._levelConfigs.Where(static level => !level._disableBoss)
            .DistinctBy(static level => level._bossIcon))
        {
            var (boss, eater) = meal.FaceBoss(level, size);
            // In shares of the picture: the boss may stick out by .02 at each side, but must stay
            // above the lower edge and below .97.
            Assert.True(boss.X > -.02f && boss.Right < 1.02f && boss.Y > 0 && boss.Top < .97f, $"{level._bossIcon} fills {boss}");
            // The eater's top stays in the lower two fifths of the boss: for a boss from .2 to .8
            // that is below .44.
            Assert.True(eater.Top < float.Lerp(boss.Y, boss.Top, .4f), $"{level._bossIcon} fills {boss}, the eater {eater}");
        }
    }

    /// <summary>The camera draws back slowly; its near plane was there at once, and one looked into his head.</summary>
    [Fact]
    public void Nobody_is_cut_open_who_grows_several_sizes_at_once()
    {
        using var meal = new Meal([]);
        var (eater, camera) = (Scenes.Find<MunchSwellPlayerVisual>()!.Transform, Scenes.Find<MunchSwellPlayerEngine>()!.PlayerCamera);
        camera.Priority = 100;
        // Lets the camera come to rest at the small size first.
        meal.Step(120);
        // Set directly, because Grow would let 30 frames go by unseen, and those are the ones to
        // be checked.
        meal.State.PlayerSizeLevel.Value = 3;
        for (int frame = 0; frame < 90; frame++)
        {
            meal.Step(1);
            // The distance along the line of sight, which is how a near plane is measured.
            float away = Vector3.Dot(eater.Position - camera.Transform.Position, camera.Transform.Forward);
            // The near plane has to stay in front of the body by .6 of its scale: 10 units away at
            // scale 2, it must lie below 8.8.
            Assert.True(OutputCamera.Main!.NearClip < away - eater.LocalScale.X * .6f, $"{OutputCamera.Main.NearClip} of {away} in frame {frame}");
        }
    }

    [Theory]
    [InlineData(0, "sharky")]
    [InlineData(1, "muncher")]
    public void A_skin_is_lent_in_the_first_attempt_only(int attempts, string worn)
    {
        var gift = new SceneObject("Gift", new Vector3(1.5f, 0, 0))
        {
            new SkinGift { _config = static () => Assets.Load<MunchSwellConfig>("MunchSwellConfig").Result, _skinConfig = Skin("sharky") },
            new SphereCollider { Radius = .4f, IsTrigger = true },
        };
        using var meal = new Meal([gift], attempts);
        meal.Walk(1, 0, 60);
        // Whoever keeps "muncher", the skin he came in, must not be marked as wearing a gift
        // either.
        Assert.Equal((worn, worn == "sharky"), (meal.State.SelectedSkinId.Value, meal.State.UsingGiftedSkin.Value));
    }

    /// <summary>
    /// Only the id matters to the test; the rest fills the required members.
    /// </summary>
    private static MunchSwellSkinConfig Skin(string id) =>
        new() { _id = id, _displayName = "", _characterVisuals = null!, _uiCharacterVisuals = null!, _skinCosts = [] };

    /// <summary>They lay on each other like a green smear.</summary>
    [Fact]
    public void What_quick_bites_were_worth_can_be_read()
    {
        using var meal = new Meal([]);
        var eater = Scenes.Find<MunchSwellPlayerVisual>()!;
        eater.EnablePlayerUI();
        for (int i = 0; i < 40; i++)
        {
            // One gain every two frames, far quicker than one could read them one after the other.
            eater.PlusExperienceEffect(1);
            meal.Step(2);
        }

        // Gains in different columns may share a height; only those with the same X could cover
        // each other.
        foreach (var column in eater._plusEffectTextParent.Object.Children.GroupBy(static gain => gain.Find("Amount")!.Transform.LocalPosition.X))
        {
            // Sorted, so comparing each with its neighbour is enough to cover all pairs.
            float[] heights = [.. column.Select(static gain => gain.Transform.LocalPosition.Y).Order()];
            for (int i = 1; i < heights.Length; i++) Assert.True(heights[i] - heights[i - 1] > .3f, string.Join(", ", heights));
        }
    }
}
