/*
 * Draws one calendar day by switching prepared parts on and off. Setup comes first and hides the
 * optional parts; then the reward type, the day, the state and, for currencies, the amount are set
 * in any order, since each touches parts of its own. Setup does not restore the day banner, the
 * colours or the button, so a box is meant to be filled once after its creation.
 */
namespace Quandrel.Application.DailyLoginRewards;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>The box of one day on the calendar.</summary>
public sealed class DailyLoginRewardContainerBehavior : Component
{
    /// <summary>
    /// Stays clickable in the claimable state alone, where the screen waits for it along with its
    /// own buttons.
    /// </summary>
    public required Button _button;
    public required PeriodicalPunchScaleUITween _scaleTween;
    public required Image _softCurrencyIcon;
    public required Image _premiumCurrencyIcon;
    public required Label _amountText;
    public required Label _dayNumberText;

    /// <summary>One chest for each type, in their order.</summary>
    public required SceneObject _chestModelContainer;

    public required SceneObject _checkMark;
    public required SceneObject _lockIcon;
    public required SceneObject _claimableBanner;
    public required SceneObject _dayBanner;
    public required Image _rim;
    public required SceneObject _goldenRim;
    public required Image _gradient;
    public Rgba _claimableColor = Rgba.White;

    public enum ClaimState
    {
        Claimed = 0,
        Claimable = 1,
        Unclaimable = 2,
    }

    public enum RewardType
    {
        SoftCurrency = 0,
        PremiumCurrency = 1,
        Chest = 2,
    }

    /// <summary>Clears the box; what it shows is set afterwards.</summary>
    public void Setup()
    {
        // The tween runs just for the claimable day, so it starts switched off.
        _scaleTween.Enabled = false;
        foreach (var part in (ReadOnlySpan<SceneObject>)
            [_softCurrencyIcon.Object, _premiumCurrencyIcon.Object, _lockIcon, _amountText.Object, _checkMark, _chestModelContainer,
                _claimableBanner, _goldenRim])
            part.SetActive(false);
    }

    public void SetState(ClaimState claimState)
    {
        // The last branch takes every value that is neither claimed nor claimable, so a new state
        // would appear locked until it gets a branch here.
        if (claimState == ClaimState.Claimed) SetClaimedState();
        else if (claimState == ClaimState.Claimable) SetClaimableState();
        else SetUnclaimableState();
    }

    public void SetRewardType(RewardType rewardType)
    {
        // Likewise, any type other than the two currencies is shown as a chest.
        if (rewardType == RewardType.SoftCurrency) SetSoftCurrencyReward();
        else if (rewardType == RewardType.PremiumCurrency) SetPremiumCurrencyReward();
        else SetChestReward();
    }

    /// <summary>
    /// The index starts at zero and the label at one: index 0 reads "DAY 1".
    /// </summary>
    public void SetDayText(int index) => _dayNumberText.Text = $"DAY {(index + 1).ToInvariantString()}";

    /// <summary>
    /// Sets the text without showing the label; the currency types switch it on, and a chest leaves
    /// it hidden.
    /// </summary>
    public void SetAmountText(int amount) => _amountText.Text = amount.ToInvariantString();

    private void SetClaimedState()
    {
        LetTouchesThrough();
        _checkMark.SetActive(true);
    }

    private void SetClaimableState()
    {
        // The claimable banner takes the place of the day banner, so the day number is not needed
        // here.
        _dayBanner.SetActive(false);
        (_gradient.Colour, _rim.Colour) = (_claimableColor, _claimableColor);
        _claimableBanner.SetActive(true);
        _scaleTween.Enabled = true;
        _goldenRim.SetActive(true);
    }

    private void SetUnclaimableState()
    {
        // Must cover both button flags, or a locked box would still swallow the tap.
        LetTouchesThrough();
        _lockIcon.SetActive(true);
    }

    /// <summary>A tap on any other day means the screen behind it.</summary>
    private void LetTouchesThrough() => (_button.Interactable, _button.CatchesTouches) = (false, false);

    private void SetSoftCurrencyReward()
    {
        _amountText.Object.SetActive(true);
        _softCurrencyIcon.Object.SetActive(true);
    }

    private void SetPremiumCurrencyReward()
    {
        _amountText.Object.SetActive(true);
        _premiumCurrencyIcon.Object.SetActive(true);
    }

    private void SetChestReward() => _chestModelContainer.SetActive(true);
}
