namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>
/// A raft of square pieces around its first one. Its other files: how it grows, what it collects, what it loses, how it moves, how it gets off land.
/// </summary>
public sealed partial class RaftBehaviour : Component, IRaft
{
    public float _moveSpeed = 1;

    /// <summary>Percent of its own speed that each rower adds.</summary>
    public float _moveSpeedIncresePercentagePerCharacter = 5;

    /// <summary>What the camera follows.</summary>
    public required Transform _cameraTarget;

    /// <summary>How far and how fast the camera leans towards what the cannons aim at.</summary>
    public float _cameraOffsetDistance = 3, _cameraOffsetChangeDamping = 1, _cameraOffsetChangeMaxSpeed = 5;

    public required Material _characterMaterial;
    public required Material[] _characterMaterials;
    public required Body _rigidbody;
    public required Template<RaftPiece> _raftPieceTemplate;
    public required Template<RaftPieceConstruction> _raftPieceConstructionTemplate;

    /// <summary>Shown on every new piece.</summary>
    public required Template _createEffect;

    public required WaypointGuideTarget _waypointGuideTarget;

    /// <summary>So far the player has to move after a touch until it is forgotten.</summary>
    public float _touchResetThreshold = 1.5f;

    /// <summary>In the order in which they were added, which decides wherever several would do.</summary>
    private readonly List<RaftPiece> _raftPieces = [];

    /// <summary>Of constructions that are finished, but not yet pieces.</summary>
    private readonly List<Vector2Int> _upcomingRaftPieceCoordinates = [];

    private readonly ReactiveProperty<bool> _isInHomeIslandZone = new(false), _isTouchingPlayer = new(false);
    private readonly ReactiveProperty<int> _currentNonMainCharacterCount = new(0);
    private Option<Action<IResource>> _onResourceCollision;
    private RaftPieceConstruction? _currentRaftPieceConstruction;
    private Option<IHomeIsland> _currentHomeIsland;
    private float _originalMoveSpeed, _cannonChargeTime = 1;
    private bool _isPlayerRaft, _isDestroyed;

    public event Action? RaftDestroyed;
    public event Action<Vector2>? RaftPieceDestroyed;
    public event Action<Vector2>? CannonDestroyed;
    public event RaftPieceExpansionUpdatedDelegate? RaftPieceExpansionUpdated;

    public Vector2 Position => new(Transform.Position.X, Transform.Position.Z);
    public int CannonCount => _raftPieces.Count(static piece => piece.HasCannon);
    public int CurrentSize => _raftPieces.Count;
    public IReadOnlyList<RaftPiece> Pieces => _raftPieces;
    public ReadOnlyReactiveProperty<bool> IsInHomeIslandZone => _isInHomeIslandZone;
    public ReadOnlyReactiveProperty<bool> IsTouchingPlayer => _isTouchingPlayer;
    public ReadOnlyReactiveProperty<int> CurrentNonMainCharacterCount => _currentNonMainCharacterCount;
    public IWaypointGuideTarget WaypointGuideTarget => _waypointGuideTarget;
    public Material CharacterMaterial => _characterMaterial;

    /// <summary>From the moment in which its last piece goes.</summary>
    bool IRaft.IsDestroyed => _isDestroyed || IsDestroyed;

    public float RaftSpeed
    {
        set => _moveSpeed = _originalMoveSpeed = value;
    }

    public float CannonChargeTime
    {
        get => _cannonChargeTime;
        set => _cannonChargeTime = value;
    }

    public bool IsPlayerRaft
    {
        get => _isPlayerRaft;
        set => _isPlayerRaft = value;
    }

    public IEnumerable<ICannonTargetable> CurrentPrimaryTargetsOfAllCannons =>
        _raftPieces.Select(static piece => piece.CurrentCannonTargetInReach).ExtractValues();

    /// <summary>Once, right after it was made.</summary>
    public void Setup(Action<IResource> onResourceCollision)
    {
        _onResourceCollision = onResourceCollision.ToOption();
        _originalMoveSpeed = _moveSpeed;
    }

    public void SetCharacterMaterialFromList(int index) => _characterMaterial = _characterMaterials[index % _characterMaterials.Length];

    public void NotifyCannonsToCheckForSecondaryTarget()
    {
        foreach (var piece in _raftPieces) piece.NotifyCannonToCheckForSecondaryTarget();
    }

    public void AttachToCameraAsFollowTarget(VirtualCamera camera) => camera.Follow = _cameraTarget;
}
