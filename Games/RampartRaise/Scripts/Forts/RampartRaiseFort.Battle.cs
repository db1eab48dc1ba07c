namespace Quandrel.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Whom its archers shoot at, and what the arrows of others do to it.</summary>
public sealed partial class RampartRaiseFort
{
    private const float ArchersReach = 1, ShakeSeconds = .5f, ShakeStrength = .1f, Blast = 100, BlastRadius = 5;

    /// <summary>Enemies in reach; if there are none, the nearest archer of each enemy's fort; if there are none either, the forts.</summary>
    public List<Transform> GetTargets()
    {
        var targets = new List<Transform>();
        if (_engine == null || _engine.HasEnded) return targets;
        var place = Transform.Position;
        float radius = AttackRadius();
        foreach (var character in _engine.RampartRaiseCharacters)
            if (character.Alive && character.Id != Id && IsWithin(radius, character)) targets.Add(character.Transform);
        if (targets.Count > 0) return targets;

        foreach (var fort in _engine.LevelForts)
            if (fort.Id != Id && IsWithin(radius + ArchersReach, fort) && FindArcher(fort, place) is { } archer) targets.Add(archer);
        if (targets.Count > 0) return targets;

        foreach (var fort in _engine.LevelForts)
            if (fort.Id != Id && IsWithin(radius, fort)) targets.Add(fort.Transform);
        return targets;

        bool IsWithin(float distance, Component other) => Vector3.Distance(other.Transform.Position, place) <= distance;
    }

    /// <summary>An arrow has struck it: no more is built, and the newest block suffers.</summary>
    public void GeneralDamage()
    {
        if (_currentCollector != null) _currentCollector.Die();
        if (Blocks.Count > 0)
        {
            var last = Blocks[^1];
            if (--last.Health < 1) DestroyBlock(last, destroyBlockBelow: false);
            else ShakeBlock(last);
        }

        CheckIfBlocksRemaining();
    }

    /// <summary>One of its archers was hit and still stands.</summary>
    public void ArcherDamage(RampartRaiseArcher archer)
    {
        if (BlockUnder(archer) is { } block) ShakeBlock(block);
    }

    /// <summary>Whoever falls takes the whole column along.</summary>
    internal void ArcherDied(RampartRaiseArcher archer)
    {
        if (BlockUnder(archer) is { } block) DestroyBlock(block, destroyBlockBelow: true);
        CheckBlocks();
        _engine!.Archers.Remove(archer);
        archer.Object.Destroy();
        CheckIfBlocksRemaining();
    }

    public void DestroyBlock(ConstructionBlock block, bool destroyBlockBelow)
    {
        if (destroyBlockBelow && block.blockBelow != null) DestroyBlock(block.blockBelow, destroyBlockBelow: true);
        Blocks.Remove(block);
        DestroyBlockEffect(block.Transform);
        block.Object.Destroy();
    }

    /// <summary>Where somebody would aim who wants to hit the newest of it.</summary>
    public Transform GetTargetBlock() =>
        Blocks.Count > 0 ? Blocks[^1].Transform : _currentCollector != null ? _currentCollector.Transform : Transform;

    private Transform? FindArcher(RampartRaiseFort fort, Vector3 from)
    {
        var (nearest, least) = ((Transform?)null, float.MaxValue);
        foreach (var archer in _engine!.Archers)
        {
            if (archer.MyFort != fort) continue;
            float distance = Vector3.Distance(archer.Transform.Position, from);
            if (distance < least) (nearest, least) = (archer.Transform, distance);
        }

        return nearest;
    }

    private ConstructionBlock? BlockUnder(RampartRaiseArcher archer) => GetBlock(CellOf(archer.Transform.Position) + new Vector3Int(0, -1, 0));

    private void DestroyBlockEffect(Transform block)
    {
        if (_destroyedBlockTemplate is not { } template) return;
        var debris = template.Create(block.Position, block.Rotation);
        foreach (var part in debris.GetAllInChildren<Body>()) part.AddExplosion(Blast, debris.Transform.Position + Vector3.UnitY, BlastRadius);
    }

    private static void ShakeBlock(ConstructionBlock? block)
    {
        for (; block != null; block = block.blockBelow) block.Transform.TweenShakePosition(new(ShakeStrength), ShakeSeconds);
    }

    /// <summary>A fort that has lost everything is free for whoever comes first.</summary>
    private void CheckIfBlocksRemaining()
    {
        if (Blocks.Count > 0) return;
        if (_currentCollector != null) _currentCollector.Die();
        UpdateAttackRadius();
        FreeForAll = true;
        BeginAgain();
    }
}
