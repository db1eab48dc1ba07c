namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How a level's sections become one road.</summary>
public static partial class TitanDashStatic
{
    private const float Near = 0.001f, RayHeight = 100;

    /// <summary>Takes an item to the nearest row and lane.</summary>
    public static void ClampLevelObjectPosition(Transform transform)
    {
        var place = transform.LocalPosition;
        place.Z = MathF.Round(place.Z / DEFAULT_Z_DISTANCE) * DEFAULT_Z_DISTANCE;
        place.X = MathF.Round(place.X / DEFAULT_X_DISTANCE) * DEFAULT_X_DISTANCE;
        transform.LocalPosition = place;
    }

    /// <summary>How high the road is at a place, if there is any.</summary>
    public static (bool Hit, float Height) GetRoadHeightOnPosition(Vector3 position) =>
        Physics.Raycast(position with { Y = RayHeight }, -Vector3.UnitY, out var hit, layers: Layers.Mask(Layers.Ground))
            ? (true, hit.Point.Y) : (false, 0);

    /// <summary>
    /// Lays all sections below a parent end to end from the world's origin, the start first and the end last, and prepares what stands
    /// on them. Answers the collectables and the size gates of the level.
    /// </summary>
    public static async Task<(List<CollectableVisual> Collectables, List<SizeColorGateVisual> Gates)> ApplySectionValuesAndPositions(
        Transform parent, TitanDashLevelSectionVisuals startSection, TitanDashLevelSectionVisuals endSection, CancellationToken ct)
    {
        var sections = parent.Object.GetAllInChildren<TitanDashLevelSectionVisuals>();
        sections.Remove(startSection);
        sections.Remove(endSection);
        sections.Insert(0, startSection);
        sections.Add(endSection);

        var end = Vector3.Zero;
        foreach (var section in sections)
        {
            section.ResetXYPositionOfRoads();
            var (from, to) = section.GetSectionBounds();
            var place = end - Vector3.UnitZ * from;
            if (Vector3.Distance(section.Transform.Position, place) > Near) section.Transform.Position = place;
            end = section.Transform.Position + Vector3.UnitZ * to;
        }

        await Wait.NextFrame(ct);
        List<CollectableVisual> collectables = [];
        List<SizeColorGateVisual> gates = [];
        foreach (var section in sections)
        {
            collectables.AddRange(section.ApplyCollectableValues());
            section.ApplyColorGateColors();
            section.ApplyWallColors();
            gates.AddRange(section.ApplySizeColorGateValues());
        }

        return (collectables, gates);
    }
}
