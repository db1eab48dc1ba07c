namespace Quandrel.Application.Utils;

using Quandrel.Runtime;

/// <summary>Brings sequences into random order.</summary>
public static class EnumerableExtensions
{
    /// <summary>A shuffled copy, drawn from the game's shared generator.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> enumerable)
    {
        var list = enumerable.ToList();
        for (int n = list.Count; n > 1;)
        {
            int k = Dice.Next(n--);
            (list[k], list[n]) = (list[n], list[k]);
        }

        return list;
    }
}
