namespace Quandrel.PileDelve.Content;

/// <summary>
/// The towers of the first levels, built by hand so that they grow harder gently: more hard segments, then gaps that move, then both.
/// </summary>
public static class FirstTowers
{
    private const int FirstHeight = 30, Growth = 2;

    public static PileDelveLevelData?[] Build(RingSet eight, RingSet ten) =>
    [
        // A few rings that only want to be broken, then the first dark wedges to learn from.
        Tower(0, eight, ["oooooooo", "oooo##oo", "ooo###oo"], "000001111111100022222222221111"),
        Tower(1, eight, ["oooooooo", "ooo#oooo", "oo##ooo#"], "00001111111122222222111122222222"),
        Tower(2, eight, ["oo#ooo#o", "o##ooo#o", "oo##oo##"], "0000000111111100000222222222211111"),
        null,
        Tower(4, ten, ["ooo##ooo##", "oo###ooo##", "oo###oo###"], "00000000111111110000002222222222111111"),
    ];

    /// <param name="patterns">A ring each: "o" gives way, "#" is hard.</param>
    /// <param name="stack">The pattern of every ring, from the top down; repeated as far as the tower reaches.</param>
    private static PileDelveLevelData Tower(int levelIndex, RingSet set, string[] patterns, string stack)
    {
        var rings = new int[FirstHeight + Growth * levelIndex];
        for (int i = 0; i < rings.Length; i++) rings[i] = stack[i % stack.Length] - '0';
        return new()
        {
            RingSet = set,
            Rings = Array.ConvertAll(patterns, static pattern => new PileDelveLevelData.Ring([.. pattern.Select(static sign => sign == 'o')])),
            Stack = rings,
        };
    }
}
