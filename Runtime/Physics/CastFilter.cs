/*
 * Lets through colliders on the masked layers, and triggers only when Triggers is set.
 */
namespace Quandrel.Runtime;

/// <summary>Which colliders a cast sees.</summary>
internal readonly record struct CastFilter(int Layers, bool Triggers)
{
    public bool Accepts(Collider collider) => (Triggers || !collider.IsTrigger) && Runtime.Layers.Contains(Layers, collider.Object.Layer);
}
