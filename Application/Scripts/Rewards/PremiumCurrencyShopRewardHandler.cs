/*
 * Adds gems to the player's balance, and doubles them when the save has no mark of an earlier
 * doubled purchase and the seller allows it. Load works out the doubling so that the amount can be
 * shown before the claim. Claim works it out again from the save, pays and sets the mark, and Show
 * uses what Claim decided.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.IAP.SaveState;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Utils;

/// <summary>Grants gems; the first pack that is bought gives twice its amount.</summary>
public sealed class PremiumCurrencyShopRewardHandler(
    IPremiumCurrencyRewardConfig premiumCurrencyRewardConfig, IPremiumCurrencyController premiumCurrencyController,
    IRewardsAnalyticsController rewardsAnalyticsController, IUIController uiController, ISaveStateController saveStateController) : RewardHandler
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate PremiumCurrencyShopRewardHandler Factory(IPremiumCurrencyRewardConfig premiumCurrencyRewardConfig);

    /// <summary>
    /// Kept in a field because Claim sets the mark in the save: asking IsFirstPurchase again in
    /// Show would answer false and show the single amount.
    /// </summary>
    private bool _isDoubled;

    /// <summary>Set by who sells the pack.</summary>
    public bool IsDoublingAllowed { get; set; }

    public bool IsDoubleable => _isDoubled && IsDoublingAllowed;

    /// <summary>
    /// An Amount of 50 gives 100 while IsDoubleable holds, else 50.
    /// </summary>
    public int MultipliedAmount => IsDoubleable ? premiumCurrencyRewardConfig.Amount * 2 : premiumCurrencyRewardConfig.Amount;

    private bool IsFirstPurchase =>
        !saveStateController.GetCurrentState().IAPSaveState.Exists(static record => record.HasPurchasedDoublePremiumCurrency);

    protected override Task Load(CancellationToken ct)
    {
        _isDoubled = IsFirstPurchase;
        return Task.CompletedTask;
    }

    protected override void Claim(string source)
    {
        _isDoubled = IsFirstPurchase;       // another pack may have been granted since this one was loaded
        int amount = MultipliedAmount;
        premiumCurrencyController.AddPremiumCurrency(amount, source, updateReactiveProperties: true);
        // Only a pack that was really doubled sets the mark, so one sold with IsDoublingAllowed
        // off leaves the doubling for a later pack.
        if (IsDoubleable) saveStateController.ModifyState(new MarkHasPurchasedDoublePremiumCurrency(), SerializationTime.NextFrame);
        rewardsAnalyticsController.SendPremiumCurrencyClaimed(amount);
    }

    protected override Task Show(CancellationToken ct) => uiController.ShowUI(new PremiumCurrencyRewardsUIHandle(
        premiumCurrencyRewardConfig.Name.ToOption(), premiumCurrencyRewardConfig.Description.ToOption(),
        MultipliedAmount.ToInvariantString().ToOption(), IsDoubleable) { Source = Source }, ct);

    protected override void Dispose() { }
}
