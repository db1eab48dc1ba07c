/*
 * Runs the shop with its real screens: tests click buttons, step the world to let the screens move
 * on, and read texts, visibility and order from the UI roots. The store is still scripted, so each
 * purchase stays open until a test answers through its Listener. Open and Buy carry the common
 * path, and the step counts between actions have to cover the screens' transitions.
 */
namespace Quandrel.Tests.Application.Shop;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.IAP.LocalStore;
using Quandrel.Application.Platform;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.Shop;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Tests.Application.IAP;
using Quandrel.Tests.Application.Kit;
using Xunit;

/// <summary>The shop as the player sees and touches it.</summary>
public sealed class ShopScreenTests : IDisposable
{
    /// <summary>
    /// The premium item is added as non-consumable, which the sold-out test relies on.
    /// </summary>
    private readonly Economy economy = new(
        null, hasRealScreens: true, ScriptedStore.Product("premium_item", StoreProductType.NonConsumable));

    public void Dispose() => economy.Dispose();

    /// <summary>
    /// The medium pack holds 60 gems and the first purchase adds a bonus of 60, so the counter must
    /// end at 120, with the bonus mark and the info box gone.
    /// </summary>
    [Fact]
    public void The_first_pack_counts_double_and_the_counter_follows()
    {
        var shop = Open();
        Assert.Equal(("0", "+BONUS: 60", "Free", "Buy"),
            (shop._premiumCurrencyText.Text, shop._premiumCurrencyBonusMediumAmountText.Text, shop._premiumRewardPrice.Text,
                shop._epicChestPrice.Text));
        Buy(shop._premiumCurrencyMediumPurchaseButton, "gems_medium");
        economy.World.Step(60);
        economy.Tap("Continue");
        economy.World.Step(40);
        Assert.Equal("0", shop._premiumCurrencyText.Text);       // the gems are still on their way
        economy.World.Step(150);
        Assert.Equal(("120", false, false),
            (shop._premiumCurrencyText.Text, shop._premiumCurrencyBonusObjectMedium.IsActive, shop._premiumCurrencyInfoBox.IsActive));
    }

    [Fact]
    public void The_only_one_is_sold_out_in_its_place_and_stands_last_on_the_next_visit()
    {
        var shop = Open();
        // Noted before the purchase, since the section must keep its place while the shop stays
        // open and move to the end only on the next visit.
        int place = shop._premiumRewardProductSection.Object.SiblingIndex;
        Buy(shop._premiumRewardPurchaseButton, "premium_item");
        economy.World.Step(60);
        economy.Tap("Continue");
        economy.World.Step(200);
        Assert.Equal((false, true, place), Shown(shop));
        economy.Tap("ShopUI/Content/Cross");
        economy.World.Step(60);

        shop = Open();
        // Sibling indices start at 0, so the last place is the parent's child count less one.
        Assert.Equal((false, true, shop._premiumRewardProductSection.Object.Parent!.Children.Count - 1), Shown(shop));

        static (bool, bool, int) Shown(ShopUIRoot shop) => (shop._premiumRewardProductContainer.IsActive,
            shop._soldOutPremiumRewardProductContainer.IsActive, shop._premiumRewardProductSection.Object.SiblingIndex);
    }

    [Fact]
    public void The_chest_that_opens_is_the_one_that_was_bought()
    {
        Buy(Open()._legendaryChestPurchaseButton, "chest_legendary");
        economy.World.Step(30);
        Assert.Equal("Legendary", economy.World.Scenes.Find<ChestPurchaseUIRoot>(includeInactive: false)!._animator.StateOf());
    }

    /// <summary>
    /// Cancelling the visit closes the screen but must not drop the purchase: the payment comes
    /// afterwards and still has to grant 40 gems, doubled to 80, without an error.
    /// </summary>
    [Fact]
    public void Who_leaves_the_shop_while_the_store_thinks_still_gets_the_goods()
    {
        using var leaving = new CancellationTokenSource();
        var shop = Open(leaving.Token);
        shop._premiumCurrencySmallPurchaseButton.Click();
        leaving.Cancel();
        economy.World.Step(60);
        // The variable was used above and not set since, so this holds only because a destroyed
        // root compares equal to null. Assert.Null checks the reference and would not do.
        Assert.True(shop == null);
        economy.Store.Listener.OnPurchasePaid("gems_small");
        Assert.Equal((80, 0), (economy.Save.PremiumCurrency, economy.World.Log.Errors));
    }

    /// <summary>
    /// The player has 45 gems and wants to spend 120, so the text must name the 75 that are
    /// missing.
    /// </summary>
    [Fact]
    public void Lacking_gems_are_counted_and_any_answer_closes_the_offer()
    {
        economy.Get<IPremiumCurrencyController>().AddPremiumCurrency(45, "tests", updateReactiveProperties: true);
        var spending = economy.Get<IShopConnectedPremiumCurrencyController>().TrySpend(120, "tests", [], default);
        economy.World.Step(60);
        var offer = economy.World.Scenes.Find<PremiumCurrencyUpsellPopupUIRoot>(includeInactive: false)!;
        Assert.Contains(">75<", offer._descriptionText.Text);
        offer._premiumCurrencySmallPurchaseButton.Click();
        economy.Store.Listener.OnPurchaseFailed("gems_small", StorePurchaseFailure.UserCancelled, null);
        economy.World.Step(60);
        // The cancelled purchase has been answered, yet the spending stays open for a while; only
        // after 90 more steps may its result be read, as reading it earlier would block the thread
        // that steps the world.
        Assert.False(spending.IsCompleted);
        economy.World.Step(90);
        Assert.False(spending.Result);
    }

    [Fact]
    public void Who_lacks_tokens_after_todays_gift_is_told_when_the_next_one_comes()
    {
        // Marks today's gift as taken, so the player has no tokens and none to collect.
        DailyGift.Current.LastDay = DailyGift.Today;
        economy.Get<IBoostTokensController>().TryUseTokens(1, [], "tests", default).Forget();
        economy.World.Step(60);
        Assert.Contains("Next in", Sight.Describe());
    }

    /// <summary>
    /// Does not wait for the shop's task, only steps far enough for the screen to be found. The
    /// token lets a test end the visit from outside.
    /// </summary>
    private ShopUIRoot Open(CancellationToken ct = default)
    {
        economy.Shop.ShowShop(ct).Forget();
        economy.World.Step(60);
        return economy.World.Scenes.Find<ShopUIRoot>(includeInactive: false)!;
    }

    /// <summary>
    /// The click has to come first, because it places the order that the payment then answers.
    /// </summary>
    private void Buy(Button button, string id)
    {
        button.Click();
        economy.Store.Listener.OnPurchasePaid(id);
    }
}
