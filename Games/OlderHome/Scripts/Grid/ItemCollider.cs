namespace Home;

using Quandrel.Runtime;

/// <summary>Where an item is touched, beside a collider. Picks look through the bend of the world, so it stays where the item stands.</summary>
public sealed class ItemCollider : Component
{
    /// <summary>Unless given, the nearest one above.</summary>
    public Item? item;

    protected override void OnStarted()
    {
        if (item == null) item = Object.GetInParents<Item>();
    }
}
