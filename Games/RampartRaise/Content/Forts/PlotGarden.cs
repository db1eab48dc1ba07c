/*
 * Eases the flowers' scale on each update, towards full size while the plot's cell holds no block
 * and no current collector stands in its column, and towards zero otherwise.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Flowers grow on a plot of a fort until somebody builds there, and again when all of it has fallen.</summary>
internal sealed class PlotGarden : Component
{
    private const float Pace = 7;

    private RampartRaiseFort _fort = null!;
    private Vector3Int _cell;
    private float _size;

    public required Transform Flowers { get; init; }

    private bool IsFree => _fort.GetBlock(_cell) == null
        && (_fort._currentCollector == null || !IsSite(_fort._grid.CellAt(_fort._currentCollector.Transform.Position)));

    protected override void OnStarted()
    {
        _fort = Object.GetInParents<RampartRaiseFort>()!;
        _cell = _fort._grid.CellAt(Transform.Position + Vector3.UnitY / 2);
        // Read before the next line overwrites the scale, which may already be zero. That line
        // sets the scale outright, so nothing visibly grows or shrinks at the start.
        _size = Flowers.LocalScale.X;
        Flowers.LocalScale = new(IsFree ? _size : 0);
    }

    protected override void OnUpdate() => Flowers.LocalScale = Flowers.LocalScale.Nearing(new(IsFree ? _size : 0), Pace);

    private bool IsSite(Vector3Int cell) => cell.X == _cell.X && cell.Z == _cell.Z;
}
