/*
 * Sets the height of a loose piece late in each frame: the grid tells which cell lies under it,
 * and the piece eases to 0 over land or to a swell just below the sea's surface.
 */
namespace Quandrel.HexIsland;

using Hexa;
using Quandrel.Runtime;

/// <summary>A piece that fell into the sea drifts there until land lifts it.</summary>
public sealed class Floating : Component
{
    private const float Pace = 6, Swell = .06f, Sunk = .12f;

    private WorldResource piece = null!;
    private GridManager? grid;

    protected override void OnStarted() => (piece, grid) = (Object.Require<WorldResource>(), GridManager.Instance);

    protected override void OnLateUpdate()
    {
        if (grid == null || !piece.col.Enabled || piece.IsTaken) return;
        var place = Transform.Position;
        var cell = grid.GetCell(HexGrid.CellAt(new(place.X, place.Z), grid.grid.Size));
        bool isLand = cell != null && cell.ground != null;
        // At sea the goal moves between -1.18 and -1.06; X shifts the wave, so pieces side by side
        // do not bob in step.
        float goal = isLand ? 0 : IslandScene.Sea - Sunk + Swell * MathF.Sin(Clock.Time * 2 + place.X);
        Transform.Position = place with { Y = place.Y.Nearing(goal, Pace) };
    }
}
