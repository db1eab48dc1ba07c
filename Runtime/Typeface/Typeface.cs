namespace Quandrel.Runtime;

/// <summary>
/// The game's letters, made from skeletons: a field of signed distances in text sizes (negative inside), so that any weight,
/// outline or glow is one subtraction, and the measured spacing of every pair.
/// </summary>
public sealed partial class Typeface
{
    /// <summary>Pixels of the field per text size.</summary>
    public const int Resolution = 72;

    /// <summary>How far the field reaches beyond a letter, in text sizes.</summary>
    public const float Spread = 0.21f;

    /// <summary>Height of a capital letter and distance of two lines, in text sizes.</summary>
    public const float CapHeight = GlyphData.CapHeight / 1000, LineHeight = GlyphData.LineHeight;

    private static readonly Lazy<Typeface> SharedFace = new(() => new Typeface());

    private readonly byte[] index = new byte[0x2800];       // character -> glyph number, 0 = missing
    private readonly float[] kern;

    private Typeface()
    {
        var jobs = ReadSkeletons();
        Height = Pack(jobs);
        Field = new Half[Width * Height];
        Array.Fill(Field, (Half)Spread);
        Glyphs = new Glyph[jobs.Length];
        var ink = new (float[] L, float[] R)[jobs.Length];
        for (int i = 0; i < jobs.Length; i++)
        {
            ref var job = ref jobs[i];
            ink[i] = Bake(job);
            index[job.Code] = (byte)i;
            Glyphs[i] = new Glyph
            {
                Left = job.Left, Bottom = job.Bottom, Width = job.W / (float)Resolution, Height = job.H / (float)Resolution,
                U0 = job.X / (float)Width, V0 = job.Y / (float)Height, U1 = (job.X + job.W) / (float)Width, V1 = (job.Y + job.H) / (float)Height,
            };
        }

        kern = new float[jobs.Length * jobs.Length];
        Space(jobs, ink);
        for (char c = '0'; c <= '9'; c++) DigitWidth = MathF.Max(DigitWidth, this[c].Advance);
    }

    /// <summary>The one typeface, made at its first use in some 20 ms; any thread may be the first.</summary>
    public static Typeface Shared => SharedFace.Value;

    public Glyph[] Glyphs { get; }

    /// <summary>One half float a pixel, row by row from the top.</summary>
    public Half[] Field { get; }

    public int Width => AtlasWidth;
    public int Height { get; }

    /// <summary>Advance of the widest digit, for counters whose digits stand still.</summary>
    public float DigitWidth { get; }

    public Glyph this[char c] => Glyphs[Index(c)];

    /// <summary>Letters we do not have show as a question mark, never as nothing.</summary>
    public int Index(char c) => c < index.Length && index[c] > 0 ? index[c] : index['?'];

    public float Kern(int left, int right) => kern[left * Glyphs.Length + right];
}
