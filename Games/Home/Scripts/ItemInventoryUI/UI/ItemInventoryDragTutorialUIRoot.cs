namespace Quandrel.Home.ItemInventoryUI.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Shows the way from the drawer to the floor until something has gone it.</summary>
public sealed class ItemInventoryDragTutorialUIRoot : UIRoot<ItemInventoryDragTutorialUIHandle>
{
    protected override void Init() { }

    protected override async Task Idle(CancellationToken ct) => await Wait.Until(() => !UIHandle.IsShowingDragTutorial.CurrentValue, ct);

    protected override bool HandleAndroidBackButton() => true;
}
