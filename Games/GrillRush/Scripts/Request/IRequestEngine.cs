/*
 * Takes totals and served counts for the customer and drive-thru bubbles, and keeps changing their
 * content apart from showing or hiding them.
 */
namespace Quandrel.GrillRush.Request;

/// <summary>The two speech bubbles of the scene.</summary>
public interface IRequestEngine
{
    void UpdateCustomerBubble(int amountTotal, int amountServed, int stars, bool isTableAvailable);

    void ShowCustomerBubble();

    void HideCustomerBubble();

    void UpdateDriveThruBubble(int amountTotal, int amountServed);

    void ShowDriveThruRequest();

    void HideDriveThruRequest();
}
