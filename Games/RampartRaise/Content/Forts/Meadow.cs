namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The calm green on which forts stand, at sea as on land.</summary>
internal static class Meadow
{
    public static readonly Rgba Lawn = 0x74D6A2;

    private const float Overgrown = .8f, FromEdge = .6f, PlantsPerUnit = 4.5f;

    private static readonly Rgba Clearing = 0x92E6B4;

    /// <summary>What grows there, except where somebody builds.</summary>
    /// <param name="half">Half the width and depth of the lawn.</param>
    public static IEnumerable<SceneObject> Build(Battlefield field, Vector2 middle, Vector2 half)
    {
        int plants = (int)(half.X * half.Y * PlantsPerUnit);
        foreach (var plant in Ground.Growth(5, plants, half.X * Overgrown, half.Y * Overgrown,
            (x, z) => field.IsFree(middle + new Vector2(x, z), FromEdge)))
        {
            plant.Transform.LocalPosition += new Vector3(middle.X, 0, middle.Y);
            yield return plant;
        }

        yield return Scenery.Patch(middle.X - 1, middle.Y - .6f, .9f, Clearing);
        yield return Scenery.Patch(middle.X + 1.1f, middle.Y - 1, .7f, Clearing);
    }
}
