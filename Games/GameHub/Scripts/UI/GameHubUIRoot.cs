/*
 * Binds the hub's screen to its handle. Init sends button clicks to the handle's callbacks and
 * lets the handle's values drive the labels, the level dial and which buttons and marks are
 * active, so the view keeps no state of its own. Each subscription is registered to DestroyToken
 * and ends with it; without that, a value changing later would still reach labels and objects that
 * are gone.
 */
namespace Quandrel.GameHub.UI;

using Quandrel.Application.Experience;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="GameHubUIHandle"/>
public sealed class GameHubUIRoot : UIRoot<GameHubUIHandle>
{
    public required Button _playerLevelButton, _premiumCurrencyButton, _boostTokensButton, _settingsButton,
        _characterCustomizationButton, _shopButton;
    public required Label _playerLevelLabel, _softCurrencyAmountLabel, _premiumCurrencyAmountLabel, _boostTokensAmountLabel;
    public required Image _playerLevelFillImage;
    public required RectTransform _experienceDialKnob;
    public required SceneObject _characterCustomizationNotification;

    protected override void Init()
    {
        var callbacks = UIHandle.Callbacks;
        _playerLevelButton.Clicked += callbacks.OnPlayerLevelButtonClick;
        _premiumCurrencyButton.Clicked += callbacks.OnPremiumCurrencyButtonClick;
        _boostTokensButton.Clicked += callbacks.OnBoostTokenButtonClick;
        _settingsButton.Clicked += callbacks.OnSettingsButtonClick;
        _characterCustomizationButton.Clicked += callbacks.OnCharacterCustomizationButtonClick;
        _shopButton.Clicked += callbacks.OnShopButtonClick;

        UIHandle.PlayerExperienceStatus.Subscribe(ShowExperience).RegisterTo(DestroyToken);
        Show(UIHandle.SoftCurrencyAmount, _softCurrencyAmountLabel);
        Show(UIHandle.PremiumCurrencyAmount, _premiumCurrencyAmountLabel);
        Show(UIHandle.BoostTokenAmount, _boostTokensAmountLabel);
        UIHandle.IsPlayerCharacterCustomizationAvailable.Subscribe(_characterCustomizationButton.Object.SetActive).RegisterTo(DestroyToken);
        UIHandle.IsShopOpen.Subscribe(_shopButton.Object.SetActive).RegisterTo(DestroyToken);
        UIHandle.HasNewCustomizations.Subscribe(_characterCustomizationNotification.SetActive).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// Nothing here ends the screen by itself, so it idles until the token is cancelled.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    private void ShowExperience(ExperienceStatus status)
    {
        _playerLevelLabel.Text = status.Level.ToInvariantString();
        // The knob follows the fill as it is drawn at each update, not the target, so both keep
        // together through the easing. A fill of .25 turns it to -90 degrees, a full one to -360.
        _playerLevelFillImage.TweenFill(status.Fill, 1).Ease(Ease.OutCirc)
            .OnUpdate(() => _experienceDialKnob.LocalAngles = new(0, 0, _playerLevelFillImage.FillAmount * -360));
    }

    /// <summary>
    /// A reactive property hands over its current value on subscribing, so the label is filled at
    /// once and not only at the first change.
    /// </summary>
    private void Show(ReadOnlyReactiveProperty<int> amount, Label label) =>
        amount.Subscribe(value => label.Text = value.ToInvariantString()).RegisterTo(DestroyToken);
}
