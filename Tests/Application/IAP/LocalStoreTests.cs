namespace Quandrel.Tests.Application.IAP;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.IAP;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

/// <summary>The store that takes no money, played through its one question.</summary>
public sealed class LocalStoreTests : IDisposable
{
    private static readonly TestProduct Gems = new("gems_small"), Special = new("premium_item");

    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;
    private PlayerServices? game;

    private IIAPController Iap => game!.Get<IIAPController>();

    public void Dispose()
    {
        game?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("Yes, please", PurchaseResult.Success, 1)]
    [InlineData("No", PurchaseResult.Failed, 0)]
    [InlineData("Later", PurchaseResult.Deferred, 0)]
    public void Each_purchase_is_one_short_question(string answer, PurchaseResult result, int due)
    {
        Start();
        var purchase = Iap.PurchaseItem(Gems, default);
        game!.World.Step(60);
        game.Tap(answer);
        game.World.Step(60);
        Assert.Equal((result, due), (purchase.Result, Iap.GetUnhandledPurchaseProductIds().Count()));
        Assert.Equal("Free", Iap.GetLocalizedPriceString(Gems).GetOrElse("-"));
    }

    [Fact]
    public void What_is_ordered_for_later_arrives_once_also_after_a_restart()
    {
        Start();
        foreach (var product in (TestProduct[])[Gems, Special])
        {
            Iap.PurchaseItem(product, default).Forget();
            game!.World.Step(60);
            game.Tap("Later");
            game.World.Step(60);
        }

        Assert.Equal(PurchaseResult.Failed, Iap.PurchaseItem(Special, default).Result);     // it is on its way already
        Start();
        Assert.Equal(["gems_small", "premium_item"], Iap.GetUnhandledPurchaseProductIds());
        Assert.True(Iap.HasPurchasedNonConsumable(Special));
        Start();
        Assert.Empty(Iap.GetUnhandledPurchaseProductIds());
    }

    [Fact]
    public void An_earlier_order_that_is_paid_answers_no_open_question()
    {
        Start();
        Iap.PurchaseItem(Gems, default).Forget();
        game!.World.Step(60);
        game.Tap("Later");
        game.World.Step(60);
        var purchase = Iap.PurchaseItem(Gems, default);
        game.World.Step(1500);
        Assert.Equal((false, 0), (purchase.IsCompleted, Iap.GetUnhandledPurchaseProductIds().Count()));
        game.Tap("No");
        game.World.Step(60);
        Assert.Equal((PurchaseResult.Failed, 1), (purchase.Result, Iap.GetUnhandledPurchaseProductIds().Count()));
    }

    /// <summary>Starts the game anew, with an empty save but with the store's own memory.</summary>
    private void Start()
    {
        game?.Dispose();
        game = new PlayerServices(bind: bindings =>
        {
            bindings.Install<IAPInstaller>();
            bindings.BindSingle<ShopConfigProvider>();
            bindings.BindSingle<BoostTokensConfig.Provider>();
            bindings.BindSingle<PremiumBundlesConfig.Provider>();
            bindings.BindInstance<ISaveStateFileAccess>(new MemoryFile());
            bindings.BindInstance(new Preferences(Path.Combine(folder, Preferences.FileName)));
        });
        Iap.Initialize(default).Wait();
    }
}
