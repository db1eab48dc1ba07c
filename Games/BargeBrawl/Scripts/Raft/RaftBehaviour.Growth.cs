/*
 * Lays pieces on a grid of cells and picks the cell and rotation of the next one. Presets and
 * finished constructions both go through AddRaftPiece, which ties the piece's events to the raft
 * and reports the new extent. Cells reserved by finished constructions count as taken and as
 * neighbours, just like those of real pieces.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using R3;

// How it grows: where the next piece goes, and which way it faces.
public sealed partial class RaftBehaviour
{
    /// <summary>More than any raft can fill.</summary>
    private const int MAX_LAYERS = 1000;

    /// <summary>
    /// Each rotation is the angle of its way in degrees, from +Y towards +X.
    /// </summary>
    private static readonly (Vector2Int Way, float Rotation)[] Neighbours = [(new(-1, 0), -90), (new(1, 0), 90), (new(0, -1), 180), (new(0, 1), 0)];

    public void ConstructPresetRaft(int size, IReadOnlyList<int> cannonIndexes, IReadOnlyList<(IResource Character, int PieceIndex)> characters)
    {
        int index = 0;
        // The index counts cells in layout order, so cannon or character indexes of size or more
        // match nothing and are left out.
        foreach (var coordinates in RaftLayoutHelper.GetRaftLayoutPositions(MAX_LAYERS).Take(size))
        {
            var piece = AddRaftPiece(coordinates, GetRecommendedRaftPieceRotationForCoordinates(coordinates));
            if (cannonIndexes.Contains(index)) piece.AddCannon();
            foreach (var (character, pieceIndex) in characters)
            {
                if (pieceIndex != index) continue;
                piece.AddCharacter(character);
                UpdateCurrentNonMainCharacterCount();
            }

            index++;
        }
    }

    public RaftPiece AddRaftPiece(Vector2Int coordinates, float rotation)
    {
        var piece = _raftPieceTemplate.Create(Object);
        piece.Transform.Angles = new(0, rotation, 0);
        piece.Coordinates = coordinates;
        piece.Raft = this;
        // Must come before the subscription to the home island below, which calls back at once
        // with the current value and searches this list.
        _raftPieces.Add(piece);
        _createEffect.Create(piece.Object);
        piece.PlayCreateEffect();
        piece.ProjectileCollision += OnProjectileCollision;
        piece.CollisionDetector.ResourceDetected += resource =>
        {
            // Looked up at each collision, so a callback given after the piece was made is still
            // used.
            foreach (var collide in _onResourceCollision) collide(resource);
        };
        piece.CollisionDetector.CurrentHomeIsland.Subscribe(OnRaftPieceHomeCollisionChanged).RegisterTo(DestroyToken);
        SendRaftPieceCountUpdatedEvent();
        UpdateCurrentNonMainCharacterCount();
        return piece;
    }

    /// <summary>Pieces that only meet at a corner are no neighbours.</summary>
    public bool HasNeighborAtCoordinate(Vector2Int coordinates)
    {
        foreach (var taken in GetCurrentAndUpcomingPieceCoordinates())
            if (Math.Abs(taken.X - coordinates.X) + Math.Abs(taken.Y - coordinates.Y) == 1) return true;
        return false;
    }

    public IEnumerable<Vector2Int> GetCurrentAndUpcomingPieceCoordinates() =>
        _raftPieces.Select(static piece => piece.Coordinates).Concat(_upcomingRaftPieceCoordinates);

    public Vector2Int GetRecommendedConstructionCoordinates()
    {
        // The first piece has nothing to lie beside, so it goes to the middle.
        if (_raftPieces.Count == 0) return default;
        HashSet<Vector2Int> taken = [.. GetCurrentAndUpcomingPieceCoordinates()];
        foreach (var coordinates in RaftLayoutHelper.GetRaftLayoutPositions(MAX_LAYERS))
            if (!taken.Contains(coordinates) && HasNeighborAtCoordinate(coordinates)) return coordinates;
        return default;
    }

    public float GetRecommendedRaftPieceRotationForCoordinates(Vector2Int coordinates)
    {
        // The neighbour added earliest decides, not the order of the ways. Cell (1, 0) beside a
        // piece at (0, 0) gets -90; a cell without neighbours gets 0.
        foreach (var taken in GetCurrentAndUpcomingPieceCoordinates())
            foreach (var (way, rotation) in Neighbours)
                if (taken == new Vector2Int(coordinates.X + way.X, coordinates.Y + way.Y)) return rotation;
        return 0;
    }

    private void SendRaftPieceCountUpdatedEvent()
    {
        int left = 0, right = 0, near = 0, far = 0;
        for (int i = 0; i < _raftPieces.Count; i++)
        {
            // The first piece sets all four bounds, because a damaged raft may no longer reach
            // cell 0. The result is a span, not a count: three pieces in a row give 2 and 0, one
            // piece or none gives 0 and 0.
            var (x, y) = (_raftPieces[i].Coordinates.X, _raftPieces[i].Coordinates.Y);
            (left, right) = i == 0 ? (x, x) : (Math.Min(left, x), Math.Max(right, x));
            (near, far) = i == 0 ? (y, y) : (Math.Min(near, y), Math.Max(far, y));
        }

        RaftPieceExpansionUpdated?.Invoke(right - left, far - near);
    }
}
