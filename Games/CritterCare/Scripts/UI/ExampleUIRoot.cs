namespace Quandrel.CritterCare.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Counts frames and writes to the log, until somebody closes it. The game goes on without.</summary>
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
