namespace Quandrel.MunchSwell.Level.Player;

using Quandrel.Runtime;

/// <summary>Reaches around the creature and marks what is near.</summary>
public sealed class MunchSwellHighlightSphere : Component, ITriggerEnter, ITriggerExit
{
    public void OnTriggerEnter(Collider other) => other.Get<MunchSwellEdibleBlock>()?.SetInPlayerHighlightSphere(true);

    public void OnTriggerExit(Collider other) => other.Get<MunchSwellEdibleBlock>()?.SetInPlayerHighlightSphere(false);
}
