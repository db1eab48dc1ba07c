/*
 * Turns a LevelPlan into a tree of scene objects. Build lays the path first, then places the trees
 * to be felled, which keep off it and fill the list of places taken; the growth between them reads
 * both. Places are drawn at random and kept only if they pass the tests IsFree, IsApart, IsHiding,
 * IsBeforeGate and IsOnRoad, as each caller needs them. The seeds are fixed or come from the plan,
 * so the order and number of draws decide where things stand: one draw more moves what follows.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.WoodLogs;

/// <summary>Builds a level from its plan: the same one every time.</summary>
public static partial class LevelBuilder
{
    /// <summary>
    /// The first three are what FindPlace asks for at its first try; it shrinks them with each
    /// further one.
    /// </summary>
    private const float BetweenTrees = 1.45f, FromPlaces = 1.9f, FromPath = 0.9f, Edge = 0.9f, WallHeight = 4;
    /// <summary>
    /// Tries is the number of failures after which those distances have shrunk to nothing, not a
    /// limit to the search.
    /// </summary>
    private const int Tries = 400, FarTrees = 170;

    /// <summary>How far beyond the fence trees grow, and on islands, where the sea is near.</summary>
    private const float WoodsAside = 6.5f, WoodsBeyond = 13, BeachAside = 2.4f, BeachBeyond = 4.2f;

    /// <summary>Deeper in the woods nobody sees the shadow of a tree.</summary>
    private const float Shading = 4;

    public static SceneObject Build(LevelPlan plan)
    {
        var path = PathOf(plan);
        var taken = new List<Vector3>();
        var level = new SceneObject(plan.Region.Name) { new LevelBehaviour(), new LevelSetting { Plan = plan } };
        var trees = new SceneObject("Trees");
        AddTrees(trees, plan, path, taken);
        var surroundings = Woods(plan);
        // Solid is meant in the level's measure, so it is divided by the size that scales the
        // thing: .5 at size .9 is handed over as .56. ToArray matters, as the things are gone
        // through more than once and a lazy query would build new ones each time.
        var things = plan.Things.Select(static thing =>
            Scenery.Stand(thing.What, thing.X, thing.Z, thing.Turn, thing.Size, solid: thing.Solid / thing.Size)).ToArray();
        // Taken before Clearing joins the trees. LookOf relies on a Model and Feet in each of
        // them.
        var hiding = trees.Children.Select(static spot => (spot.Transform, LookOf(spot))).ToList();
        hiding.AddRange(surroundings.Children.Select(static tree => (tree.Transform, tree.GetAllInChildren<MeshRenderer>(true))));
        var light = things.Where(static thing => thing.GetInChildren<Collider>() == null);      // nobody bumps into what he doesn't see
        hiding.AddRange(light.Select(static thing => (thing.Transform, thing.GetAllInChildren<MeshRenderer>())));
        trees.Add(new Clearing { Hiding = [.. hiding] });
        level.Add(trees);
        level.Add(new SceneObject("Air") { plan.Region.CreateMood() });
        level.Add(LandParts.Build(plan, path));
        level.Add(Borders(plan));
        level.Add(LandingAreas(plan));
        level.Add(Growth(plan, path, taken));
        level.Add(Bushes(plan, path, taken));
        if (plan.Region.IsIsland) level.Add(LandParts.Coast(plan));
        level.Add(surroundings);
        foreach (var thing in things) level.Add(thing);
        level.Add(Friend(plan));
        level.Add(Ambience.Of(plan.Region.Ambience));
        if (plan.Region.Drift is { } drift) level.Add(Drifting(plan, drift));
        return level;
    }

    /// <summary>With their feet: one that is left alone looks like a stump.</summary>
    private static List<MeshRenderer> LookOf(SceneObject spot) =>
        [.. spot.FindDeep("Model")!.GetAllInChildren<MeshRenderer>(true), .. spot.FindDeep("Feet")!.GetAllInChildren<MeshRenderer>(true)];

    /// <summary>From the first step past all places to the gate.</summary>
    private static Vector3[] PathOf(LevelPlan plan)
    {
        // The path passes 1.9 south of mill and bench, on the side of the camera.
        Vector3 mill = plan.Mill + new Vector3(0, 0, -1.9f), bench = plan.Bench + new Vector3(0, 0, -1.9f);
        // Whichever lies farther south comes first, or the path would double back.
        var (first, second) = mill.Z < bench.Z ? (mill, bench) : (bench, mill);
        var end = plan.Gate + new Vector3(0, 0, 1.2f);
        // X is drawn in to 60 percent, so the path swings towards both places without reaching
        // them. In a level with mill (2.7, 4.2), bench (-2.9, 8.4) and gate (.4, 13) it passes
        // (1.62, 2.3), (-1.74, 6.5) and (.4, 11.12), and ends at (.4, 14.2).
        return Kit.Curve(7, new(0, 0, -4.4f), Vector3.Zero, first with { X = first.X * 0.6f }, second with { X = second.X * 0.6f },
            Vector3.Lerp(second, end, 0.6f) with { X = end.X }, end);
    }

    /// <summary>
    /// Golden trees stand just where the plan says, untested, and go first so that the groves keep
    /// away from them.
    /// </summary>
    private static void AddTrees(SceneObject trees, LevelPlan plan, Vector3[] path, List<Vector3> taken)
    {
        foreach (var (present, x, z) in plan.Golden)
        {
            taken.Add(new(x, 0, z));
            trees.Add(TreeParts.Golden(present, new(x, 0, z)));
        }

        // One Random serves all groves: another number of groves or a region name of another
        // length moves all their trees, and another count in one grove moves those of the groves
        // after it.
        var random = new Random(plan.Groves.Length * 31 + plan.Region.Name.Length);
        foreach (var grove in plan.Groves)
        {
            var (crowns, leaves) = plan.Region.LeavesOf(grove.Kind);
            for (int i = 0; i < grove.Count; i++)
            {
                var place = FindPlace(plan, grove, path, taken, random);
                taken.Add(place);
                trees.Add(TreeParts.Tree(grove.Kind, crowns, leaves, place, 0.94f + 0.18f * random.NextSingle()));
            }
        }
    }

    /// <summary>Room is made by letting the trees stand closer, never by leaving one out: each has its number.</summary>
    private static Vector3 FindPlace(LevelPlan plan, in LevelPlan.Grove grove, Vector3[] path, List<Vector3> taken, Random random)
    {
        for (int i = 0; ; i++)
        {
            // At the first try the distances are full; after 200 failures they are halved and the
            // grove is half as wide again; from 400 on they are zero. Then only the field's edges
            // and the room around the plan's things still bind, while the radius keeps growing.
            // There is no other way out than a place found.
            float closer = MathF.Max(0, 1 - i / (float)Tries), radius = grove.Radius * (1 + i / (float)Tries);
            // The root spreads trees evenly over the disc; without it they would crowd in the
            // middle. A draw of .25 gives half the radius.
            float turn = random.NextSingle() * MathF.Tau, away = MathF.Sqrt(random.NextSingle()) * radius;
            var place = new Vector3(grove.X + away * MathF.Cos(turn), 0, grove.Z + away * MathF.Sin(turn));
            bool isInField = MathF.Abs(place.X) < LevelPlan.HalfWidth - Edge && place.Z > LevelPlan.Back + Edge && place.Z < plan.Gate.Z - 1.6f;
            if (isInField && !IsHiding(plan, place, closer) && IsFree(plan, place, FromPlaces * closer) && IsApart(place, path, FromPath * closer)
                && IsApart(place, taken, BetweenTrees * closer)) return place;
        }
    }

    /// <summary>
    /// The distance counts for the stations and the spots before them. Things keep their own margin
    /// whatever the distance: a campfire with Solid .5 holds others 1.2 away, a bush with none .7.
    /// </summary>
    private static bool IsFree(LevelPlan plan, Vector3 place, float distance)
    {
        foreach (var station in (ReadOnlySpan<Vector3>)[plan.Mill, plan.Mill + new Vector3(0, 0, -1.5f), plan.Bench,
            plan.Bench + new Vector3(0, 0, -1.4f), Vector3.Zero, plan.Gate])
            if (Vector3.Distance(place, station) < distance) return false;
        foreach (var thing in plan.Things)
            if (Vector3.Distance(place, new(thing.X, 0, thing.Z)) < thing.Solid + 0.7f) return false;
        return true;
    }

    /// <summary>The camera looks north: a tree before a place to stand on would cover it.</summary>
    private static bool IsHiding(LevelPlan plan, Vector3 place, float strictness)
    {
        // For a mill at (2.7, 4.2) the spot lies at z 2.7, so x from 1 to 4.4 and z from -.9 to
        // 2.7 are refused at full strictness. At zero nothing is.
        const float aside = 1.7f, shade = 3.6f;
        foreach (var pad in (ReadOnlySpan<Vector3>)[plan.Mill + new Vector3(0, 0, -1.5f), plan.Bench + new Vector3(0, 0, -1.4f), plan.Gate])
            if (MathF.Abs(place.X - pad.X) < aside * strictness && place.Z < pad.Z && place.Z > pad.Z - shade * strictness) return true;
        return false;
    }

    /// <summary>There people wait, whom no flower is to hide.</summary>
    private static bool IsBeforeGate(LevelPlan plan, Vector3 place)
    {
        const float aside = 2.3f, before = 2.2f;
        return MathF.Abs(place.X - plan.Gate.X) < aside && place.Z < plan.Gate.Z && place.Z > plan.Gate.Z - before;
    }

    /// <summary>
    /// An empty list or a distance of zero lets every place pass.
    /// </summary>
    private static bool IsApart(Vector3 place, IReadOnlyList<Vector3> others, float distance)
    {
        for (int i = 0; i < others.Count; i++)
            if (Vector3.DistanceSquared(place, others[i]) < distance * distance) return false;
        return true;
    }

    private static SceneObject Borders(LevelPlan plan)
    {
        // The side walls reach 2 past either end, as thick as the end walls, so the corners are
        // closed. The two thin walls beside the gate are 8 wide and centred 5.1 from it, which
        // leaves an opening of 2.2.
        float north = plan.Gate.Z + 0.85f, middle = (LevelPlan.Back + north) / 2, deep = north - LevelPlan.Back + 4;
        return new("Borders")
        {
            Wall(new(-LevelPlan.HalfWidth - 1, 0, middle), new(2, WallHeight, deep)),
            Wall(new(LevelPlan.HalfWidth + 1, 0, middle), new(2, WallHeight, deep)),
            Wall(new(0, 0, LevelPlan.Back - 1), new(2 * LevelPlan.HalfWidth + 4, WallHeight, 2)),
            Wall(new(0, 0, north + 1), new(2 * LevelPlan.HalfWidth + 4, WallHeight, 2)),
            Wall(plan.Gate + new Vector3(-5.1f, 0, 0), new(8, WallHeight, 0.2f)), Wall(plan.Gate + new Vector3(5.1f, 0, 0), new(8, WallHeight, 0.2f)),
        };

        static SceneObject Wall(Vector3 place, Vector3 size) => new("Wall", place) { Places.Solid(size) };
    }

    /// <summary>Logs that fly beyond them are brought back.</summary>
    private static SceneObject LandingAreas(LevelPlan plan)
    {
        const float radius = LevelPlan.HalfWidth - 0.5f;
        var areas = new SceneObject("Landing Areas");
        // Circles of radius 6.5 every 3 steps, the last one pulled back to end .8 before the gate.
        // With the gate at 13 their centres are 1.5, 4.5 and 5.7.
        for (float z = LevelPlan.Back + radius; ; z += 3)
        {
            float last = plan.Gate.Z - 0.8f - radius;
            areas.Add(new SceneObject("Area", new Vector3(0, 0, MathF.Min(z, last))) { new WoodLogSpawnArea { _radius = radius } });
            if (z >= last) return areas;
        }
    }

    /// <summary>Around the field nobody fells anything.</summary>
    private static SceneObject Woods(LevelPlan plan)
    {
        var woods = new SceneObject("Woods");
        var random = new Random(5);
        var standing = new List<Vector3>();
        var (aside, beyond) = plan.Region.IsIsland ? (BeachAside, BeachBeyond) : (WoodsAside, WoodsBeyond);
        // At most 1020 tries for 170 trees: where there is little room, as on an island, the wood
        // may end up thinner.
        for (int i = 0; i < FarTrees * 6 && standing.Count < FarTrees; i++)
        {
            float x = (random.NextSingle() * 2 - 1) * (LevelPlan.HalfWidth + aside);
            float z = LevelPlan.Back - 3 + random.NextSingle() * (plan.Gate.Z - LevelPlan.Back + 3 + beyond);
            // The field and a strip around it stay free, so these trees needn't be checked against
            // those to be felled.
            bool isOutside = MathF.Abs(x) > LevelPlan.HalfWidth + 1 || z > plan.Gate.Z + 2.2f;
            var place = new Vector3(x, 0, z);
            if (!isOutside || IsOnRoad(plan, x, z) || !IsApart(place, standing, 1.35f)) continue;
            if (plan.Region.Island is { } island && !island.IsInland(x, z)) continue;
            standing.Add(place);
            var look = plan.Region.Woods[standing.Count % plan.Region.Woods.Length];
            var tree = Scenery.Stand(look, x, z, i * 77, 1.2f + 0.5f * random.NextSingle(), shade: 0.8f);
            tree.Require<MeshRenderer>().CastsShadow = MathF.Abs(x) < LevelPlan.HalfWidth + Shading && z < plan.Gate.Z + Shading;
            woods.Add(tree);
        }

        return woods;
    }

    /// <summary>Behind the gate the car waits, and from there it drives off along the fence.</summary>
    private static bool IsOnRoad(LevelPlan plan, float x, float z)
    {
        const float gate = 1.6f, wide = 3.6f;
        // There is no limit to the east, where the car drives off.
        return x > plan.Gate.X - gate && z > plan.Gate.Z && z < plan.Gate.Z + wide;
    }

    /// <summary>Watches from beside the mill, and calls for wood.</summary>
    private static SceneObject Friend(LevelPlan plan)
    {
        var friend = Pet.Create(plan.Region.Companion);
        // The side is the one towards the middle of the field: left of a mill that stands on the
        // right.
        friend.Transform.LocalPosition = plan.Mill + new Vector3(plan.SideOfFriend * Places.Friend, 0, 0.1f);
        friend.Transform.LocalAngles = new(0, 165, 0);
        var moves = new Animator(PetClips.Moves);
        friend.Add(moves);
        friend.Add(new Admirer { Moves = moves });
        friend.Add(new ContactShade { Radius = 0.3f });
        friend.Add(Caller.Build());
        return friend;
    }

    private static SceneObject Drifting(LevelPlan plan, ParticleStyle style)
    {
        var air = new SceneObject("Drift");
        // Three columns, with rows every 4.5 steps: a gate at 13 gives five rows. What has
        // negative gravity rises, and so starts low at 1; the rest starts at 5.
        for (int x = -1; x <= 1; x++)
            for (float z = LevelPlan.Back + 2; z < plan.Gate.Z + 3; z += 4.5f)
                air.Add(new SceneObject("Source", new Vector3(x * 4.4f, style.Gravity < 0 ? 1 : 5, z), new(180, 0, 0))
                {
                    new Particles { Style = style, IsEmitting = true },
                });
        return air;
    }
}
