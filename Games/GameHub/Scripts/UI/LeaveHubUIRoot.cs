namespace Quandrel.GameHub.UI;

using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="LeaveHubUIHandle"/>
public sealed class LeaveHubUIRoot : UIRoot<LeaveHubUIHandle>
{
    public required Button _leaveButton;

    /// <summary>What a lesson asks for, with a finger on it, and the way out, which stays open beside it.</summary>
    public static HighlightArea[] LeaveOpenBeside(RectTransform element) =>
    [
        new(element, useTapIndicator: true),
        .. Scenes.FindAll<LeaveHubUIRoot>().Select(static way => new HighlightArea(way._leaveButton.Rect, useTapIndicator: false) { IsAside = true }),
    ];

    protected override void Init() => _leaveButton.Clicked += () => UIHandle.IsLeaving.Value = true;

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => _leaveButton.ClickIfInReach();
}
