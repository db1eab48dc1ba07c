namespace Quandrel.Runtime;

/// <summary>The scale for rows of successes: any of its notes sounds well after any other.</summary>
public static class Pentatonic
{
    private static readonly int[] Semitones = [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24];

    /// <summary>How many semitones a step lies above the first; two octaves up it goes no further.</summary>
    public static int At(int step) => Semitones[Math.Clamp(step, 0, Semitones.Length - 1)];
}
