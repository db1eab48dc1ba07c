/*
 * Marks something afloat as fit for stacking and readies it for ResourceArray, which calls Pickup
 * before moving it.
 */
namespace Quandrel.Rafts;

using Quandrel.Runtime;

/// <summary>Something worth having, to be stacked.</summary>
public sealed class Resource : Component
{
    public required Transform Model;
    public required Collider Collider;
    public required Template _pickupEffect;

    public void Pickup()
    {
        Collider.Enabled = false;
        // The rise from the depths may still run and would fight the leap.
        Transform.KillTweens();
        _pickupEffect.Create(Object);
    }

    protected override void OnStarted() => Model.LocalAngles = new(0, Dice.Next(351), 0);
}
