namespace Quandrel.Shared.MilestoneBar;

using Quandrel.AddressableResources;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Tells that a game has been unlocked for good. The banner belongs to the screen from now on.</summary>
public sealed class UnlockGameMilestoneReachedUIHandle(IDisposableAsset<Sprite> gameBanner) : UIHandle
{
    public readonly IDisposableAsset<Sprite> GameBanner = gameBanner;

    public override string AddressableKey => "Shared/UnlockGameMilestoneReachedUI";

    public override bool IsBlockingLowerUI => true;
}
