/*
 * Shows the exit while the house state says it is available, with a badge for new games in other
 * houses. Setup binds this to the state until the component is destroyed; visitor mode is read as
 * a fixed value.
 */
namespace Quandrel.GameHub.House;

using Quandrel.Application;
using Quandrel.Runtime;
using R3;

/// <summary>The way to friends, and from there back home.</summary>
public sealed class ExitZoneBehaviour : Component
{
    public required PlayerColliderTriggerBehaviour _playerTrigger;
    public required SceneObject _localVersion, _visitingVersion, _newGamesBadge;

    public ReadOnlyReactiveProperty<bool> IsPlayerInTrigger => _playerTrigger.IsPLayerInTrigger;

    public void Setup(IHouseState houseState)
    {
        houseState.IsExitZoneAvailable.Subscribe(Object.SetActive).RegisterTo(DestroyToken);
        houseState.HasNewGamesAvailableAtOtherHouses.Subscribe(_newGamesBadge.SetActive).RegisterTo(DestroyToken);
        _visitingVersion.SetActive(houseState.IsVisitorMode);
        // Any lock change recounts all rooms. At home one unlocked room is not enough, the second
        // makes the local version appear.
        foreach (var room in houseState.Rooms)
            room.IsLocked.Subscribe(_ =>
                _localVersion.SetActive(
                    !houseState.IsVisitorMode && houseState.Rooms.Count(static room => !room.IsLocked.CurrentValue) > 1)).RegisterTo(DestroyToken);
    }
}
