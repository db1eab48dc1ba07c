/*
 * Draws a text in passes over all its lines, from back to front: shadow, outline copies from the
 * lowest up, then fill. Place must run first, because the passes read the items, lines and Scale
 * that it leaves behind. Pass hands an item to Picture or Letter, which work out from the layer
 * what the batch gets.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Drawing a placed text: shadow, outline and fill one after the other, so that no outline ever covers its neighbour.</summary>
public sealed partial class TextLayout
{
    private enum Layer
    {
        Fill,
        Shadow,
        Outline,
    }

    /// <summary>Places a text in a box (y down) and draws it. Returns its size.</summary>
    public Vector2 Draw(ShapeBatch batch, ReadOnlySpan<char> text, in Box box, in TextStyle style)
    {
        // Nothing is placed in this case, so Scale and LineCount still tell of the text before.
        if (text.IsEmpty || box.W <= 0 || box.H <= 0) return default;
        var size = Place(text, box, style);
        if (style.Shadow.A > 0)
            Pass(
                batch, style, box.X, style.ShadowDrop, style.OutlineWidth, MathF.Max(style.ShadowSoft, 0.001f), style.Shadow, style.Shadow,
                Layer.Shadow);
        if (style.OutlineWidth > 0)
        {
            // Starts with the lowest copy: a Lip of 0.12 draws at 0.12, 0.07 and 0.02, and the
            // pass after the loop adds the one at 0.
            for (float drop = style.Lip; drop > 0.001f; drop -= 0.05f)
                Pass(batch, style, box.X, drop, style.OutlineWidth, 0, style.Outline, style.Outline, Layer.Outline);
            Pass(batch, style, box.X, 0, style.OutlineWidth, 0, style.Outline, style.Outline, Layer.Outline);
        }

        Pass(batch, style, box.X, 0, 0, 0, style.Top, style.Bottom, Layer.Fill);
        return size;
    }

    private void Pass(ShapeBatch batch, in TextStyle style, float centre, float drop, float grow, float soft, Rgba top, Rgba bottom, Layer layer)
    {
        for (int l = 0; l < lineCount; l++)
        {
            // The blank or break that ended a line lies between its To and the next From, so it is
            // left out here, as it was when places were given.
            for (int i = lines[l].From; i < lines[l].To; i++)
            {
                ref readonly var item = ref items[i];
                if (item.Space) continue;
                if (item.Picture) Picture(batch, item, style, drop, top, layer);
                else Letter(batch, item, style, centre, drop, grow, soft, top, bottom, layer);
            }
        }
    }

    private void Picture(ShapeBatch batch, in Item item, in TextStyle style, float drop, Rgba colour, Layer layer)
    {
        if (layer == Layer.Outline) return;
        float side = item.Size * PictureSize;
        // Centres on half the capital height of the style's own size, not the item's, so that a
        // size tag does not move an icon off the middle of the surrounding text.
        var middle = new Vector2(item.X + side * 0.5f, item.Y + drop * item.Size - style.Size * Scale * Typeface.CapHeight / 2);
        var place = IconSheet.Shared[item.Id];
        if (layer == Layer.Shadow)
        {
            batch.Silhouette(middle, side, place, colour, 2);
        }
        else if (IconSheet.Shared.IsSign(item.Id))
        {
            // Signs get their rim here, since pictures sit out the outline layer; without an
            // outline the rim takes the fill's top colour.
            var line = style.OutlineWidth > 0 ? style.Outline : colour;
            batch.Silhouette(middle + new Vector2(0, side * 0.045f), side, place, line);
            batch.Sign(middle, side, place, 0xFFFFFF, line);
        }
        else
        {
            batch.Picture(middle, side, place, 0xFFFFFF);
        }
    }

    private void Letter(
        ShapeBatch batch, in Item item, in TextStyle style, float centre, float drop, float grow, float soft, Rgba top, Rgba bottom, Layer layer)
    {
        ref readonly var glyph = ref face.Glyphs[item.Id];
        float size = item.Size, y = item.Y + drop * size;
        float weight = grow + style.Weight + (item.Mark.Bold ? BoldWeight : 0), lean = item.Mark.Italic ? Slant : 0;

        // Only as much of the margin as this layer can colour: most of a letter's cost is empty pixels.
        float trim = MathF.Max(0, Typeface.Spread - weight - soft - 2 / size);
        // Cuts the same share from the field's window as from the quad, so the letter keeps its
        // size: a trim of 0.1 on a glyph 0.8 wide takes an eighth of the U range off each side.
        float tu = trim / glyph.Width * (glyph.U1 - glyph.U0), tv = trim / glyph.Height * (glyph.V1 - glyph.V0);
        float left = glyph.Left + trim, low = glyph.Bottom + trim, wide = glyph.Width - 2 * trim, tall = glyph.Height - 2 * trim, high = low + tall;
        // A colour tag changes the fill only and makes it flat. Otherwise the gradient is sampled
        // at the quad's own edges, so that letters of different heights share one run of colour
        // from baseline to capital height.
        if (layer == Layer.Fill && item.Mark.Coloured) top = bottom = item.Mark.Colour;
        else if (top != bottom)
            (top, bottom) = (Rgba.Lerp(bottom, top, high / Typeface.CapHeight), Rgba.Lerp(bottom, top, low / Typeface.CapHeight));

        float back = lean * (low + tall / 2) * size;            // the slant turns around the quad's centre: bring it back onto the baseline
        if (style.Arch != 0)
        {
            // Length along the line becomes length along the arc. With a radius of 200, a middle
            // 100 right of the centre turns by 0.5 radians, lands about 95.9 right of the centre
            // and drops by about 24.5. A negative Arch bends the line the other way.
            float radius = style.Arch * size, middle = item.X + item.Advance / 2, turn = (middle - centre) / radius;
            batch.Push(new Vector2(middle, item.Y), 1, 1, turn, 1, centre + MathF.Sin(turn) * radius - middle, (1 - MathF.Cos(turn)) * radius);
        }

        // Glyphs count y upwards and the page counts it downwards, so the top edge is y minus
        // high.
        batch.Letter(Box.At(item.X + left * size + back, y - high * size, wide * size, tall * size),
            new Vector4(glyph.U0 + tu, glyph.V0 + tv, glyph.U1 - tu, glyph.V1 - tv), size, weight * size, soft * size, lean, top, bottom);
        if (style.Arch != 0) batch.Pop();
    }
}
