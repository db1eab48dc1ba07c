/*
 * Holds a pet's id and texts as plain fields and its figure as an asset reference, resolved when
 * LoadPetVisuals is called. PetsController serves these configs as IPetConfig.
 */
namespace Quandrel.Application.Pets;

using Quandrel.AddressableResources;
using Quandrel.Runtime;

/// <inheritdoc cref="IPetConfig"/>
public sealed class PetConfig : IPetConfig
{
    public required string _id;
    public required AssetReference<Template> _template;
    public string _petName = "";
    public string _description = "";

    public PetId Id => new(_id);
    public string PetName => _petName;
    public string Description => _description;

    public Task<IDisposableAsset<IPetVisualsTemplate>> LoadPetVisuals(CancellationToken ct) =>
        _template.LoadSceneObjectAsTask<IPetVisualsTemplate>(ct);
}
