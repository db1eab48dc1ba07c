/*
 * Defines the stores of pumpkins, apples and honey, and the gnome that waters, as entries for the
 * palette. Store ties a ResourceStorage to an Item and a look. The storage is given a Piece
 * template, in which Ripening reads an empty scaler child to size and colour the fruit. The
 * growing itself is not done here; only its numbers are set.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using global::Home;

/// <summary>What grows in the home, and who helps it along.</summary>
internal static class HomeStores
{
    private const string Scaler = "Resource Scaler";

    private static readonly MeshRecipe Drop = new("Water Drop", 200,
        static () => Kit.Lathe([(0, 0, 0), (.10f, .08f, .08f), (.07f, .18f, .08f), (0, .30f, 0)], 14, null, 2).Paint(0x8FE3FF).Gloss(.9f).Glow(.4f));

    /// <summary>
    /// Four boards .235 wide, placed every .25 from -.375 to .375, fill a block about 1 wide with
    /// thin gaps. Board stretches this block by its scale, so a size given there is a size in
    /// units.
    /// </summary>
    private static readonly MeshRecipe Planks = new("Store Planks", 300, static () =>
    {
        var board = new Shape();
        for (int i = 0; i < 4; i++) board.Add(Kit.Box(.235f, 1, 1, .03f, 1).At(i * .25f - .375f, 0, 0)
            .Paint(i % 2 == 0 ? Palette.WoodLight : 0xD79A62));
        return board;
    });

    /// <summary>
    /// Has to stand above All: static fields are set in the order they are written, and Store is
    /// handed these templates at once. Below it they would still be null.
    /// </summary>
    private static readonly Template
        Pumpkin = Piece("Pumpkin", static () => Art.Garden.Pumpkin.Drawn(), .85f, 0x4FA84A),
        Apple = Piece("Apple", static () => Art.Garden.Apple.Drawn(), 1, 0xA9D65A),
        Honey = Piece("Honey", static () => Crockery.JamJar.Drawn(0xFFB52E), .44f, 0xFFF1C8),
        Water = new(static () => new("Water", scale: 1.2f) { Drop.Airy() });

    /// <summary>Grow along the edge of a bed, whatever is ripe in it.</summary>
    private static IEnumerable<SceneObject> Leaves()
    {
        const int count = 12;
        const float edge = .8f;
        for (int i = 0; i < count; i++)
        {
            // A circle of radius 1.3 is pressed into a square of .8 either way: step 1, at 30
            // degrees, gives (.65, 1.13) and becomes (.65, .8).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            var place = new Vector3(Math.Clamp(sin * 1.3f, -edge, edge), .16f, Math.Clamp(cos * 1.3f, -edge, edge));
            // Steps 0, 3, 6 and 9 are flowers, at the middles of the four sides; the other eight
            // are tufts.
            yield return new("Leaves", place, new(0, i * 70, 0), i % 3 == 0 ? 1.5f : 1.1f) { (i % 3 == 0 ? Nature.Flower : Nature.Tuft).Airy() };
        }
    }

    /// <summary>
    /// The most a store holds is a whole number of layers: 27 over 3 by 3 slots is 3, 12 over 3 by
    /// 1 is 4, 12 over 2 by 2 is 3. At 8 s for one, 27 pumpkins take 216 s.
    /// </summary>
    public static readonly GridPallette.Entry[] All =
    [
        Store("Pumpkin Patch", "Come near, and the ripe ones come to you", new(2, 2), Pumpkin, new(3, 3), .46f, new(0, .3f, 0), seconds: 8, most: 27,
            static () =>
            [new SceneObject("Bed", new Transform { LocalScale = new(1.95f, 2.7f, 1.95f) }) { Art.Garden.Soil.Drawn() }, .. Leaves()]),
        Store("Apple Tree", "What it drops lies in the crate", new(2, 2), Apple, new(3, 1), .36f, new(0, .16f, -.62f), seconds: 13, most: 12,
            static () =>
            [
                new SceneObject("Tree", new Vector3(0, 0, .3f), scale: .95f) { Outdoors.AppleTree.Drawn(), new ContactShade { Radius = .8f } },
                Board(new(0, 0, -.62f), new(1.24f, .16f, .5f)),
            ]),
        Store("Honey Stand", "The bees count every jar", new(2, 1), Honey, new(2, 2), .38f, new(.45f, .2f, 0), seconds: 20, most: 12, static () =>
            [
                new SceneObject("Hive", new Vector3(-.5f, 0, .05f), scale: .85f) { Outdoors.Beehive.Drawn(), new ContactShade { Radius = .5f } },
                Board(new(.45f, 0, 0), new(.9f, .2f, .84f)),
            ]),
        new("Watering Gnome", new(static () =>
        {
            var gnome = new ResourceBooster
            {
                displayName = "Watering Gnome", description = "Waters what grows within two steps of him", boostTemplate = Water,
            };
            return HomeItems.Body(gnome, "Watering Gnome", 1, false,
                new SceneObject(ItemMoves.Model, default, scale: 1.1f)
                {
                    new SceneObject("Gnome", new Vector3(-.06f, 0, .08f)) { Outdoors.Gnome.Drawn() },
                    new SceneObject("Can", new Vector3(.22f, .02f, -.1f), new(0, 150, 0), .9f) { Tools.WateringCan.Drawn() },
                    new ContactShade { Radius = .45f },
                });
        })),
    ];

    /// <param name="slots">Of one layer, so far apart.</param>
    /// <param name="middle">Of the lowest layer.</param>
    /// <param name="seconds">For one piece.</param>
    private static GridPallette.Entry Store(
        string name, string description, Vector2Int size, Template piece, Vector2Int slots, float apart, Vector3 middle, float seconds, int most,
        Func<SceneObject[]> look) => new(name, new(() =>
    {
        // Used twice: the item points to it, and it is a component of the Store object below. Both
        // must be the same instance.
        var storage = new ResourceStorage
        {
            resourceTemplate = piece, slotGrid = slots, spacing = apart, generationTime = seconds, maxResourceCount = most,
        };
        var item = new Item { itemSize = size, displayName = name, description = description, resourceStorage = storage };
        var model = new SceneObject(ItemMoves.Model) { look() };
        // Moves the origin from the middle to a corner slot: 3 by 3 at .46 shifts by (-.46, 0,
        // .46), and a side of one slot does not shift.
        return HomeItems.Body(item, name, .6f, false, model,
            new SceneObject("Store", middle + new Vector3(-(slots.X - 1) * apart / 2, 0, (slots.Y - 1) * apart / 2)) { storage });
    }));

    private static SceneObject Board(Vector3 place, Vector3 size) =>
        new("Board", new Transform { LocalPosition = place, LocalScale = size }) { Planks.Drawn() };

    /// <summary>The newest piece is small and unripe; its scaler says how far it is.</summary>
    private static Template Piece(string name, Func<MeshRenderer> look, float size, Rgba unripe) => new(() =>
    {
        var scaler = new SceneObject(Scaler);
        var fruit = look();
        return new(name)
        {
            scaler, new SceneObject("Look", default, scale: size)
            {
                fruit, new Ripening { Scaler = scaler.Transform, Fruit = fruit, Unripe = unripe },
            },
        };
    });
}
