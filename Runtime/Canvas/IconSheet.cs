namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Where every icon lies on the one sheet of pictures, and what the renderer needs to draw that sheet: layers as instances of the
/// icon shader, and the points of their paths, 1024 to a row. The first icon stands for those that are missing.
/// </summary>
public sealed class IconSheet
{
    private readonly Dictionary<string, int> names;
    private readonly Vector4[] places;
    private readonly bool[] signs;
    private readonly HashSet<string> missed = [];

    public IconSheet(int width, int height, Dictionary<string, int> names, Vector4[] places, bool[] signs, ShapeInstance[] layers, Vector4[] points)
    {
        (Width, Height, Layers, Points) = (width, height, layers, points);
        (this.names, this.places, this.signs) = (names, places, signs);
    }

    /// <summary>The sheet that canvases draw from; set once at the start, empty until then.</summary>
    public static IconSheet Shared { get; set; } = new(1, 1, [], [default], [false], [], []);

    public int Width { get; }
    public int Height { get; }
    public ShapeInstance[] Layers { get; }
    public Vector4[] Points { get; }
    public IReadOnlyCollection<string> Names => names.Keys;

    /// <summary>Left, upper, right and lower edge, as shares of the sheet.</summary>
    public Vector4 this[int id] => places[Math.Min(id, places.Length - 1)];

    public Vector4 this[string name] => this[Find(name)];

    /// <summary>White with a black line, both of which take the colours of what the sign stands on.</summary>
    public bool IsSign(int id) => signs[Math.Min(id, signs.Length - 1)];

    public bool Has(string name) => names.ContainsKey(name);

    /// <summary>An unknown name is an error, told once.</summary>
    public int Find(ReadOnlySpan<char> name)
    {
        if (names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out int id)) return id;
        bool isNews;
        lock (missed) isNews = names.Count > 0 && missed.GetAlternateLookup<ReadOnlySpan<char>>().Add(name);
        if (isNews) Log.Error($"There is no icon \"{name}\".");
        return 0;
    }
}
