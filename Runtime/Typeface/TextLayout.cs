namespace Quandrel.Runtime;

using System.Globalization;
using System.Numerics;

/// <summary>
/// Rich text, measured, broken into lines, shrunk until it fits its box, and placed; without garbage. Tags: b, i, color=#rrggbb or
/// a name, size=55 or size=150%, font (of no effect), br, sprite name="Coin". What is no tag of ours stays in the text.
/// </summary>
public sealed partial class TextLayout
{
    /// <summary>Side of an inline icon, in text sizes.</summary>
    public const float PictureSize = 1.16f;

    /// <summary>How far letters reach below their line, in text sizes.</summary>
    internal const float Descent = 0.25f;

    private const float BoldWeight = 0.02f, Slant = 0.2f, Shrink = 0.94f, SingleLineRoom = 1.3f;
    private const int MostShrinks = 16, BalanceSteps = 6;

    [ThreadStatic] private static TextLayout? shared;

    private readonly Typeface face = Typeface.Shared;
    private readonly Line[] lines = new Line[64];
    private readonly Mark[] marks = new Mark[16];
    private Item[] items = new Item[256];
    private Mark mark;
    private int count, lineCount, depth, previous;

    /// <summary>What the open tags say.</summary>
    private struct Mark
    {
        public float Size;
        public Rgba Colour;
        public bool Coloured, Bold, Italic;
    }

    private struct Item
    {
        public int Id;                          // letter number, or picture number
        public Mark Mark;
        public float X, Y, Size, Advance, Before, Shift;
        public bool Picture, Space, Break;
    }

    private struct Line
    {
        public int From, To;
        public float Width, Size;
    }

    /// <summary>The one layout of this thread; each use replaces the text before.</summary>
    public static TextLayout Shared => shared ??= new();

    /// <summary>How much smaller than asked the last text was placed to fit.</summary>
    public float Scale { get; private set; }

    public int LineCount => lineCount;

    /// <summary>Size that a text takes when its lines may be so long: of its letters' boxes, with room for those that reach below.</summary>
    public Vector2 Measure(ReadOnlySpan<char> text, in TextStyle style, float width = float.MaxValue)
    {
        Read(text, style);
        var size = BreakLines(width, 1, style.Wrap, Leading(style));
        return new(size.X, lineCount == 0 ? 0 : size.Y + Descent * 2 * lines[0].Size);
    }

    /// <summary>Places a text in a box (y down), centred on its capital height, never larger than the box. Returns its size.</summary>
    public Vector2 Place(ReadOnlySpan<char> text, in Box box, in TextStyle style)
    {
        Read(text, style);
        float scale = 1, leading = Leading(style);
        var size = BreakLines(box.W, scale, style.Wrap, leading);
        if (style.Wrap)
        {
            for (int n = 0; n < MostShrinks && (size.Y + Descent * style.Size * scale > box.H || size.X > box.W + 0.5f); n++)
                size = BreakLines(box.W, scale *= Shrink, true, leading);
            if (style.Align == TextAlign.Centre && lineCount > 1) size = Balance(box.W, scale, leading);
        }
        else if (size.X > box.W || size.Y > box.H * SingleLineRoom)
        {
            scale = MathF.Min(box.W / size.X, box.H * SingleLineRoom / size.Y);
            size = BreakLines(box.W, scale, false, leading);
        }

        Scale = scale;
        float spare = MathF.Max(0, box.H - size.Y - 2 * Descent * style.Size * scale) / 2;
        float y = box.Y - size.Y / 2 + spare * style.Vertical;
        for (int l = 0; l < lineCount; l++)
        {
            ref var line = ref lines[l];
            y += l == 0 ? line.Size * Typeface.CapHeight : line.Size * leading;
            float x = style.Align switch
            {
                TextAlign.Left => box.Left,
                TextAlign.Right => box.Right - line.Width,
                _ => box.X - line.Width / 2,
            };
            for (int i = line.From; i < line.To; i++)
            {
                ref var item = ref items[i];
                if (i > line.From) x += item.Before * scale;
                (item.X, item.Y, item.Size) = (x + item.Shift * scale, y, item.Mark.Size * scale);
                x += item.Advance * scale;
            }
        }

        return size;
    }

    private static float Leading(in TextStyle style) => style.Leading > 0 ? style.Leading : Typeface.LineHeight;

    /// <summary>Draws the lines in for as long as no further one is needed: a centred text must not end on a single lost word.</summary>
    private Vector2 Balance(float width, float scale, float leading)
    {
        int wanted = lineCount;
        float tooNarrow = 0;
        for (int n = 0; n < BalanceSteps; n++)
        {
            float middle = (tooNarrow + width) / 2;
            BreakLines(middle, scale, true, leading);
            if (lineCount > wanted) tooNarrow = middle;
            else width = middle;
        }

        return BreakLines(width, scale, true, leading);
    }

    private Vector2 BreakLines(float width, float scale, bool wrap, float leading)
    {
        lineCount = 0;
        float widest = 0, height = 0;
        int from = 0;
        while (from < count && lineCount < lines.Length)
        {
            float x = 0, size = 0, fitWidth = 0, fitSize = 0;
            int i = from, fit = -1;
            for (; i < count && !items[i].Break; i++)
            {
                ref var item = ref items[i];
                if (item.Space) (fit, fitWidth, fitSize) = (i, x, size);
                x += ((i > from ? item.Before : 0) + item.Advance) * scale;
                size = MathF.Max(size, item.Mark.Size * scale);
                if (!wrap || fit <= from || item.Space || x <= width) continue;
                (i, x, size) = (fit, fitWidth, fitSize);
                break;
            }

            if (i == from) size = (i < count ? items[i].Mark.Size : 0) * scale;          // an empty line keeps its height
            lines[lineCount] = new Line { From = from, To = i, Width = x, Size = size };
            height += lineCount == 0 ? size * Typeface.CapHeight : size * leading;
            widest = MathF.Max(widest, x);
            lineCount++;
            from = i + 1;                                       // skip the blank or the break itself
        }

        return new Vector2(widest, height);
    }

    /// <summary>Turns characters and tags into items with widths; nothing is placed yet.</summary>
    private void Read(ReadOnlySpan<char> text, in TextStyle style)
    {
        count = depth = previous = 0;
        mark = new Mark { Size = style.Size };
        for (int i = 0; i < text.Length; i++)
        {
            char c = text[i];
            if (c == '\r') continue;
            if (c == '<')
            {
                int end = text[i..].IndexOf('>');
                if (end > 0 && Tag(text.Slice(i + 1, end - 1), style))
                {
                    i += end;
                    continue;
                }
            }

            Letter(c, style);
        }
    }

    private void Letter(char c, in TextStyle style)
    {
        if (c == '\u00A0') c = ' ';
        ref var item = ref Add();
        if (c == '\n')
        {
            item.Break = true;
            previous = 0;
            return;
        }

        item.Id = face.Index(c);
        item.Space = c == ' ';
        bool equal = style.Tabular && char.IsAsciiDigit(c);
        float own = face.Glyphs[item.Id].Advance;
        item.Advance = (equal ? face.DigitWidth : own) * mark.Size;
        item.Shift = equal ? (face.DigitWidth - own) / 2 * mark.Size : 0;
        item.Before = ((equal ? 0 : face.Kern(previous, item.Id)) + style.Tracking + (mark.Bold ? BoldWeight : 0)) * mark.Size;
        previous = equal ? 0 : item.Id;
    }

    private ref Item Add()
    {
        if (count == items.Length) Array.Resize(ref items, count * 2);
        items[count] = new Item { Mark = mark };
        return ref items[count++];
    }

    /// <summary>Applies one tag. False: not a tag of ours, so it stays in the text.</summary>
    private bool Tag(ReadOnlySpan<char> tag, in TextStyle style)
    {
        if (tag is "/b" or "/i" or "/color" or "/size" or "/font")
        {
            if (depth > 0) mark = marks[--depth];
            return true;
        }

        if (tag is "br")
        {
            Letter('\n', style);
            return true;
        }

        if (tag.StartsWith("sprite name=\"") && tag.EndsWith("\""))
        {
            ref var item = ref Add();
            item.Id = IconSheet.Shared.Find(tag[13..^1]);
            item.Picture = true;
            item.Before = previous > 1 ? mark.Size * 0.1f : 0;
            item.Advance = mark.Size * (PictureSize + 0.08f);
            previous = 0;
            return true;
        }

        var next = mark;
        if (tag is "b") next.Bold = true;
        else if (tag is "i") next.Italic = true;
        else if (tag.StartsWith("color=") && Colour(tag[6..], out next.Colour)) next.Coloured = true;
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..].TrimEnd('%'), CultureInfo.InvariantCulture, out float size) && size > 0)
            next.Size = tag[^1] == '%' ? style.Size * size / 100 : size;
        else if (!tag.StartsWith("font=")) return false;        // there is one typeface, whatever a text asks for
        if (depth < marks.Length) marks[depth++] = mark;
        mark = next;
        return true;
    }

    private static bool Colour(ReadOnlySpan<char> name, out Rgba colour)
    {
        if (name.StartsWith("#") && name.Length is 7 or 9
            && uint.TryParse(name[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint number))
        {
            colour = name.Length == 7 ? number : ((Rgba)(number >> 8)) with { A = (byte)number };
            return true;
        }

        uint? known = name switch
        {
            "green" => 0x2FAE3A,
            "red" => 0xE8384F,
            "blue" => 0x2D94F5,
            "yellow" => 0xFFC62E,
            "orange" => 0xFF8F33,
            "white" => 0xFFFFFF,
            "black" => 0x2E2B5F,
            "grey" or "gray" => 0x9097B8,
            "purple" => 0x804CF2,
            _ => null,
        };
        colour = known ?? 0;
        return known is not null;
    }
}
