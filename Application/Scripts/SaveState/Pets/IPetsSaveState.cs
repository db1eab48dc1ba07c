/*
 * Shows the stored pets as typed ids, for reading only; the primary pet may be absent.
 */
namespace Quandrel.Application.SaveState.Pets;

using Quandrel.Application.Pets;
using Quandrel.Utils;

/// <summary>The pets that the player owns.</summary>
public interface IPetsSaveState
{
    bool IsUnlocked { get; }
    IEnumerable<PetId> UnlockedPets { get; }
    Option<PetId> CurrentPrimaryPet { get; }
    IEnumerable<PetId> NewPets { get; }
}
