namespace Quandrel.Runtime;

/// <summary>The formulas behind <see cref="Ease"/>.</summary>
public static class Eases
{
    private const float Overshoot = 1.70158f, ElasticPeriod = 0.3f;

    /// <summary>The share of the way covered after a share of the time; exactly 0 at the start and 1 at the end.</summary>
    public static float At(this Ease ease, float t)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == Ease.Linear) return t;
        // The families stand in the enum as in, out, in-out; "out" is "in" played backwards, "in-out" both in half the time.
        int place = (int)ease - 1, family = place / 3;
        return (place % 3) switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ => t < 0.5f ? In(family, t * 2) / 2 : 1 - In(family, 2 - t * 2) / 2,
        };
    }

    private static float In(int family, float t) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t * t * ((Overshoot + 1) * t - Overshoot),
        8 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - ElasticPeriod / 4) * MathF.Tau / ElasticPeriod),
        _ => 1 - Bounce(1 - t),
    };

    /// <summary>Four arcs, each lower than the one before, the first begun at its top.</summary>
    private static float Bounce(float t)
    {
        const float steepness = 7.5625f, unit = 1 / 2.75f;
        float middle = t < unit ? 0 : t < 2 * unit ? 1.5f * unit : t < 2.5f * unit ? 2.25f * unit : 2.625f * unit;
        float floor = t < unit ? 0 : t < 2 * unit ? 0.75f : t < 2.5f * unit ? 0.9375f : 0.984375f;
        t -= middle;
        return steepness * t * t + floor;
    }
}
