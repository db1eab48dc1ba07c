/*
 * Carries what the display over a run reads: live values that it follows, and fixed numbers
 * against which it measures them.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The display over the run.</summary>
public sealed class TitanDashMovementUIHandle : UIHandle
{
    public override string AddressableKey => "TitanDashMovementUiRoot";

    public override bool IsBlockingLowerUI => false;

    public required ReadOnlyReactiveProperty<bool> RunSegmentCompleted { get; init; }
    public required ReadOnlyReactiveProperty<bool> CloseAllUIs { get; init; }
    public required ReadOnlyReactiveProperty<int> RageScore { get; init; }
    public required ReadOnlyReactiveProperty<int> CharactersCollected { get; init; }
    public required ReadOnlyReactiveProperty<int> PlayerSize { get; init; }
    public required ReadOnlyReactiveProperty<int> CoinsCollected { get; init; }

    /// <summary>The first is 0.</summary>
    public required ReadOnlyReactiveProperty<int> Level { get; init; }

    /// <summary>
    /// At this score the meter counts as full and rage begins; below it the meter shows score /
    /// MaxRageScore.
    /// </summary>
    public required int MaxRageScore { get; init; }
    /// <summary>
    /// The size bar divides by it, so 0 would give no finite share.
    /// </summary>
    public required int BossSize { get; init; }

    /// <summary>Seconds.</summary>
    public required float RageDuration { get; init; }
}
