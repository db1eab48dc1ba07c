namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>Draws one of several by their weights.</summary>
public static class WeightedDraw
{
    /// <summary>Its place; -1 only where there is nothing to draw from.</summary>
    public static int Index(params ReadOnlySpan<float> chances)
    {
        float total = 0, passed = 0;
        foreach (float chance in chances) total += chance;
        float target = Dice.Value * total;
        for (int i = 0; i < chances.Length; i++)
        {
            passed += chances[i];
            if (passed >= target) return i;
        }

        return chances.Length - 1;
    }
}
