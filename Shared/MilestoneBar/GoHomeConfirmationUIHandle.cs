/*
 * Carries the dialog's answer back to its opener through a reactive property that starts as false.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.UI;
using R3;

/// <summary>Asks whether the player really wants to leave a game.</summary>
public sealed class GoHomeConfirmationUIHandle : UIHandle
{
    public readonly ReactiveProperty<bool> HasConfirmedToGoHomeResult = new(false);

    /// <summary>
    /// Hands out the same property as read-only, so the opener can follow the answer but not set
    /// it.
    /// </summary>
    public GoHomeConfirmationUIHandle(out ReadOnlyReactiveProperty<bool> hasConfirmedToGoHomeResult) =>
        hasConfirmedToGoHomeResult = HasConfirmedToGoHomeResult;

    public override string AddressableKey => "Shared/MilestoneBar/GoHomeConfirmationUI";

    public override bool IsBlockingLowerUI => true;
}
