namespace Quandrel.BargeBrawl;

using Quandrel.Application.UI;

/// <summary>The raft is lost. The same level follows.</summary>
public sealed class BargeBrawlLevelFailedUIHandle : UIHandle
{
    public override string AddressableKey => "BargeBrawl/BargeBrawlLevelFailedUI";

    public override bool IsBlockingLowerUI => true;
}
