/*
 * Decides which offer of money for gems is open, shows it on the overlay and sells it. Initialize
 * starts a loop that looks again when the offer ends, or every ten seconds when there is none.
 * Each look works out the offer afresh from the unlocked tables and the two saved dates, and puts
 * it into _currentGameCurrencyOffer, which the overlay follows. A click there opens the popup,
 * which calls back into PurchaseFlow; a purchase writes its date, and that closes the offer.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion;

using Quandrel.AddressableResources;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PremiumCurrencyConversion.SaveState;
using Quandrel.GrillRush.PremiumCurrencyConversion.UI;
using Quandrel.GrillRush.SaveState;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Utils;
using Quandrel.Utils.Options;
using R3;

/// <inheritdoc cref="IPremiumCurrencyConversionController"/>
public sealed class PremiumCurrencyConversionController(
    IAddressableResourcesProvider<IPremiumCurrencyConversionConfig> configProvider,
    IPremiumCurrencyController premiumCurrencyController,
    IShopConnectedPremiumCurrencyController shopConnectedPremiumCurrencyController,
    IUIController uiController,
    ITimeController timeController,
    ISaveStateController saveStateController,
    IUIBlockerController uiBlockerController,
    ITweenedIconsController tweenedIconsController,
    IMilestoneBarController milestoneBarController,
    IEconomyAndGameplayMegaController economyController,
    IGrillRushOverlayController overlayController,
    ITableController tableController,
    IPremiumCurrencyConversionAnalyticsController analyticsController,
    CancellationToken cancellationToken) : IPremiumCurrencyConversionController, PremiumToGameCurrencyOfferPopupUIHandle.ICallbacks, IInitializable
{
    private static readonly TimeSpan TimeBetweenLooks = TimeSpan.FromSeconds(10);

    private readonly ReactiveProperty<Option<IPremiumToGameCurrencyOffer>> _currentGameCurrencyOffer = new();
    private Option<IPremiumCurrencyConversionConfig> _config;

    private Option<DateTime> LastGeneratedBadgeOfferDate => SavedOffers.FlatMap(static record => record.LastGeneratedBadgeOfferDate);

    private Option<DateTime> LastPurchasedBadgeOfferDate => SavedOffers.FlatMap(static record => record.LastPurchasedBadgeOfferDate);

    private Option<IPremiumCurrencyConversionSaveState> SavedOffers =>
        saveStateController.GetGameSaveState().FlatMap(static record => record.PremiumCurrencyConversionSaveState);

    /// <summary>
    /// Read anew for each report, since a purchase changes both amounts.
    /// </summary>
    private (int Gems, int Money) Balance => (premiumCurrencyController.CurrentAmount.CurrentValue, economyController.GameCurrency.CurrentValue);

    public void Initialize()
    {
        // Subscribed before the loop starts, so the overlay gets the first offer too.
        _currentGameCurrencyOffer.Subscribe(overlayController.SetPremiumToGameCurrencyOffer).RegisterTo(cancellationToken);
        overlayController.CurrentPremiumToGameCurrencyOfferClicked += TryShowCurrentGameCurrencyOfferPopup;
        UpdateOffersAsync(cancellationToken).Forget();
    }

    /// <summary>Sells the offer that the player looks at, also when its time is over meanwhile. Who would get nothing pays nothing.</summary>
    public async Task<bool> PurchaseFlow(IPremiumToGameCurrencyOffer offer, CancellationToken ct)
    {
        var (gems, money) = Balance;
        analyticsController.SendOfferPurchaseStart(offer, gems, money);
        // Both checks come before the spending: without a reward, or without a level to receive
        // it, no gems may go.
        if (offer.RewardedGameCurrency < 1 || !saveStateController.GetCurrentLevel().HasValue) return false;
        // Runs on the controller's own token, so a cancelled ct does not break off a payment under
        // way. The success commands travel with the price.
        bool isBought = await shopConnectedPremiumCurrencyController.TrySpend(
            offer.RequiredPremiumCurrency, offer.Id, GetSuccessCommands(offer), cancellationToken);
        ct.ThrowIfCancellationRequested();
        // The reward is written to the save state by a command, so the economy has to read its
        // amount from there again.
        economyController.UpdateGameCurrencyFromSaveState();
        // Looks again at once, so that a sold offer vanishes without waiting for the loop.
        UpdateOffers();
        if (isBought)
        {
            (gems, money) = Balance;
            analyticsController.SendOfferPurchaseSuccess(offer, gems, money);
        }

        return isBought;
    }

    /// <summary>
    /// Runs until ct is cancelled, which ends it through one of the waits.
    /// </summary>
    private async Task UpdateOffersAsync(CancellationToken ct)
    {
        _config = await configProvider.Get(ct);
        while (true)
        {
            UpdateOffers();
            // With an offer open it sleeps until the end, otherwise for ten seconds; a new offer
            // can therefore come up to about ten seconds after the pause is over.
            var pause = _currentGameCurrencyOffer.Value.Match(offer => offer.EndTime - timeController.UtcNow, static () => TimeBetweenLooks);
            // Gives up at least one frame per round, also when the time left has come down to
            // zero.
            await Wait.NextFrame(ct);
            await Wait.Time(pause, ct);
        }
    }

    private void UpdateOffers()
    {
        foreach (var config in _config) UpdatePremiumToGameCurrencyOffer(config);
    }

    /// <summary>One offer at a time, the best that the tables allow, with a pause after each.</summary>
    private void UpdatePremiumToGameCurrencyOffer(IPremiumCurrencyConversionConfig config)
    {
        // Cleared first, so that each early return below leaves no offer open.
        _currentGameCurrencyOffer.Value = default;
        int tables = tableController.UnlockedTables.Count();
        // From the highest tier down, the first one within reach wins: with tiers for 1, 5 and 10
        // tables and 7 unlocked, it is the one for 5. With too few tables for any tier there is no
        // offer.
        var best = config.GameCurrencyOffers.OrderByDescending(static tier => tier.RequiredUnlockedTableCount)
            .FirstAsOption(tier => tier.RequiredUnlockedTableCount <= tables);
        foreach (var tier in best)
        {
            var now = timeController.UtcNow;
            // A purchase ends the offer at once; without one it ends when its duration is over.
            // Begun at second 0 with a duration of 30 and a cool-down of 120, it ends at 30 and
            // the next may come from 150; bought at 10, the next may come from 130.
            var end = LastPurchasedBadgeOfferDate | LastGeneratedBadgeOfferDate.Map(began => began + tier.Duration);
            if (end.Exists(end => end < now && now < end + tier.CoolDown)) return;
            // The pause is ruled out by now, so an end in the past means that it is over. No end
            // at all means that there has been no offer yet.
            bool isNew = end.Match(end => end < now, static () => true);
            // Catches a purchase stamped with this very moment, whose end is not yet past; it must
            // not bring the sold offer back.
            if (!isNew && LastPurchasedBadgeOfferDate.HasValue) return;
            // Also wipes the last purchase date, which would otherwise count as the end of the new
            // offer.
            if (isNew) saveStateController.ModifyState(new RecordGeneratedBadgeOfferTimeCommand(now), SerializationTime.NextFrame);
            // An offer still running keeps its old end, so looking again or restarting the game
            // does not prolong it.
            var offer = new PremiumToGameCurrencyOffer(
                tier.Id, tier.RequiredPremiumCurrency, tier.RewardedGameCurrency, isNew ? now + tier.Duration : end.GetOrElse(now));
            var (gems, money) = Balance;
            if (isNew) analyticsController.SendNewOfferGenerated(offer, gems, money);
            _currentGameCurrencyOffer.Value = new(offer);
        }
    }

    private void TryShowCurrentGameCurrencyOfferPopup()
    {
        foreach (var offer in _currentGameCurrencyOffer.Value) ShowPopup(offer, cancellationToken).Forget();
    }

    private async Task ShowPopup(IPremiumToGameCurrencyOffer offer, CancellationToken ct)
    {
        // The popup keeps this offer even if the current one changes meanwhile; its closing is
        // reported with the balance of that moment.
        var (gems, money) = Balance;
        analyticsController.SendOfferPopupOpen(offer, gems, money);
        var popup = new PremiumToGameCurrencyOfferPopupUIHandle(
            offer, economyController.GameCurrency, tweenedIconsController.GetTarget(milestoneBarController.GameCurrencyTargetKey), timeController,
            uiBlockerController, this);
        bool hasPurchased = await uiController.ShowUIWithResult<PremiumToGameCurrencyOfferPopupUIHandle, bool>(popup, ct);
        (gems, money) = Balance;
        analyticsController.SendOfferPopupClose(offer, hasPurchased, gems, money);
    }

    /// <summary>
    /// An iterator, so the purchase time is read when the commands are walked through, not when
    /// this method is called.
    /// </summary>
    private IEnumerable<ISaveStateCommand> GetSuccessCommands(IPremiumToGameCurrencyOffer offer)
    {
        yield return new AddGameCurrencyCommand(offer.RewardedGameCurrency);
        yield return new RecordPurchasedBadgeOfferTimeCommand(timeController.UtcNow);
    }

    /// <inheritdoc cref="IPremiumToGameCurrencyOffer"/>
    private sealed record PremiumToGameCurrencyOffer(string Id, int RequiredPremiumCurrency, int RewardedGameCurrency, DateTime EndTime)
        : IPremiumToGameCurrencyOffer;

    /// <summary>Money for the restaurant that is being played.</summary>
    private sealed class AddGameCurrencyCommand(int amount) : CurrentLevelSaveStateCommand
    {
        /// <summary>
        /// Amounts below 1 are logged and change nothing. The sum is made as long and capped, since
        /// 2,147,483,600 plus 100 would overflow an int; the result is 2,147,483,647.
        /// </summary>
        protected override void ExecuteWithNonNullLevel(GrillRushLevel level)
        {
            if (amount < 1) Log.Error($"Attempt to add negative amount ({amount}) of game currency");
            else level.GameCurrency = (int)Math.Min((long)level.GameCurrency + amount, int.MaxValue);
        }
    }
}
