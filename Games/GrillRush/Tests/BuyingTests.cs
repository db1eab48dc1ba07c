/*
 * Plays through buying: what a spot takes, when it must leave the money alone, and what survives
 * closing the game. A test builds a Restaurant from money and opened items or from an edited save,
 * lets a waiter and a player act in Play, and then mostly compares the record. Close gives the
 * save text back, from which a further Restaurant can go on. The last test of purchases buys
 * everything and checks the distances between the spots on the way.
 */
namespace Quandrel.Tests.Games.GrillRush;

using System.Numerics;
using Quandrel.Application.Ads.SDK;
using Quandrel.GrillRush;
using Quandrel.GrillRush.Cheats;
using Quandrel.GrillRush.Content;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.UI;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

public sealed class BuyingTests
{
    /// <summary>
    /// The price of the second table in money; the save edits and expected amounts below are worked
    /// out from it, so it has to agree with the game's costs.
    /// </summary>
    private const int TablePrice = 60;

    /// <summary>
    /// The cashier counter has to stay last, because one test cuts it off with ^1 to put it in at a
    /// higher level.
    /// </summary>
    private static readonly (string, int)[] Opened = [(ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 1)];

    /// <summary>
    /// With 75 the table costs 60 and 15 are left; with 60 nothing is left. With 59 all of it goes
    /// into the table, which stays at level 0 and remembers 59. The paid sum is back at 0 once the
    /// level has risen.
    /// </summary>
    [Theory]
    [InlineData(TablePrice + 15, 15, 1, 0)]
    [InlineData(TablePrice, 0, 1, 0)]
    [InlineData(TablePrice - 1, 0, 0, TablePrice - 1)]
    public void A_thing_takes_what_it_costs_and_keeps_what_was_paid_so_far(int money, int left, int level, int paid)
    {
        using var restaurant = new Restaurant(money, Opened);
        restaurant.Play(static async (waiter, player) =>
        {
            await waiter.Go(SECOND_TABLE_ID, "For Sale/Pay");
            await player.Rest(5);
        });
        var table = restaurant.Find(SECOND_TABLE_ID)!;
        Assert.Equal((left, level, paid), (restaurant.Record.GameCurrency, table.UpgradeLevel, table.SpentCurrency));
        Assert.Contains("\"Later\":\"kept\"", restaurant.Close());
    }

    /// <summary>It moved away from his feet, and he followed it out of the place.</summary>
    [Theory]
    [InlineData(SECOND_TABLE_ID, 1, "For Sale/Pay/Price")]
    [InlineData(CASHIER_COUNTER_ID, 2, "Upgrade/Price")]
    public void Whoever_stands_on_a_price_pays_it(string item, int level, string price)
    {
        // Exactly one price worth of money, so the purchase only succeeds if all of it is taken at
        // the spot he walked to.
        using var restaurant = new Restaurant(TablePrice, Opened);
        restaurant.Play(async (waiter, player) =>
        {
            // The goal is the price sign and not the middle of the spot, since the sign is what a
            // player walks to.
            await waiter.Go(item, price);
            await player.Until(() => restaurant.Find(item)?.UpgradeLevel == level, "it to be bought");
        });
    }

    /// <summary>He stands on the spot of its upgrade by then.</summary>
    [Fact]
    public void Whoever_buys_a_grill_does_not_pay_for_more_until_he_has_walked()
    {
        // There must be money to spare after the grill, or the test would pass merely because he
        // is broke.
        using var restaurant = new Restaurant(
            2000,
            [
                .. Opened, (SECOND_TABLE_ID, 1), (STAFF_OFFICE_ID, 1), (UPGRADE_OFFICE_ID, 1), (DRIVE_THRU_COUNTER_ID, 1), (PACKING_TABLE_ID, 1),
                (THIRD_TABLE_ID, 1)
            ]);
        restaurant.Play(static async (waiter, player) =>
        {
            await waiter.Go(FloorPlan.StaffStart);
            await waiter.Go("Burger Machine 2", "For Sale/Pay");
            // He stays where he is, long enough for a further payment to begin if standing there
            // were enough.
            await player.Rest(8);
        });
        // Both numbers are needed: a finished second purchase would show in the level, one merely
        // begun in the paid sum.
        Assert.Equal((1, 0), (restaurant.Find("Burger Machine 2")!.UpgradeLevel, restaurant.Find("Burger Machine 2")!.SpentCurrency));
    }

    [Fact]
    public void A_double_click_buys_one_upgrade()
    {
        // The money must be enough for a second step too, otherwise poverty and not the guard
        // would stop the second click.
        using var restaurant = new Restaurant(1000, [.. Opened, (SECOND_TABLE_ID, 1), (STAFF_OFFICE_ID, 1), (UPGRADE_OFFICE_ID, 1)]);
        restaurant.Play(static async (waiter, player) =>
        {
            await waiter.Enter(UPGRADE_OFFICE_ID);
            await player.See("Earn more");
            // Nothing is awaited between the clicks but the press itself, so the second one comes
            // before the screen has had its rest.
            for (int i = 0; i < 2; i++)
                await player.Press(static () => Scenes.Find<GrillRushPlayerUpgradeUIRoot>()!._upgradeMovementSpeed, "speed for money");
            await player.Rest(1);
        });
        Assert.Equal(1, restaurant.Record.Upgrades!.MovementSpeedUpgradeLevel);
    }

    /// <summary>Under "MAX" one read when the next step would be free.</summary>
    [Fact]
    public void Whoever_has_bought_all_steps_is_promised_no_more()
    {
        // The save text is edited by inserting the money in front of a known key. Replace changes
        // nothing and says nothing when the key is not found, so the edit depends on how that text
        // is written.
        using var restaurant = new Restaurant(GrillRushForLong.FullRestaurant.Replace("\"BurgersSold\"", "\"GameCurrency\":900,\"BurgersSold\""));
        restaurant.Play(static async (waiter, player) =>
        {
            await waiter.Enter(UPGRADE_OFFICE_ID);
            await player.See("MAX");
            NextVideo.Current.ComeIn(TimeSpan.FromMinutes(2));
            // Something that must not appear needs time in which it could; checked at once, its
            // absence would prove nothing.
            await player.Rest(.5);
            Assert.Null(Sight.Find("Video Rest"));
        });
    }

    /// <summary>The ground glows under him then, and he waits for it to take his money. Each try is the first visit of a new spot.</summary>
    [Fact]
    public void Whoever_stops_at_the_very_edge_of_a_spot_has_come_to_pay()
    {
        // The first counts the tries that ended inside the spot, the second the enter events. No
        // money changes hands, for he has none, and so the table stays for sale through all tries.
        var (stood, paid) = (0, 0);
        using var restaurant = new Restaurant(0, Opened);
        restaurant.Play(async (waiter, player) =>
        {
            await waiter.Go(FloorPlan.InsideStart);
            var table = Scenes.FindAll<UnlockeableItemBehaviour>().Find(static item => item.UnlockName == SECOND_TABLE_ID)!;
            var spot = table.Object.Find("For Sale/Pay")!.Require<UnlockUIBehaviour>();
            spot.OnCharacterTriggerEnter += () => paid++;
            // Starts about a hundredth further out each time, roughly sixteen tries, so that the
            // fixed walking time lets him stop on either side of the edge and close to it.
            for (float away = 1.86f; away < 2.02f; away += .01f)
            {
                // Hidden while he is moved and shown again afterwards, so that a new visit begins
                // and the previous entry cannot count for this one.
                spot.SetIsShown(false);
                waiter.Body.Position = spot.Transform.Position - new Vector3(away, 0, 0);
                await player.Rest(0.1);
                spot.SetIsShown(true);
                await player.Rest(0.1);
                // The walk ends by time and not by arrival: he is meant to stop near the edge,
                // long before the middle.
                double until = Clock.Time + 0.2;
                await player.WalkUntil(waiter.Body, spot.Transform.Position, _ => Clock.Time > until);
                await player.Rest(0.5);
                if (spot.IsEntered) stood++;
            }
        });
        // Without the lower bound the next comparison could hold as 0 equal to 0, with nobody ever
        // having stood on the spot.
        Assert.InRange(stood, 5, 16);
        // A stop inside without an event, or an event for a stop outside, makes the sums differ.
        Assert.Equal(stood, paid);
    }

    [Fact]
    public void Whoever_only_turns_on_a_spot_keeps_his_money()
    {
        using var restaurant = new Restaurant(TablePrice, Opened);
        restaurant.Play(static async (waiter, player) =>
        {
            await waiter.Go(SECOND_TABLE_ID, "For Sale/Pay");
            // Shorter than a stop made to pay. He has exactly the price, so any note taken would
            // show in the record.
            await player.Rest(0.1);
            await waiter.Go(FloorPlan.InsideStart);
            await player.Rest(1);
        });
        Assert.Equal(TablePrice, restaurant.Record.GameCurrency);
    }

    /// <summary>The lesson takes the stick away to show the table as soon as it can be paid: here, on the way over another spot.</summary>
    [Fact]
    public void Whoever_is_stopped_on_a_spot_by_a_lesson_keeps_his_money()
    {
        // He starts with 10 and finds 50 at the cashier, which makes the 60 for the table only
        // once the last notes arrive. The counter comes at level 2 instead of 1, so that its spot
        // offers a further upgrade.
        string save = Restaurant.Describe(TablePrice - 50, [.. Opened[..^1], (CASHIER_COUNTER_ID, 2)])
            .Replace("\"PileCounts\":null", "\"PileCounts\":{\"Cashier Money\":50}");
        using var restaurant = new Restaurant(save);
        restaurant.Play(static async (waiter, player) =>
        {
            var spot = Scenes.FindAll<UnlockeableItemBehaviour>().Find(static item => item.UnlockName == CASHIER_COUNTER_ID)!.Object.Find("Upgrade")!;
            await waiter.Go(Waiter.Find("Cashier Money Place"), 1);
            // Set down one unit beside the spot, he is on his way over it when the money becomes
            // enough and the lesson stops him.
            waiter.Body.Position = spot.Transform.Position + Vector3.UnitX;     // before the last notes have come
            await player.WalkInto(waiter.Body, spot.Transform.Position, "Create a table!");
            // The rest that follows counts only from the moment he is free, as he then still
            // stands where the lesson left him.
            await player.Until(() => Scenes.Find<GrillRushPlayerCharacterBehaviour>() is { IsHeldUp: false }, "the lesson to let him go");
            await player.Rest(1);
            await waiter.Go(FloorPlan.InsideStart);
        });
        // All 60 are there and the counter has got none, so neither the stop nor the second after
        // it was taken for a wish to pay.
        Assert.Equal((TablePrice, 0), (restaurant.Record.GameCurrency, restaurant.Find(CASHIER_COUNTER_ID)!.SpentCurrency));
    }

    [Fact]
    public void The_map_tells_what_is_there_and_where_the_next_thing_is_for_sale()
    {
        // The first and second table are open, which gives the two tables expected on the map.
        using var restaurant = new Restaurant(
            0, [.. Opened, (SECOND_TABLE_ID, 1), (STAFF_OFFICE_ID, 1), (UPGRADE_OFFICE_ID, 1), (DRIVE_THRU_COUNTER_ID, 1), (PACKING_TABLE_ID, 1)]);
        restaurant.Play(static async (_, player) =>
        {
            await player.Press(static () => Scenes.Find<GrillRushOverlayUIRoot>()!._mapButton, "the map");
            await player.See("Your restaurant");
        });
        // Read after Play has ended; the scene is still there until the restaurant is disposed of.
        string[] things = [.. Scenes.Find<MapUIRoot>()!.Object.FindDeep("Paper")!.Children.Select(static thing => thing.Name)];
        Assert.Equal(
            (2, 11, 1),
            (
                things.Count(static name => name == "Table"), things.Count(static name => name == "Free Place"),
                things.Count(static name => name == "Bill")));
    }

    [Fact]
    public void What_has_become_cheaper_than_what_was_paid_for_it_is_there_for_nothing()
    {
        // Only the second table is described with level 0, so the edit touches no other item. It
        // then has 70 paid towards a price of 60.
        string save = Restaurant.Describe(0, [.. Opened, (SECOND_TABLE_ID, 0)])
            .Replace("\"UpgradeLevel\":0,\"SpentCurrency\":0", $"\"UpgradeLevel\":0,\"SpentCurrency\":{TablePrice + 10}");
        using var restaurant = new Restaurant(save);
        restaurant.Play(async (waiter, player) =>
        {
            // He has no money at all; the overpaid sum alone must bring the level.
            await waiter.Go(SECOND_TABLE_ID, "For Sale/Pay");
            await player.Until(() => restaurant.Find(SECOND_TABLE_ID) is { UpgradeLevel: 1 }, "the table");
        });
    }

    /// <summary>Milestones may take more stars than they did when he reached his last one.</summary>
    [Fact]
    public void Whoever_has_reached_a_milestone_collects_only_what_lies_between_it_and_the_next()
    {
        // The patterns have to match the save text to the space, as Replace passes over a missing
        // one in silence.
        string save = Restaurant.Describe(0, Opened).Replace("\"MilestoneLevel\": 0", "\"MilestoneLevel\": 11")
            .Replace($"\"UnlockStars\":{Restaurant.Stars}", "\"UnlockStars\":190");
        using var restaurant = new Restaurant(save);
        using var milestones = Assets.Load<LevelConfig>("GrillRush/LevelConfig", "default");
        // The stars must be those that the config asks for at 10, one below the saved milestone,
        // and no longer the saved 190.
        Assert.Equal((11, milestones.Result.NextLevelRequirement(10)), (restaurant.All.MilestoneLevel, restaurant.Record.UnlockStars));
    }

    /// <summary>The table still pops up then. The milestone that it reaches is paid on the next visit.</summary>
    [Fact]
    public void Whoever_closes_the_game_when_he_has_paid_has_the_stars()
    {
        string save = Restaurant.Describe(TablePrice, Opened).Replace($"\"UnlockStars\":{Restaurant.Stars}", "\"UnlockStars\":25");
        // Without using, because the variable is given a second restaurant further down; the first
        // is ended by Close.
        var restaurant = new Restaurant(save);
        restaurant.Play(async (waiter, player) =>
        {
            await waiter.Go(SECOND_TABLE_ID, "For Sale/Pay");
            // Play ends as soon as the level has changed, without waiting for anything that
            // follows the payment.
            await player.Until(() => restaurant.Find(SECOND_TABLE_ID) is { UpgradeLevel: 1 }, "the table to be paid");
        });
        restaurant = new Restaurant(restaurant.Close());
        // 25 saved stars and 5 for the table. They are read before the second Play, so they must
        // have been in the save already.
        Assert.Equal(30, restaurant.Record.UnlockStars);
        restaurant.Play((_, player) => player.Until(() => restaurant.All.MilestoneLevel == 1, "the milestone"));
        restaurant.Dispose();
    }

    /// <summary>Each thing becomes available after those before it, can be walked to, and can be paid.</summary>
    [Fact]
    public void Everything_in_the_restaurant_can_be_bought()
    {
        // Must cover the sum of all prices, as nobody earns anything on purpose here.
        using var restaurant = new Restaurant(40_000, Opened);
        restaurant.Play(static async (waiter, player) =>
        {
            // Hidden items are searched too, and IsOffered picks those that can be paid now. The
            // loop ends when nothing is on offer, which also happens if an item never becomes
            // available; the check of all levels below finds that out.
            while (Scenes.FindAll<UnlockeableItemBehaviour>(includeInactive: true).Find(static item => IsOffered(item)) is { } next)
            {
                // Checked before each purchase, because the set of spots in the scene changes as
                // things are bought.
                ExpectOneAtATime();
                await waiter.Buy(next.UnlockName, next.UpgradeLevel + 1);
            }
        });
        Assert.All(
            Scenes.FindAll<UnlockeableItemBehaviour>(includeInactive: true),
            static item => Assert.Equal(item.UnlockData.CurrentValue.MaximumLevel, item.UpgradeLevel));
        restaurant.Close();
    }

    /// <summary>
    /// Whoever pays for two things with one stop has his money shared out between them, and may get neither. Whoever fetches his takings keeps them.
    /// </summary>
    private static void ExpectOneAtATime()
    {
        // The gaps demanded: two spots need more than .66 between their edges, and money needs
        // more than .33 + .25 = .58 to the edge of a spot.
        const float wide = .66f, beside = .25f;
        var spots = Scenes.FindAll<UnlockUIBehaviour>();
        foreach (var takings in Scenes.FindAll<MoneyProvider>())
            foreach (var spot in spots)
            {
                var box = spot.Object.Require<BoxCollider>();
                // Distance between the centres less half the box, for each axis; below zero it
                // lies within the box on that axis. With a box 2 wide, money 1.6 from its centre
                // is .6 from the edge and passes, at 1.5 it does not.
                var apart = Vector3.Abs(spot.Transform.Position + box.Centre - takings.Transform.Position) - box.Size / 2;
                Assert.True(
                    MathF.Max(apart.X, apart.Z) > wide / 2 + beside,
                    $"{spot.Transform.Position} and the money at {takings.Transform.Position}");
            }

        for (int i = 0; i < spots.Count; i++)
            for (int j = 0; j < i; j++)
            {
                BoxCollider one = spots[i].Object.Require<BoxCollider>(), other = spots[j].Object.Require<BoxCollider>();
                // Centre distance less half of both sizes is the gap between the edges. Two boxes
                // of 2 with centres 2.7 apart leave .7, which is enough; a wide gap along one
                // ground axis will do, and height is not looked at.
                var apart = Vector3.Abs(spots[i].Transform.Position + one.Centre - spots[j].Transform.Position - other.Centre)
                    - (one.Size + other.Size) / 2;
                Assert.True(apart.X > wide || apart.Z > wide, $"{spots[i].Transform.Position} and {spots[j].Transform.Position}");
            }
    }

    [Fact]
    public void A_developer_types_how_much_money_there_is()
    {
        using var restaurant = new Restaurant(7, Opened);
        restaurant.Play(static async (_, player) =>
        {
            await player.Hold(Key.Q, 0.1f);
            await player.See("Second table for sale");
            // Written straight into the field; it takes the press on Apply to use it.
            Scenes.Find<GrillRushCheatsPageUI>()!._coinsAmount.Text = "250";
            await player.Press("Apply");
            await player.Hold(Key.Q, 0.1f);
            await player.Until(static () => Waiter.Money == 250, "the money");
        });
        // 250 and not 257: the typed amount replaces the 7 he had.
        Assert.Equal(250, restaurant.Record.GameCurrency);
    }

    /// <summary>
    /// At level 0 an item is on offer while its sale sign is active, and one without such a sign is
    /// not. From level 1 on its unlocked upgrade decides.
    /// </summary>
    private static bool IsOffered(UnlockeableItemBehaviour item) =>
        item.UpgradeLevel == 0 ? item.Object.Find("For Sale") is { IsActive: true } : item.IsUpgradeUnlocked.CurrentValue;
}
