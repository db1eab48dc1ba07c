namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Tells what to do until the player does it; who knows it sees only which level begins.</summary>
public sealed class StartUIRoot : UIRoot<StartUIHandle>
{
    public required SceneObject _hint;
    public required Label _levelText;

    protected override void Init()
    {
        _hint.SetActive(UIHandle.ShouldShowHint);
        _levelText.Object.SetActive(!UIHandle.ShouldShowHint);
        _levelText.Text = "Level " + UIHandle.LevelNumber.ToInvariantString();
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (UIHandle.ShouldShow.CurrentValue) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;
}
