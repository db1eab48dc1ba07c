namespace Quandrel.Playtest;

using Quandrel.Application.Shop;
using Quandrel.Runtime;

/// <summary>
/// Everything that can become of a purchase: had at once, declined, and paid later, which is handed over on the way past the game
/// selection; the last one is paid while the game is closed.
/// </summary>
public sealed class Shopping : Playthrough, IReturning
{
    private const float UntilPaid = 20;

    private static ShopUIRoot Shop => Scenes.Find<ShopUIRoot>() ?? throw new PlayException($"There is no shop. On the screen: {Sight.Describe()}");

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Pile Delve");
        await player.See("Hold to fall!");
        await player.Press("BoostToken Counter");
        await player.Rest(1.5);
        await player.Picture("shopping-1-shop");

        await player.Press("Free");
        await player.Rest(1);
        await player.Picture("shopping-2-question");
        await player.Press("Yes, please");
        await player.Rest(1.5);
        await player.Picture("shopping-3-gems");
        await player.Press("Continue");
        await player.Rest(1.5);
        await player.Picture("shopping-4-boost-tokens");
        await player.Press("Continue");
        await player.See("Premium Bundle");

        await player.Rest(1.5);
        await player.Drag(Player.At(0.5f, 0.25f), Player.At(0.5f, 0.65f), 0.5f);
        await player.Rest(1);
        await player.Picture("shopping-5-more");
        player.Announce("OnPurchaseFailed chest_epic: UserCancelled");
        await player.Press(() => Shop._epicChestPurchaseButton, "the epic chest");
        await player.Press("No");
        await player.See("Maybe next time!");
        await player.Rest(0.5);
        await player.Picture("shopping-6-declined");
        await player.Press(() => Shop._normalChestPurchaseButton, "the common chest");
        await player.Press("Later");
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture("shopping-7-pending");
        await player.Press("Continue");
        await player.Rest(UntilPaid);
        await player.Press("Cross");
        await player.Press("Return Home Button");
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture("shopping-8-chest");
        await player.Press("Continue");
        await player.See("+10 XP");
        await player.Miss("+10 XP");

        await player.Press("Pile Delve");
        await player.Press("BoostToken Counter");
        await player.Press(() => Shop._premiumRewardPurchaseButton, "the only one");
        await player.Press("Later");
        await player.See("Continue");
        Expect("""{"PurchasedNonConsumables":null,"UnhandledPurchasedProducts":[],"HasPurchasedDoublePremiumCurrency":false,"HasPurchasedFirstPurchaseBundle":true}""");
    }

    public async Task PlayAgain(Player player)
    {
        await player.See("Big Trophy");
        await player.Rest(1);
        await player.Picture("shopping-9-returned");
        await player.Press("Continue");
        await player.See("Choose a game");
        Expect("""{"PurchasedNonConsumables":["premium_item"],"UnhandledPurchasedProducts":[],"HasPurchasedDoublePremiumCurrency":false,"HasPurchasedFirstPurchaseBundle":true}""");
    }

    private static void Expect(string purchases)
    {
        var save = ReadSave();
        Player.Expect(purchases, save["IAPSaveState"]!.ToJsonString(), "The purchases");
        Player.Expect(300, (int)save["PremiumCurrency"]!, "The gems of the bundle");
        Player.Expect(10, (int)save["BoostTokens"]!["TokenCount"]!, "The boost tokens of the bundle");
        Player.Expect(10, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "The experience of the chest");
    }
}
