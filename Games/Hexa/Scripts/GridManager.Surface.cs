namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;

/// <content>The ground on which creatures walk, made anew when the island has grown.</content>
public sealed partial class GridManager
{
    private const float Delay = 4, Rest = 6;

    /// <summary>How far creatures keep from the water.</summary>
    private const float Shore = .3f;

    /// <summary>It will be made anew in a moment, or has just been.</summary>
    public bool navmeshRequested { get; private set; }

    private void RequestNavmeshRebuild()
    {
        if (navmeshRequested) return;
        navmeshRequested = true;
        Rebuild(DestroyToken).Forget();
    }

    private async Task Rebuild(CancellationToken ct)
    {
        await Wait.Seconds(Delay, ct);
        RebuildSurface(ct).Forget();
        await Wait.Seconds(Rest, ct);
        navmeshRequested = false;
    }

    /// <summary>From the island as it is at this moment; all but reading it is done beside the game.</summary>
    private Task RebuildSurface(CancellationToken ct)
    {
        var land = new HashSet<Vector3Int>(_cells.Count);
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var cell in _cells)
        {
            if (cell.ground == null) continue;
            land.Add(cell.coordinates);
            var middle = grid.LocalCentreOf(cell.coordinates);
            (low, high) = (Vector2.Min(low, new(middle.X, middle.Z)), Vector2.Max(high, new(middle.X, middle.Z)));
        }

        if (land.Count == 0) return Task.CompletedTask;
        float size = grid.Size, part = surface.CellSize, height = Transform.Position.Y;
        (low, high) = (low - new Vector2(size), high + new Vector2(size));
        surface.Size = high - low;
        surface.Transform.Position = Transform.Position + new Vector3((low.X + high.X) / 2, 0, (low.Y + high.Y) / 2);
        surface.HeightOf = (column, row) => IsLand(low + new Vector2(column + .5f, row + .5f) * part) ? height : null;
        return surface.BuildAside(ct);

        bool IsLand(Vector2 point)
        {
            var cell = HexGrid.CellAt(point, size);
            if (!land.Contains(cell)) return false;
            var middle = HexGrid.CentreOf(cell, size);
            if (Vector2.Distance(point, new(middle.X, middle.Z)) < grid.Inner - Shore) return true;     // most are
            return Has(point, Shore, 0) && Has(point, -Shore, 0) && Has(point, 0, Shore) && Has(point, 0, -Shore);
        }

        bool Has(Vector2 point, float x, float z) => land.Contains(HexGrid.CellAt(point + new Vector2(x, z), size));
    }
}
