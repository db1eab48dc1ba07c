/*
 * Plays the opening of the restaurant in the order its hints ask for. The waiter fetches the
 * starting money, buys the entrance, table, grill and counter, then carries burgers, serves,
 * collects cash and clears the table. Before most steps the script waits for the matching hint,
 * which keeps it in step with the game. It ends when the gift has been accepted.
 */
namespace Quandrel.Playtest;

using Quandrel.GrillRush;
using Quandrel.Runtime;

/// <summary>The restaurant from the first note on the street.</summary>
public sealed class GrillRush : Playthrough
{
    protected override string Save => """
        {
            "SessionCount": 1,
            "PremiumCurrency": 60,
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Grill Rush");
        await player.See("Pick up the money!", 30);
        await player.Rest(1.5);
        await player.Picture("grillrush-01-street");
        var waiter = new Waiter(player);
        // The money comes first because the purchases below are paid from it.
        await waiter.Go(Waiter.Find("Starting Money Place"));
        await player.Rest(2);
        await player.Picture("grillrush-02-rich");
        await waiter.Buy(GrillRusherConsts.ENTRANCE_ID);
        await player.Picture("grillrush-03-open");
        // Table, grill and counter must all stand before the hint about burgers is awaited.
        await waiter.Buy(GrillRusherConsts.FIRST_TABLE_ID);
        await waiter.Buy(GrillRusherConsts.FIRST_GRILL_ID);
        await waiter.Buy(GrillRusherConsts.CASHIER_COUNTER_ID);
        await player.Rest(2);
        await player.Picture("grillrush-04-counter");

        await player.See("Pick up two burgers");
        await waiter.TakeBurgers();
        await player.See("Bring burger to counter!");
        await player.Picture("grillrush-05-burgers");
        await waiter.BringBurgers();
        await player.See("Sell burger");
        await waiter.Serve(1);
        await player.Picture("grillrush-06-selling");
        // This wait and the one for the dirty table depend on customers, so both pass 60 instead
        // of relying on the default.
        await player.See("Collect cash", 60);
        await waiter.Go(Waiter.Find("Cashier Money Place"));
        await player.See("Wait for customers to finish eating");
        await player.Rest(1);
        await player.Picture("grillrush-07-eating");
        await player.See("Clean table!", 60);
        await player.Picture("grillrush-08-dirty");
        // Walks to the trash at the table first, since the trash can is of use only with something
        // to throw away.
        await waiter.Go(GrillRusherConsts.FIRST_TABLE_ID, "Unlocked/Trash Source");
        await waiter.Go(Waiter.Find("Table 1 Money Place"));
        await player.See("Bring trash to trash can");
        await waiter.ThrowAway();
        await player.See("A gift for you!");
        await player.Rest(1.5);
        await player.Picture("grillrush-09-token");
        await player.Press("Continue");
        await player.Rest(3);
        await player.Picture("grillrush-10-boost");
    }
}
