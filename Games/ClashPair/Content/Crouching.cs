namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>
/// Makes somebody tall small for as long as a line begins at his feet or runs behind him, or a star or a burning imp is there: one has to see the
/// cells that it may take, and who bites.
/// </summary>
public sealed class Crouching : Component
{
    private const float Small = .55f, Soft = 18, Beside = 1.2f, SameColumn = .5f, Behind = 1.8f;

    private float share = 1;

    public required Character Character { get; init; }

    /// <summary>What is drawn of him, between the one who moves him and his limbs.</summary>
    public required Transform Body { get; init; }

    protected override void OnUpdate()
    {
        float wanted = IsInTheWay() ? Small : 1;
        if (share == wanted) return;
        share = MathF.Abs(share - wanted) < .01f ? wanted : share.Nearing(wanted, Soft);
        Body.LocalScale = new(share);
    }

    private bool IsInTheWay()
    {
        var grid = GridManager.instance;
        if (grid == null || grid.gameState == GridManager.State.play) return false;
        if (grid.Line.Count > 0 && grid.Line[0].prop == Character) return true;
        foreach (var cell in grid.Line)
            if (IsBehind(cell, Beside)) return true;
        foreach (var cell in grid.cells)
            if (cell.prop != null && (cell.prop.orb || cell.prop.enraged) && IsBehind(cell, SameColumn)) return true;
        return false;
    }

    private bool IsBehind(Cell cell, float aside)
    {
        var way = cell.Transform.Position - Transform.Position;
        return MathF.Abs(way.X) < aside && way.Z is > .5f and < Behind;
    }
}
