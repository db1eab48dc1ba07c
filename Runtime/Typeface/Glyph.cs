namespace Quandrel.Runtime;

/// <summary>One letter: its box and advance in text sizes (y up from the baseline), and its place in the typeface's field.</summary>
public struct Glyph
{
    public float Left, Bottom, Width, Height, Advance;
    public float U0, V0, U1, V1;
}
