/*
 * Binds the home screen's counters and buttons to the UI handle. Init subscribes to the handle's
 * values through Follow, so later changes arrive by themselves until the component is destroyed.
 * The intro transition and the open map each hide the canvas, and the buttons slide in again once
 * neither holds. A new coin amount either counts at once or first lets coins fly; both ways end in
 * CountTo, which alone moves the shown amount.
 */
namespace Quandrel.Home.MainButtons;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Shows coins, gems, the level and the buttons, and steps aside while the camera flies. The experience bar has its own file.</summary>
public sealed partial class MainButtonsUIRoot : UIRoot<MainButtonsUIHandle>
{
    private const int CoinParticles = 20;
    private const float CoinFlightSeconds = 0.75f, CountSeconds = 1, CounterPunch = 0.1f, CounterPunchSeconds = 0.3f;
    private const float EntranceWay = 200, EntranceSeconds = 0.5f, EntrancePause = 0.1f;

    public required Button _characterCustomizationButton;
    public required SceneObject _characterCustomizationNotification;
    public required Button _petSelectionButton;
    public required SceneObject _newPetsNotification;
    public required Button _shopButton;
    public required Button _backToGameButton;
    public required Label _softCurrencyAmountText, _premiumCurrencyAmountText;
    public required Transform _softCurrencyContainer;
    public required Button _playerInfoPopupButton;
    public required Button _settingsButton;
    public required Button _buyPremiumCurrencyButton;

    /// <summary>Leads out, to all games and places.</summary>
    public required Button _gateButton;
    public required SparksFace _softCurrencyStartParticles;

    /// <summary>They come in from their side; each has a group of its own.</summary>
    public required IReadOnlyList<RectTransform> _leftButtons, _rightButtons;
    public required CanvasGroup _topBarCanvasGroup;

    private readonly Dictionary<RectTransform, Vector2> _restPositions = [];
    /// <summary>
    /// Starts false, so an amount that arrives before Init's last subscription is counted without
    /// flying coins.
    /// </summary>
    private readonly ReactiveProperty<bool> _shouldShowSoftCurrencyAnimation = new(false);
    /// <summary>
    /// Written at each tick of a count, so it can lie between two real amounts.
    /// </summary>
    private float _currentSoftCurrency;

    /// <summary>As the counter shows them: none before the first ones have been counted.</summary>
    public int Coins => (int)_currentSoftCurrency;

    /// <summary>Every game would send him back here, to buy land.</summary>
    public Func<bool> IsWantedAtHome { get; private set; } = static () => false;

    protected override void Init()
    {
        IsWantedAtHome = UIHandle.IsWantedAtHome;
        // Read once: in the middle of an entrance they stand elsewhere.
        foreach (var button in _leftButtons.Concat(_rightButtons)) _restPositions[button] = button.AnchoredPosition;
        ListenToButtons();
        ShowWhile(_characterCustomizationButton.Object, UIHandle.IsPlayerCharacterCustomizationAvailable);
        ShowWhile(_characterCustomizationNotification, UIHandle.HasNewCustomizations);
        ShowWhile(_shopButton.Object, UIHandle.IsShopOpen);
        ShowWhile(_buyPremiumCurrencyButton.Object, UIHandle.IsShopOpen);
        ShowWhile(_petSelectionButton.Object, UIHandle.IsPetSelectionAvailable);
        ShowWhile(_newPetsNotification, UIHandle.HasNewPets);
        ShowWhile(_backToGameButton.Object, UIHandle.IsBackToGameButtonAvailable);
        ShowWhile(_gateButton.Object, UIHandle.IsGateAvailable);
        Follow(UIHandle.SoftCurrencyAmount, OnSoftCurrencyAmountChange);
        Follow(UIHandle.PremiumCurrencyAmount, OnPremiumCurrencyAmountChange);
        InitExperience();

        Follow(UIHandle.IsPlayingIntroTransition, isPlaying =>
        {
            if (isPlaying) HideImmediate();
        });
        Follow(UIHandle.IsMapOpen, isOpen =>
        {
            if (isOpen) Hide();
        });
        // Both reasons are joined here because the end of one is not enough: closing the map
        // during the intro must not bring the buttons in.
        Follow(UIHandle.IsPlayingIntroTransition.OrLatest(UIHandle.IsMapOpen), isAway =>
        {
            if (!isAway) Show();
        });
        Follow(UIHandle.IsPlayingIntroTransition, isPlaying => _shouldShowSoftCurrencyAnimation.Value = !isPlaying);
    }

    /// <summary>
    /// Has no end of its own; only the cancelled token ends it.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => _gateButton.ClickIfInReach();

    private void ListenToButtons()
    {
        _characterCustomizationButton.Clicked += UIHandle.Callbacks.OnCharacterCustomizationButtonClick;
        _petSelectionButton.Clicked += UIHandle.Callbacks.OnPetSelectionButtonClick;
        _backToGameButton.Clicked += UIHandle.Callbacks.OnBackToGameButtonClick;
        _playerInfoPopupButton.Clicked += UIHandle.Callbacks.OnPlayerInfoPopupButtonClick;
        _shopButton.Clicked += UIHandle.Callbacks.OnShopButtonClick;
        _buyPremiumCurrencyButton.Clicked += UIHandle.Callbacks.OnShopButtonClick;
        _settingsButton.Clicked += UIHandle.Callbacks.OnSettingsButtonClick;
        _gateButton.Clicked += UIHandle.Callbacks.OnGateButtonClick;
    }

    // ---- coming and going ------------------------------------------------------------------------------------------

    private void HideImmediate() => Hide();

    /// <summary>
    /// Only the canvas goes off. The subscriptions live on, so the amounts and the level stay up to
    /// date while hidden.
    /// </summary>
    private void Hide() => Object.Require<Canvas>().Enabled = false;

    private void Show()
    {
        Object.Require<Canvas>().Enabled = true;
        _topBarCanvasGroup.Alpha = 0;
        AnimateButtons();
    }

    private void AnimateButtons()
    {
        _topBarCanvasGroup.TweenFade(1, EntranceSeconds);
        BringIn(_leftButtons, -EntranceWay);
        BringIn(_rightButtons, EntranceWay);
    }

    private void BringIn(IReadOnlyList<RectTransform> buttons, float from)
    {
        for (int i = 0; i < buttons.Count; i++)
        {
            var (button, group, rest) = (buttons[i], buttons[i].Object.Require<CanvasGroup>(), _restPositions[buttons[i]]);
            // The sequence below is registered for the group, so this stops both the slide and the
            // fade of an entrance that is cut short.
            Tweens.Kill(group);
            group.Alpha = 0;
            // With a rest X of 50, a left button starts at -150 and a right one at 250. The start
            // is worked out from the stored rest position, so repeated entrances don't drift.
            button.AnchoredPosition = rest with { X = rest.X + from };
            // Each button waits 0.1 seconds longer than the one before: the third starts after 0.2
            // seconds. It stays invisible until then, as its alpha is already 0.
            Tweens.Sequence().For(group)
                .Append(button.TweenAnchored(rest, EntranceSeconds).Ease(Ease.OutBack)).Join(group.TweenFade(1, EntranceSeconds))
                .Delay(i * EntrancePause);
        }
    }

    // ---- money -----------------------------------------------------------------------------------------------------

    private void OnSoftCurrencyAmountChange(int amount)
    {
        // Completing the punch, rather than just stopping it, brings the container back to its
        // normal scale; otherwise the next punch would start from a distorted one.
        _softCurrencyContainer.KillTweens(complete: true);
        Tweens.Kill(this);      // coins still in flight would count to an amount of the past
        // Coins fly only for a gain over what the counter shows now, and not during the intro.
        // Spending goes straight to the count.
        if (_currentSoftCurrency < amount && _shouldShowSoftCurrencyAnimation.Value)
        {
            AnimateSoftCurrency(amount, DestroyToken).Forget();
            return;
        }

        CountTo(amount);
        _softCurrencyContainer.TweenPunchScale(new(CounterPunch), CounterPunchSeconds, 0, 0);
    }

    private Task AnimateSoftCurrency(int amount, CancellationToken ct)
    {
        _softCurrencyStartParticles.Emit(CoinParticles);
        // The count starts when the coins land, after 0.75 seconds. Being registered for this
        // component, the sequence can be killed before that, and then CountTo never runs for the
        // old amount. The last wait lets the task cover the count as well, 1.75 seconds in all.
        return Tweens.Sequence().For(this).Wait(CoinFlightSeconds).Call(() => CountTo(amount)).Wait(CountSeconds).ToTask(ct);
    }

    private void CountTo(int amount)
    {
        // Two counts at once would both write the shown amount. The new one goes on from where the
        // old one stood: a count from 100 to 150 stopped at 130 continues from 130.
        Tweens.Kill(_softCurrencyAmountText);
        Tweens.Number(_currentSoftCurrency, amount, CountSeconds, value =>
        {
            _currentSoftCurrency = value;
            // The fraction is dropped for display only: 130.7 reads 130, while the field keeps the
            // exact value for the next count.
            _softCurrencyAmountText.SetNumber((int)value);
        }).For(_softCurrencyAmountText).Ease(Ease.OutQuad);
    }

    private void OnPremiumCurrencyAmountChange(int amount) => _premiumCurrencyAmountText.Text = amount.ToInvariantString();

    private void ShowWhile(SceneObject element, Observable<bool> condition) => Follow(condition, element.SetActive);

    private void Follow<T>(Observable<T> values, Action<T> show) => values.Subscribe(show).RegisterTo(DestroyToken);
}
