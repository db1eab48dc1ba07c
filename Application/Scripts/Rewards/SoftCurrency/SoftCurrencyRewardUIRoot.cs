/*
 * Presents gained coins: Init fills in the amount and, where there is a headline, lets
 * RewardOrigin word it by the source; Idle then waits for the continue button.
 */
namespace Quandrel.Application.Rewards.SoftCurrency;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Stays until the player goes on.</summary>
public sealed class SoftCurrencyRewardUIRoot : UIRoot<SoftCurrencyRewardUIHandle>
{
    public required Button _continueButton;
    public required Label _amountText;
    public Label? _headline;

    protected override void Init()
    {
        _amountText.Text = UIHandle.Amount.ToInvariantString();
        if (_headline != null) RewardOrigin.Tell(_headline, UIHandle.Source);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton()
    {
        // Ends the wait in Idle just as a tap does, so both ways out run the same steps.
        _continueButton.Click();
        return true;
    }
}
