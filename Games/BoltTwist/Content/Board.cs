namespace Quandrel.BoltTwist.Content;

using System.Numerics;

/// <summary>One puzzle, written with the letters of the places on the wall: <c>new("AB GH", "T")</c> has two planks and a free hole.</summary>
/// <param name="Planks">
/// Each from its first letter to its last, with a screw at every letter. Where two share one, one screw holds both. The later ones lie in front.
/// </param>
/// <param name="Holes">Free from the beginning.</param>
public sealed record Board(string Planks, string Holes)
{
    /// <summary>
    /// <code>
    ///        T
    ///     M I S J N
    ///  A           B
    ///  C    door   D
    ///  E           F
    ///  G           H
    ///    O       P
    ///  K     U     L
    /// </code>
    /// I, S, J, O and P are for the third screw of a plank: I on the way from T to E or G, S from T to U, O from K to B or D.
    /// </summary>
    private static readonly Dictionary<char, Vector2> Places = new()
    {
        ['T'] = new(0, 7.2f), ['M'] = new(-1.02f, 6.62f), ['N'] = new(1.02f, 6.62f), ['A'] = new(-2.42f, 5.3f), ['B'] = new(2.42f, 5.3f),
        ['C'] = new(-2.42f, 4.45f), ['D'] = new(2.42f, 4.45f), ['E'] = new(-2.42f, 3.4f), ['F'] = new(2.42f, 3.4f),
        ['G'] = new(-2.42f, 2.45f), ['H'] = new(2.42f, 2.45f), ['U'] = new(0, 1.3f),
        ['K'] = new(-2.42f, 1.35f), ['L'] = new(2.42f, 1.35f), ['O'] = new(-1.75f, 1.84f), ['P'] = new(1.75f, 1.84f),
        ['S'] = new(0, 6.42f), ['I'] = new(-.42f, 6.5f), ['J'] = new(.42f, 6.5f),
    };

    /// <summary>
    /// In the order in which players meet them. The first four are easy. From then on it matters which screw goes first, and where to: a plank with
    /// three needs two holes that are not its own, and whatever hangs lies over those below it. The eighth, fifteenth and 22nd let one breathe.
    /// </summary>
    public static readonly Board[] All =
    [
        new("GN", "TU"), new("AH BG", "T"), new("CD AG BH", "T"), new("TE EF FT", "AB"), new("KOD LPC", "NH"), new("LPA KOB CD", "FG"),
        new("AF TJF TIE", "BG"), new("CF NH BG", "D"), new("KOB EF LPC", "TG"), new("TIE KOD LPC", "BN"), new("KOD EF ND LPA", "TC"),
        new("GH LPA TA TJF", "CE"), new("KOB MB LPA CF", "HD"), new("KOB TIE TB EH", "FD"), new("DE MG TG", "A"), new("TA FG LPA TSU", "EC"),
        new("KOB LPA CD FL", "UM"), new("TSU LPA FU KOB", "DG"), new("LPA TJF TA FG", "EC"), new("TIE AB KOB CD", "HF"), new("GH LPA TB TIE", "DF"),
        new("EF MG BG", "N"), new("TJF LPA KOD", "UH"), new("TB HU TSU KOB", "DF"), new("TB AH TIE LPC", "DF"), new("TB EH LPA TSU", "FD"),
        new("LPC EF KOB TB", "AH"), new("CD KOB AF TJF", "GE"), new("TJF KOB CF TIE", "UH"), new("TIE EH TJF LPC", "DA"),
    ];

    /// <summary>Where each plank has holes, from end to end.</summary>
    public IEnumerable<Vector2[]> PlankHoles => Planks.Split(' ').Select(static plank => plank.Select(PlaceOf).ToArray());

    public IEnumerable<Vector2> FreeHoles => Holes.Select(PlaceOf);

    /// <summary>Where the screws are, and how many planks lie in front of the wall up to each one's head.</summary>
    public IEnumerable<(Vector2 At, int Depth)> Screws => Planks.Where(char.IsLetter).Distinct()
        .Select(letter => (PlaceOf(letter), Array.FindLastIndex(Planks.Split(' '), plank => plank.Contains(letter)) + 1));

    public static Vector2 PlaceOf(char letter) => Places[letter];
}
