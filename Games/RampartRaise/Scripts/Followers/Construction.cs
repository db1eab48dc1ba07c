/*
 * Adds to Building what a house needs: its side, its pace, a visual for its reach and an archer on
 * top. On start it calls Begin and then sets the visual. OnBuilt hears of a new block and puts an
 * archer on it if it is the top one. GetTarget picks from the archers of the scene by the same
 * AttackRadius that the visual shows.
 */
namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.RampartRaise;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>A small house that a crowd builds. It takes its colours from the scene's fort engine.</summary>
public sealed class Construction : Building
{
    private const float GrowSeconds = 1;

    /// <summary>Its colour among those of the engine.</summary>
    public int _id;

    protected override int Side => _id;

    protected override float BlockDelay => .8f;

    /// <summary>Nothing is left to build.</summary>
    public bool IsComplete => _constructionSlots.Count > 0 && Blocks.Count >= _constructionSlots.Count;

    /// <summary>The nearest archer within its reach.</summary>
    public Transform? GetTarget()
    {
        // Height counts in the distance, and an archer exactly at the radius is still within
        // reach. The empty list is answered with null first, because the result of MinBy is used
        // unchecked.
        var archers = Scenes.FindAll<RampartRaiseArcher>().FindAll(archer => AwayOf(archer) <= AttackRadius());
        return archers.Count == 0 ? null : archers.MinBy(AwayOf)!.Transform;

        float AwayOf(RampartRaiseArcher archer) => Vector3.Distance(archer.Transform.Position, Transform.Position);
    }

    /// <summary>
    /// Without blocks the visual is switched off and shrunk to zero, so that the first block lets
    /// it grow from nothing in one second; later calls go on from the size it has.
    /// </summary>
    public override void UpdateAttackRadius()
    {
        if (_attackRadiusVisual == null) return;
        bool isBuilt = Blocks.Count > 0;
        _attackRadiusVisual.SetActive(isBuilt);
        if (isBuilt) _attackRadiusVisual.Transform.TweenScale(AttackRadius(), GrowSeconds);
        else _attackRadiusVisual.Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnStarted()
    {
        Begin();
        UpdateAttackRadius();
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.P) && _currentCollector != null) CollectorComplete(delay: false);
    }

    protected override void Own(Collector collector) => collector.MyConstruction = this;

    protected override void OnBuilt(ConstructionBlock block, bool isTop)
    {
        if (_archerTemplate is null) return;
        Log.Info("top");
        // This loop only logs which slots lie above the new block; isTop alone decides about the
        // archer.
        foreach (var slot in _constructionSlots)
        {
            var cell = CellOf(slot.Position);
            if (IsAbove(cell, block.coordinates)) Log.Info($"{Said(cell)} is higher than {Said(block.coordinates)}");
        }

        if (!isTop) return;
        var archer = _archerTemplate.Create(block.Object);
        archer.Transform.LocalPosition = new(0, Roof, 0);
        Dress(archer.Object);

        static string Said(Vector3Int cell) => $"({cell.X}, {cell.Y}, {cell.Z})";
    }
}
