namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The old home: a house in the foot of a giant tree, with a landing in its branches for each game. Everything is seen from -z, and lit
/// from within: what shines here is painted, not lit.
/// </summary>
public static class HomeTree
{
    private const float Height = 19;

    public static readonly Rgba Lamp = 0xFFD27A, LampDeep = 0xFFA63F;

    private static readonly Rgba Bark = 0x8A5A6E, BarkLight = 0xC98F7E, BarkDark = 0x54386A, Frame = 0xFFE9C8;

    private static readonly (Rgba Dark, Rgba Middle, Rgba Light) Leaves = (0x3A55AE, 0x2F93B8, 0x9CF0CC);

    private static readonly (float Radius, float Y, float Round)[] Profile =
        [(0, 0, 0), (2.6f, 0, .02f), (1.75f, .5f, .6f), (1.32f, 1.9f, 1.2f), (1.05f, 4.2f, 2), (.92f, 7, 1), (.80f, 11, 1), (.45f, Height, 0)];

    /// <summary>Spreads into roots.</summary>
    public static readonly MeshRecipe Trunk = new("Home Tree Trunk", 7000, static () =>
    {
        var trunk = Kit.Lathe(Profile, 54, static angle => 1 + .055f * MathF.Sin(9 * angle + .4f) + .05f * MathF.Sin(5 * angle), 4)
            .Paint(static (p, _) =>
            {
                float groove = .5f + .5f * MathF.Sin(9 * MathF.Atan2(p.Z, p.X) + .4f);
                return Rgba.Lerp(Rgba.Lerp(BarkDark, Bark, MathF.Min(1, .35f + p.Y * .12f)), BarkLight, groove * .55f);
            });
        foreach (float angle in (float[])[.3f, 1.5f, 2.8f, 3.55f, 4.12f, 5.30f, 5.9f])
        {
            var (sin, cos) = MathF.SinCos(angle);
            trunk.Add(Kit.Tube(Kit.Curve(4, new(cos * 1.4f, .75f, sin * 1.4f), new(cos * 2.3f, .28f, sin * 2.3f),
                new(cos * 3.1f, .05f, sin * 3.1f + .2f), new(cos * 3.7f, -.14f, sin * 3.6f)), .36f, 9, .12f).Paint(BarkDark, Bark));
        }

        return trunk.Occlude(.5f, .6f, ground: false);
    });

    /// <summary>Carries a landing to the right of the trunk; its origin is the landing's.</summary>
    public static readonly MeshRecipe Bough = new("Home Tree Bough", 500, static () =>
        Kit.Tube(Kit.Curve(4, new(-2.1f, -1.2f, .2f), new(-1.2f, -.74f, .15f), new(-.15f, -.22f, 0)), .24f, 10, .14f).Paint(BarkDark, BarkLight));

    /// <summary>Carries a landing before the trunk.</summary>
    public static readonly MeshRecipe Bracket = new("Home Tree Bracket", 500, static () =>
        Kit.Tube(Kit.Curve(4, new(0, -1.5f, 1.05f), new(0, -.85f, .5f), new(0, -.2f, -.15f)), .26f, 10, .15f).Paint(BarkDark, BarkLight));

    /// <summary>One of the planks that lead up around the trunk; it sticks out along +z from where the bark begins.</summary>
    public static readonly MeshRecipe Stair = new("Home Tree Stair", 160, static () =>
        Kit.Box(.30f, .085f, .72f, .03f, 1).At(0, -.085f, .24f).Paint(0xB9785A, 0xF0BE8C));

    /// <summary>A heap of leaves, 2 across, whose lower side takes the light of the lamps.</summary>
    public static readonly MeshRecipe Leafage = new("Home Tree Leaves", 2400, static () => Leafy(5));

    public static readonly MeshRecipe Foliage = new("Home Tree Foliage", 2400, static () => Leafy(11));

    /// <summary>Planks in a round rim; tint A is the mat on which the toy stands.</summary>
    public static readonly MeshRecipe Deck = new("Home Tree Landing", 1500, static () => new Shape(
        Kit.Lathe([(0, -.20f, 0), (Landings.Radius * .8f, -.20f, .05f), (Landings.Radius, -.02f, .06f), (Landings.Radius, .06f, .03f),
            (Landings.Radius - .09f, .06f, .02f), (Landings.Radius - .1f, 0, 0)], 36, null, 2)
            .Paint(static (p, normal) => normal.Y < -.2f ? (Rgba)0xB56A4A : p.Y > .02f ? Palette.Cream : 0xE7A56B),
        Kit.Lathe([(Landings.Radius - .1f, .01f, 0), (.74f, .012f, 0), (0, .012f, 0)], 36, null, 1).Paint(0xF3C08A),
        Kit.Lathe([(.72f, .014f, 0), (.70f, .05f, .02f), (.59f, .05f, 0), (0, .05f, 0)], 36, null, 1).TintA().Paint(static (p, _) =>
            new Vector2(p.X, p.Z).Length() > .60f ? Rgba.White : (Rgba)0xF4EEFF)).Glow(.34f));

    /// <summary>Hangs from its place.</summary>
    public static readonly MeshRecipe Lantern = new("Home Tree Lantern", 500, static () => new Shape(
        Kit.Cylinder(.02f, .16f, .005f, 6).At(0, -.16f, 0).Paint(BarkDark),
        Kit.Lathe([(0, -.20f, 0), (.1f, -.20f, .02f), (.03f, -.13f, .02f), (0, -.12f, 0)], 12, null, 1).Paint(Palette.Red),
        Kit.Lathe([(0, -.46f, 0), (.06f, -.46f, .02f), (.125f, -.33f, .1f), (.07f, -.19f, .02f), (0, -.19f, 0)], 12, null, 2).Paint(LampDeep, Lamp)
            .Glow(1)));

    /// <summary>The way into the trunk: frame, door, a lamp above it and two round windows; set on the ground before the tree.</summary>
    public static readonly MeshRecipe Front = new("Home Tree Front", 5200, static () =>
    {
        var front = new Shape(
            Kit.Plate(Arch(.66f, 1.0f), .5f).At(0, 0, .12f).Paint(Frame),
            Kit.Plate(Arch(.50f, 1.0f), .1f).At(0, .04f, -.15f).Paint(0xFF9F3C, 0xFFE08A).Glow(.95f),
            Kit.Box(1.5f, .12f, .62f, .04f, 2).At(0, 0, -.3f).Paint(Frame),
            Kit.Box(1.8f, .07f, .9f, .03f, 2).At(0, -.02f, -.44f).Paint(0xE7B08A));
        for (int i = 0; i < 7; i++)
            front.Add(Kit.Box(.30f, .09f, .72f, .035f, 2).TurnX(-24).TurnZ((3 - i) * 13)
                .At((i - 3) * .255f, 1.98f - MathF.Abs(i - 3) * MathF.Abs(i - 3) * .036f, -.2f).Paint(i % 2 == 0 ? Palette.Red : Palette.Cream));
        return front.Occlude(.4f, .2f);
    });

    /// <summary>The door's leaf; it turns about its hinge at x = 0.</summary>
    public static readonly MeshRecipe DoorLeaf = new("Home Tree Door", 1100, static () =>
    {
        var leaf = Kit.Plate(Arch(.47f, .98f), .09f).At(.47f, .05f, 0).Paint(Palette.Red);
        for (int i = -1; i <= 1; i++) leaf.Add(Kit.Box(.03f, 1.25f, .12f, .01f, 1).At(.47f + i * .24f, .08f, 0).Paint(Palette.RedDark));
        return leaf.Add(Kit.Ball(.055f, 2).At(.82f, .75f, -.08f).Paint(Palette.Yellow).Gloss(.7f));
    });

    /// <summary>A round window that shines, 0.8 across.</summary>
    public static readonly MeshRecipe Porthole = new("Home Tree Window", 900, static () => new Shape(
        Kit.Cylinder(.40f, .2f, .05f, 24).TurnX(-90).Paint(Frame),
        Kit.Cylinder(.29f, .05f, .01f, 20).TurnX(-90).At(0, 0, -.18f).Paint(LampDeep, 0xFFE89A).Glow(.95f),
        Kit.Box(.06f, .58f, .05f, .015f, 1).At(0, -.29f, -.22f).Paint(Frame), Kit.Box(.58f, .06f, .05f, .015f, 1).At(0, -.03f, -.22f).Paint(Frame),
        Kit.Box(.8f, .13f, .22f, .04f, 1).At(0, -.52f, -.2f).Paint(Palette.WoodLight)));

    /// <summary>Light in the air around a lamp, 2 across; drawn as a soft volume.</summary>
    public static readonly MeshRecipe Halo = new("Home Tree Halo", 500, static () => Kit.Ball(1, 2).TintA().Glow(1)) { Tint = LampDeep };

    /// <summary>Rises behind the hill.</summary>
    public static readonly MeshRecipe Moon = new("Moon", 700, static () =>
    {
        var moon = Disc(1, 40).Paint(0xFFE3CF);
        foreach (var (x, y, size) in ((float, float, float)[])[(-.35f, .3f, .2f), (.3f, .45f, .13f), (.1f, -.05f, .24f), (-.5f, -.25f, .13f),
            (.55f, .02f, .1f)])
            moon.Add(Disc(size, 20).At(x, y, -.03f).Paint(0xF3C4C4));
        return moon.Glow(1);
    });

    /// <summary>There are hundreds.</summary>
    public static readonly MeshRecipe Star = new("Home Tree Star", 8, static () => Disc(.5f, 6).Paint(0xFFF6E0).Glow(1));

    /// <summary>How thick the trunk is at a height.</summary>
    public static float RadiusAt(float y)
    {
        for (int i = 2; i < Profile.Length; i++)
        {
            var (below, above) = (Profile[i - 1], Profile[i]);
            if (y < above.Y) return float.Lerp(below.Radius, above.Radius, (y - below.Y) / (above.Y - below.Y));
        }

        return Profile[^1].Radius;
    }

    /// <summary>The string of small lamps that leads from the door past every game, for so many of them.</summary>
    public static MeshRecipe Lights(int count) => new("Home Tree Lights", 16_000, () =>
    {
        var lights = new Shape();
        var from = new Vector3(.75f, 1.9f, -2.2f);
        for (int number = 0; number < count; number++)
        {
            var place = Landings.Place(number, count);
            var to = Rim(place, from);
            bool isBehind = number > 0 && number % Landings.PerTurn == 0;
            var rope = new Vector3[Math.Max(4, (int)(Vector3.Distance(from, to) / .30f) + 2)];
            for (int i = 0; i < rope.Length; i++)
            {
                float t = i / (rope.Length - 1f), hang = t * (1 - t) * MathF.Min(1, Vector3.Distance(from, to) / 3);
                rope[i] = Vector3.Lerp(from, to, t) + new Vector3(0, -1.3f * hang, isBehind ? 7 * hang : 0);
            }

            lights.Add(Kit.Tube(rope, .02f, 4, cap: 1).Paint(BarkDark));
            for (int i = 1; i < rope.Length - 1; i++) lights.Add(Kit.Ball(.062f, 1).At(rope[i] - new Vector3(0, .08f, 0)).Paint(Lamp).Glow(1));
            from = Rim(place, Landings.Place(number + 1, count));
        }

        return lights;

        static Vector3 Rim(Vector3 place, Vector3 to) =>
            place + Vector3.Normalize((to - place) with { Y = 0 } + new Vector3(0, 0, -.5f)) * (Landings.Radius + .01f) - new Vector3(0, .04f, 0);
    });

    /// <summary>Faces the map.</summary>
    private static Shape Disc(float radius, int sides) => Kit.Lathe([(radius, 0, 0), (0, .01f, 0)], sides, null, 1).TurnX(-90);

    private static Vector2[] Arch(float wide, float high) => [new(-wide, 0), .. Enumerable.Range(0, 11).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * (1 - i / 10f));
        return new Vector2(cos * wide, high + sin * wide);
    }), new(wide, 0)];

    /// <summary>Soft lumps under many small leaves; the lamps below colour their lower side.</summary>
    private static Shape Leafy(int seed)
    {
        var random = new Random(seed);
        var crown = Body(3);
        var all = Body(2);      // coarser: little of it shows
        var taken = new List<Vector3>();
        for (int i = 0; i < 2400 && taken.Count < 128; i++)
        {
            var corner = crown.Corners[random.Next(crown.Corners.Length)];
            Vector3 at = corner.Position, normal = corner.Normal;
            if (normal.Z > .75f || taken.Exists(other => Vector3.Distance(other, at) < .13f)) continue;
            taken.Add(at);
            var fall = new Vector3(normal.X + .001f, -.7f, normal.Z);
            var tip = Vector3.Normalize(fall - normal * Vector3.Dot(fall, normal));
            float size = .8f + .5f * random.NextSingle();
            all.Add(Kit.Lathe([(1, 0, 0), (0, .9f, 0)], 6, null, 1).Scale(.092f * size, .055f * size, .135f * size)
                .Onto(at, Vector3.Cross(normal, tip), normal, tip).Paint(Leaf(normal.Y * .5f + .40f + .26f * random.NextSingle())));
        }

        return all.Occlude(.35f, .25f, ground: false);

        static Shape Body(int detail) =>
            Kit.Blob(Kit.Melt(.12f, (new(0, 0, 0), .62f), (new(.46f, -.08f, -.1f), .44f), (new(-.46f, .02f, .05f), .46f),
                (new(.05f, .34f, .1f), .46f), (new(.1f, -.12f, -.40f), .42f)), 1.8f, detail, .2f)
                .Paint(static (_, normal) => normal.Y < -.1f ? Rgba.Lerp(Leaf(.25f), 0xC9789C, -normal.Y * .7f) : Leaf(normal.Y * .5f + .3f));
    }

    private static Rgba Leaf(float light) => light < .5f ? Rgba.Lerp(Leaves.Dark, Leaves.Middle, MathF.Max(0, light) * 2)
        : Rgba.Lerp(Leaves.Middle, Leaves.Light, MathF.Min(1, light * 2 - 1));
}
