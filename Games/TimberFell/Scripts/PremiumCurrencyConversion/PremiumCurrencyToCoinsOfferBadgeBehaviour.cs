/*
 * Shows the badge for an offer, with its remaining time. Setup is to be called once: it subscribes
 * to the offer and starts the countdown loop, both until the object is destroyed. Show sets
 * _endTime, which CountDown reads every half second.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Announces the badge offer, and how long it lasts. One whose time runs out meanwhile can still be had until the next comes.</summary>
public sealed class PremiumCurrencyToCoinsOfferBadgeBehaviour : Component
{
    private const float ScaleSeconds = 0.1f, BetweenLooks = 0.5f;

    public required RectTransform _container;
    public required Button _badgeButton;
    public required Label _timerLabel;

    private Option<DateTime> _endTime;

    public event Action? Click;

    public void Setup(ITimeController timeController, ReadOnlyReactiveProperty<Option<IPremiumCurrencyToCoinsConversionOffer>> currentOffer)
    {
        // The subscription delivers the current offer at once, so _endTime is set before the first
        // countdown text.
        currentOffer.Subscribe(offer => Show(offer, timeController.UtcNow)).RegisterTo(DestroyToken);
        CountDown(timeController, DestroyToken).Forget();
    }

    protected override void OnCreated() => _badgeButton.Clicked += () => Click?.Invoke();

    private void Show(Option<IPremiumCurrencyToCoinsConversionOffer> offer, DateTime now)
    {
        _endTime = offer.FlatMap(static present => present.EndTime);
        // Decided only when the offer changes; CountDown touches the text alone.
        SetVisible(offer.HasValue && _endTime.Match(end => end > now, static () => true));
    }

    private void SetVisible(bool isVisible)
    {
        // UpdateOffers clears the offer before it sets the next, so a shrinking tween may still
        // run when the badge must grow.
        _container.KillTweens();
        _container.TweenScale(isVisible ? 1 : 0, ScaleSeconds);
    }

    private async Task CountDown(ITimeController timeController, CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            var now = timeController.UtcNow;
            _timerLabel.Text = _endTime.Match(end => end > now ? (end - now).ToShortenedTimerString() : "Last Chance!", static () => "");
            await Wait.Seconds(BetweenLooks, ct);
        }
    }
}
