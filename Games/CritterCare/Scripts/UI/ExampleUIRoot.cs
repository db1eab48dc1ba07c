namespace Quandrel.CritterCare.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Counts frames and writes to the log, for those who build the game; players see none of it.</summary>
public sealed class ExampleUIRoot : UIRoot<CritterCareUIHandle>
{
    public required Button logButton, exitButton;
    public required Label frameCountText;

    protected override void Init()
    {
        UIHandle.FrameCount.Subscribe(count => frameCountText.Text = count.ToInvariantString()).RegisterTo(DestroyToken);
        logButton.Clicked += UIHandle.Callbacks.OnLog;
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, exitButton);

    protected override bool HandleAndroidBackButton() => false;
}
