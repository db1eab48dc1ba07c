namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Once the disk takes the save there is nothing left to ask, and the game closes as the player wanted.</summary>
public sealed class CloseUnsavedUIRoot : UIRootWithResult<CloseUnsavedUIHandle, bool>
{
    public required Button _stayButton;
    public required Button _closeButton;

    protected override void Init() { }

    protected override async Task<bool> IdleWithResult(CancellationToken ct)
    {
        using var decided = CancellationTokenSource.CreateLinkedTokenSource(ct);
        var click = Button.NextClick(decided.Token, _stayButton, _closeButton);
        try
        {
            return await Wait.First(decided.Token, click, Wait.Until(() => !UIHandle.IsUnsaved.CurrentValue, decided.Token)) == 1
                || await click == _closeButton;
        }
        finally { decided.Cancel(); }
    }

    protected override bool HandleAndroidBackButton()
    {
        _stayButton.Click();
        return true;
    }
}
