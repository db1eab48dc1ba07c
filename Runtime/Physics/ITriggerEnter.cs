namespace Quandrel.Runtime;

/// <summary>
/// For components on an object whose collider begins to overlap another; at least one of the two is a trigger.
/// Both objects are told, after the physics step, also when one of them was switched on around the other, and also
/// components that are themselves switched off.
/// </summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
