namespace Quandrel.Shared.PressInput;

using Quandrel.Application.UI;
using R3;

/// <summary>Opens the press area, which writes the shared status.</summary>
public sealed class PressInputUIHandle(
    ReadOnlyReactiveProperty<bool> enablePress,
    ReadOnlyReactiveProperty<bool> shouldShowSwipeTutorial,
    ReactiveProperty<PressStatus> pressStatus,
    PressInputUIHandle.ICallbacks callbacks) : UIHandle
{
    public readonly ICallbacks Callbacks = callbacks;

    public ReadOnlyReactiveProperty<bool> EnablePress { get; } = enablePress;

    /// <summary>The tutorial of pressing; the name has stayed from the swipe control.</summary>
    public ReadOnlyReactiveProperty<bool> ShouldShowSwipeTutorial { get; } = shouldShowSwipeTutorial;

    public ReactiveProperty<PressStatus> PressStatus { get; } = pressStatus;

    public override string AddressableKey => "Shared/PressInputUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>Who opened the area; it tells everything through the status.</summary>
    public interface ICallbacks;
}
