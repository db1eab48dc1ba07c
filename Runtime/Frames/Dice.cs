namespace Quandrel.Runtime;

/// <summary>The shared random generator; tests and play-throughs seed it through <see cref="World.Random"/>.</summary>
public static class Dice
{
    /// <summary>0..1, both ends included.</summary>
    public static float Value => World.Current.Random.Next(0x1000001) / (float)0x1000000;

    /// <summary>A float range includes both ends.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>An integer range leaves out its second bound, also when that is the lower one.</summary>
    public static int Range(int from, int to) =>
        from == to ? from : from < to ? World.Current.Random.Next(from, to) : World.Current.Random.Next(to + 1, from + 1);

    public static int Next(int count) => World.Current.Random.Next(count);
}
