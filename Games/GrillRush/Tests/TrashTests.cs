/*
 * Plays a small restaurant with one table and one grill to see what becomes of full hands. The
 * tests make their own mess by switching on the trash of the table or filling the tray, then let
 * the waiter walk and watch his load, the words on the screen and the arrows. IsCanShown tells
 * whether the arrow to the trash can is lit.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.GrillRush;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

public sealed class TrashTests
{
    private const string Grill = "Burger Machine 1";

    /// <summary>
    /// Read anew at every call, so it can serve as a condition to wait for. It needs a trash can in
    /// the scene.
    /// </summary>
    private static bool IsCanShown => Scenes.Find<TrashCan>()!.Object.GetInChildren<WaypointGuideTarget>()!.IsActive.CurrentValue;

    [Fact]
    public void Whoever_reaches_for_burgers_with_trash_in_his_hands_is_shown_the_can_until_they_are_empty()
    {
        using var restaurant = new Restaurant(0, (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 1));
        restaurant.Play(static async (waiter, player) =>
        {
            Scenes.Find<CustomerTable>()!.ActivateTrashPile(2);
            await waiter.Go(FIRST_TABLE_ID, "Unlocked/Trash Source");
            await player.Until(() => waiter.Load > 0, "trash in the hands");
            // Trash alone lights no arrow; only reaching for burgers with it does.
            Player.Expect(false, IsCanShown, "The way to the can, before he wants anything else");

            // There has to be a burger to reach for before he goes to the grill.
            await player.Until(static () => Waiter.Pile(Grill) > 0, "a burger");
            await waiter.Go(Grill, "Unlocked/Burger Source");
            await player.Until(static () => IsCanShown, "the way to the can");

            await waiter.ThrowAway();
            await player.Until(static () => !IsCanShown, "the arrow to go");
            // The can has done its work only if his hands can take burgers again.
            await waiter.TakeBurgers();
            Player.Expect(true, waiter.Load > 0, "Burgers in the hands");
        });
    }

    /// <summary>Players lost theirs on their way to the tips.</summary>
    [Fact]
    public void Between_till_and_tables_nobody_loses_his_burgers()
    {
        using var restaurant = new Restaurant(0, (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 1));
        restaurant.Play(static async (waiter, player) =>
        {
            var tray = Scenes.FindAll<ItemSink>().Find(static sink => sink.ItemType == CarryableItemType.Burger)!;
            // A full tray accepts nothing, so burgers missing later cannot have been put down
            // there.
            tray.Sink.SetTo(tray.Sink.Capacity);
            await waiter.TakeBurgers();
            int load = waiter.Load;
            // There and back, since the way itself is what is tried.
            foreach (string place in (string[])["Cashier Money Place", "Table 1 Money Place", "Cashier Money Place"])
                await waiter.Go(Waiter.Find(place));
            // The first half of the pair keeps an empty load from passing as unchanged.
            Player.Expect((true, load), (load > 0, waiter.Load), "Burgers in the hands");
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_all_tables_are_dirty_full_hands_are_emptied_on_the_tray_or_into_the_can_where_that_is_full(bool isTrayFull)
    {
        using var restaurant = new Restaurant(0, (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 1));
        restaurant.Play(async (waiter, player) =>
        {
            // He takes the burgers while the table is still clean; the trash comes afterwards and
            // leaves him with hands full of what no guest can be seated for.
            await waiter.TakeBurgers();
            Scenes.Find<CustomerTable>()!.ActivateTrashPile(2);
            var tray = Scenes.FindAll<ItemSink>().Find(static sink => sink.ItemType == CarryableItemType.Burger)!;
            // The tray decides the rest: with room on it he is sent there, without room to the
            // can.
            if (isTrayFull) tray.Sink.SetTo(tray.Sink.Capacity);
            await player.See(isTrayFull ? "Hands full! Empty them at the trash can" : "Hands full! Put the burgers down at the arrow");
            var way = tray.Object.GetInChildren<WaypointGuideTarget>()!;
            await player.Until(() => isTrayFull ? IsCanShown : way.IsActive.CurrentValue, "the way to where the burgers go");
            // The arrows exclude each other here: while the one at the tray is lit, the can must
            // stay dark.
            Player.Expect(isTrayFull, IsCanShown, "The way to the can");
            await (isTrayFull ? waiter.ThrowAway() : waiter.BringBurgers());
            // The table is asked for only when his hands are empty, and the words go once it is
            // tidy.
            await player.See("Clean table!");
            await waiter.Tidy(FIRST_TABLE_ID);
            await player.Miss("Clean table!");
        });
    }
}
