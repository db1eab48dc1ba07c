/*
 * Lies still until a collider with a PlayerController touches it, then flies to that player at 10
 * units a second, is collected and destroys itself.
 */
namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A piece that lies about. Touched by the player, it comes to him.</summary>
public sealed class WorldResource : Component, ITriggerEnter
{
    private const float Speed = 10, Near = .4f;

    public required ResourceType type;
    public int amount = 1;

    public Collider col { get; private set; } = null!;

    /// <summary>It is on its way to the player.</summary>
    public bool IsTaken => taker is not null;

    private Transform? taker;

    public void OnTriggerEnter(Collider other)
    {
        // The first player to touch it stays the taker; further touches change nothing.
        if (other.Object.TryGet<PlayerController>(out var player)) taker ??= player.Transform;
    }

    public void Collect()
    {
        if (type == ResourceType.Gem && Manager.Exists(out var manager)) manager.AddGems(amount);
    }

    protected override void OnCreated() => col = Object.Require<Collider>();

    protected override void OnUpdate()
    {
        if (taker is null || taker.Object == null || Object.IsMarked) return;
        var way = taker.Position - Transform.Position;
        float distance = way.Length(), step = Speed * Clock.Delta;
        Transform.Position += distance > step ? way / distance * step : way;
        // What is left after this frame's move: from .5 away with a step of .2 it is .3, near
        // enough to collect.
        if (distance - step > Near) return;
        Collect();
        Object.Destroy();
    }
}
