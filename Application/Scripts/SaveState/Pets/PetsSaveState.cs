/*
 * Stores the pets as plain text in public fields for the serializer, and turns each text into a
 * PetId when it is read through the interface.
 */
namespace Quandrel.Application.SaveState.Pets;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.Pets;
using Quandrel.Utils;

/// <summary>The pets that the player owns.</summary>
public sealed class PetsSaveState : IPetsSaveState
{
    public bool IsUnlocked;
    public List<string>? UnlockedPets;
    public string? CurrentPrimaryPet;
    public List<string>? NewPets;
    /// <summary>
    /// Collects JSON members that have no field here, so that the next write puts them back instead
    /// of losing them.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    bool IPetsSaveState.IsUnlocked => IsUnlocked;
    IEnumerable<PetId> IPetsSaveState.UnlockedPets => UnlockedPets.View(static id => new PetId(id));
    Option<PetId> IPetsSaveState.CurrentPrimaryPet => CurrentPrimaryPet.ToOption().Map(static id => new PetId(id));
    IEnumerable<PetId> IPetsSaveState.NewPets => NewPets.View(static id => new PetId(id));
}
