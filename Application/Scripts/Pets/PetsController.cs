/*
 * Joins the saved pet records with reactive state that other code can watch. Initialize copies the
 * owned pets and the primary pet out of the save; after that, changes go through a save command
 * first and then into the reactive fields. A subscription also passes the primary pet on to
 * PlayerSkin. Configs come from a shelf, looked up by the pet's id, that Dispose releases.
 */
namespace Quandrel.Application.Pets;

using Quandrel.AddressableResources;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Pets.Analytics;
using Quandrel.Application.Pets.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;
using Kinds = Quandrel.Art.Pets;

/// <summary>Keeps the pets in the save, and their configs for as long as the application runs.</summary>
public sealed class PetsController(
    ISaveStateController saveStateController, IPetsAnalyticsController petsAnalyticsController, IRemoteConfigController remoteConfigController)
    : IPetsController, IInitializable, IDisposable
{
    /// <summary>The label of every pet config.</summary>
    public const string PET_CONFIG_KEY = "PetConfig";

    private readonly ConfigShelf<PetConfig, IPetConfig> _cachedPetHandles = new(PET_CONFIG_KEY);
    private readonly ReactiveDictionary<PetId, bool> _ownedPets = new();
    private readonly ReactiveProperty<bool> _hasNewPets = new();
    private readonly ReactiveProperty<Option<PetId>> _primaryPet = new();

    public bool ArePetsUnlocked => saveStateController.GetCurrentState().PetsSaveState.Exists(static record => record.IsUnlocked);

    public IReadOnlyReactiveDictionary<PetId, bool> Pets => _ownedPets;

    public ReadOnlyReactiveProperty<bool> HasNewPets => _hasNewPets;

    public ReadOnlyReactiveProperty<Option<PetId>> PrimaryPet => _primaryPet;

    public void Initialize()
    {
        foreach (var record in saveStateController.GetCurrentState().PetsSaveState)
        {
            // Written directly rather than through AddPet, so that pets loaded from the save are
            // neither stored again nor reported as added.
            foreach (var pet in record.UnlockedPets) _ownedPets[pet] = false;
            _primaryPet.Value = record.CurrentPrimaryPet;
        }

        // Subscribing passes on the current value at once, so the skin gets the saved pet here and
        // later choices as they come. With no primary pet, or an id that matches no kind's name,
        // it gets the default.
        _primaryPet.Subscribe(static pet =>
            PlayerSkin.Current.Pet = Kinds.All.FirstOrDefault(kind => pet.Exists(id => id == new PetId(kind.Name))));
        RefreshNewPets();
    }

    public Task<Option<IPetConfig>> GetPetConfig(PetId petId, CancellationToken ct) => _cachedPetHandles.Get(petId.Value, ct);

    public Task<IEnumerable<IPetConfig>> GetAllPetConfigs(CancellationToken ct) => _cachedPetHandles.GetAll(ct);

    public void AddPet(PetId petId, bool isNewPet)
    {
        saveStateController.ModifyState(new UnlockPetCommand(petId, isNewPet), SerializationTime.NextFrame);
        // A pet already owned is not added or reported a second time, though the command above is
        // still issued for it.
        if (!_ownedPets.ContainsKey(petId))
        {
            _ownedPets.Add(petId, false);
            petsAnalyticsController.SendPetAdded(petId);
        }

        // Reads the save, so it has to follow ModifyState.
        RefreshNewPets();
    }

    public void SetPrimaryPet(Option<PetId> petToSetPrimary)
    {
        saveStateController.ModifyState(new SetPrimaryPetCommand(petToSetPrimary), SerializationTime.NextFrame);
        petsAnalyticsController.SendPrimaryPetSelected(petToSetPrimary);
        _primaryPet.Value = petToSetPrimary;
    }

    public void ClearNewPets()
    {
        saveStateController.ModifyState(new ClearNewPetsCommand(), SerializationTime.NextFrame);
        RefreshNewPets();
    }

    public void TryUnlockingPetsFeature()
    {
        if (ArePetsUnlocked) return;
        var answer = remoteConfigController.GetBooleanValue(RemoteConfigParameterName.ALLOW_PET_UNLOCK, suppressExceptions: false);
        // Without a remote value the feature unlocks. A stored false does not settle the matter:
        // the next call passes the check above and asks again.
        saveStateController.ModifyState(new SetPetsUnlocked(answer.GetOrElse(true)), SerializationTime.NextFrame);
        petsAnalyticsController.SendPetsUnlocked();
    }

    public void Dispose() => _cachedPetHandles.Dispose();

    private void RefreshNewPets() =>
        _hasNewPets.Value = saveStateController.GetCurrentState().PetsSaveState.Exists(static record => record.NewPets.Any());
}
