namespace Quandrel.Rafts;

using Quandrel.Runtime;

/// <summary>Stacks of resources, and the cannons that they turn into.</summary>
public sealed partial class Raft
{
    private const float TRANSFORM_SECONDS = 1.2f, STACK_LEAVES_SECONDS = 1.5f, GROW_SECONDS = .5f, CANNON_STARTS_AT = .5f;

    /// <summary>Whether there is a stack to put something on. A new one begins on the first empty block.</summary>
    public bool HasResourceArray()
    {
        if (_currentResourceArray != null) return true;
        if (_raftBlocks.Find(static block => block.IsEmpty) is not { } block) return false;
        var array = _resourceArrayTemplate.Create(block.Object);
        array.Setup();
        (array.MyRaft, array.MyBlock, block.MyArray, _currentResourceArray) = (this, block, array, array);
        array.Model.LocalScale = default;
        array.Model.TweenScale(1, GROW_SECONDS);
        return true;
    }

    /// <summary>The current stack is full, and the next resource begins another one.</summary>
    public void ArrayFull(bool createCannon)
    {
        var array = _currentResourceArray;
        _currentResourceArray = null;
        if (createCannon && array != null) TransformIntoCannon(array, array.DestroyToken).Forget();
    }

    /// <summary>One that holds something: the current one first.</summary>
    public ResourceArray? GetArrayWithResources()
    {
        if (_currentResourceArray != null && _currentResourceArray.Resources.Count > 0) return _currentResourceArray;
        foreach (var block in _raftBlocks)
            if (block.MyArray != null && block.MyArray.Resources.Count > 0) return block.MyArray;
        return null;
    }

    /// <param name="ct">Its block may break meanwhile, and takes the stack along.</param>
    private async Task TransformIntoCannon(ResourceArray array, CancellationToken ct)
    {
        array.TransformAnimation();
        await Wait.Seconds(TRANSFORM_SECONDS, ct);
        var cannon = _cannonTemplate.Create(array.MyBlock.Object);
        _transformEffect.Create(cannon.Object);
        TryPickupCannon(cannon, array.MyBlock);
        cannon.Transform.LocalScale = new(CANNON_STARTS_AT);
        cannon.Transform.TweenScale(1, GROW_SECONDS);
        await Wait.Seconds(STACK_LEAVES_SECONDS, ct);
        array.Object.Destroy();
    }
}
