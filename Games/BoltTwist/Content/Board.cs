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
    ///  A           B
    ///  C    door   D
    ///  E           F
    ///  G           H
    ///        U
    /// </code>
    /// </summary>
    private static readonly Dictionary<char, Vector2> Places = new()
    {
        ['T'] = new(0, 7.2f), ['M'] = new(-1.02f, 6.62f), ['N'] = new(1.02f, 6.62f), ['A'] = new(-2.42f, 5.3f), ['B'] = new(2.42f, 5.3f),
        ['C'] = new(-2.42f, 4.45f), ['D'] = new(2.42f, 4.45f), ['E'] = new(-2.42f, 3.4f), ['F'] = new(2.42f, 3.4f),
        ['G'] = new(-2.42f, 2.45f), ['H'] = new(2.42f, 2.45f), ['U'] = new(0, 1.3f),
    };

    /// <summary>
    /// In the order in which players meet them. The first four are easy. From then on it matters which screw goes first: a plank that swings about
    /// its upper one hangs over the last free hole, or over the one that the next screw leaves. The eighth, fifteenth and 22nd let one breathe.
    /// </summary>
    public static readonly Board[] All =
    [
        new("GN", "TU"), new("AH BG", "T"), new("CD AG BH", "T"), new("TE EF FT", "AB"), new("GU EF AH", "C"), new("DU TB EF", "G"),
        new("MU ND EF", "C"), new("CF NH BG", "D"), new("HU EF DG", "B"), new("MD HU DG", "A"), new("DU FG BU CH", "N"),
        new("CU NE AG FU", "H"), new("TC TA GU EF", "M"), new("BG GU EF BH", "M"), new("DE MG TG", "A"),
        new("CU NG DU EF", "T"), new("TB CU EF MD", "N"), new("CU MD EF AG", "T"), new("TE MF TU BH", "G"), new("BC MF NU DH", "A"),
        new("AD NG GU EF", "H"), new("EF MG BG", "N"), new("NE TF AG TU", "D"), new("GH NE FU TC", "M"), new("MB CU EF MU TA", "H"),
        new("CF TF NE DU DH", "G"), new("BG MF MU CH TA", "D"), new("GU NC EF BU TB", "H"), new("EU MD EF CU TA", "H"),
        new("ND MU DG EF AG", "C"),
    ];

    /// <summary>The ends of each plank.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> Ends => Planks.Split(' ').Select(static plank => (Places[plank[0]], Places[plank[1]]));

    public IEnumerable<Vector2> FreeHoles => Holes.Select(static hole => Places[hole]);

    /// <summary>Where the screws are, and how many planks lie in front of the wall up to each one's head.</summary>
    public IEnumerable<(Vector2 At, int Depth)> Screws => Planks.Where(char.IsLetter).Distinct()
        .Select(letter => (Places[letter], Array.FindLastIndex(Planks.Split(' '), plank => plank.Contains(letter)) + 1));
}
