/*
 * Tells the player how a damaged save was replaced: Init picks one of three authored texts by the
 * kind of recovery, and Idle waits until the continue button is clicked, by hand or through the
 * back button.
 */
namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>One friendly sentence, and the way on.</summary>
public sealed class SaveRecoveryUIRoot : UIRoot<SaveRecoveryUIHandle>
{
    public required Label _text;
    public required Button _continueButton;
    public required string _mendedText;
    public required string _lastGoodSaveText;
    public required string _newGameText;

    /// <summary>
    /// Any value besides Mended and LastGoodSave gets the new-game text, also one added to the enum
    /// later.
    /// </summary>
    protected override void Init() => _text.Text = UIHandle.Recovery switch
    {
        SaveRecovery.Mended => _mendedText,
        SaveRecovery.LastGoodSave => _lastGoodSaveText,
        _ => _newGameText,
    };

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton()
    {
        _continueButton.Click();
        return true;
    }
}
