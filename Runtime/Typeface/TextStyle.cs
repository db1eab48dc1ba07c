namespace Quandrel.Runtime;

/// <summary>Where lines stand in their box.</summary>
public enum TextAlign : byte
{
    Centre,
    Left,
    Right,
}

/// <summary>How a text looks. Widths and offsets are shares of the text size, so a style holds at every size.</summary>
public record struct TextStyle
{
    public float Size;

    /// <summary>Fill, from capital height down to the baseline.</summary>
    public Rgba Top, Bottom;

    public Rgba Outline;
    public float OutlineWidth;

    /// <summary>The outline is drawn again this much lower: thick toy letters.</summary>
    public float Lip;

    public Rgba Shadow;
    public float ShadowDrop, ShadowSoft;

    /// <summary>Extra weight, distance between letters, distance of lines (0 = standard).</summary>
    public float Weight, Tracking, Leading;

    /// <summary>Bends the line: radius in text sizes, 0 = straight.</summary>
    public float Arch;

    public TextAlign Align;

    /// <summary>Digits of equal width, for running counters.</summary>
    public bool Tabular;

    /// <summary>Breaks lines that are too long, instead of shrinking them.</summary>
    public bool Wrap;

    /// <summary>0 centres the lines in the height of the box, -1 puts them at its top, 1 at its bottom.</summary>
    public float Vertical;

    public static TextStyle Plain(float size, Rgba colour) => new() { Size = size, Top = colour, Bottom = colour };
}
