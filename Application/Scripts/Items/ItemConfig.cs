/*
 * Holds the data of one item in public fields and offers them read-only through the interface. Id
 * is built from _id at each read, so it follows the field.
 */
namespace Quandrel.Application.Items;

using Quandrel.Runtime;

/// <inheritdoc cref="IItemConfig"/>
public sealed class ItemConfig : IItemConfig
{
    public required string _id;
    public required AssetReference<Template> _template;
    public bool _interactable;
    public string _itemName = "";
    public string _description = "";

    public ItemId Id => new(_id);
    public AssetReference<Template> Template => _template;
    public bool Interactable => _interactable;
    public string ItemName => _itemName;
    public string Description => _description;
}
