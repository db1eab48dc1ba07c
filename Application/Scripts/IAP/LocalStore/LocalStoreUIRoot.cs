/*
 * Shows the title and icon from the handle and turns the pressed button into the answer. Init
 * fills the screen, and IdleWithResult waits for one click among the three buttons.
 */
namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>The question has three answers; the back key says no.</summary>
public sealed class LocalStoreUIRoot : UIRootWithResult<LocalStoreUIHandle, LocalStoreAnswer>
{
    public required Label _titleText;
    public required Image _icon;
    public required Button _yesButton;
    public required Button _laterButton;
    public required Button _noButton;

    protected override void Init()
    {
        _titleText.Text = UIHandle.Title;
        _icon.Sprite = UIHandle.Icon;
    }

    protected override async Task<LocalStoreAnswer> IdleWithResult(CancellationToken ct)
    {
        var pressed = await Button.NextClick(ct, _yesButton, _laterButton, _noButton);
        return pressed == _yesButton ? LocalStoreAnswer.Yes : pressed == _laterButton ? LocalStoreAnswer.Later : LocalStoreAnswer.No;
    }

    protected override bool HandleAndroidBackButton()
    {
        // Clicking the button, instead of closing the screen here, ends the wait in
        // IdleWithResult, so the back key takes the same path to No.
        _noButton.Click();
        return true;
    }
}
