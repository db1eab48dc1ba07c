/*
 * Checks the path of a purchase from the order to its conclusion. IAPController places orders with
 * a ScriptedStore, and the tests give the store's answers themselves by calling its listener
 * through Answer. A paid product is written to the save as unhandled, which Due reads back, and
 * stays there until it is concluded. Open has to run before orders can succeed, and it empties the
 * event list so that a test sees its own events.
 */
namespace Quandrel.Tests.Application.IAP;

using Quandrel.Application.IAP;
using Quandrel.Application.IAP.Analytics;
using Quandrel.Application.Platform;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class IAPTests : IDisposable
{
    private static readonly TestProduct Gems = new("gems"), Island = new("island");

    private readonly World world = new();
    private readonly MemoryFile file = new();
    private readonly EventBook events = new();
    /// <summary>
    /// The price of "odd" is blank, to show that such a price counts as none.
    /// </summary>
    private readonly ScriptedStore store = new(
        ScriptedStore.Product("gems"), ScriptedStore.Product("island", StoreProductType.NonConsumable), ScriptedStore.Product("odd", price: " "));
    private readonly SaveStateController save;
    private readonly IAPController iap;

    public IAPTests()
    {
        save = new(file, default);
        iap = new(new IAPAnalyticsController(events), save, store);
    }

    private string Due => string.Join(',', iap.GetUnhandledPurchaseProductIds());

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("paid", PurchaseResult.Success, "gems", "iap_purchase_success id=gems")]
    [InlineData("deferred", PurchaseResult.Deferred, "", "iap_purchase_deferred id=gems")]
    [InlineData("failed", PurchaseResult.Failed, "", "iap_purchase_fail id=gems error=PaymentDeclined")]
    public void Only_what_is_paid_is_due(string answer, PurchaseResult result, string due, string report)
    {
        Open();
        var waiting = iap.PurchaseItem(Gems, default);
        Assert.False(waiting.IsCompleted);
        Answer(answer);
        Assert.Equal((result, due), (waiting.Result, Due));
        Assert.Equal(["iap_purchase_start id=gems", report], events.Events);

        // The same answer while nobody waits: a refusal must not become a present.
        Answer(answer);
        Assert.Equal(due == "" ? "" : "gems,gems", Due);
    }

    [Fact]
    public void A_payment_is_on_the_disk_before_anybody_hears_of_it()
    {
        Open();
        string? written = null;
        // Hear runs up to its await and goes on when the answer completes the purchase. It then
        // takes the latest write, so a payment saved only after the waiting task had been
        // completed would be missing from it.
        Hear().Forget();
        Answer("paid");
        Assert.Contains("\"UnhandledPurchasedProducts\":[\"gems\"]", written);

        async Task Hear()
        {
            await iap.PurchaseItem(Gems, default);
            written = file.Writes[^1];
        }
    }

    [Fact]
    public void Who_stops_waiting_loses_nothing_and_takes_nothing_from_others()
    {
        Open();
        using var closing = new CancellationTokenSource();
        var first = iap.PurchaseItem(Gems, closing.Token);
        closing.Cancel();
        Assert.True(first.IsCanceled);
        // The purchase was given up, but the store still reports the payment, and it must become
        // due.
        Answer("paid");
        Assert.Equal("gems", Due);

        store.IsBroken = true;
        Assert.IsType<IOException>(iap.PurchaseItem(Gems, default).Exception!.InnerException);
        store.IsBroken = false;
        // Two orders for the same product wait together, and answers go to the oldest first: the
        // refusal ends the older one and leaves the newer one waiting for the payment.
        Task<PurchaseResult> older = iap.PurchaseItem(Gems, default), newer = iap.PurchaseItem(Gems, default);
        Answer("failed");
        Assert.Equal((PurchaseResult.Failed, false), (older.Result, newer.IsCompleted));
        Answer("paid");
        Assert.Equal((PurchaseResult.Success, "gems,gems"), (newer.Result, Due));

        Assert.True(iap.PurchaseItem(Gems, closing.Token).IsCanceled);
        // Three orders reached the store: the one given up, the older and the newer. The broken
        // attempt and the one with a token cancelled beforehand are not among them.
        Assert.Equal(3, store.Orders.Count);
    }

    [Fact]
    public void Each_conclusion_strikes_off_one_payment()
    {
        Open();
        Answer("paid");
        Answer("paid");
        // Gems is listed twice, and each pass removes one of the two. The ids are walked while the
        // record shrinks, so they must not be a live view of it.
        foreach (string id in iap.GetUnhandledPurchaseProductIds()) iap.ConcludeUnhandledPurchase(new TestProduct(id));
        Assert.Equal(("", 0), (Due, world.Log.Errors));
        // With nothing left to strike off, a further conclusion only leaves a log entry.
        iap.ConcludeUnhandledPurchase(Gems);
        Assert.Equal("Attempt to remove unknown unhandled purchased product: gems", world.Log.Entries[^1].Text);
    }

    [Fact]
    public void What_can_be_bought_once_is_remembered()
    {
        // Before Open there is no store to ask: the purchase fails at once and the price is
        // absent, without an exception.
        Assert.Equal(PurchaseResult.Failed, iap.PurchaseItem(Island, default).Result);
        Assert.Equal("iap_purchase_fail id=island error=No store controller", events.Events[^1]);
        Assert.False(iap.GetPriceValue(Island).HasValue);

        Open();
        store.Listener.OnPurchasePaid("island");
        Answer("paid");
        // Both were paid, but only the non-consumable is remembered as owned.
        Assert.Equal((true, false), (iap.HasPurchasedNonConsumable(Island), iap.HasPurchasedNonConsumable(Gems)));
        Assert.Equal(["Free", "-", "-"], ((string[])["gems", "odd", "unknown"])
            .Select(id => iap.GetLocalizedPriceString(new TestProduct(id)).GetOrElse("-")));
    }

    private void Open()
    {
        iap.Initialize(default).Wait();
        // Takes the last two events, because a test may have tried to buy something before
        // opening.
        Assert.Equal(["iap_init_start", "iap_init_success"], events.Events.TakeLast(2));
        events.Events.Clear();
    }

    private void Answer(string answer)
    {
        if (answer == "paid") store.Listener.OnPurchasePaid("gems");
        else if (answer == "deferred") store.Listener.OnPurchaseDeferred("gems");
        else store.Listener.OnPurchaseFailed("gems", StorePurchaseFailure.PaymentDeclined, null);
    }
}
