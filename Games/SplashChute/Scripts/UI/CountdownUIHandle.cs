namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;

/// <summary>Three, two, one. The race begins when it closes.</summary>
public sealed class CountdownUIHandle : UIHandle
{
    public override string AddressableKey => "SplashChute/CountdownUI";

    public override bool IsBlockingLowerUI => true;
}
