namespace Quandrel.Application.Pets;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The pets that the player owns.</summary>
public interface IPetsController
{
    bool ArePetsUnlocked { get; }

    /// <summary>The owned pets are the keys; the values mean nothing.</summary>
    IReadOnlyReactiveDictionary<PetId, bool> Pets { get; }

    ReadOnlyReactiveProperty<bool> HasNewPets { get; }

    ReadOnlyReactiveProperty<Option<PetId>> PrimaryPet { get; }

    Task<Option<IPetConfig>> GetPetConfig(PetId petId, CancellationToken ct);

    Task<IEnumerable<IPetConfig>> GetAllPetConfigs(CancellationToken ct);

    void AddPet(PetId petId, bool isNewPet);

    void SetPrimaryPet(Option<PetId> petToSetPrimary);

    void ClearNewPets();

    void TryUnlockingPetsFeature();
}
