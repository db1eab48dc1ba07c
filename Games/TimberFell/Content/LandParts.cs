/*
 * Lays out a level's ground from its plan: patches of meadow, the path, and either the region's
 * island or a plain lawn. Coast is a separate method that places the lighthouse, boats and jetty,
 * and Build doesn't call it.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The ground of a level, and what lies off the coast of those that are islands.</summary>
public static class LandParts
{
    private const float SeaLevel = -0.5f, PathWidth = 0.95f;

    public static SceneObject Build(LevelPlan plan, Vector3[] path)
    {
        var land = new SceneObject("Land");
        // The fixed seed gives the same plan the same patches each time; another draw in between
        // would shift those after it.
        var random = new Random(3);
        // Each row has a patch on either side, its middle 2 to 6.5 from the centre line, which
        // keeps the path's surroundings varied.
        for (float z = LevelPlan.Back; z < plan.Gate.Z; z += 3.3f)
            for (int side = -1; side <= 1; side += 2)
                land.Add(Scenery.Patch(side * (2 + random.NextSingle() * 4.5f), z + random.NextSingle(), 0.6f + 0.5f * random.NextSingle(),
                    plan.Region.Meadow));
        land.Add(Scenery.Path(PathWidth, plan.Region.Path, Array.ConvertAll(path, static step => new Vector2(step.X, step.Z))));
        // The lawn's collider is 1 high and centred at -0.5, so its top lies at height 0.
        if (plan.Region.Island is { } island) land.Add(island.Build());
        else land.Add(new SceneObject("Lawn", layer: Layers.Ground)      // the last, and without a shadow: most of it lies below something else
        {
            plan.Region.Ground.Airy(), new BoxCollider { Size = new(60, 1, 80), Centre = new(0, -0.5f, 0) },
        });
        return land;
    }

    public static SceneObject Coast(LevelPlan plan) => new("Coast")
    {
        Scenery.Stand(Harbour.Lighthouse, -4.6f, plan.Gate.Z + 2.6f, size: 1.25f, shade: 1.2f),
        new SceneObject("Boat", new Vector3(8.9f, SeaLevel, 4), new(0, 25, 0), 1.1f) { Harbour.Boat.Drawn() },
        new SceneObject("Boat", new Vector3(-9.6f, SeaLevel, 8), new(0, 200, 0), 1.1f) { Harbour.Boat.Drawn() },
        new SceneObject("Jetty", new Vector3(0.4f, -0.13f, LevelPlan.Back - 3.2f)) { Harbour.Jetty.Drawn() },
    };
}
