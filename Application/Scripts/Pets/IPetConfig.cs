/*
 * Describes a pet by id and texts, and loads its figure separately as a disposable asset.
 */
namespace Quandrel.Application.Pets;

using Quandrel.AddressableResources;

/// <summary>What a pet is.</summary>
public interface IPetConfig
{
    PetId Id { get; }
    string PetName { get; }
    string Description { get; }

    Task<IDisposableAsset<IPetVisualsTemplate>> LoadPetVisuals(CancellationToken ct);
}
