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
    private readonly IPremiumCurrencyRewardConfig _premiumCurrencyRewardConfig = premiumCurrencyRewardConfig;
    private readonly IPremiumCurrencyController _premiumCurrencyController = premiumCurrencyController;
    private readonly IRewardsAnalyticsController _rewardsAnalyticsController = rewardsAnalyticsController;
    private readonly ISaveStateController _saveStateController = saveStateController;
    private readonly IUIController _uiController = uiController;
    private bool _isDoubled;

    /// <summary>Set by who sells the pack.</summary>
    public bool IsDoublingAllowed { get; set; }

    public bool IsDoubleable => _isDoubled && IsDoublingAllowed;

    public int MultipliedAmount => IsDoubleable ? _premiumCurrencyRewardConfig.Amount * 2 : _premiumCurrencyRewardConfig.Amount;

    private bool IsFirstPurchase =>
        !_saveStateController.GetCurrentState().IAPSaveState.Exists(static record => record.HasPurchasedDoublePremiumCurrency);

    protected override Task Load(CancellationToken ct)
    {
        _isDoubled = IsFirstPurchase;
        return Task.CompletedTask;
    }

    protected override void Claim(string source)
    {
        _isDoubled = IsFirstPurchase;       // another pack may have been granted since this one was loaded
        int amount = MultipliedAmount;
        _premiumCurrencyController.AddPremiumCurrency(amount, source, updateReactiveProperties: true);
        if (IsDoubleable) _saveStateController.ModifyState(new MarkHasPurchasedDoublePremiumCurrency(), SerializationTime.NextFrame);
        _rewardsAnalyticsController.SendPremiumCurrencyClaimed(amount);
    }

    protected override Task Show(CancellationToken ct) => _uiController.ShowUI(new PremiumCurrencyRewardsUIHandle(
        _premiumCurrencyRewardConfig.Name.ToOption(), _premiumCurrencyRewardConfig.Description.ToOption(),
        MultipliedAmount.ToInvariantString().ToOption(), IsDoubleable), ct);

    protected override void Dispose() { }
}
