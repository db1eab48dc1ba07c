/*
 * Hands the values that the game changes to the screen that shows them: GameUIRoot subscribes to
 * the five properties in its Init. Nothing is computed here, so both amounts must arrive already
 * scaled, one rising as the boost fills up, the other falling while it runs.
 */
namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The meters over the game.</summary>
public sealed class GameUIHandle(
    ReadOnlyReactiveProperty<bool> isGameFinished,
    ReadOnlyReactiveProperty<bool> isBoostActivationTimerVisible,
    ReadOnlyReactiveProperty<bool> isBoostActive,
    ReadOnlyReactiveProperty<float> boostActivationTimerAmount,
    ReadOnlyReactiveProperty<float> boostTimerAmount) : UIHandle
{
    public override string AddressableKey => "PileDelve/GameUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> IsGameFinished { get; } = isGameFinished;
    public ReadOnlyReactiveProperty<bool> IsBoostActivationTimerVisible { get; } = isBoostActivationTimerVisible;
    public ReadOnlyReactiveProperty<bool> IsBoostActive { get; } = isBoostActive;

    /// <summary>0..1.</summary>
    public ReadOnlyReactiveProperty<float> BoostActivationTimerAmount { get; } = boostActivationTimerAmount;

    /// <summary>1..0.</summary>
    public ReadOnlyReactiveProperty<float> BoostTimerAmount { get; } = boostTimerAmount;
}
