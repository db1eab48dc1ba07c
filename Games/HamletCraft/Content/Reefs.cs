namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Light shallows around a few rocks: open water has colours, too, before the first land is there.</summary>
internal static class Reefs
{
    /// <summary>So far from land the water is light, and has no foam.</summary>
    private const float Shallow = .6f;

    private static readonly Vector3[] All =
        [new(.2f, 2.3f, .5f), new(-2.4f, 3.1f, .35f), new(-.2f, -2.4f, .45f), new(2.7f, -.7f, .4f), new(-3.6f, -1.6f, .7f), new(3.6f, 3.4f, .8f),
            new(-1, 6, .7f), new(-4.6f, 4, .6f)];

    /// <param name="sea">How high the water stands.</param>
    public static IEnumerable<SceneObject> Build(HamletCraftEngine engine, float sea)
    {
        for (int i = 0; i < All.Length; i++)
        {
            float turn = i * 130, size = .6f + .25f * MathF.Sin(i * 2);
            yield return new SceneObject("Reef", new Vector3(All[i].X, sea, All[i].Y), new(0, turn, 0))
            {
                new MakingWay { Engine = engine, StaysPut = true },
                new SceneObject("Rock", new Vector3(0, -.04f, 0), scale: size) { Nature.Pebble.Drawn() },
                new SceneObject("Rock", new Vector3(.24f, -.05f, .1f), new(0, 80, 0), size * .6f) { Nature.Pebble.Drawn() },
            };
        }
    }

    /// <summary>As the water is coloured by it.</summary>
    public static float DistanceTo(Vector2 point)
    {
        float nearest = float.MaxValue;
        foreach (var reef in All) nearest = MathF.Min(nearest, MathF.Max(Vector2.Distance(point, new(reef.X, reef.Y)) - reef.Z, 0));
        return Shallow + nearest;
    }
}
