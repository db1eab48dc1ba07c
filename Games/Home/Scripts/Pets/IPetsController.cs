namespace Quandrel.Home.Pets;

using Quandrel.Application.Pets;
using Quandrel.Utils;
using R3;

/// <summary>The one pet that lives in the home, and the choice among all that the player owns.</summary>
public interface IPetsController
{
    ReadOnlyReactiveProperty<Option<PetId>> SelectedPet { get; }

    void Setup();

    Task<IEnumerable<IPetConfig>> GetAvailablePets(CancellationToken ct);

    void SelectPet(Option<PetId> petId);

    void ClearNewPets();
}
