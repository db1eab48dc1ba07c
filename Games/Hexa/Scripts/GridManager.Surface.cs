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
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        int left = int.MaxValue, near = int.MaxValue, right = int.MinValue, far = int.MinValue;
        foreach (var cell in _cells)
        {
            if (cell.ground == null) continue;
            var (place, middle) = (cell.coordinates, grid.LocalCentreOf(cell.coordinates));
            (left, right, near, far) = (Math.Min(left, place.X), Math.Max(right, place.X), Math.Min(near, place.Y), Math.Max(far, place.Y));
            (low, high) = (Vector2.Min(low, new(middle.X, middle.Z)), Vector2.Max(high, new(middle.X, middle.Z)));
        }

        if (right < left) return Task.CompletedTask;
        int columns = right - left + 1;
        var land = new bool[columns * (far - near + 1)];        // it is asked tens of thousands of times
        foreach (var cell in _cells)
            if (cell.ground != null) land[(cell.coordinates.Y - near) * columns + cell.coordinates.X - left] = true;
        float size = grid.Size, part = surface.CellSize, height = Transform.Position.Y;
        (low, high) = (low - new Vector2(size), high + new Vector2(size));
        surface.Size = high - low;
        surface.Transform.Position = Transform.Position + new Vector3((low.X + high.X) / 2, 0, (low.Y + high.Y) / 2);
        surface.HeightOf = (column, row) => IsLand(low + new Vector2(column + .5f, row + .5f) * part) ? height : null;
        return surface.BuildAside(ct);

        bool IsLand(Vector2 point)
        {
            var cell = HexGrid.CellAt(point, size);
            if (!Contains(cell)) return false;
            var middle = HexGrid.CentreOf(cell, size);
            if (Vector2.Distance(point, new(middle.X, middle.Z)) < grid.Inner - Shore) return true;     // most are
            return Has(point, Shore, 0) && Has(point, -Shore, 0) && Has(point, 0, Shore) && Has(point, 0, -Shore);
        }

        bool Has(Vector2 point, float x, float z) => Contains(HexGrid.CellAt(point + new Vector2(x, z), size));

        bool Contains(Vector3Int cell) =>
            cell.X >= left && cell.X <= right && cell.Y >= near && cell.Y <= far && land[(cell.Y - near) * columns + cell.X - left];
    }
}
