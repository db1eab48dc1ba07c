/*
 * Grows a fixed set of trees once, into a static field, and builds from it the scene round the
 * flume: ground, lake, wood, bathers, geese and floating leaves. Share tells how far out from the
 * lake a point lies, Floor makes the height of the ground from that and from the height of the
 * flume, and Grow plants the trees on Floor. Build cuts the wood into strips along z, and each
 * strip holds its trees twice, singly and merged into one mesh. During a flight RaceEnd asks Hides
 * whether the leaves are reached, then gets a place to land from CrownNear, which searches the
 * same trees.
 */
namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>An October wood on a slope above a lake: crowns that stand out of the mist, and leaves in the wind.</summary>
public static class RedWood
{
    /// <summary>The middle of the lake (x, z), whose water is y = 0.</summary>
    public static readonly Vector2 Lake = new(0, 12);

    /// <summary>
    /// The lake is an ellipse reaching Wide along x and Deep along z from its middle, with its bed
    /// at Bottom. The slope keeps Under below the flume but stops sinking at Least, so that dry
    /// land stays above the water.
    /// </summary>
    private const float Under = 11, Wide = 34, Deep = 27, Least = 2.5f, Bottom = -7;
    private const float Half = 170, Near = -360, Far = 130;
    private const float ByTheFlume = 40, Clearance = 5.5f;

    /// <summary>Between two rows of trees, and how deep a trunk stands in the slope.</summary>
    private const float RowsApart = 5.6f, Rooted = .4f;

    public static readonly Rgba[] Crowns = [0xE8384A, 0xFF8248, 0xC92A55, 0xFF6A48, 0x9C2F66, 0xF24A4A, 0xFFB04A];
    private static readonly Rgba Haze = 0xF3C6C2;
    private static readonly Rgba[] Ridges = [0xDE8E98, 0xEBB4BC, 0xF4D3D6];

    /// <summary>So high above the ground somebody who falls is among the crowns.</summary>
    private const float Canopy = 5.5f;

    /// <summary>The ground is drawn in pieces of this size.</summary>
    private const int Columns = 56, Rows = 98;

    /// <summary>Dark earth and fallen leaves lie below the trees that one comes near to.</summary>
    private const float LitterWithin = 36, LitterPiece = 62;

    private static readonly Rgba Soil = 0xD08A5E, Shade = 0x8E4A4C, Sand = 0xFFDDC0;

    /// <summary>
    /// Static fields are set in the order they are written, and Grow reads Lake, Crowns and Haze:
    /// this has to stay below them. The fixed seed brings back the same trees.
    /// </summary>
    private static readonly Tree[] Standing = [.. Grow(new Random(11))];

    /// <summary>
    /// 490 units in pieces of 62 round up to 8 strips, the last from z = 74 to 136. Rounded down,
    /// the trees beyond 74 would belong to no strip.
    /// </summary>
    private static readonly MeshRecipe[] Litter = [.. Enumerable.Range(0, (int)MathF.Ceiling((Far - Near) / LitterPiece)).Select(static i =>
        new MeshRecipe("Fallen Leaves", 7600, () => Strew(Near + i * LitterPiece)))];

    /// <summary>
    /// Counted off Litter, so that one number finds both meshes of a strip.
    /// </summary>
    private static readonly MeshRecipe[] Afar = [.. Litter.Select(static (_, i) =>
        new MeshRecipe("Far Wood", 14000, () => Crowd(Near + i * LitterPiece)))];

    /// <summary>
    /// The sheet is moved by -115 to span z from -360 to 130. Paint has to follow Deform, as Share
    /// needs the final place: sand up to a share of 1.1, pure soil from 1.22, just before the trees
    /// begin at 1.24.
    /// </summary>
    private static readonly MeshRecipe Earth = new("Slope", 11200, static () => Kit.Sheet(Half * 2, Far - Near, Columns, Rows)
        .Deform(static p => new(p.X, Floor(p.X, p.Z + (Near + Far) / 2), p.Z + (Near + Far) / 2))
        .Paint(static (p, _) => Rgba.Lerp(Sand, Soil, Math.Clamp((Share(p.X, p.Z) - 1.1f) / .12f, 0, 1))));

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Earth") { Earth.Airy() };
        yield return new SceneObject("Lake")
        {
            new Water
            {
                // Roughly the way to the shore: 27 in the middle, 0 at the edge, negative on land.
                // The point's Y is the z of the world.
                Shore = static point => (1 - Share(point.X, point.Y)) * Deep, ShoreCentre = Lake, ShoreReach = Wide + 6,
                Shallow = 0x9CF0E4, Middle = 0x55D0E4, Deep = 0x3AAEDC, Foam = 0xFFF6F0,
            },
        };
        for (int i = 0; i < Litter.Length; i++) yield return Strip(i);
        foreach (var thing in Bathers()) yield return thing;
        for (int i = -3; i <= 3; i++)
        {
            // Each goose flies lower and further back the further it is from the middle one, which
            // makes a wedge: the outermost are 2.25 lower and 3.6 behind.
            int behind = Math.Abs(i);
            yield return new SceneObject("Goose", new Vector3(-14 + i * 1.5f, 22 - behind * .75f, 34 - behind * 1.2f), new(-8, 20, i * 3), 1.5f)
            {
                Waves.FlyingGull.Airy(), Wing(-1), Wing(1),
            };
        }

        for (int i = 0; i < 22; i++)       // most of all where everybody comes down
        {
            // Steps of 2.4 radians, close to the golden angle, keep the leaves from lining up
            // while the radius grows from 1.7 to about 4.4.
            var (x, z) = MathF.SinCos(i * 2.4f);
            float away = 1.7f + i * .13f;
            yield return new SceneObject("Afloat", new Vector3(1.2f + x * away, .06f, 12 + z * away), new(0, i * 67, 0), .3f + i % 3 * .1f)
            {
                Autumn.LooseLeaf.Airy(Crowns[i % Crowns.Length]), new Afloat { Liveliness = 2 },
            };
        }

        for (int i = 0; i < 16; i++)
        {
            // A share of the lake's half axes, from .35 to .83, so that each leaf stays within the
            // shore at 1.
            var (z, x) = MathF.SinCos(i * 2.4f);
            float away = .35f + i % 5 * .12f;
            yield return new SceneObject("Afloat", new Vector3(Lake.X + x * Wide * away, .06f, Lake.Y + z * Deep * away), new(0, i * 67, 0), .55f)
            {
                Autumn.LooseLeaf.Airy(Crowns[i % Crowns.Length]), new Afloat { Liveliness = 2 },
            };
        }
    }

    /// <summary>Ridges behind the lake, the farther the paler, and clouds over them.</summary>
    public static IEnumerable<SceneObject> Horizon()
    {
        var random = new Random(4);
        for (int row = 0; row < 3; row++)
            for (int i = -3; i <= 3; i++)
            {
                // The outer hills come up to 54 nearer, which bends each row round the lake.
                var place = new Vector3(i * 95 + random.Next(40), -12, 190 + row * 60 + MathF.Abs(i) * -18);
                yield return new SceneObject("Ridge", place, new(0, random.Next(360), 0),
                    190 + row * 70 + random.Next(50)) { FarLand.Hill.Airy(Ridges[row]) };
            }

        for (int i = 0; i < 14; i++)
        {
            // Runs from -2.21 to 2.21 radians, about 127 degrees to either side of straight ahead.
            float turn = (i - 6.5f) * .34f;
            var place = new Vector3(MathF.Sin(turn) * 300, 74 + random.Next(60), MathF.Cos(turn) * 260 - 60);
            yield return new SceneObject("Cloud", place, new(0, random.Next(360), 0), 9 + random.Next(8)) { Nature.Cloud.Airy(0xFFF3EC) };
        }
    }

    /// <summary>How high the ground lies.</summary>
    public static float Floor(float x, float z)
    {
        // Beside the flume's height, the land climbs by .3 a unit beyond 44 to the sides and
        // beyond the far end of the lake.
        float slope = MathF.Max(Least, Flume.HeightAt(z) - Under) + MathF.Max(0, MathF.Abs(x) - 44) * .3f + MathF.Max(0, z - Lake.Y - Deep) * .3f;
        // Bed up to a share of .8, full slope from 1.15, with a smooth step between. Over the
        // lowest slope of 2.5 the ground comes out of the water at a share of about 1.03, not at
        // exactly 1.
        float shore = Math.Clamp((Share(x, z) - .8f) / .35f, 0, 1);
        return float.Lerp(Bottom, slope, shore * shore * (3 - 2 * shore));
    }

    /// <summary>Whoever has sunk as far as that is lost among the leaves.</summary>
    public static bool Hides(Vector3 place) => place.Y < Floor(place.X, place.Z) + Canopy;

    /// <summary>The top of the nearest maple of which this is true, or else of the nearest one.</summary>
    public static Vector3 CrownNear(Vector3 place, Func<Vector3, bool> isGood)
    {
        const int few = 16;
        var near = Standing.Where(static tree => tree.Look == AutumnTrees.Maple)
            .OrderBy(tree => Vector2.DistanceSquared(new(tree.Foot.X, tree.Foot.Z), new(place.X, place.Z))).Take(few)
            .Select(static tree => tree.Foot + new Vector3(0, tree.Size * (AutumnTrees.Height - .2f), 0)).ToList();
        // FindIndex gives -1 if none of the few passes, and Max turns that into 0, the nearest.
        int good = near.FindIndex(crown => isGood(crown));
        return near[Math.Max(good, 0)];
    }

    private static IEnumerable<Tree> Grow(Random random)
    {
        for (float z = Near + 10; z < Far - 6; z += RowsApart)
        {
            float apart = 0;
            for (float x = -Half + 8 + random.NextSingle() * 5; x < Half - 8; x += apart)
            {
                // 0 within 40 of the middle. Beyond that, trees stand wider apart, grow larger and
                // fade into the haze: at x = 100 it is 60, so the next tree is 9.6 further on.
                float away = MathF.Max(0, MathF.Abs(x) - ByTheFlume);
                apart = 5.4f + away * .07f;
                var place = new Vector3(x + random.NextSingle() * 2.5f, 0, z + random.NextSingle() * 3);
                // Of nine equal chances two give a fir, one a birch and six a maple.
                int kind = random.Next(9);
                var look = kind < 2 ? AutumnTrees.Fir : kind == 2 ? AutumnTrees.Birch : AutumnTrees.Maple;
                float size = (look == AutumnTrees.Maple ? 2.4f : 2.9f) + random.NextSingle() + MathF.Min(away * .05f, 2.4f);
                var colour = look == AutumnTrees.Maple ? Crowns[random.Next(Crowns.Length)] : look.Tint;
                float turn = random.Next(360);
                // Trees are dropped only after all their random numbers are drawn, so a change to
                // these tests leaves the others where they are. A draw moved below them would
                // shift the whole wood.
                if (Share(place.X, place.Z) < 1.24f) continue;
                place.Y = Floor(place.X, place.Z) - Rooted;
                if (away == 0 && IsInTheWay(place, size * AutumnTrees.Height)) continue;
                yield return new(look, place, turn, size, Rgba.Lerp(colour, Haze, MathF.Min(away / 220, .35f)));
            }
        }
    }

    private static SceneObject Strip(int number)
    {
        float from = Near + number * LitterPiece;
        SceneObject trees = new("Trees") { new SceneObject("Fallen Leaves") { Litter[number].Airy() } },
            crowns = new("Crowns") { Afar[number].Airy() };
        var all = new List<(MeshRenderer, MeshRecipe)>();
        foreach (var tree in TreesFrom(from))
        {
            // The same renderer goes into the scene and into the list, paired with its recipe, so
            // that WoodStrip can reach what is shown.
            var shown = tree.Look.Airy(tree.Colour);
            trees.Add(new SceneObject(tree.Look.Name, tree.Foot, new(0, tree.Turn, 0), tree.Size) { shown });
            all.Add((shown, tree.Look));
        }

        return new("Wood") { new WoodStrip { From = from, Trees = trees, All = all, Crowns = crowns }, trees, crowns };
    }

    /// <summary>
    /// The far border is left out, so a tree at z = -298 belongs to the second strip alone and is
    /// not drawn in two.
    /// </summary>
    private static IEnumerable<Tree> TreesFrom(float from) =>
        Standing.Where(tree => tree.Foot.Z >= from && tree.Foot.Z < from + LitterPiece);

    /// <summary>The crowns of one strip, as they are seen from afar.</summary>
    private static Shape Crowd(float from)
    {
        var crowd = new Shape();
        // Scaled and turned about its own foot before it is moved; the other way round, its place
        // would be scaled and turned as well.
        foreach (var tree in TreesFrom(from))
            crowd.Add(AutumnTrees.Crown(tree.Look, tree.Colour).Scale(tree.Size, tree.Size, tree.Size).TurnY(tree.Turn)
                .At(tree.Foot.X, tree.Foot.Y, tree.Foot.Z));
        return crowd;
    }

    /// <summary>What lies under the trees of one strip across the slope.</summary>
    private static Shape Strew(float from)
    {
        // Seeded by the strip's start, so each strip has its own pattern, the same whenever it is
        // built.
        var random = new Random((int)from);
        var litter = new Shape();
        foreach (var tree in TreesFrom(from))
        {
            if (MathF.Abs(tree.Foot.X) > LitterWithin) continue;
            float wide = tree.Size * .95f;
            // Painted while the disc still has a radius of 1: the distance from its middle is then
            // the blend, from Shade at the trunk to Soil at the rim.
            litter.Add(Kit.Lathe([(1, 0, 0), (0, 0, 0)], 8, null, 1)
                .Paint(static (p, _) => Rgba.Lerp(Shade, Soil, new Vector2(p.X, p.Z).Length()))
                .Scale(wide, 1, wide).At(tree.Foot.X, 0, tree.Foot.Z));
            for (int i = 0; i < 4; i++)
            {
                var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
                float far = wide * (.35f + .8f * random.NextSingle());
                litter.Add(Kit.Lathe([(.34f, 0, 0), (0, .07f, 0)], 5, null, 1).Paint(Crowns[random.Next(Crowns.Length)])
                    .At(tree.Foot.X + cos * far, .03f, tree.Foot.Z + sin * far));
            }
        }

        // Everything was laid out flat at y = 0 and is now lifted onto the drawn ground. The extra
        // .1 keeps it out of the earth.
        return litter.Deform(static p => p with { Y = p.Y + Lie(p.X, p.Z) + .1f });
    }

    /// <summary>The ground as it is drawn: flat between the corners of its pieces.</summary>
    private static float Lie(float x, float z)
    {
        // Has to match the grid of Earth, about 6.07 by 5 units. For x = 10 the column is 29.65,
        // so the height lies .65 of the way from the corner at 6.07 to the next. Floor itself
        // curves between corners, and litter laid on it could sink into the mesh.
        const float wide = Half * 2 / Columns, deep = (Far - Near) / Rows;
        float column = (x + Half) / wide, row = (z - Near) / deep, left = MathF.Floor(column) * wide - Half, near = MathF.Floor(row) * deep + Near;
        column -= MathF.Floor(column);
        row -= MathF.Floor(row);
        return float.Lerp(float.Lerp(Floor(left, near), Floor(left + wide, near), column),
            float.Lerp(Floor(left, near + deep), Floor(left + wide, near + deep), column), row);
    }

    /// <summary>Those who came to see the splashes lie in their rings around the place where everybody comes down.</summary>
    private static IEnumerable<SceneObject> Bathers()
    {
        (PetKind Kind, float X, float Z, float Turn)[] all =
            [(Pets.Cat, -9.5f, 14, 80), (Pets.Penguin, -6.5f, 20.5f, 130), (Pets.Dog, 9, 18.5f, 235), (Pets.Bunny, 10.5f, 8.5f, 270),
                (Pets.Panda, -10.5f, 5, 75), (Pets.Fox, -1.2f, 6.5f, 15), (Pets.Unicorn, 3.7f, 7, 345), (Pets.Turtle, 4.6f, 16.6f, 215)];
        foreach (var (kind, x, z, turn) in all)
        {
            // Sits .28 below the water line in the ring; both hang on one floating parent and move
            // together.
            var guest = Pet.Create(kind);
            (guest.Transform.LocalPosition, guest.Transform.LocalScale) = (new(0, -.28f, 0), new(1.7f));
            guest.Add(new Animator(PetClips.Moves));
            yield return new SceneObject("Bather", new Vector3(x, 0, z), new(0, turn, 0))
            {
                new Afloat(), guest, new SceneObject("Ring", scale: 2.1f) { Waves.LifeRing.Drawn() }
            };
        }
    }

    /// <summary>Nobody flies into a crown that he could not see coming.</summary>
    private static bool IsInTheWay(Vector3 foot, float height)
    {
        var top = foot + new Vector3(0, height, 0);
        if (SpringPond.IsOver(top)) return true;
        var flume = Flume.Way.Way.At(Flume.Way.Way.Nearest(top)).Position;
        // Counts only within 5.5 seen from above, and only if the top reaches higher than 1.2
        // below the flume: under a flume at 20, a top at 18.5 may stay and one at 19 may not.
        return Vector2.Distance(new(top.X, top.Z), new(flume.X, flume.Z)) < Clearance && top.Y > flume.Y - 1.2f;
    }

    /// <summary>
    /// The left wing is the same mesh mirrored by a scale of -1 along x.
    /// </summary>
    private static SceneObject Wing(int side) =>
        new("Wing", new Transform { LocalPosition = new(side * .06f, .04f, 0), LocalScale = new(side, 1, 1) })
    {
        Waves.GullWing.Airy(),
    };

    /// <summary>1 at the edge of the lake.</summary>
    private static float Share(float x, float z)
    {
        // Each axis is measured by its own half width, so (34, 12) and (0, 39) both give 1, and
        // (17, 12) gives .5.
        float across = (x - Lake.X) / Wide, along = (z - Lake.Y) / Deep;
        return MathF.Sqrt(across * across + along * along);
    }

    /// <summary>
    /// Foot is already sunk by Rooted, Turn is in degrees, Size times AutumnTrees.Height is the
    /// height, and Colour has its haze mixed in.
    /// </summary>
    private readonly record struct Tree(MeshRecipe Look, Vector3 Foot, float Turn, float Size, Rgba Colour);
}
