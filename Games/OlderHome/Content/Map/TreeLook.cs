/*
 * Builds the scenery of the map as a stream of objects, made only as the caller walks through it,
 * so each walk makes new ones. The number of games sets how high it grows: stairs and crown take
 * their heights from Landings, and so follow the toys when its measures change. Sky and fireflies
 * use random numbers with fixed seeds and look the same at every visit.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The tree itself with its leaves, stairs and lamps, and the sky behind it.</summary>
internal static class TreeLook
{
    private const float StairStep = 20, SkyDepth = 14, SkyWidth = 60, Side = 3.45f;
    private const int Stars = 170, Fireflies = 12;

    /// <summary>Lies over the leaves, so that the toys stand out from them.</summary>
    private static readonly Rgba Dusk = new(0x35, 0x4A, 0xA8, 70);

    /// <summary>
    /// Low in the world although it hangs in the sky: the map camera looks down, so what lies far
    /// behind the tree must lie deep to come into its view.
    /// </summary>
    private static readonly Vector3 Moon = new(-5.6f, -3.2f, 16);

    /// <param name="count">How many games it carries.</param>
    /// <param name="pitch">Degrees by which the map looks down: the moon turns to it.</param>
    public static IEnumerable<SceneObject> Build(int count, float pitch)
    {
        yield return new SceneObject("Trunk") { HomeTree.Trunk.Drawn(), new CapsuleCollider { Radius = 1.75f, Height = 6, Centre = new(0, 2, 0) } };
        yield return new SceneObject("Lights") { HomeTree.Lights(count).Airy() };
        yield return new SceneObject("Stairs") { Stairs(count) };
        yield return new SceneObject("Crown") { Crown(Landings.Top(count)) };
        yield return new SceneObject("Sky") { Sky(pitch) };
        yield return new SceneObject("Fireflies") { Swarm() };
    }

    /// <summary>Light in the air around something that shines.</summary>
    public static SceneObject Halo(Vector3 place, float size, float strength, Rgba? colour = null)
    {
        var halo = HomeTree.Halo.Drawn(colour);
        (halo.Pass, halo.Opacity) = (DrawPass.Soft, strength);
        return new("Halo", place, scale: size) { halo };
    }

    /// <summary>Planks from the ground beside the door up to the last landing.</summary>
    private static IEnumerable<SceneObject> Stairs(int count)
    {
        const float ground = -1.55f;        // where the first turn begins, in landings
        float heading = Landings.Heading(ground), end = Landings.Heading(count - 1);
        // Headings fall as the stairs climb: from 229.5 degrees at landing -1.55, by 20 a plank,
        // which makes 18 to a turn. For each heading, number is pushed on by .02 until
        // Landings.Heading has come down to it; it is never set back, so the planks must be made
        // in this order.
        for (float number = ground; heading > end; heading -= StairStep)
        {
            while (Landings.Heading(number) > heading) number += .02f;
            // Below the first landing there is nothing to measure between, so the height runs from
            // .12 at the ground to that landing's own: halfway, at -.775, it is the mean of both.
            float y = number < 0 ? float.Lerp(.12f, Landings.Place(0, count).Y, 1 - number / ground) : HeightAt(number);
            var (sin, cos) = MathF.SinCos(heading * (MathF.PI / 180));
            float radius = HomeTree.RadiusAt(y);
            yield return new SceneObject("Stair", new Vector3(cos * radius, y, sin * radius), new(0, 90 - heading, 0)) { HomeTree.Stair.Drawn() };
        }

        // Number must not be negative here, as the cast cuts towards zero and Floor goes down.
        // 2.25 gives a quarter of the way from landing 2 to landing 3.
        float HeightAt(float number) =>
            float.Lerp(Landings.Place((int)number, count).Y, Landings.Place((int)number + 1, count).Y, number - MathF.Floor(number));
    }

    private static IEnumerable<SceneObject> Crown(float top)
    {
        int number = 0;
        for (float y = 5.2f; y < top + 2.2f; y += 2.15f)
        {
            // Leaves grow from 1.1 at height 5 to 1.85 at 12 and stay so above.
            float size = float.Lerp(1.1f, 1.85f, Math.Clamp((y - 5) / 7, 0, 1));
            yield return Leaves(-Side, y + .25f, 1.6f, size);
            yield return Leaves(Side, y - .1f, 1.6f, size);
            // The lowest row, at 5.2, has leaves only at the sides; from 7.35 on, each row gets
            // two more nearer the middle.
            if (y < 7) continue;
            yield return Leaves(-1.7f, y + 1, 2, 1.6f);
            yield return Leaves(1.75f, y + .8f, 2, 1.6f);
        }

        foreach (var (x, y, z, size) in ((float, float, float, float)[])[
            (-1.45f, 2.7f, -.6f, 1.5f), (1.5f, 2.9f, -.6f, 1.5f), (0, 3.9f, -.5f, 1.6f), (-3.1f, 3.2f, .6f, 1.5f),
            (3.1f, 3.3f, .6f, 1.5f), (0, 5.2f, .5f, 1.9f)])
            yield return Leaves(x, top + y, z, size);

        SceneObject Leaves(float x, float y, float z, float size)
        {
            var leaves = (number % 2 == 0 ? HomeTree.Leafage : HomeTree.Foliage).Airy();
            leaves.Material.Cover = Dusk;
            // The count goes on through all the leaves, so neighbours differ: the two kinds
            // alternate, and the angles run -44, -22, 0, 22, 44 and begin again. It is raised
            // here, after the kind has been chosen by it.
            return new("Leaves", new(x, y, z), new(0, number++ % 5 * 22 - 44, 0), size) { leaves };
        }
    }

    private static IEnumerable<SceneObject> Sky(float pitch)
    {
        yield return new SceneObject("Moon", Moon, angles: new(pitch, 0, 0), scale: 2.7f) { HomeTree.Moon.Airy() };
        yield return Halo(Moon + new Vector3(0, 0, 8), 6.2f, .40f, 0xF2B8E0);
        // Each star draws its x, y and size in turn; another draw in between would move all that
        // follow.
        var random = new Random(4);
        for (int i = 0; i < Stars; i++)
        {
            var place = new Vector3((random.NextSingle() - .5f) * SkyWidth, random.NextSingle() * 26 - 8, SkyDepth);
            yield return new SceneObject("Star", place, scale: .07f + .10f * random.NextSingle()) { HomeTree.Star.Airy() };
        }
    }

    private static IEnumerable<SceneObject> Swarm()
    {
        var random = new Random(9);
        for (int i = 0; i < Fireflies; i++)
        {
            float side = i % 2 == 0 ? -1 : 1;
            // The first eight stay low, between .7 and 2.3; the others may be as high as 9.7.
            float x = side * (1.6f + random.NextSingle() * 3), y = .7f + random.NextSingle() * (i < 8 ? 1.6f : 9);
            float z = -2.6f - random.NextSingle() * 3;
            yield return new SceneObject("Firefly", new Vector3(x, y, z))
            {
                new Wandering { Phase = i * 1.7f }, new SceneObject("Body", scale: .09f) { Diner.Puff.Airy(0xFFF3A8) },
                Halo(default, .26f, .7f, 0xFFE070),
            };
        }
    }
}
