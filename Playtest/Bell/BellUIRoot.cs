/*
 * Shows the count that the handle brings, then whatever Ring returns at each tap. Idle lasts until
 * _isLeft is set by the leave button. Android's back button clicks that same button, so both ways
 * out end alike.
 */
namespace Quandrel.Playtest;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Rings at every tap, until the player leaves.</summary>
public sealed class BellUIRoot : UIRoot<BellUIHandle>
{
    public required Button _bell;
    public required Button _leave;
    public required Label _count;

    private bool _isLeft;

    protected override void Init()
    {
        Show(UIHandle.Rings);
        _bell.Clicked += () => Show(UIHandle.Ring());
        _leave.Clicked += () => _isLeft = true;
    }

    protected override Task Idle(CancellationToken ct) => Wait.Until(() => _isLeft, ct);

    protected override bool HandleAndroidBackButton()
    {
        _leave.Click();
        return true;
    }

    private void Show(int rings) => _count.Text = $"Rung: {rings}";
}
