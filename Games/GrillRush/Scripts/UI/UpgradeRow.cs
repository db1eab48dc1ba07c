/*
 * Binds the buttons and labels of one upgrade to its level, prices and the player's currencies.
 * Setup subscribes two combined streams, one that redraws level, prices and cash button through
 * Show, and one that swaps the ad and gem buttons. Clicks go to the given buy function, and the
 * outcome comes back through the same streams.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared;
using R3;

/// <summary>The elements of one upgrade on a screen, and what they show: its level, its prices, and how it can be paid.</summary>
internal sealed record UpgradeRow(
    UpdateIndicatorsOnGivenReactiveProperty LevelIndicator, Button Cash, Button Ad, Button Premium, Label CashPrice, Label PremiumPrice,
    Image CashImage,
    Image PremiumVisual, Image AdVisual, Label Text)
{
    private const string FREE_UPGRADE_TEXT = "Free", MAX_TEXT = "MAX";
    /// <summary>
    /// From this level on Show writes MAX and disables the cash, gem and ad buttons.
    /// </summary>
    private const int HighestLevel = 5;
    private const double SecondsToBuyAgain = 0.5;

    /// <param name="isOpen">False for what must wait for another upgrade.</param>
    public void Setup(
        ReadOnlyReactiveProperty<int> level, ReadOnlyReactiveProperty<int> cost, ReadOnlyReactiveProperty<int> premiumCost,
        ReadOnlyReactiveProperty<bool> isAdAvailable,
        ReadOnlyReactiveProperty<int> gameCurrency, ReadOnlyReactiveProperty<int> premiumCurrency, Observable<bool> isOpen, Rgba activeColour,
        Func<GrillRushUpgradeMethod, CancellationToken, Task<bool>> buy, CancellationToken ct)
    {
        LevelIndicator.Setup(level);
        // Captured by the local Buy and so shared by the three buttons of this row, while other
        // rows have their own.
        double isOpenFrom = 0;
        Cash.Clicked += () => Buy(GrillRushUpgradeMethod.Cash);
        Ad.Clicked += () => Buy(GrillRushUpgradeMethod.Ad);
        Premium.Clicked += () => Buy(GrillRushUpgradeMethod.PremiumCurrency);
        // Fires once each of the five sources has given a value, then on every change of one. Cash
        // needs both an open row and enough money; a balance equal to the cost is enough.
        Observable.CombineLatest(
            level, cost, premiumCost, gameCurrency, isOpen,
            static (level, cost, premiumCost, money, isOpen) => (level, cost, premiumCost, money, isOpen))
            .Subscribe(now => Show(now.level, now.cost, now.premiumCost, now.isOpen && now.money >= now.cost, activeColour)).RegisterTo(ct);

        // A video is offered to whoever lacks the gems; both share one place.
        Observable.CombineLatest(isAdAvailable, premiumCost, premiumCurrency, static (isAvailable, price, gems) => isAvailable && gems < price)
            .Subscribe(isAdOffered =>
        {
            // With a price of 10 and a video ready, 9 gems show the ad button and 10 show the gem
            // button. Without a video the gem button shows either way.
            Ad.Object.SetActive(isAdOffered);
            Premium.Object.SetActive(!isAdOffered);
        }).RegisterTo(ct);

        // Whoever clicks twice wants one step.
        void Buy(GrillRushUpgradeMethod method)
        {
            // A click at 10.0 closes the row until 10.5. One at 10.3 is dropped without moving
            // that moment, as the return comes before the assignment.
            if (Clock.Time < isOpenFrom) return;
            isOpenFrom = Clock.Time + SecondsToBuyAgain;
            buy(method, ct).Forget();
        }
    }

    /// <summary>
    /// A cost of zero or less reads as free; 1 is the lowest price that gets a sprite and a number.
    /// </summary>
    private static string GetPrice(int cost, string sprite) => cost < 1 ? FREE_UPGRADE_TEXT : $"<sprite name=\"{sprite}\">{cost.ToInvariantString()}";

    private void Show(int level, int cost, int premiumCost, bool canPay, Rgba activeColour)
    {
        bool isAtTop = level >= HighestLevel;
        CashPrice.Text = isAtTop ? MAX_TEXT : GetPrice(cost, "Bill");
        PremiumPrice.Text = isAtTop ? MAX_TEXT : GetPrice(premiumCost, "PC");
        Cash.Interactable = canPay && !isAtTop;
        CashImage.Colour = Cash.Interactable ? activeColour : Rgba.White;
        // Not tied to the gem balance; the spending call decides whether the gems suffice.
        Premium.Interactable = !isAtTop;
        if (!isAtTop) return;
        PremiumVisual.Colour = AdVisual.Colour = Rgba.White;
        Ad.Interactable = false;
        Text.Text = MAX_TEXT;
    }
}
