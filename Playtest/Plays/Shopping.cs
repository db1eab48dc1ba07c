/*
 * Orders from a store whose answers are scripted, and compares the save with what should have been
 * bought. Play takes the free gift, has one order declined and puts two off: the first is handed
 * over at home, the second is still open when Play ends. PlayAgain then finds that second one
 * delivered. Order queues an answer and presses the button, and Expect checks the same balances at
 * the end of both visits.
 */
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
    /// <summary>
    /// Looked up at each use, since the shop is opened twice and a kept reference could belong to
    /// the earlier one. If there is none, the failure tells what is on the screen instead.
    /// </summary>
    private static ShopUIRoot Shop => Scenes.Find<ShopUIRoot>() ?? throw new PlayException($"There is no shop. On the screen: {Sight.Describe()}");

    /// <summary>Somebody who has a home to buy for.</summary>
    protected override string Save => Home.Grown(Begins);

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Home");
        await player.Press("Shop");
        await player.Rest(.9);
        await player.Picture("shopping-1-shop");

        await player.Press("Free");
        await player.Rest(.9);
        await player.Picture("shopping-2-gems");
        await player.Press("Continue");
        await player.Rest(.9);
        await player.Picture("shopping-3-boost-tokens");
        await player.Press("Continue");
        await player.See("Premium Bundle");

        await player.Rest(.9);
        await player.Drag(Player.At(0.5f, 0.25f), Player.At(0.5f, 0.5f), 0.5f);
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
        // The gift has been taken above, so this button must refuse a second one.
        Player.Expect(false, Shop._legendaryChestPurchaseButton.Interactable, "Another gift can be taken");
        await player.Press("Cross");
        await Home.PlayAbout(player);       // time flies, and the order is paid
        // Going out through the gate and home again brings the character to where the paid chest
        // is handed over.
        await player.Press("Gate");
        await player.Press("Home");
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture("shopping-9-chest");
        await player.Press("Continue");
        await player.See("+10 XP");
        // Waits until the message has come and gone before walking on.
        await player.Miss("+10 XP");
        await Home.PlayAbout(player);

        await player.Press("Shop");
        // Must stay the last order: Play ends while it is unpaid, and PlayAgain relies on finding
        // it paid.
        await Order(player, LocalStoreAnswer.Later, static () => Shop._premiumRewardPurchaseButton, "the only one");
        await player.See("Continue");
        // The list of lasting purchases is still null because the last order is open. The empty
        // list of unhandled products shows that the chest has been handed over.
        Expect(
            """{"PurchasedNonConsumables":null,"UnhandledPurchasedProducts":[],"HasPurchasedDoublePremiumCurrency":false,"HasPurchasedFirstPurchaseBundle":true}""");
    }

    /// <summary>
    /// Gives no consent again, and goes home first, where the late purchase shows itself. After
    /// that "premium_item" stands in the save, where null stood before.
    /// </summary>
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

    /// <summary>
    /// The answer has to be in the queue before the button is pressed, or the order would find none
    /// of its own. Each order needs exactly one, since a leftover would answer the next. The button
    /// is passed as a function, so that it need not be looked up before the press.
    /// </summary>
    private static Task Order(Player player, LocalStoreAnswer answer, Func<Button> button, string what)
    {
        LocalStoreScript.Current.Answers.Enqueue(answer);
        return player.Press(button, what);
    }

    /// <summary>
    /// Purchases are compared as text, so the order of the properties counts, and null differs from
    /// an empty list. The sums are 85 gems, 10 tokens and 70 experience in both visits: coming back
    /// must not pay anything out twice.
    /// </summary>
    private static void Expect(string purchases)
    {
        var save = ReadSave();
        Player.Expect(purchases, save["IAPSaveState"]!.ToJsonString(), "The purchases");
        Player.Expect(25 + 60, (int)save["PremiumCurrency"]!, "The gems of the bundle");
        Player.Expect(10, (int)save["BoostTokens"]!["TokenCount"]!, "The boost tokens of the bundle");
        Player.Expect(60 + 10, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "The experience of the chest");
    }
}
