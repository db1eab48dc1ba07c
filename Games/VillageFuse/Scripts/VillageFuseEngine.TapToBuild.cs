namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The island of the beginning: a tap takes a piece from the supply, and where it lands a house stands.</summary>
public sealed partial class VillageFuseEngine
{
    private const float SUPPLY_SECONDS = .5f, BUILD_JUMP = 2, BUILD_SECONDS = .2f;

    private static readonly Vector3 AppearAbove = new(0, 3, 0);

    /// <summary>A tap on a house builds on top of its column.</summary>
    public bool _tapsHitBlocks;
    public Template<VillageFuseBlock>? _houseBlockTemplate;
    public Transform[] _materialSlots = [];

    /// <summary>One piece of the supply; it brings a child "Particle Smoke Trail".</summary>
    public Template? _materialTemplate;
    public int _materialSlotHeight = 2;
    public float _materialSlotOffset = .5f;
    public Curve _materialFlyCurve = new((0, 0), (1, 1));

    /// <summary>Raised at the start when the player has a board already.</summary>
    public event Action? SavedBoardFound;

    private List<SceneObject> _topBuildingMaterials = [], _bottomBuildingMaterials = [];
    private bool _preventTapToBuild;
    private Vector3Int _placementCoordinates;

    /// <summary>How many houses stand.</summary>
    public int HouseCount => Blocks.Count(static block => block.House != null && block.Object.IsActive);

    public void CreateBuildingMaterialsToSlots()
    {
        foreach (var slot in _materialSlots)
            for (int layer = 0; layer < _materialSlotHeight; layer++)
                (layer == _materialSlotHeight - 1 ? _topBuildingMaterials : _bottomBuildingMaterials)
                    .Add(AddMaterial(slot, _materialSlotOffset * layer));
    }

    /// <summary>Takes a piece from the top of the supply; below it the next layer rises.</summary>
    public SceneObject? DepositBuildingMaterial(Vector3 depositPoint)
    {
        if (_topBuildingMaterials.Count == 0) return null;
        var piece = _topBuildingMaterials[0];
        _topBuildingMaterials.RemoveAt(0);
        _disappearEffectSmall.Create(piece.Transform.Position, Quaternion.Identity, Object);
        if (_topBuildingMaterials.Count > 0 || _bottomBuildingMaterials.Count == 0) return piece;
        (_topBuildingMaterials, _bottomBuildingMaterials) = (_bottomBuildingMaterials, []);
        foreach (var risen in _topBuildingMaterials)
            risen.Transform.TweenLocalMoveY(risen.Transform.LocalPosition.Y + _materialSlotOffset, SUPPLY_SECONDS);
        foreach (var slot in _materialSlots)
        {
            var next = AddMaterial(slot, -_materialSlotOffset);
            next.Transform.TweenLocalMoveY(0, SUPPLY_SECONDS);
            _bottomBuildingMaterials.Add(next);
        }

        return piece;
    }

    private SceneObject AddMaterial(Transform slot, float height)
    {
        var piece = _materialTemplate!.Create(slot.Object);
        piece.Transform.LocalPosition = new(0, height, 0);
        piece.Transform.LocalAngles = new(Dice.Next(4) - 2, Dice.Next(6) - 3, Dice.Next(4) - 2);
        return piece;
    }

    private void BeginTapToBuild()
    {
        if (!_preventTapToBuild) Show(_cursor, true);
    }

    private void AimTapToBuild()
    {
        _placementCoordinates = _tapsHitBlocks && GetBlockUnderCursor() is { } block
            ? GetTopmostBlock(block.Coordinates)!.Coordinates + Up
            : GetPlacementCoordinates(false);
        if (_character1 != null && _character1.MyBlock!.Coordinates is var seat && seat with { Y = _placementCoordinates.Y } == _placementCoordinates)
            _placementCoordinates = GetFreeVerticalPosition(new(seat.X, 0, seat.Z + 1));     // not over her head
        if (_cursor != null) _cursor.Transform.Position = PlaceOf(_placementCoordinates);
    }

    private void EndTapToBuild()
    {
        Show(_cursor, false);
        if (_preventTapToBuild) return;
        var cell = _placementCoordinates;
        var appear = PlaceOf(cell) + AppearAbove;
        if (DepositBuildingMaterial(appear) is not { } piece) return;
        var smoke = piece.Find("Particle Smoke Trail");
        if (smoke != null) smoke.SetActive(true);
        piece.SetParent(Object);
        piece.Transform.KillTweens();
        piece.Transform.TweenJump(appear, BUILD_JUMP, BUILD_SECONDS).Ease(_materialFlyCurve).OnComplete(() =>
        {
            if (smoke != null) smoke.SetParent(Object);
            piece.Destroy();
            cell = GetFreeVerticalPosition(cell);       // two quick taps on one place build one above the other
            Tell(BoardMoment.Built, CreateNewBlock(_houseBlockTemplate!, appear, cell, 0));
            Spawn(cell.Y != 0 ? _housePlacementEffect : _waterSplashEffect, cell);
        });
    }
}
