/*
 * Draws the boosts, the offer badge and the notice of a full stack over the running level. Streams
 * switch the dials and the notice, while a loop started in Init refreshes the countdowns ten times
 * a second, because time passing raises no event. Each refresh reckons anew from the stored end
 * dates and the clock, so nothing is counted down here and no error can add up. Taps go straight
 * to the callbacks of the handle.
 */
namespace Quandrel.TimberFell.UI;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;
using R3;

/// <summary>Lets the dials of the boosts run down, and speaks up when nothing more can be carried.</summary>
public sealed class OverlayUIRoot : UIRoot<OverlayUIHandle>
{
    private const float NoticeSeconds = 0.25f, BetweenLooks = 0.1f;

    public required Transform _isFullNotification;
    public required SceneObject _strengthPowerUpDial;
    public required Button _strengthPowerUpButton;
    public required Image _strengthTimerImage;
    public required SceneObject _speedPowerUpDial;
    public required Button _speedPowerUpButton;
    public required Image _speedTimerImage;
    public required Label _speedBoosterTimerText, _strengthBoosterTimerText;

    /// <summary>Shown while no boost runs.</summary>
    public required Label _speedBoosterUseText, _strengthBoosterUseText;

    public required PremiumCurrencyToCoinsOfferBadgeBehaviour _premiumCurrencyConversionBadge;

    /// <summary>
    /// Looked up at each use; the notification object must have a CanvasGroup.
    /// </summary>
    private CanvasGroup Notice => _isFullNotification.Object.Require<CanvasGroup>();

    protected override void Init()
    {
        UIHandle.IsWoodLogStackFull.Subscribe(ShowFullStack).RegisterTo(DestroyToken);
        UIHandle.IsStrengthUpActive.Subscribe(isActive =>
            ShowBoost(isActive, _strengthPowerUpDial, _strengthBoosterTimerText, _strengthBoosterUseText)).RegisterTo(DestroyToken);
        UIHandle.IsSpeedUpActive.Subscribe(isActive =>
            ShowBoost(isActive, _speedPowerUpDial, _speedBoosterTimerText, _speedBoosterUseText)).RegisterTo(DestroyToken);
        _premiumCurrencyConversionBadge.Setup(UIHandle.TimeController, UIHandle.CurrentPremiumCurrencyOffer);
        _premiumCurrencyConversionBadge.Click += UIHandle.Callbacks.OnPremiumCurrencyConversionOfferClicked;
        _speedPowerUpButton.Clicked += UIHandle.Callbacks.OnMovementSpeedBoostClicked;
        _strengthPowerUpButton.Clicked += UIHandle.Callbacks.OnStrengthBoostClicked;
        // Runs beside Init until the object is destroyed; the first refresh comes at once, before
        // the first wait.
        KeepTimers(DestroyToken).Forget();
    }

    /// <summary>
    /// Nothing on the overlay closes it; only a cancellation ends the wait.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    /// <summary>"1m 5s"; seconds alone below a minute.</summary>
    internal static string FormatTime(TimeSpan time) =>
        time.TotalMinutes >= 1 ? $"{time.Minutes.ToInvariantString()}m {time.Seconds.ToInvariantString()}s" : time.Seconds.ToInvariantString() + "s";

    /// <summary>0..1.</summary>
    internal static float GetFill(TimeSpan left, Option<TimeSpan> duration)
    {
        double whole = duration.Match(static time => time.TotalSeconds, static () => 0);
        // With 30 of 120 seconds left the dial stands at 0.25. The clamp turns an end that has
        // passed into 0, and more time than the whole into 1. Without a length, or with one of
        // zero, there is nothing to divide by: full while time is left, otherwise empty.
        return whole > 0 ? (float)Math.Clamp(left.TotalSeconds / whole, 0, 1) : left > TimeSpan.Zero ? 1 : 0;
    }

    private void ShowFullStack(bool isFull)
    {
        _isFullNotification.KillTweens();
        // A punch that was killed halfway leaves the scale bent, and the next one would start from
        // there.
        _isFullNotification.LocalScale = Vector3.One;
        if (!isFull)
        {
            // Switched off only after the fade, or it would vanish at once.
            Notice.TweenFade(0, NoticeSeconds).OnComplete(() => _isFullNotification.Object.SetActive(false));
            return;
        }

        Notice.KillTweens();        // a fade that was still on its way out would switch it off
        // Has to be active before it can be seen fading in.
        _isFullNotification.Object.SetActive(true);
        Notice.TweenFade(1, NoticeSeconds);
        _isFullNotification.TweenPunchScale(new(0.2f), NoticeSeconds, 1, 0.05f);
    }

    private void ShowBoost(bool isActive, SceneObject dial, Label timer, Label use)
    {
        dial.SetActive(isActive);
        timer.Object.SetActive(isActive);
        use.Object.SetActive(!isActive);
        // The dial would otherwise appear with old numbers until the loop comes round, up to a
        // tenth of a second later.
        UpdateTimers();
    }

    private async Task KeepTimers(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            UpdateTimers();
            await Wait.Seconds(BetweenLooks, ct);
        }
    }

    private void UpdateTimers()
    {
        // Read once, so that both boosts are measured against the same moment.
        var now = UIHandle.TimeController.UtcNow;
        var record = UIHandle.SaveStateController.GetTimberFellSaveState();
        // Without a saved record the end is the default date, which lies far in the past: the dial
        // is empty and the text reads "0s".
        Update(record.Match(static saved => saved.SpeedUpEndDate, static () => default), UIHandle.SpeedDuration, _speedTimerImage,
            _speedBoosterTimerText);
        Update(record.Match(static saved => saved.StrengthUpEndDate, static () => default), UIHandle.StrengthDuration, _strengthTimerImage,
            _strengthBoosterTimerText);

        void Update(DateTime end, ReadOnlyReactiveProperty<Option<TimeSpan>> duration, Image dial, Label timer)
        {
            dial.FillAmount = GetFill(end - now, duration.CurrentValue);
            // Held at zero, as a boost that is over would otherwise show negative seconds.
            timer.Text = FormatTime(end > now ? end - now : TimeSpan.Zero);
        }
    }
}
