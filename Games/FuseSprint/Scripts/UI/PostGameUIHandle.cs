namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The choice after a level: home, or on to the next one.</summary>
public sealed class PostGameUIHandle : UIHandle
{
    /// <param name="nextLevelNumber">As players count.</param>
    /// <param name="result">To be read when the screen has closed.</param>
    public PostGameUIHandle(
        int nextLevelNumber, bool isGoHomeEnabled, bool isPlayAgainEnabled, bool shouldShowChestNotification, bool shouldShowUnlockNotification,
        bool hasPendingLevel, out ReadOnlyReactiveProperty<PostGameUIResult> result)
    {
        (NextLevelNumber, IsGoHomeEnabled, IsPlayAgainEnabled) = (nextLevelNumber, isGoHomeEnabled, isPlayAgainEnabled);
        (ShouldShowChestNotification, ShouldShowUnlockNotification, HasPendingLevel) =
            (shouldShowChestNotification, shouldShowUnlockNotification, hasPendingLevel);
        result = Result;
    }

    public override string AddressableKey => "FuseSprint/PostGameUI";

    public override bool IsBlockingLowerUI => true;

    public int NextLevelNumber { get; }
    public bool IsGoHomeEnabled { get; }
    public bool IsPlayAgainEnabled { get; }
    public bool ShouldShowChestNotification { get; }

    /// <summary>Something at home can be paid.</summary>
    public bool ShouldShowUnlockNotification { get; }

    public bool HasPendingLevel { get; }
    public ReactiveProperty<PostGameUIResult> Result { get; } = new(PostGameUIResult.None);

    /// <summary>Whoever leaves comes there now, not to the list of games.</summary>
    public bool IsWantedAtHome { get; init; }
}
