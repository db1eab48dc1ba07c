namespace Quandrel.Followers;

using System.Numerics;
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
        if (!isTop || _archerTemplate is null) return;
        var archer = _archerTemplate.Create(block.Object);
        archer.Transform.LocalPosition = new(0, Roof, 0);
        Dress(archer.Object);
    }
}
