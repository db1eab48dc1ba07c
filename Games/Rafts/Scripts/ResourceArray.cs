/*
 * Stacks resources on a raft's block and hands them over to an island. Setup has to run first,
 * since AddResource puts a resource under one of the slots that it lays out. _index and _row point
 * at the next free place, so adding steps them forward and DepositRoutine, which takes the latest
 * resource off, steps them back. _resourceCount goes along with Resources and tells when the stack
 * is full, at which the raft lets go of it as its current one.
 */
namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Resources on a block, layer on layer. It fills and empties like a pile, and a full one becomes a cannon.</summary>
public sealed class ResourceArray : Component
{
    private const float STACK_JUMP = 2, STACK_SECONDS = .6f, SCALE_SECONDS = .5f, UNLOAD_SECONDS = .15f, UNLOAD_REACH = 5;
    private const int MOST_CROOKED = 5;

    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    public required Transform Model;
    public int _maxResourceCount = 27;
    public Vector2Int _slotGrid = new(3, 3);
    public required Transform _arrayParent;

    /// <summary>From slot to slot, and from layer to layer.</summary>
    public float _spacing = .24f;
    public float _resourceScale = .8f;
    public required ClipPlayer _animation;

    private List<Transform> _resourceSlots = [];
    private int _resourceCount, _index, _row;
    private Routine? _unloading;

    /// <summary>In the order in which they came.</summary>
    public List<Resource> Resources { get; private set; } = [];

    public RaftBlock MyBlock { get; set; } = null!;
    public Raft MyRaft { get; set; } = null!;

    public void Setup()
    {
        Resources = [];
        CreateSlots();
    }

    /// <summary>One layer, row by row.</summary>
    public void CreateSlots()
    {
        _resourceSlots = [];
        for (int y = 0; y < _slotGrid.Y; y++)
            for (int x = 0; x < _slotGrid.X; x++)
            {
                // Rows run towards -Z: with the default spacing, slot (2, 1) lies at (.48, 0,
                // -.24).
                var slot = new SceneObject($"Slot {x}, {y}", new Vector3(_spacing * x, 0, -_spacing * y));
                _arrayParent.Object.Add(slot);
                _resourceSlots.Add(slot.Transform);
            }
    }

    public void AddResource(Resource resource)
    {
        resource.Pickup();
        // Counted before it lands. At the 27th, three full layers by default, ArrayFull clears the
        // raft's current stack at once, so the next resource goes elsewhere while this one turns
        // into a cannon.
        if (++_resourceCount >= _maxResourceCount) MyRaft.ArrayFull(createCannon: true);
        var place = resource.Transform;
        resource.Object.SetParent(_resourceSlots[_index].Object);
        Resources.Add(resource);
        // Kept from before SetNextSlot, which may raise _row: the ninth resource lies on layer 0,
        // though _row is 1 afterwards.
        int row = _row;
        SetNextSlot();
        resource.Model.TweenLocalRotate(new Vector3(0, Dice.Range(-MOST_CROOKED, MOST_CROOKED), 0), STACK_SECONDS);
        resource.Model.TweenScale(_resourceScale, SCALE_SECONDS);
        place.TweenLocalRotate(Vector3.Zero, STACK_SECONDS);
        place.TweenLocalJump(new(0, _spacing * row, 0), STACK_JUMP, STACK_SECONDS)
            .OnComplete(() => place.TweenPunchScale(Punch, .3f, 1, .2f));
    }

    public void SetNextSlot()
    {
        if (++_index < _resourceSlots.Count) return;
        _index = 0;
        _row++;
    }

    /// <summary>
    /// Undoes SetNextSlot, and needs something stacked. With nine slots and the tenth place next
    /// (_index 0, _row 1), it goes back to _index 8, _row 0.
    /// </summary>
    public void SetPreviousSlot()
    {
        if (_index == 0)
        {
            _row--;
            _index = _resourceSlots.Count;
        }

        _index--;
    }

    public void TransformAnimation() => _animation.Play();

    /// <summary>Unloads onto an island, unless it does so already.</summary>
    public void DepostiResource(Island island)
    {
        _unloading ??= new(this);
        if (!_unloading.IsRunning) _unloading.Start(ct => DepositRoutine(island, ct));
    }

    /// <summary>The latest first, for as long as the island is near and wants more.</summary>
    private async Task DepositRoutine(Island island, CancellationToken ct)
    {
        while (Resources.Count > 0)
        {
            if (!island.CanTakeResources() || Vector3.Distance(MyRaft.Transform.Position, island.Transform.Position) > UNLOAD_REACH)
            {
                Log.Info("Cant deposit");
                return;
            }

            var resource = Resources[^1];
            Resources.RemoveAt(Resources.Count - 1);
            _resourceCount--;
            // Called at take-off, while DepositResource follows on landing .6 seconds later; one
            // leaves every .15 seconds, so several can be in the air at once.
            island.AddIncoming();
            SetPreviousSlot();
            // It may still be leaping onto the stack, and two tweens would pull at it.
            resource.Transform.KillTweens();
            resource.Object.SetParent(island.Object);
            resource.Transform.TweenJump(island.GetDepositPoint().Position, STACK_JUMP, STACK_SECONDS).OnComplete(() =>
            {
                resource.Object.Destroy();
                island.DepositResource(this);
            });
            await Wait.Seconds(UNLOAD_SECONDS, ct);
        }
    }
}
