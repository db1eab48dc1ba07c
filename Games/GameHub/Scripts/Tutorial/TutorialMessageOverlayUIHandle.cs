namespace Quandrel.GameHub.Tutorial;

using Quandrel.Application.UI;
using R3;

/// <summary>One line that tells the player what to do; it leaves when it may be closed.</summary>
public sealed class TutorialMessageOverlayUIHandle(string message, ReadOnlyReactiveProperty<bool> canBeClosed) : UIHandle
{
    public override string AddressableKey => "GameHub/TutorialMessageOverlayUI";

    public override bool IsBlockingLowerUI => false;

    public string Message { get; } = message;
    public ReadOnlyReactiveProperty<bool> CanBeClosed { get; } = canBeClosed;
}
