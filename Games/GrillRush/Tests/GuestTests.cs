/*
 * Checks how guests behave as bodies. One test puts the waiter into guests seated at a table and
 * walks him past them, to see that he is pushed out and still gets through. The other watches the
 * line for a while and measures how far the necks turn.
 */
namespace Quandrel.Tests.Games.GrillRush;

using System.Numerics;
using Quandrel.GrillRush.Customers;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

public sealed class GuestTests
{
    /// <summary>
    /// The waiter must end up further than the first from a guest's place; the second is the widest
    /// turn of the neck allowed, in degrees.
    /// </summary>
    private const float Together = 0.55f, MostHead = 80;

    /// <summary>Both seats of the first table are taken, and there is much to eat.</summary>
    [Fact]
    public void Nobody_stands_in_a_guest_and_nobody_is_held_up_by_one()
    {
        // Two guests with 15 burgers each match the pile of 30 on the table, so they go on sitting
        // there throughout the test.
        string save = Restaurant.Describe(0, [(ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 2)]).Replace(
            "\"CustomersAtTables\":null",
            """ "CustomersAtTables": { "1": { "SeatIndexes": [{ "SeatIndex": 0, "BurgerCount": 15 }, { "SeatIndex": 1, "BurgerCount": 15 }] } } """)
            .Replace("\"PileCounts\":null", """ "PileCounts": { "Table 1 Burgers": 30 } """);
        using var restaurant = new Restaurant(save);
        restaurant.Play(static async (waiter, player) =>
        {
            var table = Waiter.Find("Table 1");
            var guests = Scenes.FindAll<CustomerBehaviour>().FindAll(guest => Vector3.Distance(guest.Transform.Position, table) < 1.5f);
            // With fewer guests the loop below would run too seldom, or not at all, and pass
            // without having tested anything.
            Player.Expect(2, guests.Count, "Guests at the table");
            foreach (var guest in guests)
            {
                var place = guest.Transform.Position with { Y = 0 };
                // Put exactly where the guest is. He does not walk, so only being pushed apart can
                // bring him away.
                waiter.Body.Position = place;
                await player.Rest(1);
                Player.Expect(true, Vector3.Distance(waiter.Body.Position, place) > Together, "He stands beside the guest");

                var outward = Vector3.Normalize(place - table);
                // A quarter turn on the ground from the direction away from the table: (1, 0, 0)
                // becomes (0, 0, -1). The path thus runs along the table and not into it.
                var along = new Vector3(outward.Z, 0, -outward.X);
                // From one unit on this side to one on the other, the straight way leads right
                // through the guest, and he has to get round him.
                waiter.Body.Position = place + along;
                await player.Walk(waiter.Body, place - along, 0.3f, 3);
            }
        });
    }

    [Fact]
    public void Who_comes_up_in_line_never_turns_his_head_past_his_back()
    {
        using var restaurant = new Restaurant(0, (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 2));
        restaurant.Play(static async (_, player) =>
        {
            float most = 0;
            // Samples the game for 20 seconds of its own clock and keeps the widest turn to either
            // side. The guests are looked up anew each time, as they come and go.
            for (double end = Clock.Time + 20; Clock.Time < end; await player.Rest(0.05))
                foreach (var guest in Scenes.FindAll<CustomerBehaviour>())
                    most = MathF.Max(most, MathF.Abs(Angles3.Difference(0, guest.Object.FindDeep("Neck")!.Transform.LocalAngles.Y)));
            // The lower bound shows that a neck did turn; with no guests, or stiff ones, the
            // widest turn would stay 0 and an upper bound alone would pass.
            Assert.InRange(most, 1, MostHead);
        });
    }
}
