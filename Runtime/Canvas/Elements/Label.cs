namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// A rich text in a box, shrunk if it is too long. Tags: b, i, color, size, br and inline icons such as sprite name="Coin".
/// </summary>
public sealed class Label : Graphic, ILayoutSized
{
    private string text = "";
    private TextStyle style = TextStyle.Plain(42, 0x2E2B5F);
    private char[]? digits;
    private int digitCount;

    public Label() { }

    public Label(string text, in TextStyle style) => (this.text, this.style) = (text, style);

    public string Text
    {
        get => digits is null ? text : text = new(digits, 0, digitCount);
        set => (text, digits) = (value ?? "", null);
    }

    public TextStyle Style { get => style; set => style = value; }

    public float Size { get => style.Size; set => style.Size = value; }

    /// <summary>The fill of the letters; <see cref="Graphic.Colour"/> only fades them.</summary>
    public Rgba TextColour
    {
        get => style.Top;
        set => style.Top = style.Bottom = value;
    }

    /// <summary>Only so many letters are shown; below 0 = all. For texts that type themselves.</summary>
    public int VisibleLetters { get; set; } = -1;

    /// <summary>Shows a running number without making garbage.</summary>
    public void SetNumber(long value, ReadOnlySpan<char> format = default)
    {
        digits ??= new char[32];
        value.TryFormat(digits, out digitCount, format);
    }

    public Vector2 PreferredSize(float width)
    {
        var size = TextLayout.Shared.Measure(Shown, style, style.Wrap ? width : float.MaxValue);
        return new(MathF.Ceiling(size.X + 2 * style.OutlineWidth * style.Size + 0.5f), MathF.Ceiling(size.Y));
    }

    /// <summary>The pixels of the game view that its letters take, without their outline; of a turned text the box around them.</summary>
    public Rect ScreenText => Rect.ToScreen(Letters);

    /// <summary>What its letters take of the rectangle, in the same units.</summary>
    public Rect Letters
    {
        get
        {
            var own = Rect.Rect;
            var size = TextLayout.Shared.Place(Shown, new(0, 0, own.Width, own.Height), style);
            float x = style.Align switch { TextAlign.Left => own.X, TextAlign.Right => own.Right - size.X, _ => own.Centre.X - size.X / 2 };
            float lift = MathF.Max(0, own.Height - size.Y - 2 * TextLayout.Descent * style.Size * TextLayout.Shared.Scale) / 2 * style.Vertical;
            return new(x, own.Centre.Y - size.Y / 2 - lift, size.X, size.Y);
        }
    }

    protected internal override void Draw(ShapeBatch batch, in Box box) => TextLayout.Shared.Draw(batch, Shown, box, style);

    private ReadOnlySpan<char> Shown
    {
        get
        {
            var all = digits is null ? text.AsSpan() : digits.AsSpan(0, digitCount);
            return VisibleLetters < 0 || VisibleLetters >= all.Length ? all : all[..VisibleLetters];
        }
    }
}
