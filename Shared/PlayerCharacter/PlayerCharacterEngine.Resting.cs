namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>How the character finds a seat or a bed, takes it, and gets up again.</summary>
public sealed partial class PlayerCharacterEngine
{
    private const float SitDownSeconds = 0.5f, LandSeconds = 0.25f, SeatSlack = 0.05f;

    private readonly List<CharacterInterActionPoint> _interactionPoints = [];
    private readonly ReactiveProperty<Option<ICharacterInterActionPoint>> _currentInteractionPoint = new();
    private CharacterInterActionPoint? _interactionPoint;
    private CharacterInterActionPoint? _seat;
    private Vector3 _seatPlace;
    private bool _interacting;

    public Observable<Option<ICharacterInterActionPoint>> CurrentInteractionPoint => _currentInteractionPoint;

    /// <summary>Whether the character sits or lies somewhere.</summary>
    public bool IsResting => _interacting;

    /// <summary>The character touches a place to rest.</summary>
    public void AddInterActionPoint(CharacterInterActionPoint point)
    {
        if (_interacting) return;
        if (!_interactionPoints.Contains(point)) _interactionPoints.Add(point);
        if (_interactionPoint == null) Choose(point);
    }

    /// <summary>The character no longer touches it.</summary>
    public void RemoveInterActionPoint(CharacterInterActionPoint point)
    {
        if (_interactionPoints.Remove(point)) point.HideIndicator();
        if (ReferenceEquals(_interactionPoint, point)) _interactionPoint = null;
    }

    /// <summary>Takes a place that the player has asked for, unless he rests or builds.</summary>
    public bool RestAt(CharacterInterActionPoint point)
    {
        if (_interacting || _isBuilding) return false;
        InterActWith(point);
        return true;
    }

    protected override void OnUpdate()
    {
        // Triggers only tell of movement: what was taken away or switched off is found here.
        for (int i = _interactionPoints.Count - 1; i >= 0; i--)
            if (_interactionPoints[i] == null || !_interactionPoints[i].Object.IsActive) Forget(i);

        if (_interacting && IsSeatGone) LoseSeat();
        if (FindNearest() is { } nearest && !ReferenceEquals(nearest, _interactionPoint)) Choose(nearest);
    }

    /// <summary>Furniture may be carried off below whoever rests on it. That it hops on its place is nothing.</summary>
    private bool IsSeatGone =>
        _seat == null || !_seat.Object.IsActive || ((_seat.Position - _seatPlace) with { Y = 0 }).Length() > SeatSlack;

    private void Forget(int place)
    {
        if (ReferenceEquals(_interactionPoint, _interactionPoints[place])) _interactionPoint = null;
        _interactionPoints.RemoveAt(place);
    }

    private CharacterInterActionPoint? FindNearest()
    {
        CharacterInterActionPoint? nearest = null;
        float least = float.MaxValue;
        var here = _characterVisuals.Transform.Position;
        foreach (var point in _interactionPoints)
        {
            float distance = Vector3.DistanceSquared(here, point.Position);
            if (distance < least) (nearest, least) = (point, distance);
        }

        return nearest;
    }

    private void Choose(CharacterInterActionPoint point)
    {
        if (_interactionPoint != null) _interactionPoint.HideIndicator();
        _interactionPoint = point;
        point.ShowIndicator();
    }

    private void InterActWith(CharacterInterActionPoint point)
    {
        (_seat, _seatPlace) = (point, point.Position);
        _currentInteractionPoint.Value = new(point);
        _interacting = true;
        _jump?.Kill();
        Tweens.Kill(_characterVisuals);
        _characterVisuals.Transform.TweenMove(point.Position, SitDownSeconds).For(_characterVisuals);
        _characterVisuals.Transform.TweenRotate(point.Transform.Rotation, SitDownSeconds).For(_characterVisuals);
        if (point.Interaction == CharacterInterActionPoint.PlayerInteraction.LayDown) _characterVisuals.AnimStartLayingDown();
        else _characterVisuals.AnimStartSitting();
        foreach (var near in _interactionPoints) near.HideIndicator();
        _interactionPoints.Clear();
        _interactionPoint = null;
        _characterRigidbody.IsKinematic = true;
        foreach (var cameras in _cameraController) cameras.ApplyCamera(_characterFocusCamera);
    }

    /// <summary>The player who builds meanwhile keeps the view from above; the close one ends with that.</summary>
    private void LoseSeat()
    {
        _currentInteractionPoint.Value = default;
        StandUp();
        _characterRigidbody.IsKinematic = _isBuilding;
        var body = _characterVisuals.Transform;
        if (Physics.Raycast(body.Position + Vector3.UnitY, -Vector3.UnitY, out var floor, layers: _jumpLayer))
            body.TweenMoveY(floor.Point.Y, LandSeconds).Ease(Ease.OutBounce).For(_characterVisuals);
        if (!_isBuilding) ShowFromBehind();
    }

    private void StandUp()
    {
        _interacting = false;
        Tweens.Kill(_characterVisuals);         // may still be on its way to the seat
        _characterVisuals.AnimStopSitting();
        _characterVisuals.AnimStopLayingDown();
        _characterRigidbody.IsKinematic = false;
    }
}
