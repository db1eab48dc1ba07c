/*
 * Displays the claim count and last claim time, and turns button clicks and typed text into
 * events. The page stores nothing itself: the controller listens to the events and calls SetData
 * with the result.
 */
namespace Quandrel.Application.DailyLoginRewards.Cheats;

using System.Globalization;
using Quandrel.Application.Cheats;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Shows where the player stands in the calendar, and changes it.</summary>
public sealed class DailyLoginRewardsCheatsPageUI : CheatsPageUI
{
    public required Label _currentClaimTimeValue;
    public required Button _resetLastClaimTimeButton;
    public required TextField _claimCounterInputField;

    public event Action? ResetLastClaimTime;

    public event Action<int>? SetClaimCounter;

    public void SetData(int claimCounter, Option<DateTime> lastClaimLocalTime)
    {
        _claimCounterInputField.Text = claimCounter.ToInvariantString();
        _currentClaimTimeValue.Text = lastClaimLocalTime.Match(
            static time => time.ToString("R", CultureInfo.InvariantCulture), static () => "(not set)");
    }

    protected override void OnCreated()
    {
        _resetLastClaimTimeButton.Clicked += () => ResetLastClaimTime?.Invoke();
        _claimCounterInputField.Changed += text =>
        {
            // Text that is not a whole number, such as an empty field, is ignored, so a half-typed
            // entry leaves the stored count alone. A leading minus sign does parse.
            if (int.TryParse(text, CultureInfo.InvariantCulture, out int count)) SetClaimCounter?.Invoke(count);
        };
    }
}
