namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// What lies below a track and floats beside it: only with something near does one see how high and how fast one is. Nothing of it comes
/// near the chute.
/// </summary>
internal static class Surroundings
{
    /// <summary>The names of what grows on a hill, of who is out and about, and of what is seen from a wing.</summary>
    public const string Tree = "Tree", Guest = "Guest", Toy = "Toy";

    private const float Nearest = 22, Farthest = 150, Free = 9, Ground = -1.3f, SteepFrom = .5f;

    /// <summary>So far apart things float on the sea of the first world, and up to so far beside the chute: every glider has some in view.</summary>
    private const float ToysApart = 60, ToysAside = 390, Scattered = .5f;

    /// <summary>In shares of its size: who flies by so near would see nothing else.</summary>
    private const float TooNear = .65f, NearEnough = 1.1f, InCloud = 5;

    /// <summary>Farther away toys are but pale dots, and all alike.</summary>
    private const float InHaze = 380;

    /// <summary>Clouds hang so much higher than balloons: looked down upon, they would be white blots on the sea.</summary>
    private const float CloudsAbove = 26;

    /// <summary>Large enough to be seen from a wing; how high each is, of its size.</summary>
    private static readonly (MeshRecipe What, float Size, float High)[] Floats =
    [
        (SeaPark.Float, 58, .56f), (BathToys.Whale, 14, 1), (SeaPark.Float, 50, .56f), (WaterPark.SwimRing, 9, .6f), (SeaPark.Float, 56, .56f),
        (Harbour.Boat, 9, 1.6f), (SeaPark.Float, 52, .56f), (BathToys.Duck, 13, 1),
    ];

    /// <param name="High">Of one that is 1 wide.</param>
    private sealed record Land(MeshRecipe What, float Least, float Most, float High, Rgba[] Colours, MeshRecipe? Growth = null, float GrowthSize = 1);

    private static readonly Land[][] Lands =
    [
        [
            new(FarLand.Islet, 34, 74, .34f, [Palette.Grass, 0x7CC95A, 0x93D666], WaterPark.PlainPalm, 3.4f),
            new(FarLand.Islet, 18, 30, .34f, [Palette.GrassLight, Palette.Grass], WaterPark.PlainPalm, 3),
            new(Harbour.Boat, 7, 11, 2, [Rgba.White]),
        ],
        [
            new(FarLand.Mesa, 40, 110, .62f, [0xE98A5A, 0xF19B63, 0xD97A56, 0xF2A36B]), new(FarLand.Mesa, 16, 34, .62f, [0xF2A36B, 0xE98A5A]),
            new(FarLand.Hill, 40, 80, .25f, [0xF7C690, 0xF0B47C]),
        ],
        [
            new(FarLand.Peak, 50, 120, .8f, [0x8FA9D8, 0x9DB6E2, 0x7F9BD0]),
            new(FarLand.Hill, 40, 90, .25f, [0xF4F9FF, 0xDCE9FB], Nature.PlainPine, 4.5f),
            new(FarLand.Hill, 20, 44, .25f, [Rgba.White, 0xE6F0FF], Nature.PlainPine, 4),
        ],
    ];

    /// <param name="High">Of one that is 1 wide.</param>
    /// <param name="Turn">Degrees by which its face is turned away from +z.</param>
    private sealed record Visitor(Func<int, MeshRenderer> Look, float Size, float High, float Turn = 180);

    private const int Guests = 260;

    /// <summary>They leave the view of the pool alone, and are too small to be seen from afar.</summary>
    private const float PoolView = 100, GuestsSeen = 210;

    private static readonly Visitor Bather = new(ParkRiders.Look, 5.5f, 1.3f, 0), Camp = new(static i => Outdoors.Tent.Airy(Colour(i)), 4, .7f),
        SnowyPine = new(static _ => Timber.PlainSnowyPine.Airy(), 4.5f, 1.5f);

    /// <summary>Who is out and about in each world.</summary>
    private static readonly Visitor[][] Visitors =
    [
        [
            Bather, new(static _ => Seaside.Lifebuoy.Airy(), 6, .3f), Bather, new(static _ => Harbour.Boat.Airy(), 5, 1.6f), Bather,
            new(static _ => BathToys.Duck.Airy(), 8, .5f), new(static i => WaterPark.SwimRing.Airy(Colour(i)), 3, .6f),
            new(static _ => BathToys.Whale.Airy(), 9, .5f),
        ],
        [new(static _ => WaterPark.Parasol.Airy(), 3, 2), new(static _ => WaterPark.PlainPalm.Airy(), 3.4f, 2.4f), Camp],
        [SnowyPine, SnowyPine, new(static _ => Winter.Snowman.Airy(), 2.4f, 2.4f), Camp],
    ];

    private static readonly Rgba[] Balloons = [Palette.Red, Palette.Yellow, Palette.Violet, Palette.Pink, Palette.Mint, Palette.Orange];

    public static IEnumerable<SceneObject> Build(Chute chute, int world, int seed)
    {
        var random = new Random(seed);
        var taken = new List<(Vector3 Place, float Size)>();
        for (int i = 0; i < 64; i++)
        {
            var land = Lands[world][i % Lands[world].Length];
            var place = Draw(chute, random) with { Y = Ground };
            float size = float.Lerp(land.Least, land.Most, random.NextSingle());
            if (place.Length() < 45 + size * .7f || !IsClear(chute, place, size * .6f, Ground + size * land.High + Free)) continue;
            var colour = land.Colours[i % land.Colours.Length];
            var hill = new SceneObject(land.What.Name, place, new(0, random.Next(360), 0), size) { land.What.Airy(colour) };
            if (land.High < SteepFrom) MakeSolid(hill, land.High);
            taken.Add((place, size));
            yield return hill;
            if (land.Growth is not { } growth) continue;
            for (int k = 0; k < 5; k++)
            {
                var (x, z) = MathF.SinCos(k * 2.4f + i);
                float away = size * (.1f + .05f * k), height = size * land.High * (1 - away / size * 2.1f);
                yield return new SceneObject(Tree, place + new Vector3(x * away, height, z * away), new(0, k * 77, 0),
                    land.GrowthSize * (.8f + .1f * k)) { growth.Airy() };
            }
        }

        if (world == 0)
            foreach (var toy in Toys(chute, seed, taken)) yield return toy;
        foreach (var guest in Between(chute, world, seed, taken)) yield return guest;
        for (int i = 0; i < 46; i++)
        {
            var place = Draw(chute, random);
            bool isBalloon = i % 4 == 0;
            place.Y += random.Next(-26, 12) + (isBalloon ? 0 : CloudsAbove);
            float size = isBalloon ? 3 + 2 * random.NextSingle() : 5 + 7 * random.NextSingle();
            if (place.Y < 14 || !IsFar(chute, place, 13 + size * 1.5f)) continue;
            yield return isBalloon
                ? new("Balloon", place, new(0, random.Next(360), 0), size)
                {
                    WaterPark.Balloon.Airy(Balloons[i / 4 % Balloons.Length]), new Hovering(),
                }
                : new("Cloud", place, new(0, random.Next(360), 0))
                {
                    new FromAfar { Gone = size * InCloud, Whole = size * InCloud * 2, IsInSky = true },
                    new SceneObject("Vapour", scale: size) { Nature.Cloud.Airy() },
                };
        }
    }

    /// <summary>Bare water is dull to fly over. They are in nobody's way.</summary>
    private static IEnumerable<SceneObject> Toys(Chute chute, int seed, List<(Vector3 Place, float Size)> taken)
    {
        var random = new Random(seed);
        Vector3 least = new(float.MaxValue), most = new(float.MinValue);
        for (float s = 0; s < chute.Length; s += Free)
            (least, most) = (Vector3.Min(least, chute.At(s).Place), Vector3.Max(most, chute.At(s).Place));
        int number = 0;
        for (float x = least.X - ToysAside; x < most.X + ToysAside; x += ToysApart)
            for (float z = least.Z - ToysAside; z < most.Z + ToysAside; z += ToysApart)
            {
                var (what, size, high) = Floats[number % Floats.Length];
                var place = new Vector3(x, Ground, z) + new Vector3(random.NextSingle(), 0, random.NextSingle()) * (ToysApart * Scattered);
                if (place.Length() < 45 || !IsClear(chute, place, size / 2, Ground + size * high + Free)) continue;
                if (taken.Exists(other => Vector3.Distance(other.Place, place) < (other.Size + size) * .55f)) continue;
                taken.Add((place, size));
                var toy = new SceneObject("Look", scale: size) { what.Airy(Balloons[number++ % Balloons.Length]) };
                if (what == SeaPark.Float) toy.Add(new ParkRiders());
                yield return new SceneObject(Toy, place, new(0, random.Next(360), 0))
                {
                    new FromAfar { Gone = size * TooNear, Whole = size * NearEnough, Farthest = InHaze }, toy,
                };
            }
    }

    /// <summary>Small ones, where nothing large has room: whoever looks over the rim sees somebody down there, who looks up at him.</summary>
    private static IEnumerable<SceneObject> Between(Chute chute, int world, int seed, List<(Vector3 Place, float Size)> taken)
    {
        var random = new Random(seed);
        for (int i = 0; i < Guests; i++)
        {
            var guest = Visitors[world][i % Visitors[world].Length];
            float along = random.NextSingle() * chute.Length;
            var place = Beside(chute, along, random) with { Y = Ground };
            if (place.Length() < PoolView || !IsClear(chute, place, guest.Size / 2, Ground + guest.Size * guest.High + Free)) continue;
            if (taken.Exists(other => Vector3.Distance(other.Place, place) < (other.Size + guest.Size) * .6f)) continue;
            taken.Add((place, guest.Size));
            var backwards = -chute.At(along).Forward;
            yield return new SceneObject(Guest, place, new(0, MathF.Atan2(backwards.X, backwards.Z) * 180 / MathF.PI + guest.Turn, 0))
            {
                new FromAfar { Gone = guest.Size * TooNear, Whole = guest.Size * NearEnough, Farthest = GuestsSeen },
                new SceneObject("Look", scale: guest.Size) { guest.Look(i) },
            };
        }
    }

    private static Rgba Colour(int number) => Balloons[number % Balloons.Length];

    /// <summary>Who comes down on a hill lies on it, and not within. All of them are the tops of large balls.</summary>
    private static void MakeSolid(SceneObject hill, float high)
    {
        float radius = (.25f + high * high) / (2 * high);
        hill.Layer = Layers.Walls;
        hill.Add(new ColliderEvents { _failArea = true });
        hill.Add(new SphereCollider { Radius = radius, Centre = new(0, high - radius, 0) });
    }

    /// <summary>A place beside the track.</summary>
    private static Vector3 Draw(Chute chute, Random random) => Beside(chute, random.NextSingle() * chute.Length, random);

    private static Vector3 Beside(Chute chute, float along, Random random)
    {
        var at = chute.At(along);
        float aside = float.Lerp(Nearest, Farthest, MathF.Pow(random.NextSingle(), 1.4f));
        return at.Place + at.Right * (random.Next(2) * 2 - 1) * aside;
    }

    private static bool IsClear(Chute chute, Vector3 place, float radius, float top)
    {
        for (float s = 0; s < chute.Length; s += 8)
        {
            var way = chute.At(s).Place;
            if (way.Y < top && Vector2.Distance(new(way.X, way.Z), new(place.X, place.Z)) < radius + Free) return false;
        }

        return true;
    }

    private static bool IsFar(Chute chute, Vector3 place, float distance)
    {
        for (float s = 0; s < chute.Length; s += 6)
            if (Vector3.Distance(chute.At(s).Place, place) < distance) return false;
        return true;
    }
}
