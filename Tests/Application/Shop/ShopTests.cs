/*
 * Tests the shop's decisions without real screens: which screens it opens, in what order, what it
 * orders and which events it reports. Visit installs a scripted player and runs ShowShop to its
 * end, and Buy, called from that script, purchases through the screen's callbacks and answers for
 * the store. Results are read from Screens.Handles, Store.Orders, Events and the log, which grow
 * over a test; only Visit clears the handles.
 */
namespace Quandrel.Tests.Application.Shop;

using Quandrel.Application.Experience;
using Quandrel.Application.IAP;
using Quandrel.Application.Platform;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.Shop;
using Quandrel.Tests.Application.IAP;
using Quandrel.Tests.Application.Kit;
using Quandrel.Utils;
using Xunit;

/// <summary>What the shop shows, and when, and what it reports.</summary>
public sealed class ShopTests : IDisposable
{
    private readonly Economy economy = new(null, ScriptedStore.Product("premium_item", StoreProductType.NonConsumable));

    public void Dispose() => economy.Dispose();

    /// <summary>
    /// The visit opens four screens: the shop at 0, the chest at 1 and the experience at 3, after
    /// whatever the chest gave.
    /// </summary>
    [Theory]
    [InlineData("common", ChestPurchaseUIHandle.ChestAnimationType.Common)]
    [InlineData("epic", ChestPurchaseUIHandle.ChestAnimationType.Epic)]
    [InlineData("legendary", ChestPurchaseUIHandle.ChestAnimationType.Legendary)]
    public void A_chest_opens_in_its_own_look_and_gives_experience_last(string kind, ChestPurchaseUIHandle.ChestAnimationType look)
    {
        // Done before the visit, since the test expects the experience screen to follow the
        // purchase.
        economy.Get<IExperienceController>().SetupController(default).Wait();
        Visit(shop =>
        {
            var product = kind == "common" ? shop.NormalChest.Product : kind == "epic" ? shop.EpicChest.Product : shop.LegendaryChest.Product;
            return Buy(shop, product, isPaid: true);
        });
        Assert.Equal(look, Assert.IsType<ChestPurchaseUIHandle>(economy.Screens.Handles[1]).ChestType);
        Assert.Equal(4, economy.Screens.Handles.Count);
        Assert.IsType<ExperienceUIHandle>(economy.Screens.Handles[3]);
        Assert.Contains(economy.Events.Events, line => line.Contains($"shop_chest_{kind}"));
    }

    /// <summary>
    /// The first visit buys a small pack and then cancels a large one, and is reported as "no
    /// purchase" although gems were sold. The third visit buys nothing and must not inherit the
    /// result of the second.
    /// </summary>
    [Fact]
    public void The_last_purchase_of_a_visit_is_the_one_that_is_reported()
    {
        Visit(async shop =>
        {
            await Buy(shop, shop.SmallPremiumCurrency.Product, isPaid: true);
            await Buy(shop, shop.LargePremiumCurrency.Product, isPaid: false);
        });
        Assert.Equal("shop_close result=no purchase", economy.Events.Events[^1]);
        Visit(shop => Buy(shop, shop.SmallPremiumCurrency.Product, isPaid: true));
        Assert.Equal("shop_close result=did purchase", economy.Events.Events[^1]);
        Visit(static _ => Task.CompletedTask);
        Assert.Equal(["shop_open", "shop_close result=no purchase"], economy.Events.Events[^2..]);
    }

    /// <summary>
    /// The first round buys the item; the second finds it owned, gets Failed and sends no order, so
    /// the store has seen one in the end.
    /// </summary>
    [Fact]
    public void What_there_is_once_is_sold_once()
    {
        foreach (bool isOwned in (bool[])[false, true])
        {
            Visit(shop =>
            {
                Assert.Equal(isOwned, shop.HasPurchasedPremiumReward);
                return Buy(shop, shop.PremiumReward.Product.Match(static item => item, static () => throw new InvalidDataException()),
                    isPaid: !isOwned);
            });
        }

        Assert.Equal(["premium_item"], economy.Store.Orders);
    }

    /// <summary>
    /// The product has no registered handler, so the purchase must fail before the store is asked
    /// for money.
    /// </summary>
    [Fact]
    public void What_nobody_grants_is_never_ordered()
    {
        Assert.Equal(PurchaseResult.Failed, economy.Shop.TryPurchaseProduct(new TestProduct("mystery"), default).Result);
        Assert.Empty(economy.Store.Orders);
        Assert.Equal("No product config was found for mystery", economy.World.Log.Entries[^1].Text);
    }

    /// <summary>
    /// Nothing is offered until the second portal entrance is saved. After that an offer needs six
    /// hours since the last: one second less is refused, the full six are enough. A third is
    /// refused even 30 days on, as two is the limit.
    /// </summary>
    [Fact]
    public void The_shop_offers_its_item_by_itself_twice_at_most_and_never_in_a_row()
    {
        var now = new DateTime(2030, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        Assert.False(IsOffered(now));
        economy.Get<ISaveStateController>().ModifyState(new SecondPortalEntranceCommand(), SerializationTime.Never);
        Assert.True(IsOffered(now));
        Assert.False(IsOffered(now.AddHours(6).AddSeconds(-1)));
        Assert.True(IsOffered(now.AddHours(6)));
        Assert.False(IsOffered(now.AddDays(30)));
        Assert.Equal(
            ["shop_upsell_open count=1", "shop_upsell_close count=1 result=discard",
                "shop_upsell_open count=2", "shop_upsell_close count=2 result=discard"],
            economy.Events.Events.Where(static line => line.StartsWith("shop_upsell")));

        // Sets the clock, asks for the popup and reports whether a screen was added. Waiting for
        // the task keeps each question finished before the next one moves the time.
        bool IsOffered(DateTime time)
        {
            economy.World.Clock.StartUtc = time;
            int before = economy.Screens.Handles.Count;
            economy.Shop.ShowUpsellPopup(default).Wait();
            return economy.Screens.Handles.Count > before;
        }
    }

    /// <summary>
    /// Clears the handles so that the shop is the first entry of this visit. Screens other than the
    /// shop are answered with a finished task, so they close at once and ShowShop can run to its
    /// end within Wait.
    /// </summary>
    private void Visit(Func<ShopUIHandle, Task> player)
    {
        economy.Screens.Handles.Clear();
        economy.Screens.Player = screen => screen is ShopUIHandle shop ? player(shop) : Task.CompletedTask;
        economy.Shop.ShowShop(default).Wait();
    }

    private async Task Buy(ShopUIHandle shop, IIAPProduct product, bool isPaid)
    {
        // The count before the purchase shows whether it reached the store. An owned product
        // places no order, and then the listener must not be called, as there would be no purchase
        // to answer.
        int orders = economy.Store.Orders.Count;
        var purchase = shop.Callbacks.OnPurchase(product, default);
        if (economy.Store.Orders.Count > orders)
        {
            if (isPaid) economy.Store.Listener.OnPurchasePaid(product.ProductId);
            else economy.Store.Listener.OnPurchaseFailed(product.ProductId, StorePurchaseFailure.UserCancelled, null);
        }

        // Awaited only after the store has answered, since an ordered purchase stays open until
        // then.
        Assert.Equal(isPaid ? PurchaseResult.Success : PurchaseResult.Failed, await purchase);
    }
}
