/*
 * Measures one section's road and prepares what stands on it, for the level that lines the
 * sections up. The Apply methods give collectables, gates and walls their colours; two of them
 * also return what they found, so that the level can keep it. Collectables are checked against the
 * road's width at once, but get their height only a frame later.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A piece of the road with all that stands on it. Its direct children that show a mesh are the road itself.</summary>
public sealed class TitanDashLevelSectionVisuals : Component
{
    private const float RoadEdge = 2.5f;

    public List<MeshRenderer> GetRoadMeshFilters()
    {
        List<MeshRenderer> roads = [];
        foreach (var child in Object.Children)
            if (child.Get<MeshRenderer>() is { } road) roads.Add(road);
        return roads;
    }

    /// <summary>Where its road begins and ends, seen from its own place.</summary>
    public (float From, float To) GetSectionBounds()
    {
        // Starts inside out, so the first road sets both ends. With no usable road it is returned
        // like that, From above To, and callers must expect it.
        var (from, to) = (float.MaxValue, float.MinValue);
        foreach (var road in GetRoadMeshFilters())
        {
            if (road.Mesh is not { } mesh)
            {
                Log.Error($"No mesh attached to {road.Object.Name}!");
                continue;
            }

            // The mesh is taken to be centred on its object: at scale 2, a mesh 10 long with its
            // middle at 5 reaches from -5 to 15.
            float half = road.Transform.LocalScale.Z * mesh.Size.Z / 2, middle = road.Transform.LocalPosition.Z;
            (from, to) = (MathF.Min(from, middle - half), MathF.Max(to, middle + half));
        }

        return (from, to);
    }

    public void ResetXYPositionOfRoads()
    {
        // Z is kept, since it holds the order of the roads along the section.
        foreach (var road in GetRoadMeshFilters()) road.Transform.LocalPosition = new(0, 0, road.Transform.LocalPosition.Z);
    }

    public List<CollectableVisual> ApplyCollectableValues()
    {
        var collectables = Object.GetAllInChildren<CollectableVisual>(includeInactive: true);
        foreach (var collectable in collectables) collectable.SetColors();
        var places = collectables.ConvertAll(static collectable => collectable.Transform);
        ClampItemPositions(places);
        // Not awaited: when this method returns, the heights are not yet set.
        SetItemsOnTopOfRoad(places).Forget();
        return collectables;
    }

    public void ApplyColorGateColors()
    {
        foreach (var gate in Object.GetAllInChildren<ColorGateVisual>()) gate.SetColor();
    }

    public void ApplyWallColors()
    {
        foreach (var wall in Object.GetAllInChildren<WallVisual>()) wall.SetColors();
    }

    public List<SizeColorGateVisual> ApplySizeColorGateValues()
    {
        var gates = Object.GetAllInChildren<SizeColorGateVisual>();
        foreach (var gate in gates) gate.SetColor();
        return gates;
    }

    private static void ClampItemPositions(List<Transform> items)
    {
        foreach (var item in items)
        {
            TitanDashStatic.ClampLevelObjectPosition(item);
            // Measured after the clamp and to both sides: 2.5 still counts as road, 2.6 does not.
            if (MathF.Abs(item.LocalPosition.X) <= RoadEdge) continue;
            Log.Error("Collectable out of road (x>2.5f), Disabling it..");
            item.Object.SetActive(false);
        }
    }

    private async Task SetItemsOnTopOfRoad(List<Transform> items)
    {
        await Wait.NextFrame(DestroyToken);
        foreach (var item in items)
        {
            // The item may have been destroyed during the frame of waiting.
            if (item.Object == null) continue;
            var place = item.Position;
            var (isHit, height) = TitanDashStatic.GetRoadHeightOnPosition(place);
            if (isHit) item.Position = place with { Y = height };
            else Log.Error($"Road height check on item failed, item name {item.Object.Name}, disabling it...");
            // The height check has the last word on whether an item is shown.
            item.Object.SetActive(isHit);
        }
    }
}
