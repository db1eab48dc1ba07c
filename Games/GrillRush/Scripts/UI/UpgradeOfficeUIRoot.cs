/*
 * Common ground of the upgrade offices: Init connects the banner and the leave flag, Idle keeps
 * the screen open until the player leaves or closes it, and Sell lets a subclass fill a row with
 * the currencies taken from the handle.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>An office that sells upgrades, for as long as the player stands in it.</summary>
public abstract class UpgradeOfficeUIRoot<TUIHandle> : UIRoot<TUIHandle> where TUIHandle : UIHandle, IUpgradeOfficeUIHandle
{
    public required Button _closeButton;
    public required Rgba _buttonActiveColorGreen;
    public required TripleUpgradeOfferBannerBehaviour _tripleUpgradeOfferBanner;

    /// <summary>
    /// Condition of rows that wait for nothing. It delivers its value on subscription, and without
    /// one the combined stream in UpgradeRow.Setup would never show the row.
    /// </summary>
    private static readonly Observable<bool> Always = new ReactiveProperty<bool>(true);

    private bool _shouldHide;

    protected override void Init()
    {
        // The current value arrives on subscription, so a player who has already left closes the
        // office as soon as Idle looks.
        UIHandle.ShouldHide.Subscribe(shouldHide => _shouldHide = shouldHide).RegisterTo(DestroyToken);
        _tripleUpgradeOfferBanner.Setup(UIHandle.TripleUpgradeOffer);
    }

    protected override Task Idle(CancellationToken ct) =>
        Wait.Race(ct, token => Wait.Until(() => _shouldHide, token), token => Button.NextClick(token, _closeButton));

    protected override bool HandleAndroidBackButton()
    {
        // Ends the wait in Idle the same way as a tap on the button.
        _closeButton.Click();
        return true;
    }

    /// <param name="isOpen">False for what must wait for another upgrade.</param>
    private protected void Sell(
        UpgradeRow row, ReadOnlyReactiveProperty<int> level, ReadOnlyReactiveProperty<int> cost, ReadOnlyReactiveProperty<int> premiumCost,
        ReadOnlyReactiveProperty<bool> isAdAvailable, Func<GrillRushUpgradeMethod, CancellationToken, Task<bool>> buy,
        Observable<bool>? isOpen = null) =>
        row.Setup(
            level, cost, premiumCost, isAdAvailable, UIHandle.GameCurrency, UIHandle.PremiumCurrency, isOpen ?? Always, _buttonActiveColorGreen, buy,
            DestroyToken);
}
