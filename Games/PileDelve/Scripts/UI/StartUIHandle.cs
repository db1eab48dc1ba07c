namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The screen before the first press.</summary>
public sealed class StartUIHandle(ReadOnlyReactiveProperty<bool> shouldShow, int levelNumber, bool shouldShowHint) : UIHandle
{
    public override string AddressableKey => "PileDelve/StartUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> ShouldShow { get; } = shouldShow;

    /// <summary>As players count.</summary>
    public int LevelNumber { get; } = levelNumber;

    /// <summary>Whether the player still has to be told how to play.</summary>
    public bool ShouldShowHint { get; } = shouldShowHint;
}
