/*
 * Stores coins in Claim but holds back the counters, which are brought up to date from the save
 * only after the reward screen has ended. There is nothing to load or release.
 */
namespace Quandrel.Application.Rewards.SoftCurrency;

using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;

/// <summary>Grants coins; the counters follow when the player has seen them.</summary>
public sealed class SoftCurrencyRewardHandler(
    ISoftCurrencyRewardConfig softCurrencyRewardConfig, ISoftCurrencyController softCurrencyController, IUIController uiController) : RewardHandler
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate SoftCurrencyRewardHandler Factory(ISoftCurrencyRewardConfig softCurrencyRewardConfig);

    protected override Task Load(CancellationToken ct) => Task.CompletedTask;

    protected override void Claim(string source) =>
        softCurrencyController.AddSoftCurrency(softCurrencyRewardConfig.Amount, updateReactiveProperties: false);

    protected override async Task Show(CancellationToken ct)
    {
        await uiController.ShowUI(new SoftCurrencyRewardUIHandle(softCurrencyRewardConfig.Amount, Source), ct);
        // Has to follow the await: before it, the counters would already show the new sum while
        // the screen still announces the gain.
        softCurrencyController.UpdateCurrentAmountFromSaveState();
    }

    protected override void Dispose() { }
}
