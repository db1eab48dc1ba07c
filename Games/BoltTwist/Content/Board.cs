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

    /// <summary>In the order in which players meet them.</summary>
    public static readonly Board[] All =
    [
        new("CD", "TU"), new("AB EF", "T"), new("AH BG", "T"), new("TG TH", "A"), new("AB CF GH", "T"),
        new("AG BH CD", "T"), new("TE EF FT", "AB"), new("CF DE AB GH", "T"), new("AB BH HG GA", "TU"), new("AB CD EF GH", "T"),
        new("TE TF AH BG", "C"), new("TE EU UF FT", "AB"), new("CD EF AG BH", "T"), new("TU CF DE AB", "M"), new("AB CD EF GH AH BG", "TU"),

        new("MH NG AB", "T"), new("CB AD EF GH", "T"), new("TG TH EF CD", "U"), new("AF BE CH DG", "T"), new("MN AB CD EF GH", "TU"),
        new("AB BH HG GA TU", "M"), new("AH BG TE TF", "U"), new("MU NU CD EF", "T"), new("TC TD CH DG", "U"), new("AB AG BH GH MN", "TU"),
        new("AF BE EF GH MN", "T"), new("CD EF AH BG TU", "M"), new("CH DG AF BE TU", "N"), new("CD GH EF TE TF", "AB"), new("AB CD EF GH AH BG TU", "MN"),
    ];

    /// <summary>The ends of each plank.</summary>
    public IEnumerable<(Vector2 From, Vector2 To)> Ends => Planks.Split(' ').Select(static plank => (Places[plank[0]], Places[plank[1]]));

    public IEnumerable<Vector2> FreeHoles => Holes.Select(static hole => Places[hole]);

    /// <summary>Where the screws are, and how many planks lie in front of the wall up to each one's head.</summary>
    public IEnumerable<(Vector2 At, int Depth)> Screws => Planks.Where(char.IsLetter).Distinct()
        .Select(letter => (Places[letter], Array.FindLastIndex(Planks.Split(' '), plank => plank.Contains(letter)) + 1));
}
