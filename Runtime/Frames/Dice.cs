namespace Quandrel.Runtime;

/// <summary>The shared random generator; tests and play-throughs seed it through <see cref="World.Random"/>.</summary>
public static class Dice
{
    /// <summary>0..1, both ends included.</summary>
    public static float Value => World.Current.Random.Next(0x1000001) / (float)0x1000000;

    /// <summary>A float range includes both ends.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>An integer range leaves out its upper end.</summary>
    public static int Range(int from, int to) => from == to ? from : World.Current.Random.Next(Math.Min(from, to), Math.Max(from, to));

    public static int Next(int count) => World.Current.Random.Next(count);
}
