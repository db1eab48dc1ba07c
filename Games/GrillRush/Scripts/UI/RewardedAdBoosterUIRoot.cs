/*
 * Shows one booster with its picture, texts and amount, and answers whether the player chose the
 * video. Init picks the presentation from the booster type and starts a pulsing picture;
 * IdleWithResult then waits for one of two buttons, and Hide stops the pulse.
 */
namespace Quandrel.GrillRush.UI;

using System.Globalization;
using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <inheritdoc cref="RewardedAdPowerupUIHandle"/>
public sealed class RewardedAdBoosterUIRoot : UIRootWithResult<RewardedAdPowerupUIHandle, bool>
{
    private const string PremiumItem = "PREMIUM ITEM";

    public required Button _closeButton, _adButton;
    public required SceneObject _timeContainer;
    public required Image _movementSpeedImage, _capacityImage, _moneyImage, _superEmployeeImage;
    public required Label _titleText, _subTitleText, _amountText;
    public float _tweenScaleTarget = 1.05f, _tweenDuration = 3;

    private bool _wantsToWatchAd;
    private Sequence? _sequence;

    protected override void Init()
    {
        // Registered before IdleWithResult starts to wait, so the flag is there when the answer is
        // read. A click on the close button leaves it false.
        _adButton.Clicked += () => _wantsToWatchAd = true;
        switch (UIHandle.BoosterType)
        {
            case GrillRusherConsts.MOVEMENT_SPEED_POWERUP: ShowMovementSpeedBooster(); break;
            case GrillRusherConsts.CARRYING_CAPACITY_POWERUP: ShowCapacityBooster(); break;
            case GrillRusherConsts.MONEY_POWERUP: ShowMoneyBooster(); break;
        }
    }

    protected override async Task<bool> IdleWithResult(CancellationToken ct)
    {
        await Button.NextClick(ct, _adButton, _closeButton);
        return _wantsToWatchAd;
    }

    protected override Task Hide(CancellationToken ct)
    {
        // The pulse repeats without end, so it has to be killed here. It is null when Init matched
        // no booster type.
        _sequence?.Kill();
        return base.Hide(ct);
    }

    /// <summary>
    /// Back counts as a click on the close button, so the answer is false.
    /// </summary>
    protected override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }

    private void ShowMovementSpeedBooster() => Show(_movementSpeedImage, "SPEED UP!", PremiumItem, Percent);

    private void ShowCapacityBooster() => Show(_capacityImage, "CAPACITY UP!", PremiumItem, Percent);

    /// <summary>
    /// Here the amount is a sum of money and not a factor, so it is printed as it is, and the time
    /// display is switched off.
    /// </summary>
    private void ShowMoneyBooster()
    {
        Show(_moneyImage, "QUICK MONEY!", "A SUITCASE OF MONEY", UIHandle.Amount.ToString(CultureInfo.InvariantCulture));
        _timeContainer.SetActive(false);
    }

    internal void ShowSuperEmployeeBooster() => Show(_superEmployeeImage, "Employee of the Month", "HIRE AN EXPERT", Percent);

    /// <summary>
    /// The amount is a factor: 0.25 becomes "25%" and 1.5 becomes "150%".
    /// </summary>
    private string Percent => ((int)MathF.Round(UIHandle.Amount * 100)).ToInvariantString() + "%";

    private void Show(Image picture, string title, string subTitle, string amount)
    {
        foreach (var other in (ReadOnlySpan<Image>)[_movementSpeedImage, _capacityImage, _moneyImage, _superEmployeeImage])
            other.Object.SetActive(other == picture);
        (_titleText.Text, _subTitleText.Text, _amountText.Text) = (title, subTitle, amount);
        // With the default fields the picture grows to 1.05 in three seconds and shrinks back in
        // three more, a cycle of six seconds.
        _sequence = Tweens.Sequence().Append(picture.Transform.TweenScale(_tweenScaleTarget, _tweenDuration).Ease(Ease.Linear).From(Vector3.One))
            .Append(picture.Transform.TweenScale(1, _tweenDuration).Ease(Ease.Linear)).Endless();
    }
}
