namespace Quandrel.Tests.Games.GrillRush;

using System.Numerics;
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
            Player.Expect(false, IsCanShown, "The way to the can, before he wants anything else");

            await player.Until(static () => Waiter.Pile(Grill) > 0, "a burger");
            await waiter.Go(Grill, "Unlocked/Burger Source");
            await player.Until(static () => IsCanShown, "the way to the can");

            await waiter.ThrowAway();
            await player.Until(static () => !IsCanShown, "the arrow to go");
            await waiter.TakeBurgers();
            Player.Expect(true, waiter.Load > 0, "Burgers in the hands");
        });
    }

    [Fact]
    public void Whoever_only_passes_the_can_keeps_his_burgers()
    {
        using var restaurant = new Restaurant(0, (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1));      // nobody else takes them
        restaurant.Play(static async (waiter, player) =>
        {
            await waiter.TakeBurgers();
            int load = waiter.Load;
            var can = Scenes.Find<TrashCan>()!.Transform.Position;
            await waiter.Go(can + Vector3.UnitX, .6f);
            await waiter.Go(can - 2 * Vector3.UnitX);
            Player.Expect(load, waiter.Load, "Burgers in the hands");
            await waiter.ThrowAway();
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
            await waiter.TakeBurgers();
            Scenes.Find<CustomerTable>()!.ActivateTrashPile(2);
            var tray = Scenes.FindAll<ItemSink>().Find(static sink => sink.ItemType == CarryableItemType.Burger)!;
            if (isTrayFull) tray.Sink.SetTo(tray.Sink.Capacity);
            await player.See(isTrayFull ? "Hands full! Empty them at the trash can" : "Hands full! Put the burgers down at the arrow");
            var way = tray.Object.GetInChildren<WaypointGuideTarget>()!;
            await player.Until(() => isTrayFull ? IsCanShown : way.IsActive.CurrentValue, "the way to where the burgers go");
            Player.Expect(isTrayFull, IsCanShown, "The way to the can");
            await (isTrayFull ? waiter.ThrowAway() : waiter.BringBurgers());
            await player.See("Clean table!");
            await waiter.Tidy(FIRST_TABLE_ID);
            await player.Miss("Clean table!");
        });
    }
}
