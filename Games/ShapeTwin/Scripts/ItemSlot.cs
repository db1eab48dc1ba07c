namespace Quandrel.ShapeTwin;

using Quandrel.Runtime;

/// <summary>One place of the row.</summary>
public sealed class ItemSlot : Component
{
    public Item? MyItem;
}
