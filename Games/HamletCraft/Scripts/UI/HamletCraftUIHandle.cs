namespace Quandrel.HamletCraft.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The screen of the village, open for a whole level.</summary>
public sealed class HamletCraftUIHandle(ReadOnlyReactiveProperty<bool> shouldClose) : UIHandle
{
    public override string AddressableKey => "HamletCraft/GameUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>The screen stays until this is true.</summary>
    public ReadOnlyReactiveProperty<bool> ShouldClose { get; } = shouldClose;
}
