/*
 * Shows a pickup with its value and a countdown, and removes it when the time is up or the handler
 * accepts it. Setup must come first, since it stores the handler and the full time against which
 * UpdateTimer measures the fill.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using System.Globalization;
using Quandrel.Application.Scripts.Utils;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;

/// <summary>A boost or a heap of money that lies on the floor for a while, to be taken by walking into it.</summary>
public sealed class BoosterBehaviour : Component, ITriggerEnter
{
    public required Label _text, _timerText;
    public required Image _fill;

    private float _multiplier;
    private IPlayerCollectsBoostHandler? _handler;
    private string _type = "";
    private TimeSpan _initialTime;

    /// <param name="multiplier">A factor, or a sum of money.</param>
    public void Setup(float multiplier, IPlayerCollectsBoostHandler handler, string type, DateTime end, DateTime now)
    {
        (_multiplier, _handler, _type, _initialTime) = (multiplier, handler, type, end - now);
        // A multiplier of 0.25 reads "25%", while money is shown as the bare number.
        _text.Text = type == GrillRusherConsts.MONEY_POWERUP
            ? multiplier.ToString(CultureInfo.InvariantCulture)
            : MathF.Round(multiplier * 100, 2).ToString(CultureInfo.InvariantCulture) + "%";
        UpdateTimer(_initialTime, DestroyToken).Forget();
    }

    public async Task UpdateTimer(TimeSpan timeLeft, CancellationToken ct)
    {
        // Counts its own waits rather than reading a clock: 2.5 s shows 2.5, 1.5 and 0.5, with
        // fills of 1, 0.6 and 0.2. With no time left at the start, the object is destroyed at
        // once.
        for (; timeLeft > TimeSpan.Zero; timeLeft -= TimeSpan.FromSeconds(1))
        {
            _timerText.Text = timeLeft.ToShortenedTimerString();
            TweenFillAmount((float)(timeLeft / _initialTime), 1);
            await Wait.Seconds(1, ct);
        }

        Object.Destroy();
    }

    public void TweenFillAmount(float fillAmount, float duration) => _fill.TweenFill(fillAmount, duration);

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) Offer(DestroyToken).Forget();
    }

    private async Task Offer(CancellationToken ct)
    {
        // A refusal leaves the pickup for the next entry. The timer may have destroyed it during
        // the await, hence the second check.
        if (_handler is not null && await _handler.PlayerCollectedBoost(_multiplier, _type, ct) && !IsDestroyed) Object.Destroy();
    }
}
