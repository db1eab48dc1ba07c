namespace Quandrel.Application.Rewards.GameUnlock;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;

/// <summary>Shows a game that was opened.</summary>
public sealed class GameUnlockRewardUIHandle(IGameInfo gameInfo, bool isKnown) : UIHandle
{
    public override string AddressableKey => "Application/GameUnlockRewardUI";
    public override bool IsBlockingLowerUI => true;
    public IGameInfo GameInfo { get; } = gameInfo;

    /// <summary>The player has tried it already.</summary>
    public bool IsKnown { get; } = isKnown;
}
