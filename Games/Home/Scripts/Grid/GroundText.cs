/*
 * Lays out a coin followed by the digits of a text as flat meshes, centred on the object. Write
 * measures the whole row, then places the signs from left to right, reusing renderers from earlier
 * texts and hiding those left over. The meshes come from shared recipes: Digit turns a pen path
 * into tubes, and Disc supplies the layers of the coin. Each mesh begins at its own left edge,
 * which is why Write can place it by a running x.
 */
namespace Quandrel.Home;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A coin and a number of solid paint that lie on the ground, to be read from -z: the price of land. What is no digit is left out.
/// </summary>
public sealed class GroundText : Component
{
    private const float Gap = .24f, Stroke = .078f, Edge = .135f, Middle = .286f;

    /// <summary>Widths and skeletons, in thousandths of a digit's size.</summary>
    private static readonly (float Width, string Path)[] Skeletons =
    [
        (362, "M181,579 H362,286 V181,-7 H0,286 V181,579 Z"), (141, "M0,452 L141,572 L141,0"),
        (343, "M8,441 C29,531 92,579 173,579 H335,423 C335,298 183,180 2,0 L343,0"),
        (341, "M15,486 C50,548 100,579 166,579 H318,439 V177,304 L133,304 M177,304 H341,149 V166,-7 C92,-7 33,27 0,94"),
        (358, "M258,0 L258,572 L0,155 L358,155"),
        (343, "M312,572 L54,572 L33,302 C71,341 114,362 168,362 H343,178 V166,-7 C94,-7 37,22 0,84"),
        (349, "M268,572 C121,490 0,358 0,182 V175,-7 H349,176 V175,358 H0,182"), (339, "M0,572 L339,572 L116,0"),
        (347, "M173,579 H320,437 V173,300 H25,437 V173,579 Z M173,300 H347,147 V173,-7 H-2,147 V173,300 Z"),
        (349, "M81,0 C229,82 349,215 349,390 V175,579 H0,396 V175,215 H349,390"),
    ];

    /// <summary>
    /// The index is the digit itself, so the order of the skeletons must stay 0 to 9.
    /// </summary>
    private static readonly MeshRecipe[] Digits =
        [.. Skeletons.Select(static (skeleton, digit) => new MeshRecipe($"Ground Digit {digit}", 1400, () => Digit(skeleton.Path)))];

    /// <summary>Painted like a digit: a real one is taken for something to pick up.</summary>
    private const float CoinRadius = .39f, CoinWidth = 2 * (CoinRadius - Edge);

    /// <summary>
    /// The smaller discs are higher, so each shows above the wider one below it.
    /// </summary>
    private static readonly MeshRecipe Coin = new("Ground Coin", 300, static () => new Shape(
        Disc(CoinRadius, .03f).TintB().Glow(.2f), Disc(.33f, .06f).Paint(Palette.YellowLight).Glow(.35f),
        Disc(.22f, .07f).Paint(Palette.Yellow).Glow(.35f)));

    /// <summary>
    /// Grows to the longest row written so far; the first entry is the coin.
    /// </summary>
    private readonly List<MeshRenderer> signs = [];
    private string text = "";

    public Rgba Colour { get; init; } = Palette.White;
    public Rgba EdgeColour { get; init; } = 0xB5480F;

    /// <summary>Centred on the object; a digit is 0.72 long.</summary>
    public string Text
    {
        get => text;
        set
        {
            text = value;
            // A text set before the object runs is only stored, and OnEnabled writes it.
            if (IsRunning) Write();
        }
    }

    protected override void OnEnabled() => Write();

    private void Write()
    {
        // Counts the same signs as the placing loop below; if the two differed, the row would be
        // off centre. For "10" it is 0.51 + 0.24 + 0.141 + 0.24 + 0.362 = 1.493, so x starts at
        // about -0.747.
        float width = CoinWidth;
        foreach (char sign in text)
            if (char.IsAsciiDigit(sign)) width += Gap + Skeletons[sign - '0'].Width / 1000;
        float x = -width / 2;
        int count = 0;
        Put(Coin, CoinWidth);
        foreach (char sign in text)
            if (char.IsAsciiDigit(sign)) Put(Digits[sign - '0'], Skeletons[sign - '0'].Width / 1000);
        // Going from "100" to "90" needs three signs instead of four, so the fourth is switched
        // off and kept.
        for (int i = count; i < signs.Count; i++) signs[i].Object.SetActive(false);

        void Put(MeshRecipe mesh, float wide)
        {
            var sign = count < signs.Count ? signs[count] : Add();
            sign.Mesh = mesh;
            // Skeletons run from 0 to about 0.572 in depth; moving them back by half of that
            // centres them.
            sign.Transform.LocalPosition = new(x, 0, -Middle);
            sign.Object.SetActive(true);
            x += wide + Gap;
            count++;
        }
    }

    private MeshRenderer Add()
    {
        var sign = new MeshRenderer { Colour = Colour, SecondColour = EdgeColour, Pass = DrawPass.Airy };
        signs.Add(sign);
        Object.Add(new SceneObject("Sign", layer: Object.Layer) { sign });
        return sign;
    }

    /// <summary>
    /// Shifted so that the coin, like a digit, starts at x 0 and has its middle at the same depth.
    /// </summary>
    private static Shape Disc(float radius, float high) =>
        Kit.Lathe([(radius, 0, 0), (radius, high, 0), (0, high, 0)], 24, null, 1).At(CoinWidth / 2, 0, Middle);

    private static Shape Digit(string path)
    {
        var pen = new PathPen { Tolerance = 6 };
        pen.Draw(path);
        var digit = new Shape();
        var line = new List<Vector3>();
        foreach (var node in pen.Nodes)
        {
            if (node.Start) Close();
            var point = new Vector3(node.At.X, 0, node.At.Y) / 1000;
            // Points almost on top of each other are dropped, which also keeps a zero length out
            // of Normalize.
            if (line.Count > 0 && Vector3.Distance(line[^1], point) < .004f) continue;
            // Below 0.7 the line bends by more than about 45 degrees. In the path of the 1, the
            // slanted stroke meets the upright at a product of about -0.65, so it becomes two
            // tubes that share the corner.
            if (line.Count > 1 && Vector3.Dot(Vector3.Normalize(line[^1] - line[^2]), Vector3.Normalize(point - line[^1])) < .7f)
            {
                var corner = line[^1];      // a tube that turns sharply would fold
                // Empties the line, which is why the corner is saved first and then put back as
                // the start of the next tube.
                Close();
                line.Add(corner);
            }

            line.Add(point);
        }

        Close();
        return digit;

        void Close()
        {
            // A lone point has no direction to run a tube along. The wide, flat tube forms the
            // rim, and the narrower one lies higher so that it shows on top.
            if (line.Count > 1)
                digit.Add(
                    Kit.Tube([.. line], Edge, 8).Scale(1, .25f, 1).At(0, .03f, 0).TintB().Glow(.2f),
                    Kit.Tube([.. line], Stroke, 8).Scale(1, .6f, 1).At(0, .065f, 0).TintA().Glow(.35f));
            line.Clear();
        }
    }
}
