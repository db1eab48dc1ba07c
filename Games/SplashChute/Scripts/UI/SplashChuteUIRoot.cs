/*
 * Holds the screen open until the start button is clicked, while the handle decides whether that
 * button can be used.
 */
namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Waits for the start.</summary>
public sealed class SplashChuteUIRoot : UIRoot<SplashChuteUIHandle>
{
    private const float Pale = 0.5f;

    public required Button _startButton;
    public required Label _buttonText;

    protected override void Init()
    {
        UIHandle.IsStartInteractable.Subscribe(isInteractable => _startButton.Interactable = isInteractable).RegisterTo(DestroyToken);
        // The paling is decided once, from the value at opening; the button itself follows later
        // changes.
        if (!UIHandle.IsStartInteractable.CurrentValue) _buttonText.Alpha = Pale;
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _startButton);

    protected override bool HandleAndroidBackButton() => false;
}
