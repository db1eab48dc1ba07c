/*
 * Plays the village through its rules and its looks: prices, tasks, taps, roofs and doors, farms,
 * damaged records, turning the view. Each test opens its own VillageGround, bare or from a record,
 * and disposes of it at the end. It then changes the village with Build, which names a cell, or
 * with Tap, which goes by a point in the world, lets time run with Play or PlayUntil, and reads
 * the outcome from ground.Engine. Cells are (x, height, z): land lies at height 0 and houses stand
 * above it.
 */
namespace Quandrel.Tests.Games.HamletCraft;

using System.Numerics;
using Quandrel.HamletCraft;
using Quandrel.HamletCraft.SaveState;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Village;
using Xunit;

public sealed class VillageTests
{
    /// <summary>
    /// Added to a block's position it gives the point to tap: a short tap there builds on that
    /// block, a long one removes it.
    /// </summary>
    private static readonly Vector3 Top = new(0, .48f, 0);

    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 2)]
    [InlineData(13, 10)]
    [InlineData(25, 95)]
    public void Each_block_makes_the_next_one_dearer(int standing, int price)
    {
        var cells = new (int, int, int)[standing];
        // Rows of five at height 0, so that no two cells coincide: i = 7 gives (2, 0, 1). The
        // count is checked before the price, since a block left out on loading would shift the
        // price.
        for (int i = 0; i < standing; i++) cells[i] = (i % 5, 0, i / 5);
        using var ground = new VillageGround(VillageGround.Stored(cells));
        Assert.Equal(standing, ground.Engine.LevelBlocks.Count);
        Assert.Equal(price, ground.Engine.NextBlockCost);
    }

    [Fact]
    public void Praise_takes_the_place_of_a_task_and_does_not_lie_on_it()
    {
        using var ground = new VillageGround();
        var ui = Scenes.Find<HamletCraftUI>()!;
        var praise = ui.Object.Find("Done")!.Transform;
        // A tween still running could change the alpha by itself. It is stopped and the alpha set
        // to 1, so that a 0 seen later can only come after CompleteTask.
        ui._gameUICanvasGroup.KillTweens();
        ui._gameUICanvasGroup.Alpha = 1;
        ui.CompleteTask();
        int seen = 0;
        for (int i = 0; i < 150; i++)
        {
            ground.World.Step();
            // Frames in which the praise is still, or again, too small to see are passed over; the
            // task need not be gone in those.
            if (praise.LocalScale.X < .01f) continue;
            seen++;
            Assert.Equal(0, ui._gameUICanvasGroup.Alpha);
        }

        // Without this the test would also pass if the praise never appeared, for then nothing in
        // the loop is checked.
        Assert.True(seen > 60, $"It is read for {seen} frames");
    }

    [Fact]
    public void Flowers_grow_on_land_until_a_house_takes_their_place()
    {
        using var ground = new VillageGround();
        var land = ground.Build(0, 0, 0);
        ground.Play(1);
        Assert.True(land.Object.Find("Lawn")!.IsActive);
        ground.Build(0, 1, 0);
        ground.Play(2);
        Assert.False(land.Object.Find("Lawn")!.IsActive);
        // The house has no lawn at all, whereas the land keeps its own and only switches it off.
        Assert.Null(land.BlockAbove!.Object.Find("Lawn"));
    }

    [Fact]
    public void No_balcony_is_left_within_a_house()
    {
        using var ground = new VillageGround();
        // Two towers side by side, each one piece of land with three houses, built from the ground
        // up.
        for (int x = 0; x < 2; x++)
            for (int y = 0; y < 4; y++) ground.Build(x, y, 0);
        int balconies = 0;
        foreach (var block in ground.Engine.LevelBlocks)
            foreach (var wall in block.Object.Children.Where(static part => part.Name == "Wall" && part.ActiveSelf))
            {
                // A wall's forward points into its house, so subtracting it gives the cell
                // outside: at (0, 1, 0) with forward (1, 0, 0) that is (-1, 1, 0). Rounding takes
                // away what the rotation leaves of fractions.
                var outside = block.Coordinates - wall.Transform.Forward;
                Assert.Null(ground.Engine.GetBlock(new((int)MathF.Round(outside.X), block.Coordinates.Y, (int)MathF.Round(outside.Z))));
                balconies++;
            }

        Assert.True(balconies > 2, $"There are only {balconies}");
    }

    [Fact]
    public void What_is_damaged_in_a_stored_village_is_left_out()
    {
        var record = VillageGround.Stored((0, 0, 0), (0, 0, 0), (0, -3, 0));
        record.Blocks!.Add(null);
        // Its cell is free and at a valid height, so the type index alone must keep it out. Of
        // five entries (one good, one double, one below the sea, one null and this) a single block
        // remains.
        record.Blocks.Add(new() { X = 1, TypeIndex = 99 });
        record.Coins = -5;
        using var ground = new VillageGround(record);
        Assert.Equal(new Vector3Int(0, 0, 0), Assert.Single(ground.Engine.LevelBlocks).Coordinates);
        Assert.Equal(0, ground.Engine.Coins);
    }

    [Fact]
    public void Nothing_is_built_on_an_island_far_out_or_in_the_sky()
    {
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0)));
        // The stored land counts as a block, so exactly one at the end means that none of the
        // three taps built anything.
        foreach (var place in (Vector3[])[new(-1.2f, .4f, 16), new(0, 0, 60), new(0, 90, 60)]) ground.Tap(place);
        Assert.Single(ground.Engine.LevelBlocks);
    }

    [Fact]
    public void Whoever_taps_himself_builds_nothing_behind_his_back()
    {
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0), (1, 0, 0), (0, 0, 1), (1, 0, 1)));
        ground.Play(2);
        // The point lies .6 above his position, to hit him and not the land under him. A tap that
        // went through him would add a fifth block.
        ground.Tap(Scenes.FindObject("Foreman")!.Transform.Position + new Vector3(0, .6f, 0));
        Assert.Equal(4, ground.Engine.LevelBlocks.Count);
    }

    [Fact]
    public void A_first_step_that_no_tap_can_reach_locks_nobody_out()
    {
        // a house is wanted, and its land is lost
        using var ground = new VillageGround(new() { Coins = 50, CurrentTask = 1 }, hideTutorial: false);
        // The record holds no block, and the tutorial is kept. Still one block must stand after
        // this tap, or the player could not go on.
        ground.Tap(ground.Engine.Transform.Position);
        Assert.Single(ground.Engine.LevelBlocks);
    }

    [Fact]
    public void A_tap_builds_and_a_long_one_removes_for_the_price_of_the_latest()
    {
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0), (1, 0, 0), (0, 0, 1), (1, 0, 1)));
        var village = ground.Engine;
        ground.Play(2);
        // Read only after the village has run for a while and just before the tap, because
        // villagers bring coins of their own.
        int coins = village.Coins;
        ground.Tap(village.LevelBlocks[0].Transform.Position + Top);
        var house = village.GetBlock(new(0, 1, 0));
        Assert.NotNull(house);
        // Four blocks stand, and the next one then costs 2, as the price test has it.
        Assert.Equal(coins - 2, village.Coins);
        ground.Tap(house.Transform.Position + Top, 1.2f);
        Assert.Null(village.GetBlock(new(0, 1, 0)));
        Assert.InRange(village.Coins, coins, coins + 1);        // a villager may have paid meanwhile
    }

    [Fact]
    public void A_finger_that_slips_still_means_the_block_that_it_pressed()
    {
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0), (1, 0, 0)));
        var village = ground.Engine;
        ground.Play(2);
        // The two points lie on either side of the border between the neighbours, .07 from it
        // each: .43 is still on the first block, .57 already on the second.
        Vector3 place = village.LevelBlocks[0].Transform.Position + Top, pressed = place + new Vector3(.43f, 0, 0),
            slip = place + new Vector3(.57f, 0, 0);
        ground.Tap(pressed, slip: slip);
        Assert.NotNull(village.GetBlock(new(0, 1, 0)));
        Assert.Null(village.GetBlock(new(1, 1, 0)));
        // Now the other way round: the long press begins on the second block and slips to the
        // first. The second goes, which leaves the first and the house on it.
        ground.Tap(slip, 1.2f, pressed);
        Assert.Null(village.GetBlock(new(1, 0, 0)));
        Assert.Equal(2, village.LevelBlocks.Count);
    }

    [Fact]
    public void Houses_share_a_door_and_lose_what_a_neighbour_covers()
    {
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0), (1, 0, 0), (-1, 0, 0), (0, 0, -1)));
        var first = ground.Build(0, 1, 0);
        Assert.NotNull(first.GetDoor());
        Assert.Null(ground.Build(-1, 1, 0).GetDoor());
        ground.Build(1, 1, 0);
        ground.Build(0, 1, -1);
        // By now the house has neighbours at -x, +x and -z; only +z is open, and no land lies
        // there.
        Assert.Null(first.GetDoor());
    }

    [Fact]
    public void A_lone_tower_has_a_pointed_roof_and_a_house_without_land_stands_on_poles()
    {
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0)));
        ground.Build(0, 1, 0);
        var top = ground.Build(0, 2, 0);
        Assert.True(IsPointed(top));
        ground.Build(0, 3, 0);
        Assert.False(IsPointed(top));
        var lost = ground.Build(3, 2, 0);
        // Beneath height 2 the levels 1 and 0 are empty, and two stilts are expected.
        Assert.Equal(2, lost.Object.Children.Count(static child => child.Name == "Stilts"));

        // The pointed roof comes in three variants, and whichever is shown will do.
        static bool IsPointed(Block block) => block._parts._singleRoof.ActiveSelf || block._parts._singleRoofB.ActiveSelf
            || block._parts._singleRoofC.ActiveSelf;
    }

    [Fact]
    public void Houses_look_after_a_restart_as_they_did_before()
    {
        string before;
        // The block closes the first village before the second is opened from a record of the same
        // six cells in the same order, so that the descriptions can be compared line by line.
        using (var ground = new VillageGround(VillageGround.Stored((0, 0, 0), (1, 0, 0))))
        {
            ground.Play(3);
            foreach (var (x, y) in ((int, int)[])[(0, 1), (0, 2), (1, 1), (0, 3)]) ground.Build(x, y, 0);
            before = Describe(ground);
        }

        using var again = new VillageGround(VillageGround.Stored((0, 0, 0), (1, 0, 0), (0, 1, 0), (0, 2, 0), (1, 1, 0), (0, 3, 0)));
        Assert.Equal(before, Describe(again));

        static string Describe(VillageGround ground)
        {
            ground.Play(.1f);
            // One line for each block, with the name and turn of every visible part. Farms are
            // left out, because they depend on what villagers did in the time played and not on
            // how houses are put together.
            return string.Join('\n', ground.Engine.LevelBlocks.Select(static block => string.Join(' ', block.Object.Children
                .Where(static part => part.ActiveSelf && part.Name != "Farm")
                .Select(static part => $"{part.Name}{part.Transform.LocalRotation.Y:0.0}"))));
        }
    }

    [Fact]
    public void Villagers_found_a_field_and_its_crop_pays_unless_somebody_builds_on_it()
    {
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0), (0, 0, -1), (1, 0, -1)));
        var village = ground.Engine;
        ground.Build(0, 1, 0);
        int earned = 0;
        // Keeps the largest single payment, so smaller ones that come after the crop's cannot hide
        // it from the wait below.
        village.CoinsAdded += amount => earned = Math.Max(earned, amount);
        ground.PlayUntil(() => earned == village.Settings.FarmCoinReward, 4000);
        // Waits anew, because a payment does not prove that a field stands at this very moment.
        ground.PlayUntil(() => village.LevelBlocks.Exists(static block => block.MyFarm != null), 2000);
        var land = village.LevelBlocks.Find(static block => block.MyFarm != null)!;
        land.MyFarm!.RemoveFarm();
        ground.Play(.1f);
        Assert.Null(land.MyFarm);
        Assert.Single(ground.Villagers);
    }

    [Fact]
    public void Between_the_last_task_and_the_next_village_nobody_builds_and_no_coin_is_counted()
    {
        var record = VillageGround.Stored((0, 0, 0));
        (record.Level, record.CurrentTask) = (1, 2);        // the last task of the second village: eight pieces of land
        using var ground = new VillageGround(record);
        var village = ground.Engine;
        var stored = new List<int>();
        int added = 0;
        village.BlockPlaced += () => stored.Add(village.CurentTask);
        village.CoinsAdded += amount => added += amount;
        ground.Build(0, 1, 0);
        // Gives seven more pieces, from (1, 0, 0) to (1, 0, 2); with the stored one they make the
        // eight that the task wants.
        for (int i = 1; i < 8; i++) ground.Build(i % 3, 0, i / 3);
        ground.PlayUntil(() => village.CurentTask == 3);
        Assert.True(village.IsBusy);
        ground.Tap(village.LevelBlocks[1].Transform.Position + Top);
        // Neither the builds above nor the tap may have raised BlockPlaced.
        Assert.Empty(stored);
        ground.PlayUntil(() => village.LevelProgress.CurrentValue >= 1);
        // Coins that came in before the progress was full do not matter; counting starts again
        // here.
        added = 0;
        ground.Play(8);
        Assert.True(village.IsBusy);
        Assert.Equal(0, added);
    }

    [Fact]
    public void However_the_village_is_turned_whoever_must_make_room_for_a_house_finds_water()
    {
        const int turns = 8;
        using var ground = new VillageGround(VillageGround.Stored((0, 0, 0), (0, 1, 0), (1, 0, 0), (1, 1, 0), (0, 0, -1), (0, 1, -1)));
        var player = Scenes.Active.Roots.Single(static thing => thing.Name == "Foreman").Transform;
        Vector2 middle = new(GameView.Width / 2, GameView.Height / 2);
        Input.Hands.Press(middle, 1);
        // One finger rests in the middle and the other circles it, 45 degrees a step, which turns
        // the view; after the eighth step it is back where it began.
        Input.Hands.Press(middle + Vector2.UnitX * GameView.Width / 4, 2);
        for (int i = 1; i <= turns; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / turns);
            Input.Hands.Move(middle + new Vector2(cos, sin) * GameView.Width / 4, 2);
            ground.Play(.5f);
            // Land and a house are put just where he stands, so he must move. His cell is read
            // again afterwards and must have no land.
            var (x, z) = Cell();
            ground.Build(x, 0, z);
            ground.Build(x, 1, z);
            ground.Play(1);
            (x, z) = Cell();
            Assert.True(ground.Engine.GetBlock(new(x, 0, z)) == null, $"After {i} of {turns} turns he stands in the house at {x}, {z}.");
        }

        (int X, int Z) Cell() => ((int)MathF.Round(player.Position.X), (int)MathF.Round(player.Position.Z));
    }
}
