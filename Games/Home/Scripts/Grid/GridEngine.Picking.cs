namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What lies under a point of the screen. The picture is bent, so a look into it is a chain of short rays.</summary>
public sealed partial class GridEngine
{
    /// <summary>The player's own figure hides nothing from the finger.</summary>
    private const int PickedLayers = Layers.Pickable & ~(1 << Layers.Player);

    public float _segmentLength = 3;
    public int _maxSegments = 100;

    public Option<ShortGuid> GetItemAtScreenPosition(Vector2Int screenPosition)
    {
        foreach (var segment in SegmentsThrough(screenPosition))
        {
            if (!Physics.Raycast(segment.Origin, segment.Direction, out var hit, _segmentLength, PickedLayers)) continue;
            if (hit.Object.GetInParents<GridItemBehaviour>() is { } item) return GuidOf(item);
        }

        return default;
    }

    public Option<GridPosition> GetClosestGridPositionToScreenPositionOnYPlane(Vector2Int screenPosition) => FindFloor(screenPosition).Map(NearestCell);

    private Option<Vector3> FindFloor(Vector2Int screenPosition)
    {
        foreach (var segment in SegmentsThrough(screenPosition))
            if (segment.ToHeight(0) is { } distance && distance > 0 && distance <= _segmentLength) return new(segment.At(distance) with { Y = 0 });
        return default;
    }

    private IEnumerable<Ray> SegmentsThrough(Vector2Int screenPosition)
    {
        foreach (var cameras in _cameraController)
            foreach (var camera in cameras.EngineCamera)
                if (camera != null) return CurvedShaderHelper.GetCurvedSegmentRays(camera.ScreenToRay(screenPosition), _segmentLength, _maxSegments);
        return [];
    }

    private Option<ShortGuid> GuidOf(GridItemBehaviour item)
    {
        foreach (var (guid, holder) in _items)
            if (holder.GetLoadedGridItemComponent<GridItemBehaviour>().Exists(loaded => loaded == item)) return new(ShortGuid.FromShortGuidString(guid));
        return default;
    }
}
