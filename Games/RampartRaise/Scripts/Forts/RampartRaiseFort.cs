namespace Quandrel.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// The building of one side. Its people carry pieces to its collector; with each block its archers, who stand on the highest ones, reach
/// farther. Without any block it belongs to whoever builds there next.
/// </summary>
public sealed partial class RampartRaiseFort : Building
{
    private const float RadiusSeconds = .6f, OrderHeight = .001f, Brighter = .2f;
    private const int PlayersOrder = 6;

    /// <summary>Another building site that opens when this one is done.</summary>
    public RampartRaiseFort? _constructionToActivateOnComplete;
    public MeshRenderer? _attackRadiusFill, _attackRadiusOutline;
    public Rgba _fillColorMultiplier = Rgba.White;
    public Template? _destroyedBlockTemplate;
    public int Id;

    /// <summary>Nobody's, until somebody brings pieces.</summary>
    public bool FreeForAll;

    /// <summary>Pieces since the last coin, whichever block they went into.</summary>
    public int _depositCountForCoints;

    /// <summary>It belongs to somebody, or to somebody else.</summary>
    public event Action? Claimed;

    protected override int Side => Id;

    protected override float BlockDelay => .4f;

    public bool FortIsComplete() => _currentIndex >= _constructionSlots.Count;

    /// <summary>Whoever brings pieces may deposit them: his own side, or anybody if it is nobody's.</summary>
    public bool Welcomes(int side) => FreeForAll || Id == side;

    public void SetupID(int id)
    {
        Id = id;
        var colour = Colour;
        float height = OrderHeight * (id == 0 ? PlayersOrder : id);
        if (_attackRadiusFill != null)
        {
            _attackRadiusFill.Colour = colour * _fillColorMultiplier;
            _attackRadiusFill.Transform.LocalPosition = new(0, height, 0);
        }

        if (_attackRadiusOutline != null)
        {
            _attackRadiusOutline.Colour = new(Lighter(colour.R), Lighter(colour.G), Lighter(colour.B), Lighter(colour.A));
            _attackRadiusOutline.Transform.LocalPosition = new(0, height, 0);
        }

        Claimed?.Invoke();

        static byte Lighter(byte channel) => (byte)MathF.Min(255, channel + Brighter * 255);
    }

    public override void UpdateAttackRadius()
    {
        if (_attackRadiusVisual == null) return;
        float radius = Blocks.Count > 0 ? AttackRadius() : 0;
        _attackRadiusVisual.Transform.TweenScale(radius, RadiusSeconds).Ease(Ease.OutBack);
    }

    protected override void OnStarted()
    {
        AddSlots(_hideOnPlay);
        Begin();
        SetupID(Id);
        UpdateAttackRadius();
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.P) && _currentCollector != null) CollectorComplete(delay: false);
    }

    /// <summary>All that lies below the plan, at any depth, in its order.</summary>
    private void AddSlots(SceneObject parent)
    {
        foreach (var slot in parent.Children)
        {
            _constructionSlots.Add(slot.Transform);
            AddSlots(slot);
        }
    }

    protected override void Own(Collector collector) => collector.MyFort = this;

    protected override void OnLastSlot()
    {
        if (_constructionToActivateOnComplete != null) _constructionToActivateOnComplete.Activate();
    }

    protected override void OnBuilt(ConstructionBlock block, bool isTop)
    {
        if (_archerTemplate is null || !isTop || block.CappedRoof) return;
        var place = block.Transform.Position + new Vector3(0, Roof, 0);
        // he has stayed when the block below him fell
        if (_engine!.Archers.Exists(one => one.MyFort == this && CellOf(one.Transform.Position) == CellOf(place))) return;
        var archer = _archerTemplate.Create(place, Transform.Rotation);
        archer.Setup(this, Id);
        _engine.Archers.Add(archer);
        Dress(archer.Object);
    }
}
