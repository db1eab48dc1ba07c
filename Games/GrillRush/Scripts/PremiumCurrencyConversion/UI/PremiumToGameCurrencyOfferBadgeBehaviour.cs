/*
 * Shows the badge while an offer is open and counts its time down. Setup starts two things that
 * share _endTime: a subscription that sets it and shows or hides the badge, and a loop that writes
 * the time left twice a second. Both end with DestroyToken.
 */
namespace Quandrel.GrillRush.PremiumCurrencyConversion.UI;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Shows that there is an offer, and for how long.</summary>
public sealed class PremiumToGameCurrencyOfferBadgeBehaviour : Component
{
    private const float TimeToGrow = .1f, TimeBetweenLooks = .5f;

    public required RectTransform _container;
    public required Button _badgeButton;
    public required Label _timerLabel;

    private Option<DateTime> _endTime;

    public event Action? Click;

    public void Setup(ITimeController timeController, ReadOnlyReactiveProperty<Option<IPremiumToGameCurrencyOffer>> offer)
    {
        offer.Subscribe(current => UpdateFromOffer(timeController, current)).RegisterTo(DestroyToken);
        CountDown(timeController, DestroyToken).Forget();
    }

    protected override void OnCreated() => _badgeButton.Clicked += () => Click?.Invoke();

    private void UpdateFromOffer(ITimeController timeController, Option<IPremiumToGameCurrencyOffer> offer)
    {
        _endTime = offer.Map(static current => current.EndTime);
        // Decided when the offer changes, not by the countdown; a badge whose time runs out stays,
        // reading "Last Chance!", until the offer is withdrawn.
        SetVisible(_endTime.Exists(end => end > timeController.UtcNow));
    }

    private void SetVisible(bool isVisible)
    {
        // Stops a tween still running, which would pull the scale the other way.
        _container.KillTweens();
        _container.TweenScale(isVisible ? 1 : 0, TimeToGrow);
    }

    private async Task CountDown(ITimeController timeController, CancellationToken ct)
    {
        while (true)
        {
            _timerLabel.Text = _endTime.Map(end => end - timeController.UtcNow)
                .Match(static left => left > TimeSpan.Zero ? left.ToShortenedTimerString() : "Last Chance!", static () => "");
            await Wait.Seconds(TimeBetweenLooks, ct);
        }
    }
}
