/*
 * Shows at most one pet in the home scene and passes on to it what happens around the character.
 * SpawnMainPet replaces the pet held in _mainPet; the nested Pet then loads its visuals,
 * instantiates and equips the figure, places it and starts it. Until that load ends the pet is
 * held but has no figure, so calls that need one do nothing. Removing the pet or destroying the
 * engine cancels the load, destroys the figure and releases the asset.
 */
namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;

/// <inheritdoc cref="IPetsEngine"/>
public sealed class PetsEngine : Component, IPetsEngine
{
    /// <summary>Where one can walk in the home.</summary>
    public required WalkGround _navMesh;

    /// <summary>For a pet whose player has no place yet.</summary>
    public required Transform _petSpawnLocation;
    public required Template _petAppearEffect, _petDestroyEffect;

    /// <summary>Gives a pet's figure what makes it live in the home: in screens it is only looked at.</summary>
    public required Action<SceneObject, IPetConfig> _equip;

    /// <summary>
    /// Set as soon as loading starts, so it can hold a pet that has no figure yet.
    /// </summary>
    private Option<Pet> _mainPet;

    public void SpawnMainPet(IPetConfig petConfig, Option<Vector3> position)
    {
        RemoveMainPet();
        var pet = new Pet(petConfig, _equip, DestroyToken);
        _mainPet = new(pet);
        // Without a character position the pet starts at the spawn location.
        var place = position.GetOrElse(_petSpawnLocation.Position);
        pet.Spawn(place, Transform);
        // Plays at once, without waiting for the figure to load.
        _petAppearEffect.Create(place, Quaternion.Identity, Object);
    }

    public void RemoveMainPet()
    {
        foreach (var pet in _mainPet)
        {
            // Has to come before Destroy, which drops the figure and with it the position. A pet
            // that is still loading has no position and leaves without an effect.
            foreach (var place in pet.GetCurrentPosition()) _petDestroyEffect.Create(place, Quaternion.Identity, Object);
            pet.Destroy();
        }

        _mainPet = default;
    }

    public void UpdateNavMesh() => _navMesh.Build();

    public void CheckForCharacterPointsNearby(ICharacterInterActionPoint referencePoint)
    {
        foreach (var pet in _mainPet) pet.CheckForCharacterPointsNearby(referencePoint);
    }

    public void LeaveCharacterPoints()
    {
        foreach (var pet in _mainPet) pet.LeavePlayerPoint();
    }

    public Option<Vector3> GetCurrentPetPosition() => _mainPet.FlatMap(static pet => pet.GetCurrentPosition());

    /// <summary>The figure goes with the scene; what it was loaded from has to be given back.</summary>
    protected override void OnDestroyed()
    {
        // Unlike RemoveMainPet, no effect is created here, as the engine itself is going.
        foreach (var pet in _mainPet) pet.Destroy();
        _mainPet = default;
    }

    /// <summary>One pet from its loading to its leaving.</summary>
    private sealed class Pet(IPetConfig petConfig, Action<SceneObject, IPetConfig> equip, CancellationToken ct) : IDisposable
    {
        /// <summary>
        /// Linked to the engine's destroy token, so the load ends with the scene as well as with
        /// the removal of this pet.
        /// </summary>
        private readonly CancellationTokenSource _cts = CancellationTokenSource.CreateLinkedTokenSource(ct);
        private Option<IDisposableAsset<IPetVisualsTemplate>> _loadedPetTemplateAsset;
        private Option<IPetVisuals> _instance;

        /// <summary>
        /// Empty while the visuals load, after the figure has been destroyed, or when it has no
        /// behaviour for the home. Calls to the figure go through here, so they need no checks of
        /// their own.
        /// </summary>
        private Option<IPetVisualsForHome> VisualsForHome =>
            _instance.FlatMap(static instance => instance.IsAlive() && instance is IPetVisualsForHome forHome
                ? new Option<IPetVisualsForHome>(forHome) : default);

        public void Spawn(Vector3 position, Transform parent) => Load(position, parent, _cts.Token).Forget();

        public Option<Vector3> GetCurrentPosition() => VisualsForHome.Map(static pet => pet.GetCurrentPosition());

        public void LeavePlayerPoint()
        {
            foreach (var pet in VisualsForHome) pet.LeavePlayerPoint();
        }

        public void CheckForCharacterPointsNearby(ICharacterInterActionPoint referencePoint)
        {
            foreach (var pet in VisualsForHome) pet.CheckForCharacterPointsNearby(referencePoint);
        }

        public void Destroy()
        {
            // Destroy may run only once per pet, since cancelling a disposed source throws; the
            // engine empties _mainPet right after the call.
            _cts.Cancel();
            _cts.Dispose();
            foreach (var instance in _instance)
                if (instance.IsAlive()) instance.Destroy();
            _instance = default;
            // Released after the figure, which was made from this asset.
            foreach (var asset in _loadedPetTemplateAsset) asset.Dispose();
            _loadedPetTemplateAsset = default;
        }

        void IDisposable.Dispose() => Destroy();

        private async Task Load(Vector3 position, Transform parent, CancellationToken ct)
        {
            var asset = await petConfig.LoadPetVisuals(ct);
            // Stored before anything is instantiated, so that Destroy can release the asset even
            // if it holds no template.
            _loadedPetTemplateAsset = new(asset);
            foreach (var template in asset.Asset) _instance = new(Settle(template.Instantiate(parent)));
            foreach (var pet in VisualsForHome)
            {
                // The position is set before Start, so the pet begins its life at its place.
                pet.SetPositionImmediate(position);
                pet.Start();
            }
        }

        /// <summary>
        /// Picks the object that stands for the pet from now on. Equipping may add an
        /// IPetVisualsForHome to the figure's object, which is then preferred; otherwise the figure
        /// itself is kept. A figure that is no Component cannot be equipped and is returned as it
        /// is.
        /// </summary>
        private IPetVisuals Settle(IPetVisuals figure)
        {
            if (figure is not Component { Object: var pet }) return figure;
            equip(pet, petConfig);
            return pet.Get<IPetVisualsForHome>() ?? figure;
        }
    }
}
