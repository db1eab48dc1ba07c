/*
 * Plays the restaurant from an almost empty save, step by step, and then checks that it comes back
 * as it was left. Play follows the lessons up to the first boost, lets Grow buy the rest and Spend
 * pay for upgrades in three ways, goes home and keeps the saved restaurant in _left. PlayAgain
 * needs that record, so it can only run after Play on the same object. Most steps wait for a text
 * or an object by name, so their order has to follow the order of the lessons.
 */
namespace Quandrel.Playtest;

using System.Text.Json.Nodes;
using Quandrel.GrillRush;
using Quandrel.GrillRush.PremiumCurrencyConversion.UI;
using Quandrel.Runtime;

/// <summary>The restaurant from the first note on the street.</summary>
public sealed class GrillRush : Playthrough, IReturning
{
    /// <summary>
    /// A sample of what Grow buys; PlayAgain expects each of them to be open again.
    /// </summary>
    private static readonly string[] Bought =
    [
        GrillRusherConsts.THIRD_TABLE_ID, GrillRusherConsts.STAFF_OFFICE_ID, GrillRusherConsts.UPGRADE_OFFICE_ID, GrillRusherConsts.PACKING_TABLE_ID,
    ];

    /// <summary>
    /// The first level from the save as Play left it; null until the end of Play.
    /// </summary>
    private JsonNode? _left;

    /// <summary>
    /// Looked up at every use, so the lambdas in Spend get the screen that exists at that moment.
    /// There has to be one.
    /// </summary>
    private static GrillRushPlayerUpgradeUIRoot Office => Scenes.Find<GrillRushPlayerUpgradeUIRoot>()!;

    /// <summary>
    /// Ten gems are enough for what is bought with them later: by Upgrades the offer for three
    /// tables costs 6 and the first step of speed 4.
    /// </summary>
    protected override string Save => """
        {
            "SessionCount": 1,
            "PremiumCurrency": 10,
            "UnlockedGames": ["grillrush"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Grill Rush");
        await player.See("Drag to move", 30);
        await player.Rest(1.5);
        await player.Picture("grillrush-01-street");
        var waiter = new Waiter(player);
        await waiter.Go(Waiter.Find("Starting Money Place"));
        await player.Rest(2);
        await player.Picture("grillrush-02-rich");
        await waiter.Buy(GrillRusherConsts.ENTRANCE_ID);
        await player.Picture("grillrush-03-open");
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
        await player.See("Collect cash", 60);
        await waiter.Go(Waiter.Find("Cashier Money Place"));
        await player.See("Wait for customers to finish eating");
        await player.Rest(1);
        await player.Picture("grillrush-07-eating");
        await player.See("Clean table!", 60);
        await player.Picture("grillrush-08-dirty");
        await waiter.Go(GrillRusherConsts.FIRST_TABLE_ID, "Unlocked/Trash Source");
        await waiter.Go(Waiter.Find("Table 1 Money Place"));
        await player.See("Bring trash to trash can");
        await waiter.ThrowAway();
        await player.See("A gift for you!");
        await player.Rest(1.5);
        await player.Picture("grillrush-09-token");
        await player.Press("Continue");
        await player.See("GrillRushBoostButtonMV");
        await player.See("Use your token to run faster!");
        await player.Rest(1.5);
        await player.Picture("grillrush-10-boost");
        await player.Press("GrillRushBoostButtonMV");
        await player.See("Pick up two burgers");
        await Grow(player, waiter);
        await Spend(player, waiter);
        await waiter.Earn(20);
        await waiter.Serve(6);
        // Something must lie on the floor on leaving. With nothing there, the comparison in
        // PlayAgain would hold even if the notes were lost.
        await player.Until(static () => Waiter.Lying > 0, "money that nobody has picked up", 120);
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        // Read only once the choice of games is back, when the restaurant has been left. PlayAgain
        // reads its second record at the same point, so that the two can be compared.
        _left = ReadRestaurant();
        Player.Expect(true, Lying(_left) > 0, "Money that nobody has picked up");
    }

    /// <summary>All is as it was left, down to the notes on the floor.</summary>
    public async Task PlayAgain(Player player)
    {
        // Not awaited: it runs beside the steps that follow, which go on without waiting for it.
        Waiter.TakeGifts(player).Forget();
        await player.PickGame("Grill Rush");
        await player.See("GrillRushBoostButtonMV");
        foreach (string item in Bought) Player.Expect(true, Waiter.IsOpen(item), $"\"{item}\" is there again");
        // At least as many, not exactly as many, since the restaurant is running again and guests
        // may have paid more by now.
        Player.Expect(true, Waiter.Lying >= Lying(_left!), "The takings lie there again");
        await player.Rest(2);
        // Has to match to the unit, so no step before this one walks, serves or buys.
        Player.Expect((int)_left!["GameCurrency"]!, Waiter.Money, "Money");
        await player.Picture("grillrush-22-again");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        // Compared as text, so the order of the properties counts as well as their values.
        Player.Expect(_left["Upgrades"]!.ToJsonString(), ReadRestaurant()["Upgrades"]!.ToJsonString(), "Upgrades");
    }

    /// <summary>From the first employee to the third table, with the milestone in between.</summary>
    private static async Task Grow(Player player, Waiter waiter)
    {
        // Runs beside all of the purchases below, because gifts can come up between them.
        Waiter.TakeGifts(player).Forget();
        await waiter.Buy(GrillRusherConsts.CASHIER_COUNTER_ID, 2);
        await player.Picture("grillrush-11-cashier");
        await waiter.Buy(GrillRusherConsts.SECOND_TABLE_ID);
        await TakeChest(player, 13);
        await waiter.Buy(GrillRusherConsts.STAFF_OFFICE_ID);
        await player.See("FreeUpgradeButton");
        await player.See("Get first employee!");
        await player.Rest(1.5);
        await player.Picture("grillrush-14-staff-office");
        await player.Press("FreeUpgradeButton");
        await player.Rest(4);        // the new one is shown first
        await player.Press("Cross");
        await waiter.Buy(GrillRusherConsts.UPGRADE_OFFICE_ID);
        await player.See("FreeUpgradeButtonPlayer");
        await player.See("Upgrade carrying capacity!");
        await player.Rest(1.5);
        await player.Picture("grillrush-15-upgrade-office");
        await player.Press("FreeUpgradeButtonPlayer");
        await player.Press("Cross");
        await waiter.Buy(GrillRusherConsts.DRIVE_THRU_COUNTER_ID);
        await player.Picture("grillrush-16-drive-thru");
        await waiter.Buy(GrillRusherConsts.PACKING_TABLE_ID);
        await player.Picture("grillrush-17-packing");
        await waiter.SellBox();
        await player.Picture("grillrush-18-box-sold");
        await waiter.Buy(GrillRusherConsts.THIRD_TABLE_ID);
        await player.Picture("grillrush-19-third-table");
        // The numbers only name the pictures and do not follow the order in which they are taken:
        // 20 comes before 12 here.
        await TakeChest(player, 20);
        await player.Press("Offer", 160);
        await player.Rest(1.5);
        await player.Picture("grillrush-12-offer");
        await player.Press(() => Scenes.Find<PremiumToGameCurrencyOfferPopupUIRoot>()!._purchaseButton, "the purchase");
        // 150 is the smallest sum among the offers in Upgrades, so any of them is enough to go on.
        await player.Until(static () => Waiter.Money >= 150, "the money");
    }

    /// <summary>
    /// Presses nothing itself: it sees the chest, takes the picture while it is open and then waits
    /// for it to go.
    /// </summary>
    private static async Task TakeChest(Player player, int picture)
    {
        await player.See("Send home");
        await player.Picture($"grillrush-{picture}-chest");
        await player.Miss("Send home");
    }

    /// <summary>One upgrade each is paid with gems, with a video and with money.</summary>
    private static async Task Spend(Player player, Waiter waiter)
    {
        await waiter.Enter(GrillRusherConsts.UPGRADE_OFFICE_ID);
        await player.See("Earn more");
        // Lifts the speed from level 0 to 1, which changes what the next step costs in money
        // further down.
        await player.Press(static () => Office._upgradeMovementSpeedWithPremiumCurrency, "speed for gems");
        // Waits up to 200 s until the key can be reached, as a video is not on offer all the time.
        await player.Until(static () => Sight.CanReach(Office._upgradeEarningMultiplierWithAd), "the next video", 200);     // one lay on the floor
        await player.Press(static () => Office._upgradeEarningMultiplierWithAd, "earnings for a video");
        await player.Press("Cross");
        await waiter.Serve(0);
        // By Upgrades the second step of speed costs 180; the first was paid with gems above.
        await waiter.Earn(180);
        await waiter.Enter(GrillRusherConsts.UPGRADE_OFFICE_ID);
        await player.See("Earn more");
        await player.Press(static () => Office._upgradeMovementSpeed, "speed for money");
        await player.Rest(1);
        await player.Picture("grillrush-21-upgraded");
        await player.Press("Cross");
    }

    /// <summary>
    /// Takes the first level only, and fails on a save without this restaurant.
    /// </summary>
    private static JsonNode ReadRestaurant() => ReadSave()["GameSaveStates"]!["grillrush"]!["Levels"]![0]!;

    /// <summary>
    /// Adds up the piles whose key contains "Money", with that capital: piles of 3 and 2 notes
    /// beside 4 pieces of trash give 5. Play and PlayAgain use it for the save, and Waiter.Lying
    /// for the running scene.
    /// </summary>
    private static int Lying(JsonNode restaurant) =>
        restaurant["PileCounts"]!.AsObject().Where(static pile => pile.Key.Contains("Money")).Sum(static pile => (int)pile.Value!);
}
