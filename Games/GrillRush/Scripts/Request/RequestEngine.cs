/*
 * Turns totals and served counts into the amount left for each bubble, and shows or hides a bubble
 * by switching its whole object. Switching on an inactive bubble also starts its pop.
 */
namespace Quandrel.GrillRush.Request;

using Quandrel.Runtime;

/// <summary>Holds the bubble over the counter and the one at the window.</summary>
public sealed class RequestEngine : Component, IRequestEngine
{
    public required RequestBubble _customerBubble, _driveThruBubble;

    /// <summary>
    /// The bubble wants what is left: 5 ordered and 2 served shows 3.
    /// </summary>
    public void UpdateCustomerBubble(int amountTotal, int amountServed, int stars, bool isTableAvailable) =>
        _customerBubble.UpdateCustomerBubble(amountTotal - amountServed, stars, isTableAvailable);

    public void ShowCustomerBubble() => _customerBubble.Object.SetActive(true);

    public void HideCustomerBubble() => _customerBubble.Object.SetActive(false);

    public void UpdateDriveThruBubble(int amountTotal, int amountServed) => _driveThruBubble.UpdateDriveThruBubble(amountTotal - amountServed);

    public void ShowDriveThruRequest() => _driveThruBubble.Object.SetActive(true);

    public void HideDriveThruRequest() => _driveThruBubble.Object.SetActive(false);
}
