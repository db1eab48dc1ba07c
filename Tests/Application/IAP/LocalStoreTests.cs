/*
 * Plays through purchases with the local store, from the order to what is due after a restart.
 * Start builds a whole game with an empty save, but with preferences in a folder that lasts for
 * the test, so what survives from one Start to the next is the store's own memory.
 * LocalStoreScript decides how an order is answered, and the day given to Start decides whether a
 * gift is left.
 */
namespace Quandrel.Tests.Application.IAP;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.IAP;
using Quandrel.Application.IAP.LocalStore;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Application.SaveState;
using Xunit;

/// <summary>The store that takes no money, and gives one thing a day.</summary>
public sealed class LocalStoreTests : IDisposable
{
    private static readonly TestProduct Gems = new("gems_small"), Chest = new("chest_legendary"), Special = new("premium_item");

    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;
    private PlayerServices? game;

    private IIAPController Iap => game!.Get<IIAPController>();

    /// <summary>
    /// The game ends before the folder with its preferences is deleted.
    /// </summary>
    public void Dispose()
    {
        game?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A postponed order uses up the day although nothing is due yet, while a refusal leaves the
    /// day's gift to be had.
    /// </summary>
    [Theory]
    [InlineData(LocalStoreAnswer.Yes, PurchaseResult.Success, 1, true)]
    [InlineData(LocalStoreAnswer.No, PurchaseResult.Failed, 0, false)]
    [InlineData(LocalStoreAnswer.Later, PurchaseResult.Deferred, 0, true)]
    public void An_order_ends_as_the_script_says(LocalStoreAnswer answer, PurchaseResult result, int due, bool usesUpTheDay)
    {
        Start();
        LocalStoreScript.Current.Answers.Enqueue(answer);
        Assert.Equal((result, due, usesUpTheDay), (Buy(Gems), Iap.GetUnhandledPurchaseProductIds().Count(), DailyGift.Current.IsTaken));
    }

    [Fact]
    public void Each_day_brings_one_gift_and_a_clock_set_back_none()
    {
        Start(day: 10);
        Assert.Equal((PurchaseResult.Success, PurchaseResult.Failed), (Buy(Gems), Buy(Chest)));
        Assert.Equal(PurchaseResult.Success, Buy(Special));      // there is only one of it: it can be had besides
        // The restart on the same day brings an empty save, so the refusal comes from the day
        // remembered in the preferences.
        Start(day: 10);
        Assert.Equal(PurchaseResult.Failed, Buy(Chest));
        // Day 9 lies before the last gift on day 10 and brings nothing; the store opens again on
        // day 11.
        Start(day: 9);
        Assert.Equal(PurchaseResult.Failed, Buy(Chest));
        Start(day: 11);
        Assert.Equal((PurchaseResult.Success, PurchaseResult.Failed), (Buy(Chest), Buy(Gems)));
    }

    [Fact]
    public void What_is_ordered_for_later_arrives_once_also_after_a_restart()
    {
        Start();
        foreach (var product in (TestProduct[])[Gems, Special])
        {
            LocalStoreScript.Current.Answers.Enqueue(LocalStoreAnswer.Later);
            Assert.Equal(PurchaseResult.Deferred, Buy(product));
        }

        Assert.Equal(PurchaseResult.Failed, Buy(Special));     // it is on its way already
        // The restart delivers both postponed orders.
        Start();
        Assert.Equal(["gems_small", "premium_item"], Iap.GetUnhandledPurchaseProductIds());
        Assert.True(Iap.HasPurchasedNonConsumable(Special));
        // The save is empty again, so an order that the store had not struck off on delivery would
        // turn up a second time here.
        Start();
        Assert.Empty(Iap.GetUnhandledPurchaseProductIds());
    }

    private PurchaseResult Buy(TestProduct product) => Iap.PurchaseItem(product, default).Result;

    /// <summary>Starts the game anew, with an empty save but with the store's own memory.</summary>
    private void Start(int day = 1)
    {
        game?.Dispose();
        game = new PlayerServices(bind: bindings =>
        {
            bindings.Install<IAPInstaller>();
            bindings.BindSingle<ShopConfigProvider>();
            bindings.BindSingle<BoostTokensConfig.Provider>();
            bindings.BindSingle<PremiumBundlesConfig.Provider>();
            // A new file for each start forgets the purchases, while the preferences below are
            // read from the same path as before.
            bindings.BindInstance<ISaveStateFileAccess>(new MemoryFile());
            bindings.BindInstance(new Preferences(Path.Combine(folder, Preferences.FileName)));
        });
        // The clock is set before the store is initialized, so that it already finds the day under
        // test.
        game.World.Clock.StartUtc = new(2030, 5, day, 12, 0, 0, DateTimeKind.Utc);
        Iap.Initialize(default).Wait();
    }
}
