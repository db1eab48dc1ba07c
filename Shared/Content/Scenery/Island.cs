namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Land in the sea that one can walk on, from which nobody falls. A scene keeps its own in a static field, since its mesh is made once:
/// <c>static readonly Island Clearing = new("Clearing", 4, 6)</c>.
/// </summary>
/// <param name="wide">Half its size along x.</param>
/// <param name="deep">Half its size along z.</param>
public sealed class Island(string name, float wide, float deep, Rgba? lawn = null)
{
    private const float Sea = -.5f, Beach = 1.1f, WallAt = .95f, WallRadius = .75f;

    private readonly MeshRecipe _land = Ground.Island(name, wide, deep, lawn);

    /// <summary>Where it lies (x, z).</summary>
    public Vector2 Middle { get; init; }

    /// <summary>The land with its solid ground, the sea with its foam, and a wall along the coast that nobody sees.</summary>
    public IEnumerable<SceneObject> Build()
    {
        float reach = MathF.Max(wide, deep);
        yield return new SceneObject("Land", position: new(Middle.X, 0, Middle.Y), layer: Layers.Ground)
        {
            _land.Drawn(), new BoxCollider { Size = new(reach * 3, 1, reach * 3), Centre = new(0, -.5f, 0) },
        };
        yield return new SceneObject("Sea", position: new(0, Sea, 0))
        {
            new Water { Shore = DistanceToShore, ShoreCentre = Middle, ShoreReach = reach * 1.8f },
        };

        // Posts that touch, so that one slides along the coast.
        int posts = (int)(reach * MathF.Tau / WallRadius);
        for (int i = 0; i < posts; i++)
        {
            float angle = i * MathF.Tau / posts, coast = Ground.Coast(angle) * WallAt;
            var (z, x) = MathF.SinCos(angle);
            yield return new SceneObject(
                "Shoreline", position: new(Middle.X + x * coast * wide, 0, Middle.Y + z * coast * deep), layer: Layers.IgnorePicks)
            {
                new CapsuleCollider { Radius = WallRadius, Height = 3, Centre = new(0, 1, 0) },
            };
        }
    }

    /// <summary>Flowers and tufts wherever it is free.</summary>
    public IEnumerable<SceneObject> Growth(int seed, int count, Func<float, float, bool> isFree)
    {
        var (x, z) = (Middle.X, Middle.Y);
        foreach (var plant in Ground.Growth(seed, count, wide * .85f, deep * .85f, (aside, ahead) => CanGrow(x + aside, z + ahead)))
        {
            plant.Transform.LocalPosition += new Vector3(x, 0, z);
            yield return plant;
        }

        bool CanGrow(float x, float z) => IsInland(x, z) && isFree(x, z);
    }

    /// <summary>Whether a point lies on the lawn, away from its edge.</summary>
    public bool IsInland(float x, float z) => Share(new(x, z)).Length() < .88f;

    /// <summary>Negative on the land.</summary>
    private float DistanceToShore(Vector2 point)
    {
        var share = Share(point);
        return (share.Length() - Beach * Ground.Coast(MathF.Atan2(share.Y, share.X))) * (wide + deep) / 2;
    }

    private Vector2 Share(Vector2 point) => (point - Middle) / new Vector2(wide, deep);
}
