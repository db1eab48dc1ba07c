namespace Quandrel.PileDelve.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The screen before the first press.</summary>
public sealed class StartUIHandle(ReadOnlyReactiveProperty<bool> shouldShow) : UIHandle
{
    public override string AddressableKey => "PileDelve/StartUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> ShouldShow { get; } = shouldShow;
}
