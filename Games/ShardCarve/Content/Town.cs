namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Slicing;

/// <summary>Who lives on the cake, and everything that stands about: all of it can be cut.</summary>
internal static class Town
{
    private const float HouseRing = 8.9f, Crumb = .55f, Parting = 2.6f, CandleSeconds = 40;

    /// <summary>Whoever is twice as large finds cakes in the place of cottages, and then castles.</summary>
    private const float ForCakes = 1.7f, ForCastles = 2.9f;

    /// <summary>All else is baked larger for each size that he has gained.</summary>
    private const float Rising = .2f, MostRisen = 1.6f;

    private static readonly Vector3 Square = new(0, 0, 1.2f);

    /// <summary>Where the houses stand, in degrees from the far end of the town; nothing tall stands near the viewer.</summary>
    private static readonly float[] Houses = [-104, -76, -47, -17, 17, 47, 76, 104];

    /// <param name="Slim">Which share of it one bumps into: crowns are wider than trunks.</param>
    private sealed record Kind(MeshRecipe Look, float Size, float Slim = 1);

    private static readonly Kind
        Car = new(Vehicles.Car, .82f), Truck = new(Vehicles.Truck, .78f), Tree = new(Nature.RoundTree, 1.05f, .42f),
        Pine = new(Nature.Pine, 1.05f, .45f), Candle = new(Pastry.Candle, .8f),
        Bench = new(Art.Town.Bench, .95f), Piano = new(Leisure.Piano, .95f), Sofa = new(Art.Home.Sofa, .9f), Statue = new(Pastry.Monument, 1.15f),
        Fence = new(Art.Town.Fence, 1.15f),
        Crate = new(Harbour.Crate, .9f), Barrel = new(Harbour.Barrel, .9f), Lamp = new(Art.Town.StreetLamp, 1), Cart = new(Outdoors.Wheelbarrow, 1),
        Horse = new(Nursery.RockingHorse, 1),
        Snowman = new(Winter.Snowman, .9f), Bath = new(Leisure.Bathtub, .9f);

    private static readonly (Kind Kind, float X, float Z, float Turn, Rgba? Colour)[] Goods =
    [
        (Statue, .2f, 6.2f, 0, null), (Car, 1.9f, -3.6f, 62, Palette.Blue), (Car, -3.4f, .2f, -28, Palette.Violet), (Car, 4.9f, 3.3f, 8, Palette.Red),
        (Car, -4.6f, 5.2f, 128, Palette.Mint),
        (Truck, 4.7f, -2.1f, -62, Palette.Orange), (Tree, -2.5f, -4.9f, 0, null), (Tree, -6.6f, -3.9f, 80, null), (Tree, 6.9f, -5.2f, 50, null),
        (Tree, -2.2f, 4.3f, 120, null),
        (Tree, 2.7f, 5.0f, 200, null), (Pine, 7.2f, .3f, 0, null), (Pine, -7.2f, 1.0f, 40, null), (Pine, 0, 8.6f, 90, null),
        (Candle, -1.7f, -1.9f, 0, Palette.Mint),
        (Candle, 1.8f, -.5f, 0, Palette.Red), (Candle, -1.8f, 2.3f, 0, Palette.Violet), (Candle, 1.9f, 2.9f, 0, Palette.Blue),
        (Bench, -.1f, 3.3f, 180, null), (Bench, -4.9f, -6.4f, 145, null),
        (Piano, -4.9f, -2.4f, 30, null), (Sofa, 3.6f, -6.5f, 200, Palette.Pink), (Fence, -3.4f, -8.4f, 158, null), (Fence, -2.3f, -8.9f, 164, null),
        (Fence, 2.4f, -8.9f, 196, null),
        (Fence, 3.5f, -8.4f, 202, null), (Crate, 6.3f, -3.2f, 20, null), (Barrel, 6.7f, -2.2f, 0, null), (Lamp, 3.4f, .9f, 0, null),
        (Lamp, -5.2f, 2.7f, 0, null), (Cart, -2.6f, -6.9f, 150, null),
        (Horse, 5.9f, 5.4f, -130, null), (Snowman, -6.6f, 4.0f, 150, null), (Bath, 3.2f, 7.6f, 100, null),
    ];

    private static readonly Rgba[] Stripes = [Palette.Red, Palette.Blue, Palette.Violet, Palette.Mint];

    private static readonly Vector2[] Homes =
        [new(.9f, -1.6f), new(-1.1f, -3.3f), new(3.3f, -4.8f), new(-3.9f, -4.2f), new(3.3f, 2.3f), new(-3.2f, 2.2f), new(5.6f, .9f), new(-5.9f, -.6f),
            new(1.2f, 6.8f), new(-2.6f, 6.9f), new(.6f, 4.7f)];

    public static IEnumerable<SceneObject> Build(Oven oven, Transform eater, Daylight light)
    {
        int candles = 0;
        yield return oven.Add(Square, _ => GrandCandle.Build(Square, eater, light, Stripes[candles++ % Stripes.Length]), CandleSeconds);
        for (int i = 0; i < Houses.Length; i++)
        {
            float heading = Houses[i], size = 1.5f + i * 3 % 4 * .08f;
            var (x, z) = MathF.SinCos(heading * MathF.PI / 180);
            var (wall, roof) = Palette.Houses[i * 3 % Palette.Houses.Length];
            var place = new Vector3(x, 0, z) * HouseRing;
            var tall = i % 2 == 0 ? Confectionery.Castle : Confectionery.Tiers;
            yield return oven.Add(place, eaten => eaten < ForCakes ? Thing(Art.Town.Cottage, place, heading, size, 1, roof, wall)
                : Thing(eaten < ForCastles ? Confectionery.Tiers : tall, place, heading + 180, size * (eaten < ForCastles ? .8f : 1), 1, roof, null));
        }

        foreach (var (kind, x, z, turn, colour) in Goods)
        {
            var place = new Vector3(x, 0, z);
            yield return oven.Add(place,
                eaten => Thing(kind.Look, place, turn, kind.Size * MathF.Min(1 + (eaten - 1) * Rising, MostRisen), kind.Slim, colour, null));
        }

        for (int i = 0; i < Homes.Length; i++)
        {
            int number = i;
            var place = new Vector3(Homes[i].X, 0, Homes[i].Y);
            yield return oven.Add(place, _ => Citizens.Build(number, place, eater));
        }
    }

    private static SceneObject Thing(MeshRecipe look, Vector3 place, float turn, float size, float slim, Rgba? colour, Rgba? second)
    {
        var mesh = look.Mesh;
        return new(look.Name, place, new(0, turn, 0), size)
        {
            look.Drawn(colour, second), new BoxCollider { Size = mesh.Size * new Vector3(slim, 1, slim), Centre = (mesh.Min + mesh.Max) / 2 },
            new Sliceable { Inside = Pastry.Cake(size), LeastSize = Crumb, Parting = Parting }, new SliceObject(),
            slim < 1 ? new ContactShade { Radius = .55f }
                : new ContactShade { Sides = new Vector2(mesh.Size.X, mesh.Size.Z) + new Vector2(.5f / size) },
        };
    }
}
