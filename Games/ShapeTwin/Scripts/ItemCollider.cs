namespace Quandrel.ShapeTwin;

using Quandrel.Runtime;

/// <summary>Leads from what a finger hits to the item.</summary>
public sealed class ItemCollider : Component
{
    public required Item MyItem;
}
