namespace Quandrel.Home.ItemInventoryUI.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>A hand that shows how to drag something out of the drawer.</summary>
public sealed class ItemInventoryDragTutorialUIHandle(ReadOnlyReactiveProperty<bool> isShowingDragTutorial) : UIHandle
{
    public override string AddressableKey => "Home/ItemInventoryDragTutorialUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> IsShowingDragTutorial { get; } = isShowingDragTutorial;
}
