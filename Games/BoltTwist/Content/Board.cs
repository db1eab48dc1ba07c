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
    /// In the order in which players meet them. The first five bring one thought each: a plank swings; a screw's old hole is a hole, too; what lies
    /// beneath comes off last, and a plank that is left to hang from above stays in the way; one screw holds two; and all that together. From then on
    /// it matters which screw goes first, but for a board here and there that lets one breathe.
    /// </summary>
    public static readonly Board[] All =
    [
        new("HM", "TU"), new("AH BG", "T"), new("CD AG BH", "T"), new("TE EF FT", "AB"), new("EF GH AG BH", "T"),
        new("CF MH BH", "N"), new("CD BE AG", "T"), new("CF NH BG", "D"), new("CD AG AH", "U"), new("AH CD AG BG", "T"),
        new("BE AH NH AG", "T"), new("DG AF BH", "T"), new("EF NH BH AG", "T"), new("CF TU BH", "E"), new("DE MG TG", "A"),

        new("CF GH AG BH", "U"), new("BG TE DE AG", "H"), new("TE BG AG DE", "N"), new("DG TG BH", "U"), new("DG AG AF BH", "T"),
        new("EF MG BG", "N"), new("BH TF CF AG", "M"), new("BE AG DG TG", "M"), new("DE BH TU", "A"), new("CD EF AG BH", "T"),
        new("CF AG BH AH", "T"), new("MU DG BH", "E"), new("GH CF DE AG", "T"), new("TH DG BH", "M"), new("CD EF AG BH TU", "MN"),
    ];

    /// <summary>The ends of each plank.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> Ends => Planks.Split(' ').Select(static plank => (Places[plank[0]], Places[plank[1]]));

    public IEnumerable<Vector2> FreeHoles => Holes.Select(static hole => Places[hole]);

    /// <summary>Where the screws are, and how many planks lie in front of the wall up to each one's head.</summary>
    public IEnumerable<(Vector2 At, int Depth)> Screws => Planks.Where(char.IsLetter).Distinct()
        .Select(letter => (Places[letter], Array.FindLastIndex(Planks.Split(' '), plank => plank.Contains(letter)) + 1));
}
