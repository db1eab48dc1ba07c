namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.Runtime;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>What surrounds the house: the lawn, trees that make room for it, fences, and the ground that people walk on.</summary>
public static class HubGarden
{
    private const float Edge = HouseWide / 2 + .15f, Front = -TerraceDeep + .1f;

    private static readonly (float X, float Z, float Size, bool IsPine)[] Trees =
        [(-3.2f, 1.2f, 1.3f, false), (-1.4f, 2.4f, 1.35f, true), (1.6f, 1.4f, 1.4f, false), (3.4f, 2.5f, 1.2f, true), (.2f, 3, 1.1f, false)];

    public static IEnumerable<SceneObject> Build(HouseBehaviour house)
    {
        yield return new SceneObject("Lawn") { GroundMeshes.Lawn.Drawn() };
        yield return LeafPile.Create(new(1.2f, .03f, -4.2f));
        yield return new SceneObject("Ground", layer: Layers.Ground)
        {
            new BoxCollider { Size = new(HouseWide + 2, 1, HouseDeep + TerraceDeep + 2), Centre = new(0, -.5f, (HouseDeep - TerraceDeep) / 2) },
        };
        yield return Solid(-Edge, (HouseDeep - TerraceDeep) / 2, .3f, HouseDeep + TerraceDeep + 1, 2);
        yield return Solid(Edge, (HouseDeep - TerraceDeep) / 2, .3f, HouseDeep + TerraceDeep + 1, 2);
        yield return Solid(0, Front, HouseWide, .3f, 2);

        var ground = new WalkGround
        {
            Size = new(HouseWide + 1, HouseDeep + TerraceDeep + 1), GroundLayers = 1 << Layers.Ground, ObstacleLayers = 1 << Layers.Ground,
        };
        house.LayoutUpdated += () => ground.Refresh();
        yield return new SceneObject("Walking Ground", position: new(0, 0, (HouseDeep - TerraceDeep) / 2)) { ground };

        // One row of trees behind each possible end of the house; those that stand where a room is going to stand make room for it.
        for (int row = 1; row <= DollHouse.Rows; row++)
        {
            var grove = new SceneObject($"Grove {row}", position: new(0, GroundMeshes.LawnHeight, row * RoomSize));
            foreach (var (x, z, size, isPine) in Trees)
                grove.Add(new SceneObject("Tree", new Vector3(x + row % 2 * .8f, 0, z), new(0, x * 60, 0), size)
                {
                    Airy(isPine ? Nature.PlainPine : Nature.PlainTree), new ContactShade { Radius = .8f },
                });
            grove.Add(new Clearing { _house = house, _row = row });
            yield return grove;
        }

        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 5; i++)
                yield return new SceneObject("Fence", new Vector3(side * (Edge + .5f), GroundMeshes.LawnHeight, -TerraceDeep + .6f + i), new(0, 90, 0)) { Airy(Town.Fence) };
        for (float x = -4.2f; x < 4; x++)
            yield return new SceneObject("Fence", position: new(x, GroundMeshes.LawnHeight, -TerraceDeep - .5f)) { Airy(Town.Fence) };
        foreach (var (x, y, z, size) in ((float, float, float, float)[])[(-5.5f, -3, 34, 2.4f), (4.5f, -2, 37, 2.8f), (0, -5, 32, 2)])
            yield return new SceneObject("Cloud", position: new(x, y, z), scale: size) { Airy(Nature.Cloud) };
        foreach (var plant in Ground.Growth(4, 70, 5, .35f, static (_, _) => true))
        {
            plant.Transform.LocalPosition += new Vector3(0, GroundMeshes.LawnHeight, -TerraceDeep - 1.5f);
            yield return plant;
        }
    }
}
