namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;

/// <summary>A short notice that there is no video to watch.</summary>
public sealed class GrillRushNoAdsToastUIHandle : UIHandle
{
    public override string AddressableKey => "GrillRush/GrillRushNoAdsToastUI";

    public override bool IsBlockingLowerUI => false;
}
