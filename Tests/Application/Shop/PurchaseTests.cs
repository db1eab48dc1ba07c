/*
 * Sells products through a scripted store and checks the orders, the save and the leftover
 * purchases, with sales that succeed, break or are cut short. A test starts TryPurchaseProduct,
 * answers for the store through its Listener, and may then call ProcessUnhandledPurchases to
 * settle what was paid but not finished. Pack, with its nested Goods, plugs into the shop as
 * product, reward handler and extension at once, and throws at the step that a test picks.
 */
namespace Quandrel.Tests.Application.Shop;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.IAP;
using Quandrel.Application.Platform;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.Rewards;
using Quandrel.Application.Shop;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Tests.Application.IAP;
using Quandrel.Tests.Application.Kit;
using Quandrel.Utils;
using Xunit;

/// <summary>Money: nothing is charged twice, paid and not granted, or granted twice, whatever breaks and whenever.</summary>
public sealed class PurchaseTests
{
    /// <summary>
    /// Each row gives the step that breaks, the orders the store must have seen and the gems the
    /// player must end with. Failing to load or to order leaves 0 and 0, a refusal leaves one order
    /// and no gems, and every paid row must reach exactly 100 gems, even when the claim throws
    /// after adding them.
    /// </summary>
    [Theory]
    [InlineData("", 1, 100)]
    [InlineData("load", 0, 0)]
    [InlineData("order", 0, 0)]
    [InlineData("refused", 1, 0)]
    [InlineData("paid later", 1, 100)]
    [InlineData("claim", 1, 100)]
    [InlineData("before the claim", 1, 100)]
    [InlineData("tell", 1, 100)]
    [InlineData("show", 1, 100)]
    public void A_purchase_that_breaks_at_any_step_leaves_all_or_nothing(string step, int orders, int gems)
    {
        using var economy = new Economy(null, ScriptedStore.Product("pack"));
        var pack = new Pack(economy, step);
        economy.Store.IsBroken = step == "order";
        var purchase = economy.Shop.TryPurchaseProduct(pack, default);
        // Without an order there is nothing for the store to answer, so the rows for "load" and
        // "order" skip this.
        if (orders > 0)
        {
            if (step == "refused") economy.Store.Listener.OnPurchaseFailed("pack", StorePurchaseFailure.PaymentDeclined, null);
            else if (step == "paid later") economy.Store.Listener.OnPurchaseDeferred("pack");
            else economy.Store.Listener.OnPurchasePaid("pack");
        }

        // The purchase must end within the store's callback, as the world is never stepped here,
        // and it must lift the UI blocker whatever went wrong.
        Assert.True(purchase.IsCompleted);
        Assert.Equal(UIBlockType.None, economy.Get<IUIBlockerController>().CurrentBlockType.CurrentValue);
        // The deferred purchase has already ended, so this payment arrives with nobody waiting for
        // it and must be picked up by the visits below.
        if (step == "paid later") economy.Store.Listener.OnPurchasePaid("pack");

        if (step == "before the claim") Assert.Equal(PurchaseResult.Deferred, purchase.Result);        // or the player would buy it once more
        // With the fault gone, the first visit can grant what is still owed. The second one shows
        // that a settled purchase is not granted again: the pack would then give 200.
        pack.FailsAt = "";
        for (int visit = 0; visit < 2; visit++) economy.Shop.ProcessUnhandledPurchases(default).Wait();
        Assert.Equal((orders, gems), (economy.Store.Orders.Count, economy.Save.PremiumCurrency));
        Assert.Empty(economy.Get<IIAPController>().GetUnhandledPurchaseProductIds());
    }

    /// <summary>
    /// Buys a bundle once while recording each write of the save, then starts a new economy from
    /// every write since the payment was noted. Each start stands for a power cut right after that
    /// write.
    /// </summary>
    [Fact]
    public void Wherever_the_power_is_cut_the_goods_are_there_once()
    {
        string id;
        string[] writes;
        using (var economy = new Economy())
        {
            using var bundles = Assets.Load<PremiumBundlesConfig>(PremiumBundlesConfig.Provider.KEY);
            var bundle = bundles.Result.FirstPurchaseConfig;
            id = bundle.ProductId;
            var purchase = economy.Shop.TryPurchaseProduct(bundle, default);
            economy.World.Step(5);
            economy.Store.Listener.OnPurchasePaid(id);
            economy.World.Step(5);
            Assert.Equal(PurchaseResult.Success, purchase.Result);
            // Copied out because the economy is disposed at the end of this block.
            writes = [.. economy.File.Writes];
        }

        // Finds the first write that holds the product id as the only entry of a list, which is
        // where the purchase is noted as unhandled. FindIndex gives -1 if there is none, and the
        // upper bound of Length - 2 demands at least one later write, so that the loop covers a
        // noted state and a following one.
        int noted = Array.FindIndex(writes, write => write.Contains($"[\"{id}\"]"));
        Assert.InRange(noted, 0, writes.Length - 2);
        foreach (string write in writes[noted..])
        {
            using var economy = new Economy(write);
            for (int visit = 0; visit < 2; visit++) economy.Shop.ProcessUnhandledPurchases(default).Wait();
            // The sums are the same for a write made before the grant and for one made after it:
            // 60 gems, 10 tokens and no errors. A second grant would show as 120 or 20.
            Assert.Equal(
                (60, 10, 0),
                (economy.Save.PremiumCurrency, economy.Get<IBoostTokensController>().TokensCount.CurrentValue, economy.World.Log.Errors));
            Assert.True(economy.Save.IAPSaveState.Exists(static record => record.HasPurchasedFirstPurchaseBundle));     // or it is offered again
        }
    }

    [Fact]
    public void Everything_on_sale_can_be_bought_and_is_granted()
    {
        using var economy = new Economy();
        using var shop = Assets.Load<ShopConfig>(ShopConfigProvider.KEY);
        using var packs = Assets.Load<BoostTokensConfig>(BoostTokensConfig.Provider.KEY);
        using var bundles = Assets.Load<PremiumBundlesConfig>(PremiumBundlesConfig.Provider.KEY);
        var (offers, tokens, both) = (shop.Result, packs.Result, bundles.Result);
        // A product put on sale elsewhere is not found by itself; it has to be added to this list
        // to be covered.
        foreach (var product in (IIAPProduct[])
        [
            .. offers.NonConsumableRewardProducts, offers.CommonChestProduct, offers.EpicChestProduct, offers.LegendaryChestProduct,
            offers.SmallPremiumCurrencyProduct, offers.MediumPremiumCurrencyProduct, offers.LargePremiumCurrencyProduct,
            tokens.SmallShopProduct, tokens.MediumShopProduct, tokens.LargeShopProduct, both.FirstPurchaseConfig, both.PremiumBundleConfig,
        ])
        {
            // Counted anew for each product, because the handles pile up over the loop and each
            // purchase must add at least one screen.
            int screens = economy.Screens.Handles.Count;
            var purchase = economy.Shop.TryPurchaseProduct(product, default);
            economy.Store.Listener.OnPurchasePaid(product.ProductId);
            economy.World.Step(5);
            // The id stands on both sides so that a failure names the product.
            Assert.Equal((product.ProductId, true, PurchaseResult.Success), (product.ProductId, purchase.IsCompleted, purchase.Result));
            Assert.True(economy.Screens.Handles.Count > screens, product.ProductId);
        }

        Assert.Empty(economy.Get<IIAPController>().GetUnhandledPurchaseProductIds());
        Assert.DoesNotContain(economy.World.Log.Entries, static entry => entry.Level != LogLevel.Information);
    }

    /// <summary>
    /// The small pack holds 40 gems. The first offer gives 80, so 70 can be spent and 10 stay; the
    /// second gives 40, and 50 is still short of 70, so the spending fails without a further offer
    /// and the 50 remain.
    /// </summary>
    [Fact]
    public void Who_lacks_gems_is_offered_packs_once_and_the_first_one_counts_double()
    {
        using var economy = new Economy();
        using var shop = Assets.Load<ShopConfig>(ShopConfigProvider.KEY);
        var gems = economy.Get<IShopConnectedPremiumCurrencyController>();
        int offers = 0;
        economy.Screens.Player = async screen =>
        {
            if (screen is not PremiumCurrencyUpsellPopupUIHandle offer) return;
            offers++;
            // The task is kept and not awaited yet, since it waits for the store's answer on the
            // next line. Awaiting it here would never end.
            var purchase = offer.Callbacks.OnPurchase(offer.SmallPremiumCurrency.Product, default);
            economy.Store.Listener.OnPurchasePaid(offer.SmallPremiumCurrency.Product.ProductId);
            await purchase;
        };
        Assert.True(gems.TrySpend(70, "tests", [], default).Result);       // 40, doubled
        Assert.Equal((1, 10), (offers, gems.CurrentAmount.CurrentValue));
        Assert.False(gems.TrySpend(70, "tests", [], default).Result);
        Assert.Equal((2, 50), (offers, gems.CurrentAmount.CurrentValue));
    }

    /// <summary>
    /// The save starts with a paid but ungranted small pack. Granting it yields 80, the doubled
    /// amount, and the next offer must then know that the doubling is used up.
    /// </summary>
    [Fact]
    public void A_first_pack_that_was_paid_later_uses_up_the_double_gems_like_any_other()
    {
        using var economy = new Economy("""{"IAPSaveState":{"UnhandledPurchasedProducts":["gems_small"]}}""");
        economy.Shop.ProcessUnhandledPurchases(default).Wait();
        Assert.Equal(80, economy.Save.PremiumCurrency);
        economy.Shop.ShowPremiumCurrencyPurchaseOptions(500, 80, default).Wait();
        Assert.True(Assert.IsType<PremiumCurrencyUpsellPopupUIHandle>(economy.Screens.Handles[^1]).HasPurchasedDoublePremiumCurrency);
    }

    /// <summary>A pack of 100 gems whose sale fails at the step that the test names.</summary>
    private sealed class Pack : IIAPProduct, IShopController.IProductHandler, IShopController.IExtension
    {
        private readonly Economy economy;

        /// <summary>
        /// Registers the pack in both roles: as handler it supplies the goods, as extension it is
        /// told of the success, which gives the test a place to fail in each.
        /// </summary>
        public Pack(Economy economy, string failsAt)
        {
            (this.economy, FailsAt) = (economy, failsAt);
            economy.Shop.RegisterRewardHandler(this);
            economy.Shop.RegisterExtension(this);
        }

        /// <summary>
        /// Read anew at each step, so a test can clear it between the sale and the later visits.
        /// </summary>
        public string FailsAt { get; set; }

        public string ProductId => "pack";

        public bool HandlesProduct(IIAPProduct product) => product is Pack;

        /// <summary>
        /// Loads the goods before handing them over, so a failure in loading comes out of Handle.
        /// The "load" row relies on this happening before anything is ordered.
        /// </summary>
        public async Task<Option<IRewardHandler>> Handle(IIAPProduct product, CancellationToken ct)
        {
            IRewardHandler goods = new Goods(this);
            await goods.Load(ct);
            return new(goods);
        }

        public Task<IEnumerable<IIAPProduct>> GetProducts(CancellationToken ct) => Task.FromResult<IEnumerable<IIAPProduct>>([this]);

        public Task<IShopExtensionProductCatalog> GetProductCatalog(CancellationToken ct) => Task.FromResult(IShopExtensionProductCatalog.DEFAULT);

        public void OnPurchaseSuccess(IIAPProduct product) => Fail("tell");

        /// <summary>
        /// Throws only for the step named in FailsAt; an empty FailsAt matches none of the steps
        /// used here.
        /// </summary>
        private void Fail(string step)
        {
            if (FailsAt == step) throw new InvalidDataException(step);
        }

        private sealed class Goods(Pack pack) : RewardHandler
        {
            protected override async Task Load(CancellationToken ct)
            {
                await Task.CompletedTask;
                pack.Fail("load");
            }

            /// <summary>
            /// The two failure points surround the gems: the first throws with nothing added, the
            /// second with the 100 already added. A retry has to tell these apart, granting in one
            /// case and not in the other.
            /// </summary>
            protected override void Claim(string source)
            {
                pack.Fail("before the claim");
                pack.economy.Get<IPremiumCurrencyController>().AddPremiumCurrency(100, source, updateReactiveProperties: true);
                pack.Fail("claim");
            }

            /// <summary>
            /// Being async, it puts the exception in the returned task, as a screen that breaks
            /// while open would. The gems are claimed separately, so they must survive this.
            /// </summary>
            protected override async Task Show(CancellationToken ct)
            {
                await Task.CompletedTask;
                pack.Fail("show");
            }

            protected override void Dispose() { }
        }
    }
}
