namespace Quandrel.Runtime;

/// <summary>A curve through points (time, value), smooth unless asked otherwise; level before its first and after its last point.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] keys;
    private readonly float[] slopes;
    private readonly bool straight;

    public Curve(params (float Time, float Value)[] keys) : this(false, keys) { }

    private Curve(bool straight, (float Time, float Value)[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs a point.", nameof(keys));
        (this.straight, this.keys) = (straight, keys);
        Array.Sort(keys, static (a, b) => a.Time.CompareTo(b.Time));
        slopes = new float[keys.Length];
        for (int i = 1; i < keys.Length - 1; i++)
        {
            float before = Slope(i - 1), after = Slope(i);
            // Level at peaks and dips, and never steeper than its sides allow, so that the curve stays between its points.
            slopes[i] = before * after <= 0 ? 0 : 2 * before * after / (before + after);
        }

        if (keys.Length > 1) (slopes[0], slopes[^1]) = keys.Length == 2 ? (0, 0) : (Slope(0), Slope(keys.Length - 2));
    }

    /// <summary>Straight lines from point to point.</summary>
    public static Curve Lines(params (float Time, float Value)[] keys) => new(true, keys);

    public float Length => keys[^1].Time;

    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        int i = 1;
        while (keys[i].Time < time) i++;
        var (from, to) = (keys[i - 1], keys[i]);
        float span = to.Time - from.Time, t = (time - from.Time) / span;
        if (straight) return from.Value + (to.Value - from.Value) * t;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * span * slopes[i - 1] + (3 * t2 - 2 * t3) * to.Value
            + (t3 - t2) * span * slopes[i];
    }

    private float Slope(int i) => (keys[i + 1].Value - keys[i].Value) / MathF.Max(keys[i + 1].Time - keys[i].Time, 1e-6f);
}
