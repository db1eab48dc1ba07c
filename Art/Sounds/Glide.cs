/*
 * Finds a value for any time by walking its points in order, so their times have to ascend; past
 * the last point the last value stays.
 */
namespace Quandrel.Art;

/// <summary>A value that glides through points, evenly in semitones: <c>Glide.Of(300, .05, 900)</c> goes from 300 to 900 within 50 ms.</summary>
internal readonly struct Glide
{
    private readonly double first;
    private readonly double[]? points;                          // time, value, time, value ...

    private Glide(double first, double[]? points) => (this.first, this.points) = (first, points);

    public static implicit operator Glide(double value) => new(value, null);

    public static Glide Of(double first, params double[] points) => new(first, points);

    public double At(double time)
    {
        if (points is null) return first;
        var (lastTime, lastValue) = (0.0, first);
        for (int i = 0; i < points.Length; i += 2)
        {
            var (nextTime, nextValue) = (points[i], points[i + 1]);
            if (time < nextTime)
            {
                double way = (time - lastTime) / (nextTime - lastTime);
                // An S-curve, flat at both ends: a way of .25 becomes about .156, while .5 stays
                // .5.
                way *= way * (3 - 2 * way);
                // Equal ways multiply by equal ratios: halfway from 300 to 900 is about 520.
                // Values have to be above zero.
                return lastValue * Math.Pow(nextValue / lastValue, way);
            }

            (lastTime, lastValue) = (nextTime, nextValue);
        }

        return lastValue;
    }
}
