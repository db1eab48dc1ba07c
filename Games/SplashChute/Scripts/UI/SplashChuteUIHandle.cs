namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The screen before a race. It closes with the start.</summary>
public sealed class SplashChuteUIHandle(ReadOnlyReactiveProperty<bool> isStartInteractable) : UIHandle
{
    public override string AddressableKey => "SplashChute/SplashChuteUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> IsStartInteractable { get; } = isStartInteractable;
}
