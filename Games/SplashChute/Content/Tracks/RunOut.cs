namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The last drop of every chute: it pours into the pool. Racers leap over it, bathers slide down it.</summary>
internal static class RunOut
{
    private const float Step = 1.6f;
    private const int UnderWater = 2;

    /// <summary>Degrees downwards, step by step: no bend so sharp that the floor would come through the water.</summary>
    private static readonly float[] Slopes = [7, 18, 31, 44, 54, 60, 60, 56, 47, 37, 28, 22, 20];

    public static readonly Chute Chute = new(new(Way()));

    /// <summary>Units from its beginning to the pool.</summary>
    public static readonly float Dry = Chute.Length - UnderWater * Step;

    /// <summary>It begins a little way up the track and below it, which leaves no gap between them.</summary>
    private static SplinePoint[] Way()
    {
        const float below = .08f;
        var place = Course.Goal;
        var way = new List<SplinePoint> { new(place + new Vector3(0, Course.Slope * Step - below, -Step)), new(place) };
        foreach (float slope in Slopes)
        {
            var (down, on) = MathF.SinCos(slope * MathF.PI / 180);
            place += new Vector3(0, -down, on) * Step;
            way.Add(new(place));
        }

        return [.. way];
    }
}
