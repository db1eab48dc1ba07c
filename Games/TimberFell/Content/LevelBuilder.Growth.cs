/*
 * Scatters bushes and small beds of plants over the ground that the trees leave free. Build calls
 * both methods after AddTrees has filled the list of places taken; they read it and add nothing to
 * it, so neither knows where the other has planted. Each draws from its own Random with a fixed
 * seed and drops a place that fails the tests shared with the rest of LevelBuilder.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What grows between the trees that are felled.</summary>
public static partial class LevelBuilder
{
    private const int Beds = 75;

    /// <summary>Wherever else there would only be lawn, also beyond the fence and below the field: in a wood the ground is never bare.</summary>
    private static SceneObject Bushes(LevelPlan plan, Vector3[] path, List<Vector3> trees)
    {
        const int tries = 1800, broodEvery = 13;
        const float aside = 1.5f, south = 4, north = 5, fromPath = 1, fromPlaces = 1.7f, fromTrees = .9f, apart = 1.15f, askew = 35, shade = .7f;
        var bushes = new Undergrowth();
        var growth = new SceneObject("Undergrowth") { bushes };
        // Turn and size are drawn only for a bush that stands, so changing one test shifts the
        // draws after it and rearranges the rest.
        var random = new Random(23);
        var kinds = plan.Region.Undergrowth;
        var standing = new List<Vector3>();
        Vector3 besideMill = new(Places.Friend, 0, 0);
        // A copy, as Build's own list must not gain these two points. Both sides of the mill stay
        // clear, whichever the friend takes.
        List<Vector3> kept = [.. trees, plan.Mill + besideMill, plan.Mill - besideMill];
        for (int i = 0; i < tries; i++)
        {
            float x = (random.NextSingle() * 2 - 1) * (LevelPlan.HalfWidth + aside);
            // With the gate at 13 this runs from -9 to 18.
            float z = LevelPlan.Back - south + random.NextSingle() * (plan.Gate.Z - LevelPlan.Back + south + north);
            var place = new Vector3(x, 0, z);
            bool isAtFence = MathF.Abs(z - plan.Gate.Z) < .6f;
            if (isAtFence || IsOnRoad(plan, x, z) || IsBeforeGate(plan, place) || !IsFree(plan, place, fromPlaces) || !IsApart(place, path, fromPath)
                || !IsApart(place, kept, fromTrees) || !IsApart(place, standing, apart)) continue;
            if (plan.Region.Island is { } island && !island.IsInland(x, z)) continue;
            // The count is still without this bush: the 1st, 14th and 27th are a Brood, the others
            // take their kind by the same count.
            var (what, tint, size) = standing.Count % broodEvery == 0 ? (Shrubbery.Brood, null, 1) : kinds[standing.Count % kinds.Length];
            standing.Add(place);
            float turn = (random.NextSingle() * 2 - 1) * askew;
            bushes.Add(Scenery.Stand(what, x, z, turn, size * (.85f + .3f * random.NextSingle()), shade, tint: tint).Shadowless());
        }

        return growth;
    }

    /// <summary>In small beds of one kind, with calm ground between them.</summary>
    private static SceneObject Growth(LevelPlan plan, Vector3[] path, List<Vector3> taken)
    {
        const int plants = 4;
        const float wide = .55f;
        var growth = new SceneObject("Growth");
        var random = new Random(11);
        var kinds = plan.Region.Growth;
        for (int bed = 0; bed < Beds; bed++)
        {
            var (what, tint, usual) = kinds[bed % kinds.Length];
            var middle = new Vector3((random.NextSingle() * 2 - 1) * (LevelPlan.HalfWidth + 2), 0,
                LevelPlan.Back - 2 + random.NextSingle() * (plan.Gate.Z - LevelPlan.Back + 4));
            for (int i = 0; i < plants; i++)
            {
                // Four plants stand a quarter turn apart, each .275 to .55 from the middle; the
                // bed's number turns the whole ring.
                var (x, z) = MathF.SinCos(bed + i * MathF.Tau / plants);
                var place = middle + new Vector3(x, 0, z) * (wide * (.5f + .5f * random.NextSingle()));
                float size = 1.3f + .7f * random.NextSingle();
                // Distance and size are drawn before this test, so a plant left out doesn't shift
                // the others.
                if (!IsFree(plan, place, 1.25f) || !IsApart(place, path, 0.75f) || !IsApart(place, taken, 0.42f) || IsBeforeGate(plan, place))
                    continue;
                growth.Add(new SceneObject(what.Name, place, new(0, (bed + i) * 47, 0), size * usual) { what.Airy(tint) });
            }
        }

        return growth;
    }
}
