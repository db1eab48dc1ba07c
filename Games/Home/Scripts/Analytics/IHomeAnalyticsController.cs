namespace Quandrel.Home.Analytics;

using Quandrel.Application.Items;

/// <summary>Reports what players do with the drawer, and how they learn it.</summary>
public interface IHomeAnalyticsController
{
    void SendOpenItemInventory(bool hasNotificationIcon);

    void SendCloseItemInventory();

    void SendPlaceItemFromInventory(ItemId itemId);

    void SendStoreItemInInventory(ItemId itemId);

    void ItemTutorialStarted();

    void ItemTutorialWaitingForFirstHighlightClick();

    void ItemTutorialWaitingForMovingOfItem();

    void ItemTutorialWaitingForSecondHighlight();
}
