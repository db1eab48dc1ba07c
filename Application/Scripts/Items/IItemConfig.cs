namespace Quandrel.Application.Items;

using Quandrel.Runtime;

/// <summary>What an item of the home is.</summary>
public interface IItemConfig
{
    ItemId Id { get; }
    AssetReference<Template> Template { get; }

    /// <summary>Whether something can be done with it once it stands.</summary>
    bool Interactable { get; }

    string ItemName { get; }
    string Description { get; }
}
