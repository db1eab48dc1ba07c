namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.RampartRaise;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>
/// Grows block by block along planned slots. A collector stands where the next block belongs; once that is full, a block takes its place, and
/// the blocks around it dress anew.
/// </summary>
public abstract class Building : Component
{
    protected const float Roof = .5f;
    private const float Floor = .5f, PunchSeconds = .3f, Shade = .2f;

    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    /// <summary>Sits on the building itself, so that its cells turn and grow with it.</summary>
    public required CellGrid _grid;
    public required Template<ConstructionBlock> _blockTemplate;
    public required Template<Collector> _collectorTemplate;
    public Collector? _currentCollector;

    /// <summary>Where the blocks belong, in the order in which they are built.</summary>
    public List<Transform> _constructionSlots = [];
    public Template? _createEffect;

    /// <summary>Shows the plan to who builds the scene.</summary>
    public required SceneObject _hideOnPlay;

    /// <summary>Lies below each slot on the ground.</summary>
    public Template? _groundSlot;
    public bool _activateOnStart;
    public Template<RampartRaiseArcher>? _archerTemplate;

    /// <summary>In the order in which they were built.</summary>
    public List<ConstructionBlock> Blocks = [];

    /// <summary>Of the slot that is being built.</summary>
    public int _currentIndex;

    /// <summary>So many stand from the beginning.</summary>
    public int _prebuildCount;

    /// <summary>One unit of it is one unit of reach.</summary>
    public SceneObject? _attackRadiusVisual;

    protected RampartRaiseEngine? _engine;

    /// <summary>Rises when all is lost: what was about to stand then falls with the rest.</summary>
    private int _life;

    /// <summary>Whose colours it wears.</summary>
    protected abstract int Side { get; }

    /// <summary>Seconds from the last part to the block.</summary>
    protected abstract float BlockDelay { get; }

    protected Rgba Colour => _engine != null && Side < _engine.IdColors.Length ? _engine.IdColors[Side] : Rgba.White;

    /// <summary>How far its archers shoot.</summary>
    public float AttackRadius() => _engine == null ? 0 : _engine.BaseAttackRadius + _engine.AttackRadiusPerBlock * Blocks.Count;

    /// <summary>A collector is full, or is taken for full.</summary>
    public void CollectorComplete(bool delay) => CompleteBlockRoutine(delay, DestroyToken).Forget();

    /// <summary>Opens the building site.</summary>
    public void Activate() => CreateCollector();

    public ConstructionBlock? GetBlock(Vector3Int cell)
    {
        foreach (var block in Blocks)
            if (block.coordinates == cell) return block;
        return null;
    }

    /// <summary>After each change: every block looks around itself and dresses accordingly.</summary>
    public void CheckBlocks()
    {
        foreach (var block in Blocks)
        {
            var cell = block.coordinates;
            (block.blockAbove, block.blockBelow) = (GetBlock(cell + new Vector3Int(0, 1, 0)), GetBlock(cell + new Vector3Int(0, -1, 0)));
            (block.blockLeft, block.blockRight) = (GetBlock(cell + new Vector3Int(-1, 0, 0)), GetBlock(cell + new Vector3Int(1, 0, 0)));
            (block.blockFront, block.blockBack) = (GetBlock(cell + new Vector3Int(0, 0, -1)), GetBlock(cell + new Vector3Int(0, 0, 1)));
        }

        foreach (var block in Blocks)
        {
            block.SetBlockProps();
            if (_engine != null) block.SetMaterialColor(_engine.IdMaterialName, Colour);
        }

        UpdateAttackRadius();
    }

    public abstract void UpdateAttackRadius();

    protected void Begin()
    {
        _engine = Scenes.Find<RampartRaiseEngine>();
        _hideOnPlay.SetActive(false);
        foreach (var slot in _constructionSlots)
        {
            var cell = CellOf(slot.Position);
            if (cell.Y == 0) _groundSlot?.Create(_grid.CentreOf(cell) - new Vector3(0, Floor * Transform.Scale.Y, 0), Transform.Rotation, Object);
        }

        if (_activateOnStart) CreateCollector();
        for (int i = 0; i < _prebuildCount; i++) CollectorComplete(delay: false);
    }

    protected Vector3Int CellOf(Vector3 place) => _grid.CellAt(place);

    protected static bool IsAbove(Vector3Int cell, Vector3Int other) => cell.X == other.X && cell.Z == other.Z && cell.Y > other.Y;

    protected void CreateCollector()
    {
        if (_currentIndex >= _constructionSlots.Count) return;
        var place = _grid.CentreOf(CellOf(_constructionSlots[_currentIndex].Position));
        _currentCollector = _collectorTemplate.Create(place, Transform.Rotation, Object);
        Own(_currentCollector);
    }

    /// <summary>All blocks are gone: it begins again at the first slot.</summary>
    protected void BeginAgain()
    {
        _life++;
        _currentIndex = 0;
        CreateCollector();
    }

    protected abstract void Own(Collector collector);

    /// <summary>A collector for the last slot is full.</summary>
    protected virtual void OnLastSlot() { }

    /// <param name="isTop">Nothing is planned above it.</param>
    protected virtual void OnBuilt(ConstructionBlock block, bool isTop) { }

    /// <summary>Dresses somebody in the colours of this side.</summary>
    protected void Dress(SceneObject figure)
    {
        var colour = Colour;
        foreach (var coat in figure.GetAllInChildren<Coat>(includeInactive: true))
            (coat.Colour, coat.OutlineColour) = (colour, new(Darker(colour.R), Darker(colour.G), Darker(colour.B), Darker(colour.A)));

        static byte Darker(byte channel) => (byte)MathF.Max(0, channel - Shade * 255);
    }

    /// <summary>The slot is the one that was full, however many more are full by the time its block stands.</summary>
    private async Task CompleteBlockRoutine(bool delay, CancellationToken ct)
    {
        var collector = _currentCollector;
        int slot = _currentIndex++, life = _life;
        if (_currentIndex < _constructionSlots.Count) CreateCollector();
        else OnLastSlot();
        if (delay) await Wait.Seconds(BlockDelay, ct);
        if (collector != null) collector.Object.Destroy();
        if (slot < _constructionSlots.Count && life == _life) CreateBlock(CellOf(_constructionSlots[slot].Position));
    }

    private void CreateBlock(Vector3Int cell)
    {
        var place = _grid.CentreOf(cell);
        var block = _blockTemplate.Create(place, Transform.Rotation, Object);
        (block.coordinates, block.newBlock) = (cell, true);
        Blocks.Add(block);
        CheckBlocks();
        block.Transform.TweenPunchScale(Punch, PunchSeconds, 1, .2f);
        _createEffect?.Create(place, Quaternion.Identity);
        OnBuilt(block, !_constructionSlots.Exists(slot => IsAbove(CellOf(slot.Position), cell)));
    }
}
