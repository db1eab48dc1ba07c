namespace Quandrel.GameHub;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IRoomContent"/>
public sealed class RoomContent : Component, IRoomContent
{
    private const float TimeToLight = .5f;

    public required List<VisitorSeatBehaviour> _visitorSeats;
    public required SceneObject _gameOnEffect;
    public required PlayerColliderTriggerBehaviour _gameZoneTrigger;
    public required Transform _gameTooltipPosition, _goIntoGamePosition;
    public required VirtualCamera _gameFocusCamera;
    public required SceneObject _leftSideContent, _rightSideContent;
    public Material? _activeMaterial, _inactiveMaterial;

    /// <summary>Wears these looks for all of the furniture, so that its own colours stay.</summary>
    public required Coat _coat;

    /// <summary>Puts up what suits the game of the room, or the room's own things for a friend, who has chosen them.</summary>
    public required Action<Option<GameId>, bool> _furnish;

    public IEnumerable<IVisitorSeat> VisitorSeats => _visitorSeats;
    public ReadOnlyReactiveProperty<bool> IsPlayerInGameZoneTrigger => _gameZoneTrigger.IsPLayerInTrigger;
    public Vector3 GameTooltipPosition => _gameTooltipPosition.Position;
    public Vector3 GoIntoGamePosition => _goIntoGamePosition.Position;

    /// <summary>Rooms on both sides of the hallway open towards it.</summary>
    public void Setup(bool leftSide)
    {
        _leftSideContent.SetActive(leftSide);
        _rightSideContent.SetActive(!leftSide);
        Observable.CombineLatest(_visitorSeats.Select(static seat => (Observable<bool>)seat.HasVisitorSitting))
            .Subscribe(seats => _gameOnEffect.SetActive(seats.Contains(true))).RegisterTo(DestroyToken);
    }

    public IDisposable PushFocusGameCamera(ICameraController cameraController) => cameraController.PushCamera(_gameFocusCamera);

    public void Furnish(Option<GameId> game, bool isFriends) => _furnish(game, isFriends);

    public void SetActiveVisuals() => Show(_activeMaterial);

    public void SetInactiveVisuals() => Show(_inactiveMaterial);

    private void Show(Material? material)
    {
        if (material is null) return;
        _coat.KillTweens();
        _coat.TweenCover(material.Cover, TimeToLight);
    }
}
