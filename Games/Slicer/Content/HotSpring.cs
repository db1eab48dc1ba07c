namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A pool of warm, milky water among stones and bamboo, and the calm animals that bathe in it. They look along +z.</summary>
public static class HotSpring
{
    private static readonly Rgba Coat = 0xB98052, CoatLight = 0xD9A877, CoatDark = 0x74503F;

    /// <summary>24 across; paler where it is warm.</summary>
    public static readonly MeshRecipe Water = new("Spring Water", 1200, static () => Kit.Sheet(26, 22, 20, 18)
        .Paint(static (p, _) => Rgba.Lerp(0xA6EEE4, 0x3FB6C2, Math.Clamp(new Vector2(p.X * .8f, p.Z).Length() / 9, 0, 1))).Gloss(.35f));

    /// <summary>Lies on the water around somebody: 1 is its radius.</summary>
    public static readonly MeshRecipe Ripple = new("Spring Ripple", 900, static () => new Shape(
        Kit.Torus(1, .030f, 44, 1).Scale(1, .3f, 1), Kit.Torus(1.34f, .018f, 44, 1).Scale(1, .3f, 1)).Glow(.5f));

    /// <summary>A bank of steam, 3 wide, to be drawn half clear.</summary>
    public static readonly MeshRecipe Steam = new("Steam", 1300, static () => Kit.Blob(Kit.Melt(.12f,
        (new(-.95f, -.10f, 0), .36f), (new(-.35f, .08f, 0), .52f), (new(.32f, -.02f, 0), .44f), (new(.92f, -.14f, 0), .32f)), 1.6f)
        .Paint(Palette.White).Glow(1));

    public static readonly MeshRecipe Stone = new("Spring Stone", 1300, static () => Kit.Rock(7, 1, 10, .12f).Scale(1.25f, .8f, 1)
        .Paint(static (_, normal) => Rgba.Lerp(0x6F6C94, 0xA9A8CC, Math.Clamp(normal.Y, 0, 1))).Gloss(.35f));

    /// <summary>Dry and cut: it holds the fruit. 6 tall.</summary>
    public static readonly MeshRecipe Cane = new("Cane", 900, static () => Stalk(4, 18, 0xD9A75E, 0xF6D694).Gloss(.4f));

    /// <summary>A stalk with leaves, 13 tall.</summary>
    public static readonly MeshRecipe Bamboo = new("Bamboo", 1500, static () =>
    {
        var stalk = Stalk(9, 9, 0x3E9A68, 0x86CC74);

        for (int i = 0; i < 14; i++)
            stalk.Add(Kit.Ball(.5f, 1).Scale(1.5f, .12f, .34f).At(.72f, 0, 0).TurnZ(-24 - i % 3 * 12).TurnY(i * 137).At(0, 5.2f + i / 3 * 1.46f, 0)
                .Paint(0x4FAE62, 0x92D468));
        return stalk;
    });

    /// <summary>A yellow citrus with its leaf: everybody wears one on the head.</summary>
    public static readonly MeshRecipe Citrus = new("Citrus", 700, static () => new Shape(
        Kit.Ball(.20f, 3).Scale(1.08f, .88f, 1.08f).At(0, .17f, 0).Paint(Palette.YellowDark, Palette.Yellow).Gloss(.5f),
        Kit.Ball(.12f, 2).Scale(1.1f, .18f, .55f).At(.10f, 0, 0).TurnZ(24).At(0, .34f, 0).Paint(Palette.Leaf)));

    /// <summary>Eyes shut, chin in the water.</summary>
    public static readonly MeshRecipe Bather = new("Bather", 3500, static () =>
    {
        var head = Skull();
        foreach (int side in FigureParts.Sides)
            head.Add(Kit.Tube(Kit.Curve(6, new(side * .20f, .45f, .27f), new(side * .29f, .40f, .28f), new(side * .38f, .45f, .21f)), .030f, 6)
                .Paint(Palette.Ink));
        return head.Occlude(.4f, .15f, ground: false);
    });

    /// <summary>The bather, once there is something to be seen: round eyes, and a mouth that waters.</summary>
    public static readonly MeshRecipe Onlooker = new("Onlooker", 5500, static () =>
    {
        var head = Skull().Add(Kit.Ball(1, 2).Scale(.15f, .10f, .05f).At(0, -.06f, .80f).Paint(Palette.Mouth),
            Kit.Ball(1, 2).Scale(.09f, .045f, .03f).At(0, -.10f, .83f).Paint(0xFF8496));
        foreach (int side in FigureParts.Sides) head.Add(Eye().TurnX(-8).TurnY(side * 10).At(side * .27f, .46f, .20f));
        return head.Occlude(.4f, .15f, ground: false);
    });

    /// <summary>His eyes are on what falls. Below him belongs the <see cref="Jaw"/>.</summary>
    public static readonly MeshRecipe Eater = new("Eater", 7000, static () =>
    {
        var head = Skull().Add(Kit.Box(.88f, .80f, .62f, .22f, 3).At(0, -.66f, .10f).Paint(Coat),
            Kit.Box(.74f, .76f, .50f, .20f, 3).At(0, -.65f, .22f).Paint(Palette.Mouth));
        foreach (int side in FigureParts.Sides)
        {
            head.Add(Kit.Box(.15f, .20f, .07f, .03f, 2).At(side * .082f, -.22f, .72f).Gloss(.6f),
                Eye().TurnX(-30).TurnY(-12).At(side * .26f, .55f, .19f));
        }

        return head.Occlude(.35f, .12f, ground: false);
    });

    /// <summary>Where it hangs on the head, and how far it is down when it is wide open.</summary>
    public static readonly Vector3 JawAt = new(0, -.42f, .04f);
    public const float JawOpen = 36;

    /// <summary>With the tongue; turns about its origin.</summary>
    public static readonly MeshRecipe Jaw = new("Eater's Jaw", 3500, static () => new Shape(
        Kit.Lathe([(0, -.16f, 0), (.34f, -.14f, .16f), (.44f, .10f, .05f), (.33f, .10f, .05f), (.28f, 0, .05f), (0, 0, 0)], 30, null, 3)
            .Paint(static (p, normal) => p.Y > -.01f && new Vector2(p.X, p.Z).Length() < .345f ? Palette.Mouth
                : Rgba.Lerp(Coat, CoatLight, Math.Clamp(p.Z * 1.6f + .3f, 0, 1))).Scale(.99f, 1.25f, 1.24f).At(0, -.02f, .30f),
        Kit.Ball(.26f, 3).Scale(.95f, .42f, 1.2f).At(0, .06f, .38f).Paint(0xFF8496).Gloss(.5f)).Occlude(.35f, .12f, ground: false));

    /// <summary>Shoulders and a back that look out of the water.</summary>
    public static readonly MeshRecipe Back = new("Bather's Back", 700, static () =>
        Kit.Box(1.25f, 1.1f, 1.7f, .45f, 3).At(0, -.55f, -.5f).Paint(Coat));

    /// <summary>Looks along +z.</summary>
    private static Shape Eye() => new(Kit.Ball(.165f, 4).Gloss(.7f), Kit.Button(.085f, .100f, .03f, 14).At(0, 0, .150f).Paint(Palette.Ink).Gloss(.8f),
        Kit.Button(.028f, .032f, .02f, 8).At(.030f, .035f, .172f).Glow(1));

    private static Shape Stalk(int joints, int sides, Rgba low, Rgba high)
    {
        var stalk = new Shape();
        for (int i = 0; i < joints; i++)
            stalk.Add(Kit.Lathe([(.23f, 0, 0), (.27f, .05f, .03f), (.22f, .12f, .02f), (.22f, 1.46f, 0)], sides, null, 1).At(0, i * 1.46f, 0)
                .Paint(low, high));
        return stalk;
    }

    private static Shape Skull()
    {
        var skull = new Shape(
            Kit.Box(1.0f, 1.02f, .92f, .36f, 4).At(0, -.38f, -.16f).Paint(Coat),
            Kit.Box(.90f, .52f, .78f, .22f, 4).At(0, -.12f, .42f).Paint(CoatLight, Coat),
            Kit.Box(.50f, .24f, .16f, .075f, 2).At(0, .12f, .75f).Paint(CoatDark).Gloss(.5f));
        foreach (int side in FigureParts.Sides)
            skull.Add(Kit.Button(.045f, .032f, .02f, 10).At(side * .12f, .25f, .83f).Paint(Palette.Ink),
                Kit.Ball(.14f, 2).Scale(1, 1.1f, .6f).At(side * .42f, .60f, -.22f).Paint(CoatDark),
                Kit.Button(.095f, .060f, .02f, 12).TurnY(side * 62).At(side * .445f, .12f, .50f).Paint(Palette.Blush));
        return skull;
    }
}
