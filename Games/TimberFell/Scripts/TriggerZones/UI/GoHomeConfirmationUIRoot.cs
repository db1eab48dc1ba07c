/*
 * Waits for the first click on either button and writes the answer to the handle: true only for
 * _goHomeButton.
 */
namespace Quandrel.TimberFell.TriggerZones.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Yes or no.</summary>
public sealed class GoHomeConfirmationUIRoot : UIRoot<GoHomeConfirmationUIHandle>
{
    public required Button _goHomeButton, _closeButton;

    protected override void Init() { }

    protected override async Task Idle(CancellationToken ct) =>
        UIHandle.HasConfirmedToGoHomeResult.Value = await Button.NextClick(ct, _goHomeButton, _closeButton) == _goHomeButton;

    protected override bool HandleAndroidBackButton()
    {
        // Acts as a click on close, so Idle ends with false.
        _closeButton.Click();
        return true;
    }
}
