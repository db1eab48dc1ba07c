namespace Quandrel.Playtest;

using Quandrel.Application.IAP.LocalStore;
using Quandrel.Application.Shop;
using Quandrel.Runtime;

/// <summary>
/// Everything that can become of an order: had at once, declined, and paid later, which is handed over at home; the last one is
/// paid while the game is closed.
/// </summary>
public sealed class Shopping : Playthrough, IReturning
{
    private const float UntilPaid = 20;

    private static ShopUIRoot Shop => Scenes.Find<ShopUIRoot>() ?? throw new PlayException($"There is no shop. On the screen: {Sight.Describe()}");

    /// <summary>Somebody who knows the drawer already, or a won piece of furniture would have to be placed first.</summary>
    protected override string Save => """{ "FirstTimeUserExperienceSaveState": { "HasSeenItemTutorial": true } }""";

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Timber Fell");
        await player.Press("BoostToken Counter");
        await player.Rest(1.5);
        await player.Picture("shopping-1-shop");

        await player.Press("Free");
        await player.Rest(1.5);
        await player.Picture("shopping-2-gems");
        await player.Press("Continue");
        await player.Rest(1.5);
        await player.Picture("shopping-3-boost-tokens");
        await player.Press("Continue");
        await player.See("Premium Bundle");

        await player.Rest(1.5);
        await player.Drag(Player.At(0.5f, 0.25f), Player.At(0.5f, 0.65f), 0.5f);
        await player.Rest(1);
        await player.Picture("shopping-4-more");
        player.Announce("OnPurchaseFailed chest_epic: UserCancelled");
        await Order(player, LocalStoreAnswer.No, static () => Shop._epicChestPurchaseButton, "the epic chest");
        await player.See("Maybe next time!");
        await player.Rest(0.5);
        await player.Picture("shopping-6-declined");
        await Order(player, LocalStoreAnswer.Later, static () => Shop._normalChestPurchaseButton, "the common chest");
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture("shopping-7-pending");
        await player.Press("Continue");
        await player.Rest(1);
        await player.Picture("shopping-8-tomorrow");
        Player.Expect(false, Shop._legendaryChestPurchaseButton.Interactable, "Another gift can be taken");
        await player.Press("Cross");
        await Fell(player);
        await player.Press("Return Home Button");
        await player.Press("Home");
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture("shopping-9-chest");
        await player.Press("Continue");
        await player.See("+10 XP");
        await player.Miss("+10 XP");

        await player.Press("Gate");
        await player.PickGame("Timber Fell");
        await player.Press("BoostToken Counter");
        await Order(player, LocalStoreAnswer.Later, static () => Shop._premiumRewardPurchaseButton, "the only one");
        await player.See("Continue");
        Expect(
            """{"PurchasedNonConsumables":null,"UnhandledPurchasedProducts":[],"HasPurchasedDoublePremiumCurrency":false,"HasPurchasedFirstPurchaseBundle":true}""");
    }

    public async Task PlayAgain(Player player)
    {
        await player.Press("Home");
        await player.See("Big Trophy");
        await player.Rest(1);
        await player.Picture("shopping-10-returned");
        await player.Press("Continue");
        await player.Press("Gate");
        await player.See("Choose a game");
        Expect(
            """{"PurchasedNonConsumables":["premium_item"],"UnhandledPurchasedProducts":[],"HasPurchasedDoublePremiumCurrency":false,"HasPurchasedFirstPurchaseBundle":true}""");
    }

    /// <summary>Time flies while one works.</summary>
    private static async Task Fell(Player player)
    {
        for (double paid = Clock.RealTime + UntilPaid; Clock.RealTime < paid;)
        {
            await Woodcutter.Fell(player);
            await Woodcutter.Gather(player);
        }
    }

    private static Task Order(Player player, LocalStoreAnswer answer, Func<Button> button, string what)
    {
        LocalStoreScript.Current.Answers.Enqueue(answer);
        return player.Press(button, what);
    }

    private static void Expect(string purchases)
    {
        var save = ReadSave();
        Player.Expect(purchases, save["IAPSaveState"]!.ToJsonString(), "The purchases");
        Player.Expect(60, (int)save["PremiumCurrency"]!, "The gems of the bundle");
        Player.Expect(10, (int)save["BoostTokens"]!["TokenCount"]!, "The boost tokens of the bundle");
        Player.Expect(10, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "The experience of the chest");
    }
}
