namespace Quandrel.GameHub.House.Visitors;

using Quandrel.Application.UI;
using R3;

/// <summary>The banner on which visitors speak, one at a time.</summary>
public sealed class VisitorCalloutUIHandle(Observable<string> messages) : UIHandle
{
    public override string AddressableKey => "GameHub/VisitorCalloutUI";

    public override bool IsBlockingLowerUI => false;

    public Observable<string> Messages { get; } = messages;
}
