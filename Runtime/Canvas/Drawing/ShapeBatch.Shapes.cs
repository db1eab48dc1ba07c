namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>The shapes that everything on a canvas is made of.</summary>
public sealed partial class ShapeBatch
{
    public void Panel(in Box box, in Skin skin)
    {
        ref var item = ref Add(box.Centre, box.W / 2 + 1, box.H / 2 + 1, ShapeKind.Panel);
        (item.Shape.X, item.Shape.Y) = (skin.Radius, skin.Border);
        item.Extra = new Vector4(skin.Lip, skin.LightHeight, 0, 0);
        (item.A, item.B, item.C, item.D) = (Seen(skin.Top), Seen(skin.Bottom), Seen(skin.Edge), Seen(skin.Light));
    }

    /// <summary>Backdrops: the cheapest way to cover the screen. Not smoothed at its edges. What one hides entirely is not drawn.</summary>
    public void Plain(in Box box, Rgba top, Rgba bottom)
    {
        ref var item = ref Add(box.Centre, box.W / 2, box.H / 2, ShapeKind.Plain);
        (item.A, item.B) = (Seen(top), Seen(bottom));
        if (item.A.A == 255 && item.B.A == 255 && now.Mask == 0 && !isInFade && FillsView(item)) DropHidden();
    }

    public void Fill(in Box box, float radius, Rgba top, Rgba bottom)
    {
        ref var item = ref Add(box.Centre, box.W / 2 + 1, box.H / 2 + 1, ShapeKind.Panel);
        item.Shape.X = radius;
        (item.A, item.B) = (Seen(top), Seen(bottom));
    }

    public void Fill(in Box box, float radius, Rgba colour) => Fill(box, radius, colour, colour);

    /// <summary>A soft blob of colour: drop shadows, and glows that add light to what is below.</summary>
    public void Soft(in Box box, float radius, float softness, Rgba colour, float light = 0)
    {
        ref var item = ref Add(box.Centre, box.W / 2 + softness + 1, box.H / 2 + softness + 1, ShapeKind.Panel);
        (item.Shape.X, item.Shape.Z, item.Extra.W) = (radius + softness * 0.5f, softness, light);
        item.A = item.B = Seen(colour);
    }

    /// <summary>A sheared box; two of them make the notched end of a ribbon.</summary>
    public void Slanted(in Box box, float shift, Rgba top, Rgba bottom, float radius = 2)
    {
        ref var item = ref Add(box.Centre, box.W / 2 + 1, box.H / 2 + 1, ShapeKind.Panel);
        var m = new Matrix3x2(1, 0, shift / box.H, 1, 0, 0) * now.Matrix;
        item.Axes = new Vector4(m.M11, m.M12, m.M21, m.M22);
        item.Shape.X = radius;
        (item.A, item.B) = (Seen(top), Seen(bottom));
    }

    /// <summary>Part of a ring, from an angle over a sweep (turns, 0 = up, clockwise). Thickness = radius gives a pie.</summary>
    public void Ring(Vector2 centre, float radius, float thickness, float from, float sweep, Rgba top, Rgba bottom, bool flat = false)
    {
        if (sweep <= 0) return;
        float middle = (from + sweep / 2 - 0.25f) * MathF.Tau, reach = radius + 1;
        ref var item = ref Add(centre, reach, reach, ShapeKind.Ring);
        (item.Shape.X, item.Shape.Y) = (radius - thickness / 2, thickness / 2);
        item.Extra = new Vector4(MathF.Cos(middle), MathF.Sin(middle), MathF.Min(sweep, 1) * MathF.PI, flat ? 1 : 0);
        (item.A, item.B) = (Seen(top), Seen(bottom));
    }

    public void Star(Vector2 centre, int points, float outer, float inner, float rounding, Rgba top, Rgba bottom, Rgba edge, float border = 0)
    {
        ref var item = ref Add(centre, outer + 1, outer + 1, ShapeKind.Star);
        (item.Shape.X, item.Shape.Y, item.Shape.Z) = (outer, inner, rounding);
        item.Extra = new Vector4(points, border, 0, 0);
        (item.A, item.B, item.C) = (Seen(top), Seen(bottom), Seen(edge));
    }

    public void Rays(Vector2 centre, int rays, float inner, float outer, Rgba near, Rgba far, float light = 0)
    {
        ref var item = ref Add(centre, outer, outer, ShapeKind.Rays);
        (item.Shape.X, item.Shape.Y, item.Shape.Z, item.Extra.W) = (rays, inner, outer, light);
        (item.A, item.B) = (Seen(near), Seen(far));
    }

    /// <summary>A picture of the icon sheet.</summary>
    public void Picture(Vector2 centre, float side, in Vector4 place, Rgba tint, float grey = 0)
    {
        ref var item = ref Add(centre, side / 2, side / 2, ShapeKind.Picture);
        (item.Shape.Y, item.Extra) = (grey, place);
        item.A = item.B = Seen(tint);
    }

    /// <summary>Part of a picture, from the left or from below, for icons that fill up.</summary>
    public void Picture(in Box box, in Vector4 place, Rgba tint, float grey = 0)
    {
        ref var item = ref Add(box.Centre, box.W / 2, box.H / 2, ShapeKind.Picture);
        (item.Shape.Y, item.Extra) = (grey, place);
        item.A = item.B = Seen(tint);
    }

    /// <summary>Its silhouette in one colour, blurred by reading a smaller mip level: shadows and ghosts for one quad.</summary>
    public void Silhouette(Vector2 centre, float side, in Vector4 place, Rgba colour, float blur = 0)
    {
        ref var item = ref Add(centre, side / 2, side / 2, ShapeKind.Picture);
        (item.Shape.X, item.Shape.Z, item.Extra) = (1, blur, place);
        item.A = item.B = Seen(colour);
    }

    /// <summary>A black and white sign: white becomes the fill, black the outline.</summary>
    public void Sign(Vector2 centre, float side, in Vector4 place, Rgba fill, Rgba outline)
    {
        ref var item = ref Add(centre, side / 2, side / 2, ShapeKind.Picture);
        (item.Shape.X, item.Extra) = (2, place);
        (item.A, item.B) = (Seen(fill), outline);
    }

    /// <summary>One letter. Slant leans it for italics.</summary>
    public void Letter(in Box box, in Vector4 place, float size, float weight, float soft, float slant, Rgba top, Rgba bottom)
    {
        ref var item = ref Add(box.Centre, box.W / 2, box.H / 2, ShapeKind.Letter);
        if (slant != 0) item.Axes += new Vector4(0, 0, -slant * item.Axes.X, -slant * item.Axes.Y);
        (item.Shape.X, item.Shape.Y, item.Shape.Z, item.Extra) = (size, weight, soft, place);
        (item.A, item.B) = (Seen(top), Seen(bottom));
    }

    /// <summary>
    /// A colour that leaves rounded holes free; they are given in pixels of the view, y down, as centre and half size.
    /// At most as many as a page of masks has room for.
    /// </summary>
    public void Holes(in Box box, ReadOnlySpan<Vector4> holes, float radius, Rgba colour)
    {
        holes = holes[..Math.Min(holes.Length, MasksPerPage / 2)];
        if (maskCount + holes.Length > MasksPerPage) TurnPage();
        int first = maskCount;
        foreach (var hole in holes)
        {
            Mask(maskCount, 0) = hole;
            Mask(maskCount, 1) = default;
            Mask(maskCount++, 2) = new Vector4(radius, 0, 0, 0);
        }

        ref var item = ref Add(box.Centre, box.W / 2, box.H / 2, ShapeKind.Holes);
        (item.Shape.X, item.Shape.Y) = (first, holes.Length);
        item.A = item.B = Seen(colour);
    }
}
