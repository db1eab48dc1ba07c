namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What every level has around its food: ground to walk on, an edge that nobody falls over, air, and somebody who looks on.</summary>
internal static class Setting
{
    /// <summary>Half of what can be walked on.</summary>
    public const float Wide = 11, Deep = 13;

    private const float Over = 1.8f, FenceHeight = 30, Seen = 46;

    /// <summary>Far enough from the edge for everybody who walks along it to see it whole.</summary>
    private static readonly (MeshRecipe Thing, float X, float Z, float Turn, float Size, Rgba? Tint)[] Furniture =
    [
        (Leisure.BearRug, -6.5f, 22.5f, 8, 6, Palette.Mint), (Rooms.Armchair, -17, 22, -35, 8, Palette.Violet),
        (Nursery.ToyChest, 10.5f, 23, 12, 6, null),
        (Rooms.Globe, 18.5f, 19, 0, 7, null), (Nursery.Blocks, 18.5f, 7, 30, 6, null), (Nursery.Drum, 18, -5, 0, 6, null),
        (Rooms.CoffeeTable, -19.5f, 8, 20, 8, null),
        (Nursery.RockingHorse, -19, -5, 60, 6.5f, null),
    ];

    private const int Trees = 26;

    private static readonly (float X, float Z, float Size)[] Hills = [(-27, 46, 40), (6, 56, 52), (35, 45, 36), (-46, 20, 26), (47, 16, 24)];

    private static readonly (float X, float Z, float Turn, Rgba Colour)[] Fields =
        [(-25, 3, 12, 0xF2C94C), (26, 8, -10, 0xB9E06A), (-11, 25, -6, 0xB9E06A), (14, 27, 8, 0xF2C94C), (-21, -17, 4, 0xC58F5C),
            (22, -15, -7, 0xF2C94C)];

    private static readonly MeshRecipe
        Meadow = Plain("Far Meadow", 0x8CCB4C, 0x9AD65A),
        Furrows = new("Furrows", 60, static () =>
        {
            var field = new Shape();
            for (int i = 0; i < 9; i++) field.Add(Kit.Sheet(.85f, 10, 1, 1).At((i - 4) * 1.5f, 0, 0).TintA());
            return field;
        });

    /// <summary>Where the eater starts.</summary>
    public static readonly Vector3 Start = new(0, 0, -9.4f);

    /// <param name="scenery">Whatever else stands around and is never food.</param>
    public static IEnumerable<SceneObject> Build(MeshRecipe floor, Mood air, Boss? boss, params IEnumerable<SceneObject> scenery)
    {
        yield return new SceneObject("Air") { air, new RoomyAir { Air = air } };
        var surroundings = new SceneObject("Surroundings")
        {
            new EnvironmentParent(), new SceneObject("Floor", layer: Layers.Ground)
            {
                floor.Drawn(), new BoxCollider { Size = new(Wide * 2 + 8, 2, Deep * 2 + 8), Centre = new(0, -1, 0) },
            },
            Fence(), scenery,
        };
        if (boss is not null) surroundings.Add(boss.Onlooker(.6f, Deep + 3.4f));
        yield return surroundings;
    }

    /// <summary>A floor far below, for tables.</summary>
    public static SceneObject Below(MeshRecipe floor, float depth = 9) => new("Below", new Vector3(0, -depth, 0)) { floor.Airy() };

    /// <summary>A room around a table or a rug: its parquet, and large things that stand on it.</summary>
    public static IEnumerable<SceneObject> Room(float depth = 9)
    {
        yield return Below(Parquet, depth);
        foreach (var (thing, x, z, turn, size, tint) in Furniture)
            yield return new SceneObject(thing.Name, new Vector3(x, -depth, z), new(0, turn, 0), size) { thing.Airy(tint) };
    }

    /// <summary>Meadows around a table out of doors, with fields, hills and trees: none of them between it and us.</summary>
    public static IEnumerable<SceneObject> Countryside()
    {
        const float depth = .6f;
        yield return Below(Meadow, depth);
        foreach (var (x, z, size) in Hills)
            yield return new SceneObject("Hill", new Vector3(x, -depth, z), default, size) { FarLand.Hill.Airy(0x8FD04C) };
        foreach (var (x, z, turn, colour) in Fields)
            yield return new SceneObject("Field", new Vector3(x, .03f - depth, z), new(0, turn, 0)) { Furrows.Airy(colour) };
        for (int i = 0; i < Trees; i++)
        {
            float side = i % 2 * 2 - 1, far = i / 2 * 1f / (Trees / 2 - 1), stray = i * Kit.Golden % 1;
            var place = new Vector3(side * float.Lerp(20, 5, far * far) + side * stray * 6, -depth, float.Lerp(-8, 27, far) + stray * 4);
            yield return new SceneObject("Tree", place, new(0, i * 77, 0), 3.2f + stray * 1.6f) { Nature.PlainTree.Airy() };
        }
    }

    /// <summary>Parquet of a room, seen from the table.</summary>
    public static readonly MeshRecipe Parquet = new("Far Parquet", 2600, static () =>
    {
        const float tile = 7.5f;
        var floor = new Shape();
        for (int x = -6; x < 6; x++)
            for (int z = -6; z < 8; z++)
                floor.Add(Kit.Sheet(tile / 2 - .06f, 1).At((x + .5f) * tile, 0, (z + .5f) * tile)
                    .Paint((x + z) % 2 == 0 ? 0xF7C79C : (Rgba)0xEDB184));
        return floor.Add(Kit.Sheet(Seen * 1.3f, 2).At(0, -.05f, 6).Paint(0xD99A6C));
    });

    /// <summary>One surface as far as one sees, lighter towards the horizon.</summary>
    public static MeshRecipe Plain(string name, Rgba near, Rgba far) => new(name, 400, () =>
        Kit.Sheet(Seen * 2.6f, Seen * 2.6f, 12, 12).At(0, 0, 6).Paint((p, _) => Rgba.Lerp(near, far, Math.Clamp(p.Z / Seen, 0, 1))));

    private static IEnumerable<SceneObject> Fence()
    {
        for (int side = 0; side < 4; side++)
        {
            bool isAcross = side % 2 == 0;
            float sign = side < 2 ? 1 : -1;
            yield return new SceneObject("Fence",
                new Vector3(isAcross ? 0 : sign * (Wide + Over), FenceHeight / 2, isAcross ? sign * (Deep + Over) : 0), layer: Layers.IgnorePicks)
            {
                new BoxCollider { Size = isAcross ? new(Wide * 2 + 6, FenceHeight, 2) : new(2, FenceHeight, Deep * 2 + 6) },
            };
        }
    }

    /// <summary>Haze and shadows reach as far as one sees: a table is a landscape at first, and a table at last.</summary>
    private sealed class RoomyAir : Component
    {
        private const float Usual = 15, Least = .45f;

        public required Mood Air { get; init; }

        protected override void OnLateUpdate() => Air.Scale = MathF.Max(Stage.Current.Camera.Position.Y / Usual, Least);
    }
}
