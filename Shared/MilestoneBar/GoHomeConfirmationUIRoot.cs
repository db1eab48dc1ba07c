namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>One button leaves the game, the others go on.</summary>
public sealed class GoHomeConfirmationUIRoot : UIRoot<GoHomeConfirmationUIHandle>
{
    /// <summary>As good as still: nobody is sunk while he reads.</summary>
    private const float Stillness = .01f;

    public required Button _goHomeButton;
    public required Button _closeButton;
    public required Button _continueButton;

    protected override void Init() { }

    protected override async Task Idle(CancellationToken ct)
    {
        using var pause = Clock.Scale(Stillness, nameof(GoHomeConfirmationUIRoot));
        UIHandle.HasConfirmedToGoHomeResult.Value = await Button.NextClick(ct, _goHomeButton, _closeButton, _continueButton) == _goHomeButton;
    }

    protected override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }
}
