/*
 * Fills the cake with houses, goods, citizens and the grand candle, handing each to the oven as a
 * place and a function that bakes it. The oven calls that function once at the start, for an eater
 * of size 1, and again whenever the thing is gone, so what comes back can differ from what was
 * eaten. Houses and goods go through Thing, which makes them solid and cuttable.
 */
namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Slicing;
using static Quandrel.ShardCarve.Content.Wares;

/// <summary>Who lives on the cake, and everything that stands about: all of it can be cut.</summary>
internal static class Town
{
    private const float HouseRing = 8.9f, Crumb = .55f, Parting = 3.6f, CandleSeconds = 40, CandleCrumb = .8f, CandleParting = 3;

    /// <summary>Whoever is twice as large finds cakes in the place of cottages, and then castles.</summary>
    private const float ForCakes = 1.7f, ForCastles = 2.9f;

    /// <summary>All else is baked larger for each size that he has gained.</summary>
    private const float Rising = .2f, MostRisen = 1.6f;

    /// <summary>
    /// The round square in Pastry.Streets is drawn at this same offset, and the candle stands on
    /// it; they have to move together.
    /// </summary>
    private static readonly Vector3 Square = new(0, 0, 1.2f);

    /// <summary>Where the houses stand, in degrees from the far end of the town; nothing tall stands near the viewer.</summary>
    private static readonly float[] Houses = [-104, -76, -47, -17, 17, 47, 76, 104];

    /// <summary>
    /// X and Z are measured from the middle of the cake, Turn in degrees. The farthest, the tree at
    /// 5.2, -7.7, is about 9.3 out, well inside the rim at Pastry.Radius.
    /// </summary>
    private static readonly (Kind Kind, float X, float Z, float Turn, Rgba? Colour)[] Goods =
    [
        (Statues, .2f, 6.2f, 0, null), (Cars, 1.9f, -3.6f, 62, Palette.Blue), (Cars, -3.4f, .2f, -28, Palette.Violet),
        (Cars, 4.9f, 3.3f, 8, Palette.Red), (Cars, -4.6f, 5.2f, 128, Palette.Mint), (Trucks, 4.7f, -2.1f, -62, Palette.Orange),
        (Trees, 5.2f, -7.7f, 0, null), (Trees, -6.6f, -3.9f, 80, null), (Trees, 6.9f, -5.2f, 50, null), (Trees, -2.2f, 4.3f, 120, null),
        (Trees, 2.7f, 5.0f, 200, null), (Pines, 7.2f, .3f, 0, null), (Pines, -7.2f, 1.0f, 40, null), (Pines, 0, 8.6f, 90, null),
        (Candles, -1.7f, -1.9f, 0, Palette.Mint), (Candles, 1.8f, -.5f, 0, Palette.Red), (Candles, -1.8f, 2.3f, 0, Palette.Violet),
        (Candles, 1.9f, 2.9f, 0, Palette.Blue), (Benches, -.1f, 3.3f, 180, null), (Benches, -4.9f, -6.4f, 145, null),
        (Pianos, -4.9f, -2.4f, 30, null), (Sofas, 3.6f, -6.5f, 200, Palette.Pink), (Fences, -3.4f, -8.4f, 158, null),
        (Fences, -2.3f, -8.9f, 164, null), (Fences, 2.4f, -8.9f, 196, null), (Fences, 3.5f, -8.4f, 202, null), (Crates, 6.3f, -3.2f, 20, null),
        (Barrels, 6.7f, -2.2f, 0, null), (Lamps, 3.4f, .9f, 0, null), (Lamps, -5.2f, 2.7f, 0, null), (Carts, -2.6f, -6.9f, 150, null),
        (Horses, 5.9f, 5.4f, -130, null), (Snowmen, -6.6f, 4.0f, 150, null), (Baths, 3.2f, 7.6f, 100, null),
    ];

    /// <summary>What looks well without a corner.</summary>
    private static readonly Kind[] Nibblable = [.. Homes, Cars, Trucks, Sofas, Pianos];

    private static readonly Rgba[] Stripes = [Palette.Red, Palette.Blue, Palette.Violet, Palette.Mint];

    /// <summary>
    /// The second number is z, not height. The index goes to Citizens.Build as the citizen's
    /// number, so changing the order renumbers them.
    /// </summary>
    private static readonly Vector2[] Doorsteps =
        [new(.9f, -1.6f), new(-1.1f, -3.3f), new(3.3f, -4.8f), new(-3.9f, -4.2f), new(3.3f, 2.3f), new(-3.2f, 2.2f), new(5.6f, .9f), new(-5.9f, -.6f),
            new(1.2f, 6.8f), new(-2.6f, 6.9f), new(.6f, 4.7f)];

    /// <summary>Each visit finds another town.</summary>
    public static int Number => PrototypeMainBehaviour.Instance.Level - 1 + PrototypeMainBehaviour.Instance.Attempts;

    /// <summary>
    /// Runs only as it is enumerated: each step adds one tin to the oven. Going through it twice
    /// would put everything into the town twice.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Oven oven, Transform eater, Daylight light)
    {
        yield return oven.Add(Square, _ => GrandCandle(light), CandleSeconds);
        for (int i = 0; i < Houses.Length; i++)
        {
            // The factor i * 3 % 4 runs 0, 3, 2, 1 and over again, so neighbours differ in size:
            // 1.5, 1.74, 1.66, 1.58.
            float heading = Houses[i], size = 1.5f + i * 3 % 4 * .08f;
            // Sine goes to x and cosine to z, so heading 0 lies at the far end (+z) and negative
            // headings at negative x. The same order is used for the circles in TownScene.
            var (x, z) = MathF.SinCos(heading * MathF.PI / 180);
            var (wall, roof) = Palette.Houses[i * 3 % Palette.Houses.Length];
            var place = new Vector3(x, 0, z) * HouseRing;
            var tall = i % 2 == 0 ? Confectionery.Castle : Confectionery.Tiers;
            // The loop has one i for all its rounds, and the oven bakes again long after it has
            // ended; the copy keeps each house its own number.
            int number = i;
            yield return oven.Add(place, eaten =>
            {
                // The larger bound has to be asked first, since whoever passes 2.9 passes 1.7 as
                // well. Here the size sits in the form and growth is 1, while a home brings its
                // own form and takes size as its growth.
                if (eaten >= ForCastles) return Thing(new(tall, size), place, heading + 180, 1, roof, null);
                if (eaten >= ForCakes) return Thing(new(Confectionery.Tiers, size * .8f), place, heading + 180, 1, roof, null);
                return Thing(Homes[number % Homes.Length].On(Number), place, heading, size, roof, wall);
            });
        }

        foreach (var (kind, x, z, turn, colour) in Goods)
        {
            var place = new Vector3(x, 0, z);
            // At size 1 the growth is 1, at size 3 it is 1.4, and from size 4 on it stays at 1.6.
            yield return oven.Add(place,
                eaten => Thing(kind.On(Number), place, turn, MathF.Min(1 + (eaten - 1) * Rising, MostRisen), colour, null));
        }

        for (int i = 0; i < Doorsteps.Length; i++)
        {
            int number = i;
            var place = new Vector3(Doorsteps[i].X, 0, Doorsteps[i].Y);
            yield return oven.Add(place, _ => Citizens.Build(number, place, eater));
        }
    }

    /// <summary>Whoever fells it brings another light.</summary>
    private static SceneObject GrandCandle(Daylight light)
    {
        // The filling is that of size 1 although the candle is drawn at .56, so its layers come
        // out thinner than those of the things around it.
        var whole = new Sliceable { Inside = Pastry.Cake(1), LeastSize = CandleCrumb, Parting = CandleParting };
        whole.Sliced += _ => light.Turn();
        return new("Grand Candle", Square, scale: .56f)
        {
            Confectionery.GrandCandle.Drawn(Stripes[Number % Stripes.Length]), whole, new SliceObject(), new ContactShade { Radius = 1.4f },
            new CapsuleCollider { Radius = .9f, Height = 7, Centre = new(0, 3.5f, 0) },
        };
    }

    private static SceneObject Thing(Form form, Vector3 place, float turn, float growth, Rgba? colour, Rgba? second)
    {
        var (look, slim) = (form.Look, form.Slim);
        float size = form.Size * growth;
        // Pastry.Cake divides the layers by the size, which the object's scale then undoes: at
        // size 2 a sponge layer of .20 is .10 in the mesh and .20 again in town.
        var (shown, inside) = (look.Drawn(colour, second), Pastry.Cake(size));
        var mesh = look.Mesh;
        // The bite is on the side towards the middle of the town. Mesh is replaced along with what
        // is shown, so the collider and shade below are measured from what is left. Nibbled needs
        // the turn to keep the bite facing the viewer.
        if (Array.Exists(Nibblable, kind => Array.Exists(kind.Forms, one => one.Look == look)))
            shown.Mesh = mesh = Nibbled.Cut(mesh, turn, onTheRight: place.X < 0, inside);
        // Slim narrows the collider across but not in height. The margin of the shade is divided
        // by the size because the mesh is measured unscaled: at size 2, .25 here is .5 in town.
        return new(look.Name, place, new(0, turn, 0), size)
        {
            shown, new BoxCollider { Size = mesh.Size * new Vector3(slim, 1, slim), Centre = (mesh.Min + mesh.Max) / 2 },
            new Sliceable { Inside = inside, LeastSize = Crumb, Parting = Parting }, new SliceObject(),
            slim < 1 ? new ContactShade { Radius = .55f }
                : new ContactShade { Sides = new Vector2(mesh.Size.X, mesh.Size.Z) + new Vector2(.5f / size) },
        };
    }
}
