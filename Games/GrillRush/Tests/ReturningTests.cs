/*
 * Closes restaurants and opens them again from their own save, then compares what is there. Goods,
 * Money and Guests take stock of the active scene and the record, so they have to be called before
 * Close for the old visit and after the constructor for the new one. Other tests begin with a
 * prepared save and watch a single thing: a seat that is gone, burgers brought to the register, a
 * large heap of money.
 */
namespace Quandrel.Tests.Games.GrillRush;

using System.Text.Json.Nodes;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

/// <summary>Whoever closes the game, at whatever moment, finds everything as he left it.</summary>
public sealed class ReturningTests
{
    private const int Visits = 12;
    private const double LongestVisit = 40, LongestStay = 300;

    /// <summary>
    /// Nearly everything that can hold goods, guests or money is bought, so that much can get lost.
    /// </summary>
    private static readonly (string, int)[] Busy =
    [
        (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (SECOND_TABLE_ID, 1), (THIRD_TABLE_ID, 1), (FIRST_GRILL_ID, 4), (CASHIER_COUNTER_ID, 4),
        (STAFF_OFFICE_ID, 1), (UPGRADE_OFFICE_ID, 1),
        (DRIVE_THRU_COUNTER_ID, 4), (PACKING_TABLE_ID, 4),
    ];

    /// <summary>What somebody holds in his hands may lie there again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_is_lost_between_two_visits(int seed)
    {
        // The seed makes the same moments come again when a case fails.
        var moments = new Random(seed);
        var restaurant = new Restaurant(100, Busy);
        for (int i = 0; i < Visits; i++)
        {
            double end = Clock.Time + moments.NextDouble() * LongestVisit;
            // The time is looked at between two pieces of work, so the last one is finished even
            // if it runs past the end.
            restaurant.Play(async (waiter, player) =>
            {
                while (Clock.Time < end) await waiter.Work();
            });
            var (goods, money, guests) = (Goods(), Money(restaurant), Guests());
            // The argument is evaluated first: the old visit is closed before the new one opens.
            restaurant = new Restaurant(restaurant.Close());
            Assert.Equal((money, guests), (Money(restaurant), Guests()));
            var found = Goods();
            // Piles may have grown by what was in somebody's hands: 5 on the pile and 3 carried
            // may be found as 8, but never as 4. Money and guests have to be exactly the same.
            Assert.All(goods, pile => Assert.InRange(found[pile.Key], pile.Value, int.MaxValue));
        }

        // Guests who came back from a save must still be able to eat and leave. After a long rest
        // none of those present now may be left, or somebody is stuck.
        var first = Scenes.FindAll<CustomerBehaviour>();
        restaurant.Play(static (_, player) => player.Rest(LongestStay));
        Assert.DoesNotContain(Scenes.FindAll<CustomerBehaviour>(), first.Contains);
        restaurant.Close();
    }

    /// <summary>Tables may come with fewer seats than they had when the game was last played.</summary>
    [Fact]
    public void A_guest_whose_seat_is_gone_keeps_nobody_out_of_the_restaurant()
    {
        // Seat 9 stands for the one that is gone. The guest on seat 0 has to stay, so table 1
        // counts one.
        var save = JsonNode.Parse(Restaurant.Describe(0, Busy))!;
        save["GameSaveStates"]!["grillrush"]!["Levels"]![0]!["CustomersAtTables"] = JsonNode.Parse(
            """{ "1": { "SeatIndexes": [ { "SeatIndex": 0, "BurgerCount": 1 }, { "SeatIndex": 9, "BurgerCount": 1 } ] } }""");
        var restaurant = new Restaurant(save.ToJsonString());
        Assert.StartsWith("1: 1", Guests());
        restaurant.Close();
    }

    [Fact]
    public void A_large_grill_is_as_full_as_before()
    {
        var restaurant = new Restaurant(0, (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 4));
        restaurant.Play(static (_, player) => player.Rest(60));
        int burgers = Waiter.Pile(FIRST_GRILL_ID);
        restaurant = new Restaurant(restaurant.Close());
        // Both numbers are compared with 24, since two equal but half-empty piles would prove
        // nothing about a full one.
        Assert.Equal((24, 24), (burgers, Waiter.Pile(FIRST_GRILL_ID)));
        restaurant.Dispose();
    }

    /// <summary>New cooks carried burgers to the register, and nothing happened there.</summary>
    [Fact]
    public void Who_brings_burgers_to_the_register_serves_them()
    {
        using var restaurant = new Restaurant(0, (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 1));
        restaurant.Play(static async (waiter, player) =>
        {
            await waiter.TakeBurgers();
            await waiter.Go(CASHIER_COUNTER_ID, "Unlocked/Cashier Place");
            // Empty hands are the sign that the register took the burgers.
            await player.Until(() => waiter.Load == 0, "the burgers to be put down");
        });
    }

    /// <summary>All of it reaches the purse, though not every note is seen on its way.</summary>
    [Fact]
    public void A_night_of_takings_is_picked_up_as_quickly_as_an_evening()
    {
        const int takings = 1_000_000, mostNotes = 200;
        using var restaurant = new Restaurant(0, Busy);
        var notes = Scenes.FindObject("Cashier Money")!;
        Scenes.FindAll<MoneyProvider>().Find(static money => money.Pile.Id == "Cashier Money")!.Add(takings);
        restaurant.Play((waiter, player) => waiter.Go("Cashier Counter", "Unlocked/Cashier Money Place"));
        // The number of notes is looked at each time the condition is asked, so the limit holds on
        // the way and not just at the end.
        restaurant.Play((_, player) => player.Until(() =>
        {
            Assert.InRange(notes.Children.Count, 0, mostNotes);
            return restaurant.Record.GameCurrency >= takings;
        }, "the money"));
    }

    /// <summary>
    /// Ids have to be unique among the piles, or ToDictionary throws.
    /// </summary>
    private static Dictionary<string, int> Goods() => Scenes.FindAll<PileOfThings>().ToDictionary(static pile => pile.Id, static pile => pile.Amount);

    /// <summary>In the purse and on the floor.</summary>
    private static int Money(Restaurant restaurant) => restaurant.Record.GameCurrency + Waiter.Lying;

    /// <summary>By table: those who sit there, and those who are on their way.</summary>
    private static string Guests() =>
        string.Join(", ", Scenes.FindAll<CustomerTable>().Select(static table => $"{table.TableNumber}: {table.SeatedCustomers}"));
}
