namespace Quandrel.GameHub.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The button that leads out of the hub, in every house and at any time.</summary>
public sealed class LeaveHubUIHandle : UIHandle
{
    public override string AddressableKey => "GameHub/LeaveHubUI";

    public override bool IsBlockingLowerUI => false;

    public ReactiveProperty<bool> IsLeaving { get; } = new(false);
}
