namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Says what would have let the titan fly on, once the hard wall has stopped him.</summary>
public sealed class TitanDashFlyUiRoot : UIRoot<TitanDashFlyUiHandle>
{
    public required SceneObject _upgradeWallDistanceTip;

    protected override void Init() => UIHandle.HardWallHit.Subscribe(_upgradeWallDistanceTip.SetActive).RegisterTo(DestroyToken);

    protected override async Task Idle(CancellationToken ct)
    {
        while (UIHandle.LevelStarted.CurrentValue && !UIHandle.CloseAllUIs.CurrentValue) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;
}
