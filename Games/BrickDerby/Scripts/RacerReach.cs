namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>The trigger at a racer's feet.</summary>
public sealed class RacerReach : Component, ITriggerEnter
{
    public required BrickDerbyCharacter Racer { get; init; }

    public void OnTriggerEnter(Collider other) => Racer.Touch(other);
}
