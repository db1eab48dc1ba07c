/*
 * Lays out the pool as a lazy run of scene objects: water, a basin of colliders, a bather, four
 * toys, the pole, and then steam, bamboo, stones and the land behind. The dish settles where the
 * bather sits, and its FromTop moves the toys and the pole. Each pass over the result makes new
 * objects, so a caller that also searches them must keep one pass. The names of bather, toys and
 * pole are what such a search goes by.
 */
namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The warm pool with what keeps slices in it, a bather who could not care less, and the evening around it.</summary>
internal static class HotSpringPool
{
    /// <summary>Carries the food.</summary>
    public const string Pole = "Pole";

    /// <summary>Whatever else floats there.</summary>
    public const string Toy = "Toy";

    private const float HalfWide = 3.1f, Near = -5.2f, Far = 2.6f, Depth = 3, Walls = 18;

    private static readonly (float X, float Z, float Size)[] Mountains = [(-13, 44, 17), (1.5f, 50, 15), (13, 42, 16)];

    /// <summary>Beside the tea house, and behind it.</summary>
    private static readonly (float X, float Z, float Lean)[] Grove =
        [(-7.4f, 12, 2), (-5.4f, 13.5f, -2), (2.7f, 13, 3), (4.4f, 11.4f, -3), (6.4f, 13, 1)];

    public static IEnumerable<SceneObject> Build(Dish dish)
    {
        yield return new SceneObject("Water", new Vector3(0, 0, 2), scale: 1.7f) { HotSpring.Water.Airy() };
        // The origin lies on the floor, midway between Near and Far. The half units put inner
        // faces, not middles, on the limits: a side wall 1 thick with its middle at 3.6 begins at
        // 3.1, and the wall at local z -4.4 has its face at -3.9, which is -5.2 in the world.
        yield return new SceneObject("Basin", new Vector3(0, -Depth, (Near + Far) / 2))
        {
            Side(new(0, -.5f, 0), new(12, 1, 12)), Side(new(-HalfWide - .5f, Depth, 0), new(1, Walls, 12)),
            Side(new(HalfWide + .5f, Depth, 0), new(1, Walls, 12)),
            Side(new(0, Depth, (Near - Far) / 2 - .5f), new(12, Walls, 1)), Side(new(0, Depth, (Far - Near) / 2 + .5f), new(12, Walls, 1)),
        };
        yield return Guests.Bather(HotSpring.Bather, dish.Bather, dish.Bather.X > 0 ? 200 : 155, 1.2f);
        float shift = dish.FromTop ? .7f : 0;        // seen from above they would lie behind the words
        foreach (var (thing, x, z, size) in ((MeshRecipe, float, float, float)[])[(Nursery.Duck, 2.3f, dish.FromTop ? -4.9f : -.3f, .62f),
            (HotSpring.Citrus, -2.2f, shift - 5, 1.5f),
            (Nursery.Duck, -2.5f, dish.FromTop ? 2.4f : -3.6f, .48f), (HotSpring.Citrus, 1.5f, shift - 5.8f, 1.2f)])
            yield return new SceneObject(Toy, new Vector3(x, 0, z), new(0, x * 40 + 180, 0), size)
            {
                new SceneObject(thing.Name) { thing.Drawn(), new Afloat() },
            };
        // Under a dish seen from above the cane stands upright below the middle: four joints of
        // 1.46 make 5.84, so it ends .36 short of it. Otherwise its foot is .3 under the water.
        var pole = dish.FromTop ? dish.Middle - Vector3.UnitY * 6.2f : new(dish.Middle.X, -.3f, .8f);
        yield return new SceneObject(Pole, pole) { HotSpring.Cane.Drawn() };
        var steam = new SceneObject("Steam") { new Drifting { Speed = .1f, Width = 10 } };
        foreach (var (x, y, z, wide) in ((float, float, float, float)[])
            [(-3.3f, 1.7f, 6.0f, 1.3f), (-1.0f, .9f, 5.8f, .8f), (3.7f, 2.1f, 5.6f, 1.2f), (2.3f, .8f, 5.2f, .8f)])
            steam.Add(Steam(x, y, z, wide));
        yield return steam;
        foreach (var (x, z, lean) in ((float, float, float)[])[(-4.0f, 5.6f, 2), (4.25f, 6.2f, -3)])
            yield return new SceneObject("Bamboo", new Vector3(x, -.4f, z), new(0, x * 50, lean), 1.25f) { HotSpring.Bamboo.Airy() };
        for (int i = 0; i < 11; i++)
        {
            // Remainders make the row uneven, yet the same each time: i * 5 % 3 runs 0, 2, 1,
            // which gives z 7.4, 8.4, 7.9 and then repeats.
            var place = new Vector3(-8 + i * 1.6f, .1f, 7.4f + i * 5 % 3 * .5f);
            yield return new SceneObject("Stone", place, new(0, i * 73, 0), .95f + i * 7 % 4 * .16f) { HotSpring.Stone.Drawn() };
        }

        yield return new SceneObject("Bank", new Transform { LocalPosition = new(0, .5f, 46), LocalScale = new(34, 1, 38) })
        {
            FarLand.Plain.Drawn(0x4F9A80),
        };
        foreach (var (x, z, size) in Mountains)
            yield return new SceneObject("Mountain", new Vector3(x, .4f, z), new(0, x * 20, 0), size) { FarLand.Peak.Drawn(0x8C86D8) };
        foreach (var (x, z, lean) in Grove)
            yield return new SceneObject("Bamboo", new Vector3(x, .4f, z), new(0, x * 80, lean)) { HotSpring.Bamboo.Airy() };
        foreach (var thing in TeaHouse.Build()) yield return thing;
    }

    private static BoxCollider Side(Vector3 middle, Vector3 size) => new() { Centre = middle, Size = size };

    private static SceneObject Steam(float x, float y, float z, float size) => new("Steam", new Transform
    {
        LocalPosition = new(x, y, z), LocalScale = new Vector3(1, .75f, .3f) * size,
    })
    {
        new MeshRenderer { Mesh = HotSpring.Steam, Opacity = .5f, Pass = DrawPass.Airy },
    };
}
