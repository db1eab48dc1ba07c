/*
 * Offers a hat's id, template and texts for reading; HatsController hangs the template.
 */
namespace Quandrel.Application.Hats;

using Quandrel.Runtime;

/// <summary>What a hat is.</summary>
public interface IHatConfig
{
    HatId Id { get; }
    AssetReference<Template> Template { get; }
    string HatName { get; }
    string Description { get; }
}
