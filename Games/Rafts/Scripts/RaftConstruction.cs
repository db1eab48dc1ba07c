namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A block under way: it needs a part for each of its slots.</summary>
public sealed class RaftConstruction : Component
{
    private const float JUMP_HEIGHT = 2.5f, JUMP_SECONDS = .6f, PUNCH_SECONDS = .3f;

    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    public required Template _buildPieceEffect;

    /// <summary>Hidden until the first part has landed.</summary>
    public required SceneObject _model;
    public required List<Transform> ConstructionSlots;

    private int _currentSlotIndex, _completedSlotIndex;
    private Raft _myRaft = null!;

    /// <summary>The slot of the raft that the block will take.</summary>
    public int Index { get; private set; }

    public void SetUp(Raft myRaft, int index) => (_myRaft, Index) = (myRaft, index);

    public bool CanBeFilled() => _currentSlotIndex < ConstructionSlots.Count;

    /// <summary>A part leaps to its slot, and the last one that lands makes it a block.</summary>
    public void AddPart(RaftPart part)
    {
        if (!CanBeFilled()) return;
        part.Pickup();
        part.Object.SetParent(Object);      // what is built is given up now and then, and its parts with it
        var (model, slot) = (part.Model, ConstructionSlots[_currentSlotIndex]);
        model.Object.SetParent(slot.Object);
        part.ModelRotator.TweenLocalRotate(Vector3.Zero, .5f);
        model.TweenRotate(slot.Rotation, .3f);
        model.TweenScale(Transform.LocalScale.X, .5f);
        _currentSlotIndex++;
        model.TweenLocalJump(Vector3.Zero, JUMP_HEIGHT, JUMP_SECONDS).OnComplete(() => Land(part));
    }

    private void Land(RaftPart part)
    {
        _buildPieceEffect.Create(part.Model.Position, part.Model.Rotation, part.Model.Object);
        if (!_model.ActiveSelf)
        {
            _model.SetActive(true);
            _model.Transform.TweenPunchScale(Punch, PUNCH_SECONDS, 1, .2f);
        }

        part.Model.TweenPunchScale(Punch, PUNCH_SECONDS, 1, .2f).OnComplete(() =>
        {
            part.Object.Destroy();
            if (++_completedSlotIndex == ConstructionSlots.Count) _myRaft.CostructionComplete(this);
        });
    }
}
