/*
 * Keeps the pet in the home scene in step with the application's primary pet. Setup subscribes to
 * that pet and to the character's interaction point. A change of pet cancels the load in progress,
 * removes the old pet and starts a new load, whose config goes to the scene's IPetsEngine.
 * Interaction points are handed on to the same engine, and an unlocked grid section makes it
 * rebuild its walkable ground. Without an engine in the scene, these steps do nothing.
 */
namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.Application.Pets;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;
using ApplicationPets = Quandrel.Application.Pets.IPetsController;

/// <inheritdoc cref="IPetsController"/>
public sealed class PetsController : IPetsController, IDisposable, IGridController.ISectionUnlockListener
{
    private readonly ApplicationPets _applicationPetsController;
    private readonly IPlayerCharacterController _playerCharacterController;
    private readonly ISceneEnginesController _sceneEnginesController;
    private readonly IGridController _gridController;
    private readonly CancellationToken _cancellationToken;
    private readonly CompositeDisposable _disposables = [];
    /// <summary>
    /// Stays set after its load has finished, until the next change of pet or Dispose cancels and
    /// empties it.
    /// </summary>
    private Option<CancellationTokenSource> _currentPrimaryPetLoading;
    private Option<IPetsEngine> _cachedEngine;

    public PetsController(
        ApplicationPets applicationPetsController, IPlayerCharacterController playerCharacterController,
        ISceneEnginesController sceneEnginesController,
        IGridController gridController, CancellationToken cancellationToken)
    {
        _applicationPetsController = applicationPetsController;
        _playerCharacterController = playerCharacterController;
        _sceneEnginesController = sceneEnginesController;
        _gridController = gridController;
        _cancellationToken = cancellationToken;
        _gridController.RegisterSectionUnlockListener(this);
    }

    public ReadOnlyReactiveProperty<Option<PetId>> SelectedPet => _applicationPetsController.PrimaryPet;

    /// <summary>
    /// A found engine is kept; as long as none is found, each read asks the scene again.
    /// </summary>
    private Option<IPetsEngine> Engine =>
        _cachedEngine.HasValue ? _cachedEngine : _cachedEngine = _sceneEnginesController.GetEngineAtSceneRoot<IPetsEngine>();

    public void Setup()
    {
        // Subscribing delivers the current value at once, so a pet chosen earlier is already
        // loaded here.
        _applicationPetsController.PrimaryPet.Subscribe(_ => OnPrimaryPetChange()).AddTo(_disposables);
        _playerCharacterController.CurrentInteractionPoint.Subscribe(OnCurrentInteractionPointChange).AddTo(_disposables);
        foreach (var engine in _sceneEnginesController.GetEngineAtSceneRoot<IPetsEngine>()) engine.UpdateNavMesh();
    }

    public async Task<IEnumerable<IPetConfig>> GetAvailablePets(CancellationToken ct)
    {
        // ToList starts the loads together, once. Left lazy, the query would run again in the loop
        // below and start a second set of loads.
        var loads = _applicationPetsController.Pets.Select(pet => _applicationPetsController.GetPetConfig(pet.Key, ct)).ToList();
        await Wait.All(loads);
        var found = new List<IPetConfig>();
        // A pet without a config is skipped: three pets of which one has none give a list of two,
        // in the order of Pets.
        foreach (var load in loads)
            foreach (var config in load.Result) found.Add(config);
        return found;
    }

    /// <summary>
    /// Changes only the application's state; the scene follows through the subscription made in
    /// Setup. An empty option leaves the home without a pet.
    /// </summary>
    public void SelectPet(Option<PetId> petId) => _applicationPetsController.SetPrimaryPet(petId);

    public void ClearNewPets() => _applicationPetsController.ClearNewPets();

    public void StartOfSectionUnlock(IGridSectionConfig gridSectionConfig) { }

    public Task PostSectionUnlock(IGridSectionConfig gridSectionConfig, CancellationToken ct)
    {
        foreach (var engine in Engine) engine.UpdateNavMesh();
        return Task.CompletedTask;
    }

    public void Dispose()
    {
        // Subscriptions end first, so that no change of pet can start a new load after the cancel
        // below.
        _disposables.Dispose();
        CancelCurrentPrimaryPetLoading();
        _gridController.UnregisterSectionUnlockListener(this);
    }

    private void OnPrimaryPetChange()
    {
        // Taken when the choice is made, so the pet appears where the character stood then and not
        // where it is when the load ends.
        var position = _playerCharacterController.GetCharacterPosition();
        ClearCurrentPrimaryPet();
        var loading = CancellationTokenSource.CreateLinkedTokenSource(_cancellationToken);
        _currentPrimaryPetLoading = new(loading);
        LoadAndSpawnPet(position, loading.Token).Forget();
    }

    private async Task LoadAndSpawnPet(Option<Vector3> position, CancellationToken ct)
    {
        // An empty primary pet makes the loop run zero times, and the home stays empty.
        foreach (var engine in Engine)
            foreach (var id in _applicationPetsController.PrimaryPet.CurrentValue)
                foreach (var config in await _applicationPetsController.GetPetConfig(id, ct)) engine.SpawnMainPet(config, position);
    }

    private void ClearCurrentPrimaryPet()
    {
        CancelCurrentPrimaryPetLoading();
        foreach (var engine in Engine) engine.RemoveMainPet();
    }

    private void CancelCurrentPrimaryPetLoading()
    {
        foreach (var loading in _currentPrimaryPetLoading)
        {
            loading.Cancel();
            loading.Dispose();
        }

        // Emptied because cancelling a disposed source throws, and this method runs at each change
        // and again in Dispose.
        _currentPrimaryPetLoading = default;
    }

    private void OnCurrentInteractionPointChange(Option<ICharacterInterActionPoint> current)
    {
        foreach (var engine in Engine)
        {
            if (!current.HasValue) engine.LeaveCharacterPoints();
            foreach (var point in current) engine.CheckForCharacterPointsNearby(point);
        }
    }
}
