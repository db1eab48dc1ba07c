namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Tells what to do until the player does it.</summary>
public sealed class StartUIRoot : UIRoot<StartUIHandle>
{
    protected override void Init() { }

    protected override async Task Idle(CancellationToken ct)
    {
        while (UIHandle.ShouldShow.CurrentValue) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => true;
}
