/*
 * Plays through spending, buying and receiving boost tokens on a test economy with its own store,
 * screens and event book. Screens.Player acts for the player when a screen is shown, while the
 * last test taps real screens instead. Results are read from the token count, the soft currency
 * and the events, so a test covers both what the player gets and what is reported.
 */
namespace Quandrel.Tests.Application.BoostTokens;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.IAP;
using Quandrel.Application.Platform;
using Quandrel.Application.SaveState;
using Quandrel.Application.TweenedIcons;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Kit;
using Quandrel.Tests.Application.SaveState;
using Xunit;

public sealed class BoostTokensTests : IDisposable
{
    /// <summary>
    /// Starts the player with 2 tokens, the balance on which the numbers below rest.
    /// </summary>
    private readonly Economy economy = new("""{"BoostTokens":{"TokenCount":2}}""");

    private IBoostTokensController Tokens => economy.Get<IBoostTokensController>();

    public void Dispose() => economy.Dispose();

    /// <summary>
    /// A price of 2 empties the balance. For 6 without a purchase the 2 tokens stay; with one small
    /// pack 2 + 5 = 7, and 7 - 6 leaves 1. For 9 even 7 is too few: the pack stays bought, the
    /// spending is cancelled and no second offer is reported. The 7 coins arrive when the tokens
    /// are used.
    /// </summary>
    [Theory]
    [InlineData(2, 0, true, 0, 7, "boost_tokens_use game_id=application currency_cost=2 bt=0 source=tests result=inventory")]
    [InlineData(6, 0, false, 2, 0,
        "boost_tokens_upsell game_id=application currency_cost=6 bt=2 source=tests, boost_tokens_upsell_result game_id=application currency_cost=6 bt=2 source=tests result=cancel")]
    [InlineData(6, 1, true, 1, 7,
        "boost_tokens_upsell game_id=application currency_cost=6 bt=2 source=tests, boost_tokens_get game_id=application currency_cost=5 bt=7 source=boost_tokens_small, "
        + "boost_tokens_upsell_result game_id=application currency_cost=6 bt=7 source=tests result=purchase, "
        + "boost_tokens_use game_id=application currency_cost=6 bt=1 source=tests result=purchase")]
    [InlineData(9, 1, false, 7, 0,
        "boost_tokens_upsell game_id=application currency_cost=9 bt=2 source=tests, boost_tokens_get game_id=application currency_cost=5 bt=7 source=boost_tokens_small, "
        + "boost_tokens_upsell_result game_id=application currency_cost=9 bt=7 source=tests result=cancel")]
    public void Who_lacks_tokens_is_offered_packs_once(int price, int packs, bool isUsed, int left, int bought, string events)
    {
        economy.Screens.Player = async screen =>
        {
            // Other screens do not use up a pack, because the count goes down only once the screen
            // is known to be the offer.
            if (screen is not BoostTokensUpsellPopupUIHandle offer || packs-- <= 0) return;
            // The purchase is started but awaited last, since it can end only after the store
            // reports the payment on the next line.
            var purchase = offer.Callbacks.OnPurchase(offer.SmallPack.ProductConfig, default);
            economy.Store.Listener.OnPurchasePaid(offer.SmallPack.ProductConfig.ProductId);
            Assert.Equal(PurchaseResult.Success, await purchase);
        };
        Assert.Equal(isUsed, Tokens.TryUseTokens(price, [Change.Coins(7)], "tests", default).Result);
        Assert.Equal((left, bought), (Tokens.TokensCount.CurrentValue, economy.Save.SoftCurrency));
        // Other features of the economy report too, so the list is narrowed to boost token events.
        Assert.Equal(events,
            string.Join(", ", economy.Events.Events.Where(static line => line.StartsWith("boost_tokens", StringComparison.Ordinal))));
    }

    [Fact]
    public void The_free_token_comes_once_and_counters_wait_for_its_flight()
    {
        // Starts at -1, so a screen that never appears cannot pass for a count.
        int shown = -1;
        economy.Screens.Player = _ =>
        {
            shown = Tokens.TokensCount.CurrentValue;
            return Task.CompletedTask;
        };
        Assert.True(Tokens.TryProvideFreeTutorialTokens(new NoCounter(), default).Result);
        // The screen still saw 2 while the token was in flight; the third is counted once the call
        // has ended.
        Assert.Equal((2, 3, true), (shown, Tokens.TokensCount.CurrentValue, Tokens.HasReceivedFreeTutorialTokens));
        Assert.False(Tokens.TryProvideFreeTutorialTokens(new NoCounter(), default).Result);
        // The refused second call adds no token and opens no further screen.
        Assert.Equal((3, 1), (Tokens.TokensCount.CurrentValue, economy.Screens.Handles.Count));
    }

    [Fact]
    public void Nothing_is_ordered_through_the_sign_that_tells_how_a_purchase_went()
    {
        using var touched = new Economy(null, hasRealScreens: true);
        var spending = touched.Get<IBoostTokensController>().TryUseTokens(1, [], "tests", default);
        // Gives the real offer time to open before it is tapped.
        touched.World.Step(60);
        touched.Tap("Pack/");
        touched.Store.Listener.OnPurchaseFailed(touched.Store.Orders.Single(), StorePurchaseFailure.UserCancelled, null);
        touched.World.Step(30);
        // This tap comes while the sign about the failed purchase is up and must not place a
        // second order.
        touched.Tap("Pack/");
        // Lets the screens run to their end, so that the spending is finished when its result is
        // read below.
        touched.World.Step(150);
        Assert.Single(touched.Store.Orders);
        Assert.False(spending.Result);
    }

    private sealed class NoCounter : ITweenedIconsTarget
    {
        /// <summary>
        /// Throws so that a test fails if the tutorial token asks for a counter to fly to although
        /// its screen is not really shown.
        /// </summary>
        public ITweenedIconsTargetClone Clone(RectTransform parent) => throw new InvalidOperationException("No screen is shown.");
    }
}
