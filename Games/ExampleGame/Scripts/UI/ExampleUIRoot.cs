/*
 * Fills the screen from its handle and waits for the exit button. Init ties texts and log button
 * to the handle, and Idle ends with the click that closes the screen.
 */
namespace Quandrel.ExampleGame.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Two texts and two buttons. The game goes on when it is closed.</summary>
public sealed class ExampleUIRoot : UIRoot<ExampleUIHandle>
{
    public required Button _logButton;
    public required Button _exitButton;
    public required Label _frameCountText;
    public required Label _startupCountText;

    protected override void Init()
    {
        // Bound to the life of the screen, or the frame count would go on writing to a destroyed
        // label.
        UIHandle.FrameCount.Subscribe(count => _frameCountText.SetNumber(count)).RegisterTo(DestroyToken);
        _startupCountText.Text = $"You have started the game {UIHandle.StartupCount.ToInvariantString()} times.";
        _logButton.Clicked += UIHandle.Callbacks.OnLog;
    }

    protected override async Task Idle(CancellationToken ct) => await Button.NextClick(ct, _exitButton);

    protected override bool HandleAndroidBackButton()
    {
        // Goes through the button, so that Idle ends in the same way as with a tap.
        _exitButton.Click();
        return true;
    }
}
