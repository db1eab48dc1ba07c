namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Utils;

// What it loses: cannons, pieces, people, and at last itself.
public sealed partial class RaftBehaviour
{
    /// <summary>A free one before one that somebody has to give up, and a cannon only at last.</summary>
    private static readonly Func<RaftPiece, bool>[] SeatsByPreference =
    [
        static piece => !piece.IsOccupied, static piece => piece.CurrentCharacter.HasValue, static piece => piece.IsCannonConstruction,
        static piece => piece.HasCannon,
    ];

    private void OnProjectileCollision(RaftPiece piece, Vector3 direction)
    {
        TryHandleCharacterOnDestroyedRaftPiece(piece, direction);
        var place = new Vector2(piece.Transform.Position.X, piece.Transform.Position.Z);
        if (piece.DestroyCannon(direction)) CannonDestroyed?.Invoke(place);
        else
        {
            RaftPieceDestroyed?.Invoke(place);
            piece.Die();
            _raftPieces.Remove(piece);
        }

        UpdateCurrentNonMainCharacterCount();
        KeepConstructionBesideRaft();
        SendRaftPieceCountUpdatedEvent();
        FindHomeIsland();       // the piece that touched it may be gone, and tells nobody
        if (_raftPieces.Count == 0) DestroyRaft();
    }

    private void KeepConstructionBesideRaft()
    {
        var construction = _currentRaftPieceConstruction;
        if (construction == null || HasNeighborAtCoordinate(construction.Coordinates)) return;
        var coordinates = GetRecommendedConstructionCoordinates();
        construction.Relocate(coordinates, GetRecommendedRaftPieceRotationForCoordinates(coordinates));
    }

    /// <summary>Whoever sits there falls into the water. The player's own character hops to another seat, as long as there is one.</summary>
    private void TryHandleCharacterOnDestroyedRaftPiece(RaftPiece piece, Vector3 direction)
    {
        foreach (var person in piece.CurrentCharacter)
        {
            var seat = IsMainCharacter(person) ? FindSeatForMainCharacter(piece) : null;
            piece.RemoveCharacter();
            if (seat == null)
            {
                person.Respawn(direction);
                return;
            }

            foreach (var neighbour in seat.CurrentCharacter) neighbour.Respawn(direction);
            if (seat.DestroyCannon(direction)) CannonDestroyed?.Invoke(new(piece.Transform.Position.X, piece.Transform.Position.Z));
            if (seat.IsCannonConstruction) seat.DestroyCannonConstruction();
            seat.AddCharacter(person);
        }
    }

    private RaftPiece? FindSeatForMainCharacter(RaftPiece lost)
    {
        foreach (var suits in SeatsByPreference)
            foreach (var piece in _raftPieces)
                if (piece != lost && suits(piece)) return piece;
        return null;
    }

    private void OnRaftPieceHomeCollisionChanged(Option<IHomeIsland> island) => FindHomeIsland();

    /// <summary>The island touched first stays the one, as long as any piece touches it.</summary>
    private void FindHomeIsland()
    {
        bool isTouched = false;
        Option<IHomeIsland> first = default;
        foreach (var piece in _raftPieces)
        {
            var touched = piece.CollisionDetector.CurrentHomeIsland.CurrentValue;
            isTouched |= touched.HasValue && touched == _currentHomeIsland;
            first |= touched;
        }

        if (!isTouched) _currentHomeIsland = first;
        _isInHomeIslandZone.Value = first.HasValue;
    }

    private void DestroyRaft()
    {
        _isDestroyed = true;
        RaftDestroyed?.Invoke();
        Object.Destroy();
    }
}
