/*
 * Turns the steps of a ShapeBatch into OpenGL calls, with one ShapeBuffer, the icon and letter
 * textures and an offscreen group for fades as shared state. DrawInWorld comes first in a picture,
 * since it resets the call count that Draw adds to, and both overwrite the same buffer. Begin sets
 * the state that shapes need and End takes it back, so Draw wraps them around models and calls
 * Begin again whenever the framebuffer has changed.
 */
namespace Quandrel.Runtime.Window;

using System.Numerics;
using Raylib_cs;

/// <summary>Draws the batch that the canvases made: a run of shapes is one draw call, 3D models are drawn in their turn.</summary>
internal sealed unsafe class CanvasRenderer
{
    private readonly CanvasBrushes brushes = new();
    private readonly ShaderProgram fade = new("", ["sky.vert"], ["fade.frag"]);
    private readonly ShapeBuffer shapes = new();
    private readonly IconTexture icons = new();
    private readonly WorldPainter models;
    /// <summary>
    /// The array without attributes is for DrawGroup, as a core OpenGL profile draws nothing unless
    /// some vertex array is bound.
    /// </summary>
    private readonly uint letters, noArray = Rlgl.LoadVertexArray();
    private RenderTexture2D group;

    public CanvasRenderer(WorldPainter models)
    {
        this.models = models;
        var face = Typeface.Shared;
        fixed (Half* field = face.Field) letters = Rlgl.LoadTexture(field, face.Width, face.Height, PixelFormat.UncompressedR16, 1);
        Rlgl.TextureParameters(letters, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(letters, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    /// <summary>Draw calls of the last picture, as a graphics card gets them.</summary>
    public int Calls { get; private set; }

    /// <summary>Goes on with the icons, before anything of the picture; false when they are all there.</summary>
    public bool Prepare(in ViewArea area) => icons.Update(area.Height);

    /// <summary>Labels and pictures that stand in the world, hidden by what stands before them.</summary>
    public void DrawInWorld(ShapeBatch batch, in ViewArea area)
    {
        // Reset before the early return, so that a picture without shapes in the world does not
        // keep the count of the last one.
        Calls = 0;
        if (batch.Steps.Count == 0) return;
        shapes.Upload(batch.Items);
        Begin(batch, area);
        // Must follow Begin, which turns the depth test off. With the depth mask off, shapes are
        // hidden by the world but do not hide one another through their transparent parts.
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        for (int i = 0; i < batch.Steps.Count; i++)
            if (batch.Steps[i].Kind == DrawStepKind.Shapes) DrawShapes(batch, batch.Steps[i]);
        Rlgl.EnableDepthMask();
        End();
    }

    public void Draw(ShapeBatch batch, in ViewArea area)
    {
        shapes.Upload(batch.Items);
        // Not necessarily the window itself: Photo draws into a texture of its own, and the end of
        // a fade must return there.
        uint window = Rlgl.GetActiveFramebuffer();
        var target = area;
        Begin(batch, area);
        for (int i = 0; i < batch.Steps.Count; i++)
        {
            var step = batch.Steps[i];
            switch (step.Kind)
            {
                case DrawStepKind.Shapes:
                    DrawShapes(batch, step);
                    break;
                case DrawStepKind.Models:
                    End();
                    // Inside a fade, target is the group's area with its corner at zero, so models
                    // land in the group together with the shapes around them.
                    models.DrawModels(step.Models!, step.Alpha, step.Clip, batch.ViewSize, batch.Beside, target);
                    Begin(batch, area);
                    break;
                case DrawStepKind.BeginFade:
                    target = OpenGroup(area);
                    Begin(batch, area);
                    break;
                case DrawStepKind.EndFade:
                    // Goes straight back to the framebuffer from the start of Draw. As there is
                    // one group texture, a fade has to end before the next begins.
                    Rlgl.EnableFramebuffer(window);
                    Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
                    target = area;
                    DrawGroup(area, step.Alpha);
                    Begin(batch, area);
                    break;
            }
        }

        End();
    }

    private void DrawShapes(ShapeBatch batch, in DrawStep step)
    {
        Calls++;
        var masks = batch.Masks(step.MaskPage);
        if (!models.IsPlain)
        {
            brushes.UseCommon(masks);
            shapes.Draw(step.From, step.Count);
            return;
        }

        // In plain mode the run is cut wherever an item is not like the first of its part, because
        // UseSpecial prepares the brush for that kind alone. With From 10 and Count 5, if 10 to 12
        // are alike and 13 and 14 are too, it draws (10, 3) and then (13, 2).
        var items = batch.Items;
        for (int from = step.From, end = from + step.Count, to; from < end; from = to)
        {
            for (to = from + 1; to < end && CanvasBrushes.AreAlike(items[from], items[to]); to++) { }
            brushes.UseSpecial(items[from], masks);
            shapes.Draw(from, to - from);
        }
    }

    private void Begin(ShapeBatch batch, in ViewArea area)
    {
        var size = batch.ViewSize;
        float width = size.X + 2 * batch.Beside;
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        float pixel = area.Height / size.Y;     // a picture may be drawn larger than the view
        // Scale and offset from view units to clip space, with y pointing down. For a view 360
        // wide with 40 beside it, width is 440: x = -40 gives -1 and x = 400 gives 1.
        brushes.Begin(new(2 / width, -2 / size.Y, 2 * batch.Beside / width - 1, 1), pixel, icons.FirstLevel);
        Rlgl.ActiveTextureSlot(CanvasBrushes.PicturesSlot);
        Rlgl.EnableTexture(icons.Id);
        Rlgl.ActiveTextureSlot(CanvasBrushes.LettersSlot);
        Rlgl.EnableTexture(letters);
    }

    private static void End()
    {
        Rlgl.ActiveTextureSlot(CanvasBrushes.PicturesSlot);
        Rlgl.DisableTexture();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>
    /// Makes the texture anew only when the size changes; the first time its width is still 0, so
    /// it is made then. Clearing to transparent black lets premultiplied colours add up as they
    /// would on an empty sheet.
    /// </summary>
    private ViewArea OpenGroup(in ViewArea area)
    {
        if (group.Texture.Width != area.Width || group.Texture.Height != area.Height)
        {
            if (group.Id != 0) Raylib.UnloadRenderTexture(group);
            group = Raylib.LoadRenderTexture(area.Width, area.Height);
        }

        Rlgl.EnableFramebuffer(group.Id);
        Rlgl.Viewport(0, 0, area.Width, area.Height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        return area with { X = 0, Y = 0 };
    }

    /// <summary>
    /// Relies on the premultiplied blending, and on the depth test and culling being off, as the
    /// last Begin left them. Begin must follow, since this changes shader and texture.
    /// </summary>
    private void DrawGroup(in ViewArea area, float opacity)
    {
        fade.Use();
        fade.Set("fade", 0);
        fade.Set("corner", new Vector2(area.X, area.Y));
        fade.Set("opacity", opacity);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(group.Texture.Id);
        Rlgl.EnableVertexArray(noArray);
        // Three corners without any buffer: the vertex shader has just the vertex index to place
        // them by.
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Calls++;
    }
}
