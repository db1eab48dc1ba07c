/*
 * Swaps the mesh on the mouth's renderer when one of Sneaker's clips calls for it.
 */
namespace Quandrel.Walker;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Mouths for clips.</summary>
public sealed class SneakerFace : Component
{
    public required MeshRenderer Mouth { get; init; }

    public void Show(MeshRecipe mouth) => Mouth.Mesh = mouth;
}
