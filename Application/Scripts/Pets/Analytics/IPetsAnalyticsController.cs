namespace Quandrel.Application.Pets.Analytics;

using Quandrel.Utils;

/// <summary>Reports what players do with pets.</summary>
public interface IPetsAnalyticsController
{
    void SendPetsUnlocked();

    void SendPetAdded(PetId petId);

    void SendPrimaryPetSelected(Option<PetId> petId);
}
