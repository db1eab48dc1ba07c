/*
 * Tests spending and gaining premium currency on a save in memory that starts with 50. `Balance`
 * sets the stored amount beside the one shown to the player, because the two may differ for a
 * while, and adds the coins that purchases bring. Events are compared too, so a refused purchase
 * must leave neither a change nor a report.
 */
namespace Quandrel.Tests.Application.PremiumCurrency;

using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.PremiumCurrency.Analytics;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.SaveState;
using Xunit;

public sealed class PremiumCurrencyTests : IDisposable
{
    private readonly World world = new();
    private readonly EventBook events = new();
    private readonly SaveStateController save = new(new MemoryFile("""{"PremiumCurrency":50}"""), default);
    private readonly PremiumCurrencyController gems;

    public PremiumCurrencyTests()
    {
        gems = new(new PremiumCurrencyAnalyticsController(events), save);
        gems.Initialize();
    }

    private (int Stored, int Shown, int Coins) Balance =>
        (save.GetCurrentState().PremiumCurrency, gems.CurrentAmount.CurrentValue, save.GetCurrentState().SoftCurrency);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// From a purse of 50, a price of 50 is still met and leaves 0, while 51 and negative prices
    /// are refused without any effect.
    /// </summary>
    [Theory]
    [InlineData(50, true, 0, 7)]
    [InlineData(51, false, 50, 0)]
    [InlineData(0, true, 50, 0)]        // costs nothing: the caller stores the effect
    [InlineData(-3, false, 50, 0)]
    public void Spending_pays_and_buys_in_one_or_does_neither(int price, bool isSpent, int left, int bought)
    {
        Assert.Equal(isSpent, gems.TrySpend(price, "tests", [Change.Coins(7)]));
        Assert.Equal((left, left, bought), Balance);
        // A price of 0 succeeds and is therefore reported as well, with count=0 and pc=50.
        Assert.Equal(isSpent ? [$"pc_spend source=tests count={price} pc={left}"] : [], events.Events);
    }

    [Fact]
    public void What_cannot_be_bought_is_paid_back()
    {
        // The exception reaches the caller, and the 20 are back in both the stored and the shown
        // amount.
        Assert.Throws<InvalidDataException>(() => gems.TrySpend(20, "tests", [new Change(static _ => throw new InvalidDataException())]));
        Assert.Equal((50, 50, 0), Balance);

        // A listener that fails comes too late to undo anything: the purchase stands, and its buyer must hear so.
        using var broken = save.SubscribeToChanges<Change>(static () => throw new InvalidOperationException());
        // 50 - 20 leaves 30, and the two changes add 1 + 8 = 9 coins. The result is true although
        // the listener throws.
        Assert.True(gems.TrySpend(20, "tests", [Change.Coins(1), new Change(static saveState => saveState.SoftCurrency += 8)]));
        Assert.Equal((30, 30, 9), Balance);
    }

    [Fact]
    public void Gains_count_at_once_and_a_full_purse_stays_full()
    {
        gems.AddPremiumCurrency(0, "tests", true);
        Assert.False(gems.HasGainedPremiumCurrency.CurrentValue);
        gems.AddPremiumCurrency(25, "tests", false);
        // With false as the last argument the gain is stored, 50 + 25 = 75, but the shown amount
        // stays at 50.
        Assert.Equal((75, 50, 0), Balance);
        gems.AddPremiumCurrency(int.MaxValue, "tests", true);
        // 75 more than the largest int would overflow, so the sum stops at int.MaxValue. This gain
        // passes true, and the shown amount catches up with the stored one.
        Assert.Equal((int.MaxValue, int.MaxValue, 0), Balance);
        Assert.True(gems.HasGainedPremiumCurrency.CurrentValue);
        // Index 1, because the gain of 0 is reported too and comes first.
        Assert.Equal("pc_gain source=tests count=25 pc=75", events.Events[1]);
    }
}
