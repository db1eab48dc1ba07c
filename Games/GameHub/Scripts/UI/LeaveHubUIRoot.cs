namespace Quandrel.GameHub.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="LeaveHubUIHandle"/>
public sealed class LeaveHubUIRoot : UIRoot<LeaveHubUIHandle>
{
    public required Button _leaveButton;

    protected override void Init() => _leaveButton.Clicked += () => UIHandle.IsLeaving.Value = true;

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => _leaveButton.ClickIfInReach();
}
