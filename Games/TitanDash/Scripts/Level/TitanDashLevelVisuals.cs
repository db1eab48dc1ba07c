namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>One level: its road from start to end, and all that waits there.</summary>
public sealed partial class TitanDashLevelVisuals : Component
{
    public required TitanDashLevelSectionVisuals _startSection, _endSection;
    public required VirtualCamera _fightCamera, _kickCamera, _kickFlyFollowCamera;

    /// <summary>Keeps both fighters in the picture.</summary>
    public required TargetGroup _fightCameraTargetGroup;

    private List<CollectableVisual> _collectableVisuals = [];
    private List<SizeColorGateVisual> _sizeColorGateVisuals = [];

    public VirtualCamera FightCamera => _fightCamera;
    public VirtualCamera KickCamera => _kickCamera;
    public VirtualCamera KickFlyFollowCamera => _kickFlyFollowCamera;
    public IReadOnlyList<CollectableVisual> GetAllCollectableVisuals => _collectableVisuals;
    public IReadOnlyList<SizeColorGateVisual> SizeColorGates => _sizeColorGateVisuals;
    public float EndOfRoad => _endSection.Transform.Position.Z;

    /// <summary>Lays the road and everything on it.</summary>
    public async Task ApplySectionValuesAndPositions(CancellationToken ct)
    {
        (_collectableVisuals, _sizeColorGateVisuals) =
            await TitanDashStatic.ApplySectionValuesAndPositions(Transform, _startSection, _endSection, ct);
        _scoreRoadStartingPosition = _scoreRoadStart.Position;
    }

    /// <summary>The runner starts at the world's origin, and so does the road.</summary>
    public void MoveStartToOrigin()
    {
        var place = new Vector3(0, 0, -_startSection.Transform.LocalPosition.Z);
        _scoreRoadStartingPosition += place - Transform.Position;
        Transform.Position = place;
    }

    public void Setup(Func<VirtualCamera, Transform, bool, CancellationToken, Task> scoreWallCollision, IBossCollisionCallbacks callbacks)
    {
        (_scoreWallCollision, _callbacks) = (scoreWallCollision, callbacks);
        foreach (var wall in _scoreRoadWalls) wall.Object.SetActive(false);
    }
}
