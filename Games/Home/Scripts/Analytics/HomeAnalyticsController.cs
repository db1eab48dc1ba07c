/*
 * Turns what happens with the drawer and its lesson into named analytics events. Each public
 * method picks a name and, where needed, one parameter, and hands both to Send, which passes them
 * on to the shared analytics controller unforced.
 */
namespace Quandrel.Home.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Application.Items;
using Quandrel.Utils;

/// <inheritdoc/>
public sealed class HomeAnalyticsController(IAnalyticsController analyticsController) : IHomeAnalyticsController
{
    public void SendOpenItemInventory(bool hasNotificationIcon) =>
        Send("h_inventory_open", AnalyticsParameters.Dimensions.Type(hasNotificationIcon ? "notification" : "organic"));

    public void SendCloseItemInventory() => Send("h_inventory_close");

    public void SendPlaceItemFromInventory(ItemId itemId) => Send("h_inventory_place", Id(itemId));

    public void SendStoreItemInInventory(ItemId itemId) => Send("h_inventory_store", Id(itemId));

    public void ItemTutorialStarted() => Send("h_item_tutorial_started");

    public void ItemTutorialWaitingForFirstHighlightClick() => Send("h_item_tutorial_first_highlight");

    public void ItemTutorialWaitingForMovingOfItem() => Send("h_item_tutorial_placement");

    public void ItemTutorialWaitingForSecondHighlight() => Send("h_item_tutorial_second_highlight");

    /// <summary>
    /// An item id may hold no value; the event then still goes out, with "no-item" in its place.
    /// </summary>
    private static AnalyticsParameter Id(ItemId itemId) => AnalyticsParameters.Dimensions.Id(itemId.Value.GetOrElse("no-item"));

    /// <summary>
    /// Without parameters the event carries an empty array, not null.
    /// </summary>
    private void Send(string name, params AnalyticsParameter[] parameters) => analyticsController.SendEvent(new(name, parameters), forced: false);
}
