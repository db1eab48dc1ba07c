namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>A bar that counts the broken rings between this level and the next.</summary>
public sealed class LevelProgressBarUIHandle(
    ReadOnlyReactiveProperty<int> levelProgress,
    ReadOnlyReactiveProperty<bool> shouldHide,
    ReadOnlyReactiveProperty<bool> isBoostActive,
    int stackHeight,
    int currentLevel) : UIHandle
{
    public override string AddressableKey => "PileDelve/LevelProgressBarUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<int> LevelProgress { get; } = levelProgress;
    public ReadOnlyReactiveProperty<bool> ShouldHide { get; } = shouldHide;
    public ReadOnlyReactiveProperty<bool> IsBoostActive { get; } = isBoostActive;
    public int StackHeight { get; } = stackHeight;

    /// <summary>The first is 0.</summary>
    public int CurrentLevel { get; } = currentLevel;
}
