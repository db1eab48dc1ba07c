/*
 * Builds the pet events and sends them unforced; the two that concern a pet carry its id as a
 * dimension.
 */
namespace Quandrel.Application.Pets.Analytics;

using Quandrel.Application.Analytics;
using Quandrel.Utils;

/// <inheritdoc/>
public sealed class PetsAnalyticsController(IAnalyticsController analyticsController) : IPetsAnalyticsController
{
    private const string INVALID_ID = "<invalid-id>", NO_PET = "<no-pet>";

    public void SendPetsUnlocked() => analyticsController.SendEvent(new("pets_unlocked"), forced: false);

    public void SendPetAdded(PetId petId) => Send("pet_added", Text(petId));

    /// <summary>
    /// No pet chosen gives NO_PET, while a chosen id without a text goes through Text and gives
    /// INVALID_ID.
    /// </summary>
    public void SendPrimaryPetSelected(Option<PetId> petId) => Send("pet_primary_selected", petId.Match(Text, static () => NO_PET));

    private static string Text(PetId petId) => petId.Value.GetOrElse(INVALID_ID);

    private void Send(string name, string id) => analyticsController.SendEvent(new(name, [AnalyticsParameters.Dimensions.Id(id)]), forced: false);
}
