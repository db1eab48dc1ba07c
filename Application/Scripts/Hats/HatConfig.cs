/*
 * Serves its fields through IHatConfig; an object initializer must set the id and the template,
 * while name and description fall back to empty text.
 */
namespace Quandrel.Application.Hats;

using Quandrel.Runtime;

/// <inheritdoc cref="IHatConfig"/>
public sealed class HatConfig : IHatConfig
{
    public required string _id;
    public required AssetReference<Template> _template;
    public string _hatName = "";
    public string _description = "";

    public HatId Id => new(_id);
    public AssetReference<Template> Template => _template;
    public string HatName => _hatName;
    public string Description => _description;
}
