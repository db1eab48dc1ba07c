namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What lies under a point of the screen. The picture is bent, so a look into it is a chain of short rays.</summary>
public sealed partial class GridEngine
{
    /// <summary>The player's own figure hides nothing from the finger.</summary>
    private const int PickedLayers = Layers.Pickable & ~(1 << Layers.Player);

    private const int Walls = 1 << Layers.Walls;
    private const float Gap = .01f;

    /// <summary>Between the end of one ray and the beginning of the next, a rug would slip through.</summary>
    private const float Overlap = .3f;

    public float _segmentLength = 3;
    public int _maxSegments = 100;

    public Option<ShortGuid> GetItemAtScreenPosition(Vector2Int screenPosition)
    {
        foreach (var segment in SegmentsThrough(screenPosition))
        {
            var from = segment.Origin - segment.Direction * Overlap;
            if (!Physics.Raycast(from, segment.Direction, out var hit, _segmentLength + Overlap, PickedLayers)) continue;
            if (hit.Object.GetInParents<GridItemBehaviour>() is { } item) return GuidOf(item);
        }

        return default;
    }

    public Option<GridPosition> GetClosestGridPositionToScreenPositionOnYPlane(Vector2Int screenPosition) =>
        FindFloor(screenPosition).Map(NearestCell);

    public Option<Vector2> GetItemScreenPosition(ShortGuid guid)
    {
        foreach (var (holder, camera) in (Find(guid), Camera).Join())
        {
            var (place, lift) = (holder.Place, CurvedShaderHelper.GetYOffsetForPosition(holder.Place));
            var seen = camera.WorldToScreen(place with { Y = place.Y + lift });
            return new(new(seen.X, seen.Y));
        }

        return default;
    }

    /// <summary>Whoever points at a wall means the floor at its foot.</summary>
    private Option<Vector3> FindFloor(Vector2Int screenPosition)
    {
        foreach (var segment in SegmentsThrough(screenPosition))
        {
            float? floor = segment.ToHeight(0) is { } distance && distance > 0 && distance <= _segmentLength ? distance : null;
            if (Physics.Raycast(segment.Origin, segment.Direction, out var wall, floor ?? _segmentLength, Walls))
                return new((wall.Point + wall.Normal * Gap) with { Y = 0 });
            if (floor is { } far) return new(segment.At(far) with { Y = 0 });
        }

        return default;
    }

    /// <summary>Pushes what would stand in a wall back before it.</summary>
    /// <param name="half">The way from the middle of a thing to its sides.</param>
    private static Vector3 KeepOutOfWalls(Vector3 place, Vector3 half)
    {
        foreach (var way in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ])
        {
            float reach = MathF.Abs(Vector3.Dot(half, way));
            if (Physics.Raycast(place + Vector3.UnitY * Gap, way, out var wall, reach, Walls)) place -= way * (reach - wall.Distance);
        }

        return place;
    }

    private Option<OutputCamera> Camera => _cameraController.FlatMap(static cameras => cameras.EngineCamera).FilterDestroyed();

    private IEnumerable<Ray> SegmentsThrough(Vector2Int screenPosition)
    {
        foreach (var camera in Camera)
            return CurvedShaderHelper.GetCurvedSegmentRays(camera.ScreenToRay(screenPosition), _segmentLength, _maxSegments);
        return [];
    }

    private Option<ShortGuid> GuidOf(GridItemBehaviour item)
    {
        foreach (var (guid, holder) in _items)
            if (holder.GetLoadedGridItemComponent<GridItemBehaviour>().Exists(loaded => loaded == item))
                return new(ShortGuid.FromShortGuidString(guid));
        return default;
    }
}
