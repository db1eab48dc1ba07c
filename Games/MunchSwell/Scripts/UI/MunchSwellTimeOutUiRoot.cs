/*
 * Shows how many seconds a video would add, plays a sound as it appears, and waits for one of two
 * buttons or the order to close, leaving the answer in the handle.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>More seconds for a video, or on to the boss.</summary>
public sealed class MunchSwellTimeOutUiRoot : UIRoot<MunchSwellTimeOutUIHandle>
{
    public required Button _timeAdvertisementButton, _continueButton;
    public required Label _timeAddAmountText;
    public required SoundClip _showClip;

    protected override void Init() => _timeAddAmountText.Text = $"+{UIHandle.Config.TimeAdRewardSeconds.ToInvariantString()}s";

    protected override Task Show(CancellationToken ct)
    {
        SoundsController.Play(_showClip, 1, 1, ISoundsController.Source.FX1);
        return base.Show(ct);
    }

    /// <summary>
    /// The race yields the place of the winner: 0 for closing, 1 for the video, 2 for going on.
    /// Only 1 counts as a yes.
    /// </summary>
    protected override async Task Idle(CancellationToken ct) =>
        UIHandle.AdButtonClicked = await Wait.Race(
            ct, token => UIHandle.CloseAllUIs.FirstAsync(static isClosing => isClosing, token),
            token => Button.NextClick(token, _timeAdvertisementButton),
            token => Button.NextClick(token, _continueButton)) == 1;

    /// <summary>
    /// Claims the back button without acting on it, so the offer has to be answered by a button.
    /// </summary>
    protected override bool HandleAndroidBackButton() => true;
}
