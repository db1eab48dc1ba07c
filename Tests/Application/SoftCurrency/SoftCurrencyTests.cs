/*
 * Checks that soft currency and the things bought with it change together, and that the displayed
 * amount may differ from the saved one. PrepareSpending lowers only the display, and
 * CompleteSpending then takes the prepared sum from the save and applies the commands, or does
 * neither. Save and controller work in memory, and the tests compare both amounts after each step.
 */
namespace Quandrel.Tests.Application.SoftCurrency;

using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Runtime;
using Quandrel.Tests.Application.SaveState;
using Xunit;

public sealed class SoftCurrencyTests : IDisposable
{
    private readonly World world = new();
    private readonly SaveStateController save = new(new MemoryFile(), default);
    private readonly SoftCurrencyController coins;

    public SoftCurrencyTests()
    {
        coins = new(save);
        coins.Initialize();
    }

    private int Stored => save.GetCurrentState().SoftCurrency;

    /// <summary>
    /// The session count serves as the goods: the command raises it by one, so it shows whether a
    /// purchase was applied.
    /// </summary>
    private int Bought => save.GetCurrentState().SessionCount;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Columns are balance, prepared portions, whether it can be bought, and what is left. Portions
    /// add up: 20 and 20 from 50 leave 10.
    /// </summary>
    [Theory]
    [InlineData(50, new[] { 20, 20 }, true, 10)]
    [InlineData(50, new[] { 50 }, true, 0)]         // all of it
    [InlineData(50, new[] { 60 }, false, 50)]       // too dear: nothing is taken and nothing is bought
    [InlineData(50, new int[0], true, 50)]          // free
    public void Spending_pays_and_buys_in_one_or_does_neither(int balance, int[] portions, bool isBought, int left)
    {
        coins.AddSoftCurrency(balance, true);
        foreach (int portion in portions) coins.PrepareSpending(portion);
        // Preparing leaves the save alone, and the display may drop below zero meanwhile: 60
        // prepared from 50 shows -10 until the spending is refused.
        Assert.Equal((balance, balance - portions.Sum()), (Stored, coins.CurrentAmount.CurrentValue));
        Assert.Equal(isBought, coins.CompleteSpending([new IncreaseSessionCountCommand()]));
        Assert.Equal((left, left, isBought ? 1 : 0), (Stored, coins.CurrentAmount.CurrentValue, Bought));
    }

    [Fact]
    public void What_cannot_be_bought_is_paid_back()
    {
        int bought = 0;
        coins.AddSoftCurrency(50, true);
        coins.PrepareSpending(20);
        // The command throws while it is applied. The exception reaches the caller, and the 20
        // must be back in both amounts.
        Assert.Throws<InvalidDataException>(() => coins.CompleteSpending([new Change(static _ => throw new InvalidDataException())]));
        Assert.Equal((50, 50), (Stored, coins.CurrentAmount.CurrentValue));

        // A listener that fails comes too late to undo anything: the purchase stands, and its buyer must hear so.
        using var broken = save.SubscribeToChanges<Change>(static () => throw new InvalidOperationException());
        coins.PrepareSpending(20);
        Assert.True(coins.CompleteSpending([new Change(_ => bought++), new Change(_ => bought++)]));
        Assert.Equal((30, 30, 2), (Stored, coins.CurrentAmount.CurrentValue, bought));
        // Nothing is prepared any more, so this costs 0, but its two commands still run and bring
        // the count to 4.
        Assert.True(coins.CompleteSpending([new Change(_ => bought++), new Change(_ => bought++)]));        // for nothing
        Assert.Equal((30, 4), (Stored, bought));
    }

    [Fact]
    public void Counters_wait_for_coins_that_still_fly()
    {
        // With false the coins are saved at once while the display stays at 0, until it is told to
        // catch up.
        coins.AddSoftCurrency(100, false);
        Assert.Equal((100, 0), (Stored, coins.CurrentAmount.CurrentValue));
        coins.PrepareSpending(30);
        // Catching up must not forget the prepared 30: the display goes to 100 - 30 = 70, and to
        // 100 once they are discarded.
        coins.UpdateCurrentAmountFromSaveState();
        Assert.Equal(70, coins.CurrentAmount.CurrentValue);
        coins.DiscardPreparedSpending();
        Assert.Equal(100, coins.CurrentAmount.CurrentValue);
    }

    [Fact]
    public void Impossible_amounts_change_nothing_and_a_full_purse_stays_full()
    {
        // An amount of 0 is refused as a whole: the command that comes with it is not applied
        // either.
        coins.AddSoftCurrency(0, [new IncreaseSessionCountCommand()]);
        Assert.Equal((0, 0, false), (Stored, Bought, coins.HasGainedSoftCurrency));
        Assert.StartsWith("Attempt to add negative amount", Assert.Single(world.Log.Entries).Text);
        coins.AddSoftCurrency(int.MaxValue, true);
        // The sum would pass the range of int and wrap to a negative balance; it has to stop at
        // the maximum.
        coins.AddSoftCurrency(5, true);
        Assert.Equal(int.MaxValue, Stored);
    }
}
