namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Village;

/// <summary>
/// Some blocks that float together. The player steers one raft, others steer themselves; one that does neither is adrift, and takes nobody on
/// board after its first second.
/// </summary>
public sealed partial class Raft : Component, ICollisionEnter
{
    private const float NEUTRAL_PICKUP_SECONDS = 1;

    public bool PlayerRaft;
    public int _premadeBlocks = 1;
    public required Template<RaftBlock> _raftBlockTemplate;
    public required Template<RaftConstruction> _raftConstructionTemplate;

    /// <summary>What a full stack of resources turns into.</summary>
    public required Template<Cannon> _cannonTemplate;
    public float _cannonChargeTime = 3;

    /// <summary>Where blocks can be laid, in the order in which they are.</summary>
    public required List<Transform> _blockSlots;
    public required CellGrid _grid;
    public required Template _createEffect;
    public required Template _landingEffect;
    public required Body _rigidbody;
    public float _moveSpeed = 5;
    public required Template<ResourceArray> _resourceArrayTemplate;

    /// <summary>Others that are nearer are aimed at.</summary>
    public float _attackDistance = 10;
    public required Template _transformEffect;
    public required Label _nameText;
    public string _name = "";

    /// <summary>Of its crew.</summary>
    public Rgba MyColor = Rgba.White;

    /// <summary>The cannons aim a unit to the side.</summary>
    public bool MissAim;

    /// <summary>It steers itself.</summary>
    public bool NPC;

    /// <summary>What lies exactly here is left alone.</summary>
    public Vector3 _unreachableDestination;

    /// <summary>Where those that steer themselves are at home, and how far they go from there.</summary>
    public Vector3 _origin = new(0, 0, 20);
    public float _maxWanderDistance = 20;

    /// <summary>The block in the middle cannot be broken, nor one that carries a cannon.</summary>
    public bool ProtectCenter;
    public bool ProtectCannons;

    private readonly List<RaftBlock> _raftBlocks = [];
    private readonly List<RaftCharacter> _characters = [];
    private List<Cannon> _cannons = [];
    private List<Raft> _otherRafts = [];
    private ResourceArray? _currentResourceArray;
    private RaftConstruction? _currentConstruction;
    private int _currentIndex;
    private bool _busy, _cannonsBusy, _cannotPickup, _moving, _gotTarget, _stuck;

    /// <summary>It has sunk.</summary>
    public bool Dead { get; private set; }

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<RaftBlock> Blocks => _raftBlocks;

    /// <summary>Who has taken his seat; the first one never leaves for an island.</summary>
    public IReadOnlyList<RaftCharacter> Crew => _characters;

    public IReadOnlyList<Cannon> Cannons => _cannons;

    /// <summary>The block that is being built.</summary>
    public RaftConstruction? Construction => _currentConstruction;

    /// <summary>Something has come near enough for one of its blocks to touch it.</summary>
    public void Touch(SceneObject other)
    {
        if (_cannotPickup || Dead) return;
        if (other.TryGet<RaftPart>(out var part)) TakePart(part);
        else if (other.TryGet<RaftCharacter>(out var character)) TryPickupCharacter(character);
        else if (other.TryGet<Cannon>(out var cannon) && cannon.Pickupable) TryPickupCannon(cannon, null);
        else if (other.TryGet<Resource>(out var resource))
        {
            if (HasResourceArray()) _currentResourceArray!.AddResource(resource);
            else Sink(resource.Transform, 0);
        }
        else if (other.TryGet<Island>(out var island)) TryToDepositCharacter(island);
    }

    protected override void OnStarted()
    {
        foreach (var slot in _blockSlots)
            if (slot.Object.Find("Slot Model") is var model && model != null) model.SetActive(false);
        _nameText.Text = _name;
        _cannons = [];
        _otherRafts = Scenes.FindAll<Raft>().FindAll(raft => raft != this);
        for (int i = 0; i < _premadeBlocks; i++) CreateBlock(_currentIndex, createEffect: false);
        if (!PlayerRaft && !NPC) Tweens.After(NEUTRAL_PICKUP_SECONDS, () => _cannotPickup = true).For(this);
    }

    protected override void OnUpdate()
    {
        if (Dead) return;
        if (PlayerRaft)
        {
            if (DeveloperKeys.IsPressed(Key.F)) CreateBlock(_currentIndex, createEffect: true);
            if (DeveloperKeys.IsPressed(Key.G)) MissAim = !MissAim;
            MoveByInput();
        }

        if (_cannons.Count > 0 && !_cannonsBusy) AimAtOthers();
        if (NPC && !_moving) CheckNPCMovement();
    }
}
