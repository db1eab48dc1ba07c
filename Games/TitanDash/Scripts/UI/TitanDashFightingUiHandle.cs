/*
 * Carries the fight's live values to the fighting screen and the player's taps back through
 * Attack.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The fight: every tap is a blow.</summary>
public sealed class TitanDashFightingUiHandle : UIHandle
{
    public interface ICallbacks
    {
        Task Attack();
    }

    public override string AddressableKey => "TitanDashFightingUiRoot";

    public override bool IsBlockingLowerUI => true;

    public required ReadOnlyReactiveProperty<int> PlayerHp { get; init; }
    public required ReadOnlyReactiveProperty<int> BossHp { get; init; }
    /// <summary>
    /// A plain number, not a live one: the screen divides BossHp by it, so it must be above zero
    /// and stay fixed for the whole fight.
    /// </summary>
    public required int BossMaxHp { get; init; }

    /// <summary>0..1; decides how far the titan flies.</summary>
    public required ReadOnlyReactiveProperty<float> FightTempoScore { get; init; }

    public required ReadOnlyReactiveProperty<bool> CloseAllUIs { get; init; }
    public required ICallbacks Callbacks { get; init; }
}
