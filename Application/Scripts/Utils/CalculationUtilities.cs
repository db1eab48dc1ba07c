namespace Quandrel.Utils;

using Quandrel.Runtime;

/// <summary>Numbers that grow with a level, and rounding up to a step.</summary>
public static class CalculationUtilities
{
    /// <summary>The entry of a level; beyond the list each level adds a constant to the last entry.</summary>
    public static int CalculateResultFromConstantInterpolation(IReadOnlyList<int> resultArray, int level, int interpolationConstant) =>
        level < resultArray.Count
            ? resultArray[level]
            : (int)MathF.Round(resultArray[^1] + interpolationConstant * (level - resultArray.Count + 1));

    /// <summary>The entry of a level; beyond the list each level adds a share (0.1 is ten percent) to the one before.</summary>
    public static int CalculateResultFromPercentualInterpolation(IReadOnlyList<int> resultArray, int level, float interpolationPercent) =>
        level < resultArray.Count
            ? resultArray[level]
            : (int)MathF.Round(resultArray[^1] * MathF.Pow(1 + interpolationPercent, level - resultArray.Count + 1));

    public static int CeilToNextMultiple(int number, int multiple)
    {
        if (multiple == 0)
        {
            Log.Warning("Multiple was 0, CeilToNextMultiple is not expecting 0 as multiple!");
            return 0;
        }

        return number % multiple == 0 ? number : multiple * (number / multiple + 1);
    }

    public static int ScaleWithDifficulty(int health, int level) => (int)MathF.Floor(health + (float)(level / 10) * (level / 2));

    /// <summary>The same seed always picks the same element.</summary>
    public static T PickRandomDeterministically<T>(T[] pickableLevels, int seed) =>
        pickableLevels[(int)(new Random(seed).NextDouble() * pickableLevels.Length)];

    public static double DifferenceInTimeInSeconds(DateTime end, DateTime start) => (end - start).TotalSeconds;
}
