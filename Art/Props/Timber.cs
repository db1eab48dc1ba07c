/*
 * Builds the meshes for felling: feet, crowns, a stump, logs, chips, snow and plain trees for the
 * background. Each turns a method such as FootOf or PineOf into one recipe per state, and the
 * index in the array is the damage, so a foot and a crown of the same index belong together. They
 * meet at the notch: height Notch on the foot is y = 0 on the crown. Other leaf colours come from
 * passing a finished tree through Turned, which repaints it in place.
 */
namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Trees to be felled, and their logs. A tree is a foot with a crown on it that turns about the notch, so that it can shake, lean and
/// fall; both come in five states, from whole to almost through. Tint A is the bark, tint B its marks.
/// </summary>
public static class Timber
{
    /// <summary>
    /// Damage runs from 0 to 4. A whole birch also takes this many lumps of leaves, so a higher
    /// value needs more of them in BirchOf, or the slice there throws. Waist would fall below zero
    /// at damage 6.
    /// </summary>
    public const int States = 5;

    /// <summary>The height of the notch, where the crown has its joint.</summary>
    public const float Notch = .50f;

    /// <summary>How far two logs of a stack lie apart: upwards, and from one column to the other.</summary>
    public const float StackRise = .118f, StackStep = .205f;

    /// <summary>
    /// Trunk is a radius. Bite is how far the cut opens above and below the notch: the bark of a
    /// damaged foot ends at .33, and that of its crown starts at .17 over the joint.
    /// </summary>
    private const float Trunk = .205f, Bite = .17f, LogLength = .68f, LogRadius = .115f;

    /// <summary>
    /// Bark goes to tint A and marks to tint B. These stay above the recipes because static fields
    /// are set in the order of the text, and Each reads Birch while the arrays below are being
    /// filled.
    /// </summary>
    public static readonly (Rgba Bark, Rgba Marks)
        Birch = (0xFFF4E4, 0x8F7B7E), Pine = (0xB96B40, 0x8A4A33), Cherry = (0xC4505E, 0x8E2F45), Palm = (0xE8BE7C, 0xB98646),
        Moonwood = (0xEFE4FF, 0x7B6BE0), Gold = (0xFFD257, 0xF7BE3E);

    private static readonly Rgba SnowyNeedles = 0x2E9A8C;
    private static readonly (Rgba Dark, Rgba Middle, Rgba Light)
        Autumn = (0xC93A34, 0xF4693A, 0xFF9E58), Frost = (0x8FB6E8, 0xC4E0FA, 0xFFFFFF), Gilt = (0xF09A16, 0xFFC62E, 0xFFF2A6),
        Blossom = (0xE0608F, 0xFF9CC0, 0xFFDCE8), Moonlight = (0x2A8FC0, 0x47D6D0, 0xC8FFF0);

    /// <summary>
    /// A recipe from Each starts with birch tints, whatever its name; another bark has to be given
    /// when it is drawn.
    /// </summary>
    public static readonly MeshRecipe[] Feet = Each("Tree Foot", 1100, FootOf);
    public static readonly MeshRecipe[] BirchCrowns = Each("Birch Crown", 4200, BirchOf);
    public static readonly MeshRecipe[] PineCrowns = Each("Pine Crown", 2900, static damage => PineOf(damage));
    public static readonly MeshRecipe[] CherryCrowns = Each("Cherry Crown", 4200, static damage => Turned(BirchOf(damage), Blossom));
    public static readonly MeshRecipe[] PalmCrowns = Each("Palm Crown", 2600, PalmOf);
    public static readonly MeshRecipe[] MoonwoodCrowns = Each("Moonwood Crown", 4200, static damage => Turned(BirchOf(damage), Moonlight).Glow(.22f));

    /// <summary>The same in other seasons.</summary>
    public static readonly MeshRecipe[]
        AutumnBirchCrowns = Each("Autumn Birch Crown", 4200, static damage => Turned(BirchOf(damage), Autumn)),
        FrostyBirchCrowns = Each("Frosty Birch Crown", 4200, static damage => Turned(BirchOf(damage), Frost)),
        SnowyPineCrowns = Each("Snowy Pine Crown", 2900, static damage => PineOf(damage, snow: true));

    /// <summary>The leaves of a birch, cast in gold.</summary>
    public static readonly MeshRecipe GoldenCrown = new("Golden Crown", 4200, static () => Turned(BirchOf(1), Gilt).Gloss(.75f))
    {
        Tint = Gold.Bark, TintB = Gold.Marks,
    };

    /// <summary>The plain forms, for the woods around a clearing.</summary>
    public static readonly MeshRecipe PlainAutumnTree = new("Plain Autumn Tree", 400, static () => Turned(Nature.PlainTree.Shape(), Autumn));

    public static readonly MeshRecipe PlainMoonwood = new("Plain Moonwood", 400, static () => Turned(Nature.PlainTree.Shape(), Moonlight).Glow(.15f));

    public static readonly MeshRecipe PlainSnowyPine = new("Plain Snowy Pine", 150, static () =>
    {
        var tree = Kit.Lathe([(.16f, 0, 0), (.13f, .5f, 0)], 6, null, 1).Paint(Palette.WoodDark, Palette.Wood);
        // Tiers with radii of .80, .63 and .46 stand .46 apart but are .86 high, so each upper one
        // covers the tip below it. A side spans 40 degrees, so the turn of 20 sets the corners of
        // the middle tier between those of its neighbours.
        for (int i = 0; i < 3; i++)
            tree.Add(Kit.Lathe([(0, .12f, 0), (.80f - i * .17f, 0, 0), (.03f, .86f, 0)], 9, null, 1).TurnY(i * 20)
                .Paint(SnowyNeedles, Palette.White, .8f).At(0, .36f + i * .46f, 0));
        return tree.Occlude(.8f, .35f);
    });

    /// <summary>What is left of a felled tree, 0.3 tall.</summary>
    public static readonly MeshRecipe Stump = new("Timber Stump", 700, static () =>
    {
        const float high = .30f;
        var stump = Kit.Lathe([(0, 0, 0), (.36f, 0, .02f), (.25f, .14f, .12f), (Trunk + .01f, high, .015f)], 16, Bulge, 2).TintA();
        return stump.Add(Rings(Trunk, high), Marks((.16f, 195), (.12f, 320))).Occlude(.5f, .25f);
    })
    { Tint = Birch.Bark, TintB = Birch.Marks };

    /// <summary>Lies along x around the origin, to be stacked and thrown: 0.68 x 0.23.</summary>
    public static readonly MeshRecipe Billet = new("Billet", 500, static () =>
    {
        const float r = LogRadius;
        const int sides = 10;
        // The rim comes in only to .86 of the radius and leaves both ends open. The caps below
        // reach .88 and close them.
        var log = Kit.Lathe([(r * .86f, 0, 0), (r, 0, r * .2f), (r, LogLength, r * .2f), (r * .86f, LogLength, 0)], sides, null, 1).TintA();
        // A cap is flat, so scaling by end is for the side it faces, not for its shape. Its points
        // come in close pairs, .36 with .40 and .54 with .58, so that the dark ring between them
        // has a sharp edge.
        foreach (int end in FigureParts.Sides)
            log.Add(Kit.Lathe([(0, 0, 0), (r * .36f, 0, 0), (r * .40f, 0, 0), (r * .54f, 0, 0), (r * .58f, 0, 0), (r * .88f, 0, 0)], sides, null, 1)
                .Paint(static (p, _) => new Vector2(p.X, p.Z).Length() is > r * .38f and < r * .56f ? (Rgba)0xE0A05C : 0xFFDCA6)
                .Scale(1, end, 1).At(0, end < 0 ? LogLength : 0, 0));
        foreach (var (along, turn) in ((float, float)[])[(.18f, 20), (.34f, 140), (.50f, 260)])
            log.Add(Kit.Box(.075f, .022f, .02f, .006f, 1).At(0, along, r - .008f).TurnY(turn).TintB());
        // The log was built upright from y = 0. It is centred before the turn; afterwards the same
        // shift would lower it by .34 instead of centring it along x.
        return log.At(0, -LogLength / 2, 0).TurnZ(90);
    })
    { Tint = Pine.Bark, TintB = Pine.Marks };

    /// <summary>One chip, 1 long; whole clouds of them fly from a blow.</summary>
    public static readonly MeshRecipe Splinter = new("Splinter", 50, static () => Kit.Box(1, .16f, .42f, .05f, 1).At(0, -.08f, 0).TintA());

    public static readonly MeshRecipe Snowflake = new("Snowflake", 50, static () => Kit.Ball(.5f, 1).TintA());

    /// <summary>A soft heap of snow, 0.9 wide.</summary>
    public static readonly MeshRecipe Snowdrift = new("Snowdrift", 350, static () =>
        Kit.Blob(Kit.Melt(.2f, (new(0, 0, 0), .34f), (new(.30f, -.05f, .05f), .22f), (new(-.28f, -.06f, 0), .24f)), 1.2f, 2, .2f)
            .Scale(1, .62f, .8f).Paint(static (_, normal) => Rgba.Lerp(0xBFD8F5, Palette.White, normal.Y * .6f + .5f)).Ground().Occlude(.3f, .2f));

    private static MeshRecipe[] Each(string name, int budget, Func<int, Shape> make)
    {
        var states = new MeshRecipe[States];
        for (int i = 0; i < States; i++)
        {
            // The lambda needs its own copy. A for loop has one i for all rounds, so lambdas that
            // run after the loop would all see 5.
            int damage = i;
            states[i] = new(name + " " + damage, budget, () => make(damage)) { Tint = Birch.Bark, TintB = Birch.Marks };
        }

        return states;
    }

    /// <summary>What is left of the trunk at the notch.</summary>
    private static float Waist(int damage) => damage == 0 ? Trunk : Trunk * (.92f - damage * .155f);

    /// <summary>
    /// The bark stops at the lip, and from there Cut narrows to the waist at the notch: a radius of
    /// .157 at damage 1 and .062 at damage 4.
    /// </summary>
    private static Shape FootOf(int damage)
    {
        float lip = damage == 0 ? Notch : Notch - Bite;
        var foot = Kit.Lathe([(0, 0, 0), (.36f, 0, .02f), (.25f, .14f, .12f), (Trunk + .01f, lip, 0)], 16, Bulge, 2).TintA();
        // A pale shelf closes the bark at the lip, and the cut rises from it. A whole foot needs
        // neither, as its bark goes up to the notch.
        if (damage > 0)
            foot.Add(Kit.Lathe([(Trunk + .012f, lip - .002f, 0), (0, lip + .004f, 0)], 16, Bulge, 1).Paint(0xFFC277),
                Cut(Trunk * .96f, lip, Waist(damage), Notch));
        // The rings take the radius of the waist, so they fit the top of the cut. The marks sit at
        // .26 and lower, under the lip of .33, and so suit every state.
        return foot.Add(Rings(Waist(damage), Notch), Marks((.24f, 195), (.20f, 320), (.26f, 80))).Occlude(.5f, .25f);
    }

    /// <summary>What closes a trunk on top; on a foot it is seen while the crown is away.</summary>
    private static Shape Rings(float radius, float high)
    {
        var wood = new Shape();
        (float, float, Rgba)[] rings = [(0, .35f, 0xFFDCA6), (.35f, .5f, 0xE0A05C), (.5f, .8f, 0xFFDCA6), (.8f, 1.04f, 0xE8AC66)];
        // Neighbouring bands share a radius and leave no gap. Each rises by .004 towards the
        // middle, and the last goes to 1.04 to lap over the edge of the cut.
        foreach (var (inner, outer, colour) in rings)
            wood.Add(Kit.Lathe([(radius * outer, high, 0), (radius * inner, high + .004f, 0)], 16, Bulge, 1).Paint(colour));
        return wood;
    }

    /// <summary>
    /// Measured from the joint, so y = 0 is the notch. The cut is that of the foot upside down,
    /// from the waist at 0 to the full trunk at Bite; the marks start at .25, above it.
    /// </summary>
    private static Shape TrunkOf(int damage, float height)
    {
        float lip = damage == 0 ? 0 : Bite;
        var trunk = Kit.Lathe([(Trunk, lip, 0), (Trunk * .84f, height, 0), (0, height, 0)], 16, Bulge, 1).TintA();
        if (damage > 0) trunk.Add(Cut(Waist(damage), 0, Trunk, lip));
        return trunk.Add(Marks((.25f, 150), (.37f, 185), (.50f, 225), (.44f, 110), (.30f, 300), (.40f, 20)));
    }

    /// <summary>
    /// Four soft ridges, which take a trunk of .205 between .191 and .219. Foot, trunk, shelf and
    /// rings share this function and 16 sides so that their edges meet; change them together.
    /// </summary>
    private static float Bulge(float angle) => 1 + .07f * MathF.Sin(4 * angle);

    /// <summary>Fresh wood, in steps as the axe leaves it.</summary>
    private static Shape Cut(float low, float from, float high, float to) =>
        Kit.Lathe([(low, from, 0), (float.Lerp(low, high, .55f), float.Lerp(from, to, .45f), 0), (high, to, 0)], 9, null, 1).Facet()
            .Paint(static (_, normal) => Rgba.Lerp(0xF5A552, 0xFFD08A, normal.Y * .5f + .5f));

    /// <summary>
    /// Takes heights and degrees. A mark is put in front of the axis first and turned after, which
    /// swings it around the trunk. The distance is fixed by Trunk, so a log of another radius needs
    /// its own marks.
    /// </summary>
    private static Shape Marks(params ReadOnlySpan<(float Y, float Turn)> places)
    {
        var marks = new Shape();
        foreach (var (y, turn) in places) marks.Add(Kit.Box(.14f, .035f, .03f, .01f, 1).At(0, y, Trunk - .022f).TurnY(turn).TintB());
        return marks;
    }

    private static Shape BirchOf(int damage)
    {
        (Vector3, float)[] lumps =
        [
            (new(0, .12f, 0), .60f), (new(.05f, .50f, .05f), .42f), (new(.36f, -.14f, -.14f), .44f), (new(-.38f, -.12f, .05f), .44f),
            (new(.05f, -.16f, .38f), .42f),
        ];
        // Lumps drop off from the end of the list: five at damage 0 and 1, four at 2 and 3, three
        // at 4. The first one surrounds the top of the trunk, so it must stay first. The scale
        // falls from 1.02 to .84.
        var leaves = Nature.Foliage(8 + damage, 46 - damage * 3, lumps[..(States - damage / 2)]).Scale(1.02f - damage * .045f);
        return new Shape(TrunkOf(damage, .9f), leaves.At(0, 1.12f + damage * .03f, 0)).Occlude(.6f, .35f, false);
    }

    private static Shape PineOf(int damage, bool snow = false)
    {
        var tree = TrunkOf(damage, .7f);
        float size = 1.04f - damage * .075f;
        // Whole division keeps all three tiers up to damage 2; from 3 on the lowest is gone.
        for (int i = damage / 3; i < 3; i++)
        {
            // Damage narrows the tiers but leaves their heights alone. On a whole tree the lowest
            // has a radius of .853 and the highest .499.
            float wide = (.82f - i * .17f) * size, y = .30f + i * .47f, high = .88f - i * .04f;
            // Shifts the seven waves of each tier by a radian, so that they do not line up from
            // tier to tier.
            int turn = i;
            var branches = Kit.Lathe([(0, y + .12f, 0), (wide * .6f, y + .08f, .02f), (wide, y, .09f), (wide * .60f, y + high * .42f, .5f),
                (.05f, y + high, .07f), (0, y + high, 0)], 24, t => 1 + .05f * MathF.Cos(7 * t + turn), 3);
            // Snow lies only where the surface looks upwards, and thickens with height above the
            // rim: none up to .08, about half at .15, full from .223. Without snow the higher
            // tiers get lighter greens.
            tree.Add(snow
                ? branches.Paint((p, normal) => Rgba.Lerp(SnowyNeedles, Palette.White, normal.Y < .2f ? 0 : Math.Clamp((p.Y - y - .08f) * 7, 0, 1)))
                : branches.PaintLeaves(Palette.PineDark, Rgba.Lerp(Palette.Pine, Palette.PineLight, i * .06f),
                    Rgba.Lerp(Palette.Pine, Palette.PineLight, .45f + i * .27f)));
        }

        return tree.Occlude(.7f, .35f, false);
    }

    /// <summary>Loses a leaf with every blow.</summary>
    private static Shape PalmOf(int damage)
    {
        const float high = 1.5f;
        var palm = TrunkOf(damage, high);
        // Nine leaves when whole, five at damage 4. They go in order of their angle, so the crown
        // grows bare from one side. Odd ones sit .06 lower and 9 degrees further round.
        for (int i = damage; i < 9; i++) palm.Add(Nature.PalmLeaf().TurnY(i * 40 + i % 2 * 9).At(0, high + .02f - i % 2 * .06f, 0));
        // Three balls about 120 degrees apart, half sunk into the trunk, whose radius is .172 at
        // the top. They stay at any damage.
        for (int i = 0; i < 3; i++)
            palm.Add(Kit.Ball(.10f, 2).At(.17f * MathF.Cos(i * 2.1f), high - .12f, .17f * MathF.Sin(i * 2.1f)).Paint(Palette.WoodDark));
        return palm.Occlude(.5f, .3f, false);
    }

    /// <summary>Other leaves on the same tree: each green, from the darkest to the lightest, becomes a tone of the new ones.</summary>
    private static Shape Turned(Shape tree, (Rgba Dark, Rgba Middle, Rgba Light) leaves)
    {
        // The ref writes straight into the corners, so the tree passed in is itself changed and
        // returned. Give it one that nothing else uses, as BirchOf makes at each call.
        foreach (ref var corner in tree.Corners)
        {
            var old = corner.Colour;
            if (old.G <= old.R) continue;       // wood and bark
            // Runs from 0 at LeafDark to 2 at LeafLight, judged by green alone; 1 is the middle
            // tone, where the two blends below join. Greens beyond either end take the end tone.
            float light = Math.Clamp((old.G - Palette.LeafDark.G) / (float)(Palette.LeafLight.G - Palette.LeafDark.G), 0, 1) * 2;
            var leaf = light < 1 ? Rgba.Lerp(leaves.Dark, leaves.Middle, light) : Rgba.Lerp(leaves.Middle, leaves.Light, light - 1);
            // Keeps the alpha the corner had, not that of the new tone.
            corner.Colour = leaf with { A = old.A };
        }

        return tree;
    }
}
