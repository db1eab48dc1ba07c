namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Blocks, and what they are built of.</summary>
public sealed partial class Raft
{
    private const float DUNK_DEPTH = .5f, DUNK_SECONDS = .5f, DUNK_PAUSE = 1, RISE_SECONDS = 1.5f;

    /// <summary>Lays a block on a slot. What was being built is given up.</summary>
    /// <returns>None if there is no such slot.</returns>
    public RaftBlock? CreateBlock(int index, bool createEffect)
    {
        if (index >= _blockSlots.Count) return null;
        if (_currentConstruction != null)
        {
            _currentConstruction.Object.Destroy();
            _currentConstruction = null;
        }

        var block = _raftBlockTemplate.Create(Object);
        block.Coordinates = LayOn(index, block.Transform);
        block.Object.Name = $"Raft {index}";
        _raftBlocks.Add(block);
        block.Transform.TweenPunchScale(new(.3f, -.3f, .3f), .5f, 2, .5f);
        (block.MyRaft, block.Index) = (this, index);
        if (createEffect) _createEffect.Create(block.Object);
        _currentIndex = GetNextIndex();
        return block;
    }

    /// <summary>The first slot without a block; one behind the last if all have theirs.</summary>
    public int GetNextIndex()
    {
        for (int i = 0; i < _blockSlots.Count; i++)
            if (!_raftBlocks.Exists(block => block.Index == i)) return i;
        return Math.Max(_currentIndex + 1, _blockSlots.Count);
    }

    public void CreateContruction()
    {
        var construction = _raftConstructionTemplate.Create(Object);
        LayOn(_currentIndex, construction.Transform);
        construction.SetUp(this, _currentIndex);
        _currentConstruction = construction;
    }

    public void CostructionComplete(RaftConstruction construction)
    {
        construction.Object.Destroy();
        if (_currentConstruction == construction) _currentConstruction = null;
        if (!Dead) CreateBlock(construction.Index, createEffect: true);
    }

    /// <summary>There is no room: under water with it, and up again.</summary>
    /// <param name="y">Where it floats.</param>
    public static void Sink(Transform floatable, float y)
    {
        floatable.KillTweens();
        Tweens.Sequence().Append(floatable.TweenMoveY(y - DUNK_DEPTH, DUNK_SECONDS)).Wait(DUNK_PAUSE)
            .Append(floatable.TweenMoveY(y, RISE_SECONDS)).For(floatable);
    }

    private void TakePart(RaftPart part)
    {
        if (_currentConstruction == null)
        {
            _currentIndex = GetNextIndex();
            if (_currentIndex >= _blockSlots.Count) return;
            CreateContruction();
        }

        if (_currentConstruction!.CanBeFilled()) _currentConstruction.AddPart(part);
        else Sink(part.Transform, 0);
    }

    /// <summary>Places something in the cell of a slot, turned as the slot is.</summary>
    private Vector3Int LayOn(int index, Transform piece)
    {
        var cell = _grid.CellAt(_blockSlots[index].Position);
        piece.LocalPosition = _grid.LocalCentreOf(cell);
        piece.Rotation = _blockSlots[index].Rotation;
        return cell;
    }
}
