namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Wood that drifts about, and is worth a quarter of a block.</summary>
public sealed class RaftPart : Component
{
    /// <summary>What goes into a construction, and what turns within it.</summary>
    public required Transform Model;
    public required Transform ModelRotator;
    public required Collider Collider;
    public required Template _pickupEffect;

    public void Pickup()
    {
        Collider.Enabled = false;
        Transform.KillTweens();
        _pickupEffect.Create(Transform.Position, Quaternion.Identity);
    }

    protected override void OnStarted() => ModelRotator.LocalAngles = new(0, Dice.Next(351), 0);
}
