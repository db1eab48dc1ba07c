namespace Quandrel.Runtime.Window;

using System.Numerics;
using Raylib_cs;

/// <summary>
/// Draws what a stage shows: shadow map, solid things, mirror, sky, outlines, water, clear things, soft patches, ribbons. One draw
/// call for all copies of a mesh in a pass.
/// </summary>
internal sealed class WorldPainter
{
    private const int CullFront = 0, CullBack = 1;
    private const int ShoreSlot = 2;

    /// <summary>So many are handed over at a time where the processor draws: other cores fill them in while this one reckons the next.</summary>
    private const int TrianglesAtOnce = 40_000;

    private static readonly unsafe delegate* unmanaged<double, double, void> depthRange =
        (delegate* unmanaged<double, double, void>)OpenGl.Find("glDepthRange");

    private static readonly unsafe delegate* unmanaged<void> flush = (delegate* unmanaged<void>)OpenGl.Find("glFlush");

    private readonly ShadowMap shadows = new();
    private readonly ShoreTexture shore = new();
    private readonly MeshStore meshes = new();
    private readonly RibbonBuffer ribbons = new();
    private readonly Brushes rich, plain;
    private readonly uint noArray = Rlgl.LoadVertexArray();
    private readonly DrawList world = new(), models = new();
    private readonly Mood studio = new() { FogMost = 0, Clouding = 0, Lens = 0 };
    private int handedOver;

    public WorldPainter()
    {
        string switches = shadows.Compares ? "#define HARDWARE_PCF" : "";
        (rich, plain) = (new(switches, "world"), new(switches + "\n#define PLAIN", "plain"));
    }

    /// <summary>Draws with what costs least.</summary>
    public bool IsPlain { get; set; }

    private Brushes Brush => IsPlain ? plain : rich;

    /// <summary>Draw calls of the last picture.</summary>
    public int Calls { get; private set; }

    /// <summary>Triangles of the last picture, in all passes.</summary>
    public int Triangles { get; private set; }

    /// <summary>Gets one more shader ready for later.</summary>
    public void Prepare()
    {
        for (int i = 0; i < Brush.All.Count; i++)
            if (Brush.All[i].Compile()) return;
    }

    /// <summary>Draws the world, and returns what it showed: the canvas renderer adds its panels.</summary>
    /// <param name="isDrawn">No: only gets the meshes ready for when it is seen again.</param>
    public DrawList Draw(Stage stage, in ViewArea area, float time, bool isDrawn, Action? betweenPasses = null)
    {
        Calls = Triangles = handedOver = 0;
        world.CoarseFor = IsPlain ? area.Height : 0;
        stage.Gather(world);
        meshes.NextPicture();
        if (stage.IsEmpty) return world;
        meshes.Upload(world);
        if (!isDrawn) return world;
        ribbons.Upload(world.Ribbons.Corners);

        var toSun = stage.Mood.ToSun(stage.Camera);
        DrawShadows(stage, toSun, area);
        betweenPasses?.Invoke();
        var matrix = stage.Camera.View * stage.Camera.Projection(area.Width / (float)area.Height);
        var shot = new Shot(matrix, area, stage.Camera.Position, stage.Mood, toSun, shadows.Matrix, stage.Curve, world.Water, time, 1);
        DrawBodies(shot);
        DrawSky(shot);
        betweenPasses?.Invoke();
        DrawOver(world, shot);
        Finish();
        return world;
    }

    /// <summary>
    /// Draws the things below an object that stands on a canvas, over what is there already: without perspective, in pixels of the
    /// view, and only within a part of it.
    /// </summary>
    public void DrawModels(SceneObject root, float opacity, in Rect clip, Vector2 view, float beside, in ViewArea area)
    {
        const float depth = 4000;
        var camera = new CameraPose(new(view / 2, -depth), Quaternion.Identity, Near: 1, Far: depth * 2, Height: view.Y);
        float scale = area.Height / view.Y;
        models.BeginFlat(camera);
        Stage.GatherBelow(root, models);
        meshes.Upload(models);
        ribbons.Upload(models.Ribbons.Corners);

        Rlgl.EnableScissorTest();
        Rlgl.Scissor(
            area.X + (int)((clip.X + beside) * scale), area.Y + (int)(clip.Y * scale), (int)MathF.Ceiling(clip.Width * scale),
            (int)MathF.Ceiling(clip.Height * scale));
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullFront);
        Blend();

        var noShadows = Matrix4x4.CreateScale(1e-4f) * Matrix4x4.CreateTranslation(9, 9, 0);        // everything lies outside the map
        var shot = new Shot(camera.View * camera.Projection(area.Width / (float)area.Height), area, camera.Position, studio,
            Vector3.Normalize(new(-.45f, .75f, -.6f)), noShadows, default, null, 0, opacity);
        BindShadows();
        shot.Use(Brush.Solid);
        if (opacity < 1) DrawDepth(models, DrawPass.Solid, DrawPass.Airy);
        Draw(models, DrawPass.Solid);
        Draw(models, DrawPass.Airy);
        DrawOver(models, shot);
        Rlgl.DisableScissorTest();
        Finish();
    }

    private void DrawShadows(Stage stage, Vector3 toSun, in ViewArea area)
    {
        var (centre, reach) = stage.Mood.ShadowSquare(stage.Camera, stage.Focus);
        uint target = Rlgl.GetActiveFramebuffer();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullFront);        // the mirrored view shows outsides clockwise
        shadows.Begin(toSun, centre, reach);
        Brush.Shadow.Use();
        Brush.Shadow.Set("uLight", shadows.Matrix);
        if (IsPlain) Draw(world, DrawPass.Shadow);
        else
        {
            Draw(world, DrawPass.Solid, withUnseen: true);
            Draw(world, DrawPass.Marked, withUnseen: true);
        }

        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        BindShadows();
    }

    private void BindShadows()
    {
        Rlgl.ActiveTextureSlot(Shot.ShadowSlot);
        Rlgl.EnableTexture(shadows.Texture);
        Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>Where no solid thing stands.</summary>
    private void DrawSky(in Shot shot)
    {
        shot.Use(Brush.Sky);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(noArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Calls++;
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    private void DrawBodies(in Shot shot)
    {
        bool mirrors = shot.Sea != null && shot.Sea.Mirror;
        var body = mirrors ? Brush.Mirrored : Brush.Solid;
        shot.Use(body);
        Draw(world, DrawPass.Solid);
        Draw(world, DrawPass.Airy);
        if (!mirrors) return;
        Rlgl.SetCullFace(CullBack);         // once more, upside down: turned inside out as well
        body.Set("uMirror", 1f);
        Draw(world, DrawPass.Solid, withUnseen: true);
        Draw(world, DrawPass.Marked, withUnseen: true);
        Rlgl.SetCullFace(CullFront);
    }

    /// <summary>Everything that is blended over the solid things.</summary>
    private void DrawOver(DrawList list, in Shot shot)
    {
        Blend();
        if (list.Has(DrawPass.Outline)) DrawMarked(list, shot);
        Rlgl.DisableDepthMask();
        if (shot.Sea != null)
        {
            shot.Use(Brush.Water);
            shore.Bind(shot.Sea, Brush.Water, ShoreSlot);
            Draw(list, DrawPass.Water);
        }

        if (list.Has(DrawPass.Soft))
        {
            shot.Use(Brush.Soft);
            Draw(list, DrawPass.Soft);
        }

        if (list.Has(DrawPass.Clear))
        {
            shot.Use(Brush.Solid);
            DrawDepth(list, DrawPass.Clear);
            Draw(list, DrawPass.Clear);
            Rlgl.DisableDepthMask();
        }

        if (list.Has(DrawPass.Signal)) DrawSignals(list, shot);
        if (list.Ribbons.Count == 0) return;
        Rlgl.DisableBackfaceCulling();
        shot.Use(Brush.Ribbon);
        ribbons.Draw();
        Calls++;
        Triangles += list.Ribbons.Count / 3;
    }

    /// <summary>Before all others, but in depth among themselves.</summary>
    private unsafe void DrawSignals(DrawList list, in Shot shot)
    {
        const double before = .5;       // depth is fine near the eye: all but what touches the lens lies beyond half of it
        if (depthRange != null) depthRange(0, before);
        Rlgl.EnableDepthMask();
        shot.Use(Brush.Solid);
        Draw(list, DrawPass.Signal);
        Rlgl.DisableDepthMask();
        if (depthRange != null) depthRange(0, 1);
    }

    /// <summary>
    /// Lines first, without depth, then what they surround: it covers those between its own parts. Then the depth of what is left, for
    /// all that comes after.
    /// </summary>
    private void DrawMarked(DrawList list, in Shot shot)
    {
        Rlgl.DisableDepthMask();
        DrawLines(list, shot);
        Rlgl.EnableDepthMask();
        shot.Use(Brush.Solid);
        Draw(list, DrawPass.Marked);
        Rlgl.ColorMask(false, false, false, false);
        DrawLines(list, shot);
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawLines(DrawList list, in Shot shot)
    {
        Rlgl.SetCullFace(CullBack);
        shot.Use(Brush.Outline);
        Draw(list, DrawPass.Outline);
        Rlgl.SetCullFace(CullFront);
    }

    /// <summary>Opacity adds up by itself: a screen that fades is drawn into a texture first, and would glow where half clear things stand.</summary>
    private static void Blend()
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactorsSeparate(Rlgl.SRC_ALPHA, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    /// <summary>Before half clear things: their depth alone, so that what lies within one does not show through it.</summary>
    private void DrawDepth(DrawList list, params ReadOnlySpan<DrawPass> passes)
    {
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        foreach (var pass in passes) Draw(list, pass);
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <param name="withUnseen">Also what throws a shadow or a reflection into the picture from outside.</param>
    private unsafe void Draw(DrawList list, DrawPass pass, bool withUnseen = false)
    {
        for (int i = 0; i < list.Groups.Count; i++)
        {
            var group = list.Groups[i];
            int count = withUnseen ? group.Count : group.Seen;
            if (group.Pass != pass || count == 0) continue;
            meshes.Of(group).Draw(count);
            Calls++;
            Triangles += group.Mesh.Indices.Length / 3 * count;
            if (!IsPlain || flush == null || Triangles - handedOver < TrianglesAtOnce) continue;
            flush();
            handedOver = Triangles;
        }
    }

    /// <summary>Back to what flat drawing expects.</summary>
    private static void Finish()
    {
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullBack);
        Rlgl.ActiveTextureSlot(Shot.ShadowSlot);
        Rlgl.DisableTexture();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableShader();
    }
}
