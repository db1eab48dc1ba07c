/*
 * Builds the meshes of things on or beside the water, from raft cells and cargo to a lighthouse.
 * Each recipe holds a lambda that joins Kit primitives into one Shape and returns it to
 * MeshRecipe. Order matters inside a chain: turns and deformations work about the origin, and At
 * then carries the part to its place. Canvas shapes the sails of Boat, and Band makes the hoops of
 * Barrel.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What floats, and what stands at the water.</summary>
public static class Harbour
{
    /// <summary>One cell of a raft: planks over two logs, deck at 0.30. Turn neighbours by 90 degrees.</summary>
    public static readonly MeshRecipe RaftDeck = new("Raft Deck", 700, () =>
    {
        var deck = new Shape();
        // Plank centres run -.366, -.122, .122, .366; a pitch of .244 under planks .235 wide
        // leaves gaps of .009. Starting at .22 with a thickness of .08 puts the deck at .30.
        for (int i = 0; i < 4; i++) deck.Add(Kit.Box(.235f, .08f, .98f, .025f, 1, .5f).At(-.366f + i * .244f, .22f, 0)
            .Paint(i % 2 == 0 ? Palette.WoodLight : Palette.WoodPlank));
        foreach (int side in FigureParts.Sides) deck.Add(Kit.Cylinder(.12f, .98f, .03f, 12).TurnZ(90).At(.49f, .12f, side * .28f)
            .Paint(Palette.Bark));
        return deck.Occlude(.4f, .2f, ground: false);
    });

    public static readonly MeshRecipe Sail = new("Sail", 1100, () =>
    {
        // The cloth is 1.15 high and a stripe .23, so it shows five stripes, white at both ends.
        // The bulge moves only z, so stripes stay level; it is .28 at x = 0, y = 1.2 and falls to
        // about .08 at the side edges.
        var sail = Kit.Box(.98f, 1.15f, .04f, .016f, 1, .12f).At(0, .62f, 0)
            .Paint((p, _) => (int)MathF.Floor((p.Y - .62f) / .23f) % 2 == 0 ? Palette.White : Palette.Red)
            .Deform(p => p with { Z = p.Z + .28f * MathF.Cos(p.X * 2.6f) * MathF.Cos((p.Y - 1.2f) * 2.2f) });
        return new Shape(sail.At(0, 0, .04f), Kit.Cylinder(.05f, 2f, .02f, 12).Paint(Palette.Wood),
            Kit.Cylinder(.032f, 1.1f, .012f, 8).TurnZ(90).At(.55f, 1.76f, 0).Paint(Palette.Wood),
            Kit.Cylinder(.032f, 1.1f, .012f, 8).TurnZ(90).At(.55f, .62f, 0).Paint(Palette.Wood));
    });

    /// <summary>Hull and two sails, bow towards +z; the waterline is y = 0.</summary>
    public static readonly MeshRecipe Boat = new("Boat", 2400, () => new Shape(
        Kit.Lathe([(0, -.12f, 0), (.26f, -.12f, .12f), (.42f, .20f, .03f), (.35f, .20f, .03f), (.28f, .04f, .05f), (0, .04f, 0)], 32,
            t => 1 + .20f * MathF.Cos(2 * t))
            .Scale(.95f, 1, 1.7f).Paint((p, n) => p.Y > .15f ? Palette.White : n.Y > .5f ? Palette.WoodLight : Palette.Red),
        Kit.Cylinder(.035f, 1.5f, .01f, 10).Paint(Palette.Wood),
        Canvas(.74f, 1.1f, .03f, 1).Paint(Palette.White), Canvas(.44f, .8f, .05f, -1).Paint(Palette.Orange)).Occlude(.3f, .2f, ground: false));

    public static readonly MeshRecipe Barrel = new("Barrel", 900, () => new Shape(
        Kit.Lathe([(0, 0, 0), (.20f, 0, .02f), (.265f, .30f, .3f), (.20f, .60f, .02f), (.17f, .60f, 0), (.17f, .57f, 0), (0, .57f, 0)], 18).TintA(),
        Band(.228f, .09f), Band(.228f, .45f)).Occlude(.4f, .2f))
    { Tint = Palette.Wood };

    public static readonly MeshRecipe Crate = new("Crate", 800, () =>
    {
        var crate = Kit.Box(.56f, .56f, .56f, .02f, 1, .2f).At(0, .02f, 0).Paint(Palette.Wood);
        // The four passes set four posts and eight rails. For the rails the loop variables change
        // meaning: x picks the level, bottom at 0 or top at .515 (ending at .60 like the posts),
        // and z picks which of two opposite faces gets the rail.
        foreach (int x in FigureParts.Sides)
            foreach (int z in FigureParts.Sides)
                crate.Add(
                    Kit.Box(.09f, .60f, .09f, .02f, 1).At(x * .255f, 0, z * .255f).Paint(Palette.WoodLight),
                    Kit.Box(.44f, .085f, .06f, .018f, 1).At(0, x < 0 ? 0 : .515f, z * .27f).Paint(Palette.WoodLight),
                    Kit.Box(.06f, .085f, .44f, .018f, 1).At(z * .27f, x < 0 ? 0 : .515f, 0).Paint(Palette.WoodLight));
        return crate.Occlude(.5f, .15f);
    });

    /// <summary>One field of a jetty, 1 wide and 1 long along z; the deck is y = 0.</summary>
    public static readonly MeshRecipe Jetty = new("Jetty", 650, () =>
    {
        var jetty = new Shape();
        // Planks are skewed by -1 and 1 degree in turn. Only i = 1 gets the WoodPlank shade. Their
        // tops end at -.08 + .08 = 0, the deck height neighbours rely on.
        for (int i = 0; i < 4; i++) jetty.Add(Kit.Box(1, .08f, .225f, .025f, 1).TurnY(i % 2 * 2 - 1).At(0, -.08f, -.375f + i * .25f)
            .Paint(i % 3 == 1 ? Palette.WoodPlank : Palette.WoodLight));
        foreach (int side in FigureParts.Sides) jetty.Add(Kit.Cylinder(.075f, 1.05f, .03f, 12).Paint(Palette.WoodDark, Palette.Wood)
            .At(side * .5f, -.85f, 0));
        return jetty.Occlude(.5f, .15f, ground: false);
    });

    public static readonly MeshRecipe Lighthouse = new("Lighthouse", 2700, () =>
    {
        var tower = new Shape();
        for (int i = 0; i < 4; i++)
        {
            // Storeys are .62 high but placed .61 apart, so they overlap by .01. The next storey
            // starts .005 narrower than the last one ends: .45 below, .445 above.
            float low = .50f - i * .055f, high = .45f - i * .055f;
            tower.Add(Kit.Lathe([(0, 0, 0), (low, 0, .02f), (high, .62f, .02f), (0, .62f, 0)], 24, null, 1).At(0, i * .61f, 0)
                .Paint(i % 2 == 0 ? Palette.Red : Palette.White));
        }

        return tower.Add(
            Kit.Cylinder(.44f, .09f, .03f, 24).At(0, 2.44f, 0).Paint(Palette.White),
            Kit.Torus(.41f, .025f, 24, 1).At(0, 2.66f, 0).Paint(Palette.White),
            Kit.Cylinder(.22f, .40f, .02f, 18).At(0, 2.52f, 0).Paint(Palette.YellowLight).Glow(.9f),
            Kit.Lathe([(0, 2.90f, 0), (.34f, 2.90f, .03f), (.05f, 3.28f, .05f), (0, 3.3f, 0)], 20).Paint(Palette.Red),
            Kit.Ball(.06f, 2).At(0, 3.33f, 0).Paint(Palette.Yellow).Gloss(.7f),
            Kit.Box(.26f, .46f, .1f, .04f, 1).At(0, 0, -.48f).Paint(Palette.WoodDark)).Occlude(.4f, .3f);
    });

    /// <summary>A thin board, narrowed to its top and blown out.</summary>
    private static Shape Canvas(float wide, float high, float from, float way) => Kit.Box(.04f, high, wide, .018f, 1, .1f).Deform(p =>
    {
        // narrow falls from 1 at the foot to .16 at the head, and along runs from 0 to 1 across
        // the width. Both divide, so high and wide must not be zero.
        float narrow = 1 - p.Y / high * .84f, along = (p.Z + wide / 2) / wide;
        // The bulge is zero at both edges and widest midway. A way of -1 sends the sail to -z,
        // with from as its distance from the mast.
        return new(p.X + wide * .34f * MathF.Sin(along * MathF.PI) * narrow, p.Y, way * (from + along * wide * narrow));
    }).At(.02f, .34f, 0);

    private static Shape Band(float radius, float height) =>
        Kit.Lathe([(radius, 0, 0), (radius + .022f, .01f, .006f), (radius + .022f, .055f, .006f), (radius, .065f, 0)], 18, null, 1).At(0, height, 0)
            .Paint(Palette.Stone).Gloss(.5f);
}
