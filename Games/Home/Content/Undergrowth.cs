namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>The flowers and tufts on the player's lawns. None of them grows through what stands there, nor out of a pond or a pet's hole.</summary>
internal sealed class Undergrowth(List<GridSectionVisualBehaviour> sections)
{
    /// <summary>How far a tuft leans over its root.</summary>
    private const float Leaning = .12f;

    private readonly (SceneObject Plant, Vector3 Root)[] plants =
    [
        .. sections.SelectMany(static section => section.Object.Children).Where(static part => part.Name == SectionParts.Growth)
            .SelectMany(static lawn => lawn.Children).Where(static plant => plant.Name == LawnGrowth.Plant)
            .Select(static plant => (plant, plant.Transform.Position with { Y = 0 })),
    ];

    public void MakeRoom(List<(Vector3 Place, float Radius)> round, List<(Vector3 Place, Vector3 Half)> square)
    {
        foreach (var (plant, root) in plants)
        {
            bool isFree = IsFree(root, round, square);
            if (plant.ActiveSelf != isFree) plant.SetActive(isFree);
        }
    }

    private static bool IsFree(Vector3 root, List<(Vector3 Place, float Radius)> round, List<(Vector3 Place, Vector3 Half)> square)
    {
        foreach (var (place, radius) in round)
            if (Vector3.DistanceSquared(root, place) < (radius + Leaning) * (radius + Leaning)) return false;
        foreach (var (place, half) in square)
            if (MathF.Abs(root.X - place.X) < half.X + Leaning && MathF.Abs(root.Z - place.Z) < half.Z + Leaning) return false;
        return true;
    }
}
