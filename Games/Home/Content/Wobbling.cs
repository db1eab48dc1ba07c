namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>What has no use of its own at least answers a tap.</summary>
internal sealed class Wobbling : Component, IInteractableItem
{
    private static readonly Vector3 Punch = new(.12f, -.14f, .12f);

    private readonly UsePunch wobble = new();

    public required Transform Look { get; init; }

    public void Interact() => wobble.Play(Look, Punch);

    protected override void OnDestroyed() => wobble.Stop();
}
