namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A box of whole cells. What it does follows from its switches; its kind is the name of its object. Below it stand "Model", which leans and
/// shrinks under blows, and in that "Model Rotator", which keeps the look upright.
/// </summary>
public sealed partial class Block : Component
{
    private const float UsualMenuVolume = .125f;

    private Vector3Int cell;

    /// <summary>Builds one more "Model": for bags, labels and buttons.</summary>
    public required Func<SceneObject> model;

    public Vector3Int size { get; init; } = Vector3Int.One;

    /// <summary>Never falls, slides or sinks.</summary>
    public bool immovable;

    /// <summary>Axes and teeth leave it alone.</summary>
    public bool indestructible;

    /// <summary>Sinks in water.</summary>
    public bool solid;

    /// <summary>Slides, and turns into soil with water.</summary>
    public bool sand;

    /// <summary>Slides, spreads, and turns into soil with sand.</summary>
    public bool liquid;

    /// <summary>Grows grass, and sinks in water. Sand that is soil as well stays what it is.</summary>
    public bool soil;

    /// <summary>Keeps the light away from the soil below it.</summary>
    public bool blockGrassGrowth;

    /// <summary>Whoever digs it up digs faster from then on.</summary>
    public bool speedBoost;

    /// <summary>Enemies want it. The player's axe spares it: he stands beside it to guard it.</summary>
    public bool enemyGoal;

    /// <summary>The building site that it belongs to.</summary>
    public string? constructionID;

    /// <summary>Its size on buttons and labels; 0: by its volume.</summary>
    public float menuScale;

    /// <summary>Its size in piles, in shares of that of the others there.</summary>
    public float stackScale = 1;

    /// <summary>What is drawn of it; the first one's colour stands for the whole kind.</summary>
    public MeshRenderer[] rends = [];

    /// <summary>Marks cells for those who look for a fault.</summary>
    public Template? testMarker;

    /// <summary>Its lowest corner.</summary>
    public Vector3Int coordinates
    {
        get => cell;
        set
        {
            if (cell == value) return;
            List?.Leave(this);
            cell = value;
            List?.Enter(this);
        }
    }

    /// <summary>Every cell that it fills.</summary>
    public List<Vector3Int> subCoordinates => GridManager.GetBlockSubCoordinates(cell, size);

    public bool moved { get; set; }

    /// <summary>From where it is to where it was, on the level.</summary>
    public Vector3Int lastMove { get; set; }

    /// <summary>Promised to another block, with which it becomes soil.</summary>
    public bool setForRemoval { get; set; }

    /// <summary>Where it has looked for a way down, and where it gave up.</summary>
    public HashSet<Vector3Int> checkedCoordinates { get; } = [];
    public List<Vector3Int> coordinatesToBeChecked { get; set; } = [];

    /// <summary>Its movements, one after the other.</summary>
    public TweenChain chain { get; private set; } = null!;

    /// <summary>By how much its model grows or shrinks on buttons and labels.</summary>
    public float IconScale => menuScale > 0 ? menuScale : 1 / (size.X * size.Y * size.Z * UsualMenuVolume);

    internal CellBox Box => new(cell, size);

    /// <summary>Where it lives, and its place in the order of coming.</summary>
    internal BlockList? List { get; set; }
    internal int Number { get; set; }

    /// <summary>The latest pass of the simulation in which it took part.</summary>
    internal int Pass { get; set; }
    internal bool IsFalling { get; set; }
    internal Vector3Int? GaveUpAt { get; set; }

    /// <summary>Leaves a plain model without a body.</summary>
    public void TurnIntoIcon()
    {
        if (Get<Collider>() is { } body) body.Remove();
        Transform.LocalScale *= IconScale;
        if (chips != null) chips.Object.Destroy();
        Remove();
    }

    public void showPlacementCells() => Mark(subCoordinates);

    public void showCheckedCoordinates() => Mark(checkedCoordinates);

    public void showCoordinatesToCHeck() => Mark(coordinatesToBeChecked);

    public override string ToString() => $"{Object.Name} ({GetType().FullName})";

    protected override void OnCreated()
    {
        originalHealth = health;
        chain = Object.Require<TweenChain>();
        if (randomRotation > 0) Transform.LocalAngles = Tilt(randomRotation);
    }

    /// <summary>Whoever takes it away by its object takes it off the grid as well.</summary>
    protected override void OnDestroyed() => List?.Remove(this);

    private void Mark(IEnumerable<Vector3Int> cells)
    {
        if (testMarker is not { } marker || !GridManager.Exists(out var grid)) return;
        foreach (var at in cells) marker.Create(grid.CoodinatesToWorldPosition(at), Quaternion.Identity, Object);
    }

    private static Vector3 Tilt(float most) => new(Dice.Range(-most, most), Dice.Range(-most, most), Dice.Range(-most, most));
}
