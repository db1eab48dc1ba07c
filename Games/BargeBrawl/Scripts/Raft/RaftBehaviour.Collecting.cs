/*
 * Puts collected resources to use on the raft. CollectResource does not ask CanCollectResource
 * itself, so its caller has to; metal or a person that finds no piece is passed over silently.
 * Wood fills one construction at a time, which turns into a piece after a short delay, while metal
 * and people go onto pieces that already exist. Each change of the people aboard is counted anew,
 * and that count sets the speed.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Utils;

// What it collects: wood becomes pieces, metal becomes cannons, people row.
public sealed partial class RaftBehaviour
{
    private const int WOOD_PER_PIECE = 5;
    private const float CONSTRUCTION_DELAY = 0.6f;

    /// <summary>
    /// Wood needs no free piece, because a construction is opened on demand. Metal also fits onto a
    /// cannon already begun, although that piece counts as occupied.
    /// </summary>
    public bool CanCollectResource(IResource resource) => _isPlayerRaft && !resource.IsCollected && resource.Type switch
    {
        ResourceType.Wood => true,
        ResourceType.Metal => _raftPieces.Exists(static piece => piece.IsCannonConstruction || !piece.IsOccupied),
        ResourceType.Character => _raftPieces.Exists(static piece => !piece.IsOccupied),
        _ => false,
    };

    public void CollectResource(IResource resource)
    {
        switch (resource.Type)
        {
            case ResourceType.Wood: GetWood(resource); break;
            case ResourceType.Metal: GetMetal(resource); break;
            case ResourceType.Character: GetCharacter(resource); break;
        }
    }

    public bool DeliverCharacterToHome()
    {
        var piece = _raftPieces.Find(piece => piece.CurrentCharacter.Exists(person => !IsMainCharacter(person)));
        if (piece == null) return false;
        // The option holds one island or none, so this runs at most once. Without an island the
        // person keeps the seat and the answer is false.
        foreach (var island in _currentHomeIsland)
        {
            foreach (var person in piece.CurrentCharacter)
                if (person is ICharacterResource character) character.JumpToIsland(island);
            piece.RemoveCharacter();
            UpdateCurrentNonMainCharacterCount();
            return true;
        }

        return false;
    }

    private static bool IsMainCharacter(IResource resource) => resource is ICharacterResource { IsMainCharacter: true };

    private void GetWood(IResource resource)
    {
        var construction = _currentRaftPieceConstruction;
        if (construction == null) construction = _currentRaftPieceConstruction = CreateRaftPieceConstruction();
        construction.AddWood(resource);
        if (construction.WoodCount < WOOD_PER_PIECE) return;
        // The fifth wood reserves the cell before the construction is let go. A sixth may arrive
        // during the delay, and its new construction must find this cell taken.
        _upcomingRaftPieceCoordinates.Add(construction.Coordinates);
        CompleteConstruction(construction, DestroyToken).Forget();
        _currentRaftPieceConstruction = null;
    }

    private RaftPieceConstruction CreateRaftPieceConstruction()
    {
        var construction = _raftPieceConstructionTemplate.Create(Object);
        var coordinates = GetRecommendedConstructionCoordinates();
        construction.Setup(coordinates, GetRecommendedRaftPieceRotationForCoordinates(coordinates));
        return construction;
    }

    private async Task CompleteConstruction(RaftPieceConstruction construction, CancellationToken ct)
    {
        await Wait.Seconds(CONSTRUCTION_DELAY, ct);
        AddRaftPiece(construction.Coordinates, construction.Rotation);
        construction.Object.Destroy();
        // Released only after the piece stands there, so that the cell counts as taken at every
        // moment. Until this line it is listed twice, which does not matter to a search for taken
        // cells.
        _upcomingRaftPieceCoordinates.Remove(construction.Coordinates);
    }

    private void GetMetal(IResource resource)
    {
        // A cannon already begun gets the metal first; only without one does the closest free
        // piece start another.
        var piece = _raftPieces.Find(static piece => piece.IsCannonConstruction);
        if (piece == null)
        {
            piece = GetClosestUnoccupiedPiece(resource);
            if (piece == null) return;
            // Occupied from the first metal on, so that nobody is seated on a half-built cannon.
            piece.IsOccupied = piece.IsCannonConstruction = true;
        }

        piece.AddMetal(resource);
    }

    private void GetCharacter(IResource resource)
    {
        var piece = GetClosestUnoccupiedPiece(resource);
        if (piece == null) return;
        piece.AddCharacter(resource);
        UpdateCurrentNonMainCharacterCount();
    }

    private RaftPiece? GetClosestUnoccupiedPiece(IResource resource)
    {
        RaftPiece? closest = null;
        float least = float.MaxValue;
        foreach (var piece in _raftPieces)
        {
            // On equal distances the piece added earlier stays the choice, since only a smaller
            // distance replaces it. With all pieces occupied the result is null.
            if (piece.IsOccupied || piece.GetSquaredDistanceToResource(resource) is var distance && distance >= least) continue;
            (closest, least) = (piece, distance);
        }

        return closest;
    }

    /// <summary>
    /// Has to follow each change of seats or pieces, because the speed depends on this count.
    /// </summary>
    private void UpdateCurrentNonMainCharacterCount()
    {
        _currentNonMainCharacterCount.Value =
            _raftPieces.Count(static piece => piece.CurrentCharacter.Exists(static person => !IsMainCharacter(person)));
        UpdateRaftSpeed();
    }

    /// <summary>
    /// Reckoned from the original speed, so that repeated calls do not add up. A speed of 2 with 5
    /// percent and 3 rowers gives 2 * (1 + 15 / 100) = 2.3.
    /// </summary>
    private void UpdateRaftSpeed() =>
        _moveSpeed = _originalMoveSpeed * (1 + _moveSpeedIncresePercentagePerCharacter * _currentNonMainCharacterCount.Value / 100);
}
