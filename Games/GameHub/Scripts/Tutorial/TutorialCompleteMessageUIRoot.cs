/*
 * Shows the closing message of the tutorial until the continue button is clicked.
 */
namespace Quandrel.GameHub.Tutorial;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="TutorialCompleteMessageUIHandle"/>
public sealed class TutorialCompleteMessageUIRoot : UIRoot<TutorialCompleteMessageUIHandle>
{
    public required Button _continueButton;

    protected override void Init() { }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override bool HandleAndroidBackButton()
    {
        // Back counts as a tap on the button, so it ends the wait in Idle.
        _continueButton.Click();
        return true;
    }
}
