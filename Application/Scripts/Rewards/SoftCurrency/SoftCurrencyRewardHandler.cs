namespace Quandrel.Application.Rewards.SoftCurrency;

using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;

/// <summary>Grants coins; the counters follow when the player has seen them.</summary>
public sealed class SoftCurrencyRewardHandler(
    ISoftCurrencyRewardConfig softCurrencyRewardConfig, ISoftCurrencyController softCurrencyController, IUIController uiController) : RewardHandler
{
    private readonly ISoftCurrencyRewardConfig _softCurrencyRewardConfig = softCurrencyRewardConfig;
    private readonly ISoftCurrencyController _softCurrencyController = softCurrencyController;
    private readonly IUIController _uiController = uiController;

    protected override Task Load(CancellationToken ct) => Task.CompletedTask;

    protected override void Claim(string source) =>
        _softCurrencyController.AddSoftCurrency(_softCurrencyRewardConfig.Amount, updateReactiveProperties: false);

    protected override async Task Show(CancellationToken ct)
    {
        await _uiController.ShowUI(new SoftCurrencyRewardUIHandle(_softCurrencyRewardConfig.Amount), ct);
        _softCurrencyController.UpdateCurrentAmountFromSaveState();
    }

    protected override void Dispose() { }
}
