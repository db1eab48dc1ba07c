namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What one sees from the end of the field: a fence, the meadow behind it, trees, and the neighbours' lavender. Nobody walks
/// there.</summary>
public static class Neighbourhood
{
    private const float Reach = 60, Below = .06f, Lane = 1.16f, NearLane = 1.07f, Sight = 7, Step = .85f, South = -13, Picket = 1.25f, Beyond = 1.03f,
        LowFence = .4f;

    private static readonly Vector2[] Scarecrows = [new(-7, 21), new(13.5f, 12)];

    /// <param name="field">How far away a place is from the middle of the field, as a share of the way to its end.</param>
    /// <param name="middle">Of the field.</param>
    /// <param name="rows">Places in the rows of the lavender, which run on beyond the fence.</param>
    public static IEnumerable<SceneObject> Build(
        Func<float, float, float> field, Func<int, float, Vector2> rows, Vector2 middle, IReadOnlyList<Vector2> end)
    {
        yield return new SceneObject("Meadow", position: new(0, -Below, 0), scale: Reach) { FarLand.Plain.Airy(0xB79AE8) };
        for (int i = 0; i < end.Count; i++)
        {
            Vector2 from = Behind(end[i]), way = Behind(end[(i + 1) % end.Count]) - from;
            int parts = Math.Max(1, (int)MathF.Round(way.Length() / Picket));
            for (int part = 0; part < parts; part++)
            {
                var place = from + way * ((part + .5f) / parts);
                float heading = -MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
                var fence = new SceneObject("Fence", new Vector3(place.X, -Below / 2, place.Y), new(0, heading, 0),
                    way.Length() / parts) { Town.Fence.Airy(0xF3DDC0) };
                if (place.Y < middle.Y) fence.Transform.LocalScale *= new Vector3(1, LowFence, 1);       // there it would hide those who fight
                yield return fence;
            }
        }

        for (int row = -20; row <= 20; row++)
            for (int i = -24; i < 44; i++)
            {
                var place = rows(row, i * Step);
                float away = field(place.X, place.Y);
                float lane = place.Y < middle.Y ? NearLane : Lane;
                if (away < lane || (away - 1) * MathF.Max(1, place.Length() / away) > Sight || place.Y < South) continue;
                if (Scarecrows.Any(one => Vector2.Distance(one, place) < .8f)) continue;
                yield return new SceneObject("Lavender", new Vector3(place.X, -Below, place.Y), new(0, i * 70, 0),
                    1.05f) { Lavender.Far.Airy(LavenderField.Bloom(row, i)) };
            }

        for (int i = 0; i < end.Count; i += 2)
        {
            var place = middle + (end[i] - middle) * (1.13f + .03f * MathF.Sin(i * 5));
            if (place.Y < middle.Y) continue;       // there it would stand between us and the hero
            yield return new SceneObject("Tree", new Vector3(place.X, -Below, place.Y), new(0, i * 50, 0),
                .85f + .2f * MathF.Sin(i * 3)) { Nature.PlainTree.Airy(0xF2E4A0) };
        }

        foreach (var place in Scarecrows)
            yield return new SceneObject("Scarecrow", new Vector3(place.X, -Below, place.Y), new(0, 180, 0), 1.3f) { Outdoors.Scarecrow.Drawn() };

        Vector2 Behind(Vector2 place) => middle + (place - middle) * Beyond;     // nobody walks through its boards
    }
}
