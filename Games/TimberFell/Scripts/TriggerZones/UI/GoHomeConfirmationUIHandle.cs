namespace Quandrel.TimberFell.TriggerZones.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>Asks whether to leave the wood for home.</summary>
public sealed class GoHomeConfirmationUIHandle : UIHandle
{
    /// <param name="hasConfirmedToGoHomeResult">To be read when the screen has closed.</param>
    public GoHomeConfirmationUIHandle(out ReadOnlyReactiveProperty<bool> hasConfirmedToGoHomeResult) =>
        hasConfirmedToGoHomeResult = HasConfirmedToGoHomeResult;

    public override string AddressableKey => "TimberFell/GoHomeConfirmationUI";

    public override bool IsBlockingLowerUI => true;

    public ReactiveProperty<bool> HasConfirmedToGoHomeResult { get; } = new(false);
}
