/*
 * Hands whatever enters or leaves this trigger to Racer, whose Touch and Leave sort balls from
 * zones.
 */
namespace Quandrel.BlasterRally;

using Quandrel.Runtime;

/// <summary>The trigger at a racer's feet.</summary>
public sealed class LaneReach : Component, ITriggerEnter, ITriggerExit
{
    public required BlasterRallyCharacter Racer { get; init; }

    public void OnTriggerEnter(Collider other) => Racer.Touch(other);

    public void OnTriggerExit(Collider other) => Racer.Leave(other);
}
