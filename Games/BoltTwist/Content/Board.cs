namespace Quandrel.BoltTwist.Content;

using System.Numerics;

/// <summary>One puzzle, written with the letters of the places on the wall: <c>new("AB GH", "T")</c> has two planks and a free hole.</summary>
/// <param name="Planks">Each from one letter to the other. Where two share a letter, one screw holds both. The later ones lie in front.</param>
/// <param name="Holes">Free from the beginning.</param>
public sealed record Board(string Planks, string Holes)
{
    /// <summary>
    /// <code>
    ///        T
    ///     M     N
    ///   A         B
    ///  C    door    D
    ///  E            F
    ///   G         H
    ///        U
    /// </code>
    /// </summary>
    private static readonly Dictionary<char, Vector2> Places = new()
    {
        ['T'] = new(0, 7.2f), ['M'] = new(-1.02f, 6.62f), ['N'] = new(1.02f, 6.62f), ['A'] = new(-1.95f, 5.6f), ['B'] = new(1.95f, 5.6f),
        ['C'] = new(-2.42f, 4.7f), ['D'] = new(2.42f, 4.7f), ['E'] = new(-2.42f, 3.3f), ['F'] = new(2.42f, 3.3f),
        ['G'] = new(-2.1f, 2.05f), ['H'] = new(2.1f, 2.05f), ['U'] = new(0, 1.3f),
    };

    /// <summary>
    /// In the order in which players meet them. From the third on, a plank can come to hang before the last free hole on most of them: it matters
    /// which screw goes first. On every second one from the fourth on, whoever always takes the upper screw is shut in.
    /// </summary>
    public static readonly Board[] All =
    [
        new("EF", "TU"), new("AH BG", "T"), new("CD AG BH", "T"), new("AH GH BH", "D"), new("TE EF FT", "AB"),
        new("GM HC AG", "B"), new("EF AB BH HG GA", "TU"), new("CD TF HB", "G"), new("TG TH EF", "A"), new("HG AG GN", "T"),
        new("BH NG AD", "T"), new("AG TG EF", "M"), new("CD EF AG BH", "T"), new("EU FT BH", "D"), new("CF NU TG", "B"),

        new("FG MF HB", "N"), new("TE EU UF FT", "AB"), new("HD EB BU FU", "C"), new("BH TH CD", "N"), new("BH MH DU NE", "C"),
        new("AF BE CH DG", "T"), new("HD GT FU UM", "A"), new("NG TF DE NU", "H"), new("FM CB BH EF", "D"), new("AB CD EF GH AH BG", "TU"),
        new("TH FN BH MD", "A"), new("AB BH HG GA TU", "M"), new("GA TF AN HB", "D"), new("AG CF EF NU AH", "T"), new("AB CD EF GH AH BG TU", "MN"),
    ];

    /// <summary>The ends of each plank.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> Ends => Planks.Split(' ').Select(static plank => (Places[plank[0]], Places[plank[1]]));

    public IEnumerable<Vector2> FreeHoles => Holes.Select(static hole => Places[hole]);

    /// <summary>Where the screws are, and how many planks lie in front of the wall up to each one's head.</summary>
    public IEnumerable<(Vector2 At, int Depth)> Screws => Planks.Where(char.IsLetter).Distinct()
        .Select(letter => (Places[letter], Array.FindLastIndex(Planks.Split(' '), plank => plank.Contains(letter)) + 1));
}
