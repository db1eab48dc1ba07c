/*
 * Describes the meshes of the winter battles: the forts, what fighters wear, the ice and the
 * things on it. Each recipe holds a name and a function that puts its shape together from Kit's
 * boxes, profiles and tubes; River is a method instead, because its two colours come from the
 * caller. Snow shades the white walls and mounds by height and slope, and Drum is the body of both
 * Lookout and Tower, so a change to either shows in several meshes.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Two forts of snow bricks and ice at the ends of a frozen river, and what one wears there.</summary>
public static class FrozenRiver
{
    private static readonly Rgba IceLight = 0xD6F3FF, Ice = 0x8FD8FA, IceDark = 0x58B0EC;

    /// <summary>What a fort stands on: 6 wide, flat.</summary>
    public static readonly MeshRecipe Mound = new("Fort Mound", 900, static () =>
        Kit.Lathe([(3.1f, -.04f, 0), (2.8f, .16f, .12f), (2.2f, .22f, .1f), (0, .24f, 0)], 40, static t =>
            1 + .07f * MathF.Sin(4 * t + 1) + .03f * MathF.Sin(9 * t), 1)
            .Scale(1, 1, .72f).Paint(Snow));

    /// <summary>Snow bricks around a gate towards +z.</summary>
    public static readonly MeshRecipe Wall = new("Fort Wall", 1500, static () =>
    {
        var wall = new Shape();
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 6; i++)
            {
                // Neighbouring rows are staggered by half a brick: the first brick lies at -1.65
                // in rows 0 and 2, and at -1.35 in row 1.
                float x = (i - 2.5f) * .60f + (row % 2 * .3f - .15f);
                // Leaving out the bricks near the middle makes the gate: row 0 loses those at -.45
                // and .15, row 1 those at -.15 and .45, so -.46 to .46 is free in both. Row 2
                // stays whole and closes it above.
                if (MathF.Abs(x) > .55f || row == 2) wall.Add(Kit.Box(.58f, .42f, .62f, .07f, 1).At(x, .12f + row * .41f, .3f + i * 7 % 3 * .02f));
            }

        // Colours the bricks in place before the arches join them; later it would cover the
        // arches' own colours with snow.
        wall.Paint(Snow);
        return wall.Add(Sandpit.Arch(.50f, .50f, .10f).At(0, .12f, .40f).Paint(IceDark), Sandpit.Arch(.42f, .46f, .14f).At(0, .10f, .42f)
            .Paint(0x2B3F78)).Occlude(.45f, .3f);
    });

    /// <summary>A dome with a crystal on top: 3.3 tall.</summary>
    public static readonly MeshRecipe Keep = new("Fort Keep", 1500, static () => new Shape(
        Kit.Lathe([(1.02f, 0, 0), (1.0f, .9f, .06f), (1.10f, .95f, .03f), (1.08f, 1.12f, .05f), (.86f, 1.2f, .06f), (.72f, 1.8f, .3f),
            (.3f, 2.15f, .2f), (0, 2.2f, 0)], 22)
            .Paint(Snow),
        Crystal(.34f, 1.35f).At(0, 2.02f, 0), Crystal(.2f, .7f).TurnZ(-24).At(.22f, 2.02f, .05f), Crystal(.2f, .8f).TurnZ(22).At(-.22f, 2.0f, -.05f))
            .Occlude(.45f, .3f));

    /// <summary>A tower that one can stand on.</summary>
    public static readonly MeshRecipe Lookout = new("Fort Lookout", 300, static () => Drum().Occlude(.45f, .3f));

    /// <summary>
    /// The roof and its wavy collar of snow begin at 1.34, the height of Drum's rim, and must move
    /// with it.
    /// </summary>
    public static readonly MeshRecipe Tower = new("Fort Tower", 700, static () => new Shape(
        Drum(),
        Kit.Cone(.70f, .02f, .95f, .03f, 8).At(0, 1.34f, 0).Paint(Ice, IceLight).Gloss(.9f).Glow(.12f),
        Kit.Lathe([(.73f, 1.34f, 0), (.52f, 1.62f, .05f), (.5f, 1.60f, 0)], 16, static t => 1 + .09f * MathF.Sin(5 * t), 1).Paint(Palette.White))
            .Occlude(.45f, .3f));

    /// <summary>Knitted, with a bobble. Fits every "Prop Slot"; tint A.</summary>
    public static readonly MeshRecipe Beanie = new("Battle Beanie", 460, static () => new Shape(
        Kit.Lathe([(.40f, .10f, 0), (.455f, .11f, .02f), (.455f, .24f, .02f), (.40f, .25f, 0)], 14, null, 1).Scale(1, 1, .95f).Paint(Palette.White),
        Kit.Lathe([(.425f, .22f, 0), (.36f, .46f, .12f), (.12f, .60f, .08f), (0, .61f, 0)], 14, null, 1).Scale(1, 1, .95f).TintA(),
        Kit.Ball(.12f, 2).At(0, .66f, 0).Paint(Palette.White)).TurnX(-8));

    /// <summary>For those who run; tint A.</summary>
    public static readonly MeshRecipe Earmuffs = new("Battle Earmuffs", 480, static () =>
    {
        var muffs = new Shape(Kit.Tube(Kit.Curve(2, new(-.44f, .04f, 0), new(-.38f, .36f, 0), new(0, .50f, 0), new(.38f, .36f, 0),
            new(.44f, .04f, 0)), .04f, 5, cap: 1)
            .Paint(Palette.White));
        foreach (int side in FigureParts.Sides) muffs.Add(Kit.Ball(.15f, 2).Scale(.7f, 1, 1).At(side * .45f, .02f, 0).TintA());
        return muffs;
    });

    /// <summary>The lane itself, 6.6 wide and 30 long, with cracks and a breath of snow on it.</summary>
    public static MeshRecipe River(string name, Rgba ice, Rgba pale) => new(name, 3200, () => Kit.Sheet(8.4f, 34, 20, 72)
        .Deform(static p => p with { X = p.X + .55f * MathF.Sin(p.Z * .33f), Y = .012f })
        .Paint((p, _) =>
        {
            // Both waves run from 0 to 1. Squaring drift keeps the snow to narrow streaks: half
            // way up it adds 9 % of white, at its crest 36 %, so the ice still shows through.
            float drift = .5f + .5f * MathF.Sin(p.X * 1.7f + 1.3f * MathF.Sin(p.Z * .7f)), deep = .5f + .5f * MathF.Sin(p.Z * .42f + p.X * .5f);
            return Rgba.Lerp(Rgba.Lerp(ice, pale, deep), Palette.White, drift * drift * .36f);
        }).Gloss(.75f));

    /// <summary>A crack in the ice, 1 long; flat.</summary>
    public static readonly MeshRecipe Crack = new("Ice Crack", 60, static () => new Shape(
        Kit.Plate([new(-.5f, 0), new(-.1f, -.03f), new(.2f, .03f), new(.5f, .01f), new(.2f, .055f), new(-.1f, .01f)], .01f),
        Kit.Plate([new(0, 0), new(.18f, .24f), new(.13f, .25f), new(-.04f, .01f)], .01f)).TurnX(90).Paint(Palette.White));

    /// <summary>Runners of wood with a red seat: 2 long along z.</summary>
    public static readonly MeshRecipe Sledge = new("River Sledge", 720, static () =>
    {
        var sledge = new Shape();
        // Slats .15 wide at steps of .17 leave gaps of .02 between them.
        for (int i = 0; i < 5; i++) sledge.Add(Kit.Box(.15f, .06f, 1.5f, .02f, 1).At((i - 2) * .17f, .36f, 0)
            .Paint(i % 2 == 0 ? Palette.Red : Palette.RedLight));
        // Each runner is level as far as z = .5, then bends up from .04 to .44 at the front, which
        // is +z.
        foreach (int side in FigureParts.Sides)
            sledge.Add(Kit.Tube(Kit.Curve(4, new(side * .36f, .04f, -.8f), new(side * .36f, .04f, .5f), new(side * .36f, .18f, .95f),
                new(side * .36f, .44f, .98f)), .045f, 6, cap: 1)
                .Paint(Palette.Wood), Kit.Box(.06f, .32f, .06f, .02f, 1).At(side * .36f, .05f, -.45f).Paint(Palette.Wood),
                Kit.Box(.06f, .32f, .06f, .02f, 1).At(side * .36f, .05f, .4f).Paint(Palette.Wood));
        return sledge.Occlude(.4f, .2f);
    });

    /// <summary>A lamp on a pole, 2.1 tall; it glows.</summary>
    public static readonly MeshRecipe Lamp = new("River Lamp", 400, static () => new Shape(
        Kit.Lathe([(.10f, 0, 0), (.06f, .2f, 0), (.05f, 1.55f, 0)], 8, null, 1).Paint(Palette.InkSoft),
        Kit.Box(.34f, .40f, .34f, .06f, 1).At(0, 1.55f, 0).Paint(0xFFE7A0).Glow(1), Kit.Cone(.30f, .05f, .22f, .03f, 8).At(0, 1.95f, 0)
            .Paint(Palette.White)));

    /// <summary>
    /// Whiter the more a face looks up and the higher it lies: at height 0 an upright face gets .5,
    /// one that looks up .85. The clamp matters for tall things, since even an upright face passes
    /// 1 above a height of 1.67.
    /// </summary>
    private static Rgba Snow(Vector3 place, Vector3 normal) => Rgba.Lerp(0x9DBDF0, Palette.White,
        Math.Clamp(normal.Y * .35f + place.Y * .3f + .5f, 0, 1));

    private static Shape Drum() =>
        Kit.Lathe([(.70f, 0, 0), (.62f, 1.1f, .04f), (.76f, 1.16f, .03f), (.76f, 1.34f, .04f), (0, 1.36f, 0)], 18, null, 1).Paint(Snow);

    /// <summary>
    /// Pointed at both ends and widest at a quarter of its height. Keep sets it at 2.02, below the
    /// dome's top at 2.2, so the lower point is hidden.
    /// </summary>
    private static Shape Crystal(float wide, float high) =>
        Kit.Lathe([(0, 0, 0), (wide, high * .25f, 0), (wide * .8f, high * .7f, 0), (0, high, 0)], 6, null, 1).Facet().Paint(IceDark, IceLight)
            .Gloss(.9f).Glow(.15f);
}
