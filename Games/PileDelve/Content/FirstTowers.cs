namespace Quandrel.PileDelve.Content;

/// <summary>
/// The towers of the first ten levels, built by hand so that they grow harder gently; after them the lot decides, which may be cruel.
/// </summary>
public static class FirstTowers
{
    private const int FirstHeight = 30, Growth = 2;

    /// <param name="eight">Rings of so many segments each.</param>
    public static PileDelveLevelData[] Build(RingSet six, RingSet eight, RingSet ten) =>
    [
        // A few rings that only want to be broken, then the first dark wedges to learn from.
        Tower(0, eight, ["oooooooo", "oooo##oo", "ooo###oo"], "000001111111100022222222221111"),
        Tower(1, eight, ["oooooooo", "ooo#oooo", "oo##ooo#"], "00001111111122222222111122222222"),
        Tower(2, eight, ["oo#ooo#o", "o##ooo#o", "oo##oo##"], "0000000111111100000222222222211111"),
        Tower(3, ten, ["oooo#oooo#", "ooo##oooo#", "oo###ooo#o"], "00000011111111122222222111111"),
        Tower(4, eight, ["oo##oooo", "oo##oo#o", "o###oo#o"], "00000111111111222222220000022222"),
        Tower(5, six, ["oo#ooo", "oo#oo#", "o##ooo"], "000000011111111122222222111"),
        Tower(6, ten, ["ooo##ooo##", "oo###ooo##", "oo###oo###"], "00000000111111110000002222222222111111"),
        Tower(7, eight, ["oo##oo##", "o###oo#o", "o###oo##"], "0000000111111110000022222222211111111"),
        Tower(8, six, ["oo#oo#", "o##oo#", "oo##o#"], "00000000111111111122222222200000000"),
        Tower(9, ten, ["oo###oo###", "oo####oo##", "oo###o####"], "0000000001111111111100000222222222"),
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
