namespace Quandrel.Runtime.Window;

using System.Numerics;
using Raylib_cs;

/// <summary>
/// Draws what a stage shows: shadow map, sky, solid things, mirror, outlines, water, clear things, soft patches, ribbons. One draw
/// call for all copies of a mesh in a pass.
/// </summary>
internal sealed class WorldPainter
{
    private const int CullFront = 0, CullBack = 1;
    private const int ShadowSlot = 1, ShoreSlot = 2;

    private readonly ShadowMap shadows = new(1024);
    private readonly ShoreTexture shore = new();
    private readonly MeshStore meshes = new();
    private readonly RibbonBuffer ribbons = new();
    private readonly DrawList list = new(), models = new();
    private readonly ShaderProgram solid, mirrored, shadow, sky, soft, outline, water, ribbon;
    private readonly uint noArray = Rlgl.LoadVertexArray();
    private Matrix4x4 matrix;

    public WorldPainter()
    {
        string switches = shadows.Compares ? "#define HARDWARE_PCF" : "";
        solid = ShaderProgram.World("world.vert", "world.frag", switches);
        mirrored = ShaderProgram.World("world.vert", "world.frag", switches + "\n#define REFLECTS");
        shadow = ShaderProgram.World("shadow.vert", "shadow.frag", switches);
        sky = ShaderProgram.World("sky.vert", "sky.frag", switches);
        soft = ShaderProgram.World("world.vert", "soft.frag", switches);
        outline = ShaderProgram.World("outline.vert", "outline.frag", switches);
        water = ShaderProgram.World("world.vert", "water.frag", switches);
        ribbon = ShaderProgram.World("ribbon.vert", "ribbon.frag", switches);
    }

    /// <summary>Draw calls of the last picture.</summary>
    public int Calls { get; private set; }

    /// <summary>Triangles of the last picture, in all passes.</summary>
    public int Triangles { get; private set; }

    public void Draw(Stage stage, in ViewArea area, float time)
    {
        Calls = Triangles = 0;
        stage.Gather(list);
        meshes.NextPicture();
        meshes.Upload(list);
        ribbons.Upload(list.Ribbons.Corners);
        matrix = stage.Camera.View * stage.Camera.Projection(area.Width / (float)area.Height);

        var toSun = stage.Mood.ToSun(stage.Camera);
        var (centre, reach) = stage.Mood.ShadowSquare(stage.Camera);
        uint window = Rlgl.GetActiveFramebuffer();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullFront);        // the mirrored view shows outsides clockwise
        shadows.Begin(toSun, centre, reach);
        shadow.Use();
        shadow.Set("uLight", shadows.Matrix);
        DrawPass(Runtime.DrawPass.Solid);
        Rlgl.EnableFramebuffer(window);
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.ActiveTextureSlot(ShadowSlot);
        Rlgl.EnableTexture(shadows.Texture);
        Rlgl.ActiveTextureSlot(0);

        DrawSky(stage, area, toSun, time);
        var sea = list.Water;
        bool mirrors = sea != null && sea.Mirror;
        var body = mirrors ? mirrored : solid;
        Prepare(body, stage, area, toSun, time);
        DrawPass(Runtime.DrawPass.Solid);
        DrawPass(Runtime.DrawPass.Airy);
        Rlgl.SetCullFace(CullBack);
        if (mirrors)                        // once more, upside down: turned inside out as well
        {
            body.Set("uMirror", 1f);
            DrawPass(Runtime.DrawPass.Solid);
        }

        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        if (Has(Runtime.DrawPass.Outline))
        {
            Prepare(outline, stage, area, toSun, time);
            DrawPass(Runtime.DrawPass.Outline);
        }

        Rlgl.SetCullFace(CullFront);
        if (sea != null)
        {
            Rlgl.DisableDepthMask();
            Prepare(water, stage, area, toSun, time);
            shore.Bind(sea, water, ShoreSlot);
            water.Set("uMiddle", sea.Middle);
            water.Set("uDeep", sea.Deep);
            water.Set("uFoam", sea.Foam);
            water.Set("uReflect", sea.Mirror ? 1f : 0f);
            DrawPass(Runtime.DrawPass.Water);
            Rlgl.EnableDepthMask();
        }

        if (Has(Runtime.DrawPass.Clear)) DrawClear(stage, area, toSun, time);
        Rlgl.DisableDepthMask();
        if (Has(Runtime.DrawPass.Soft))
        {
            Prepare(soft, stage, area, toSun, time);
            DrawPass(Runtime.DrawPass.Soft);
        }

        if (list.Ribbons.Count > 0)
        {
            Rlgl.DisableBackfaceCulling();
            Prepare(ribbon, stage, area, toSun, time);
            ribbons.Draw();
            Calls++;
            Triangles += list.Ribbons.Count / 3;
        }

        Finish();
    }

    private void DrawSky(Stage stage, in ViewArea area, Vector3 toSun, float time)
    {
        Prepare(sky, stage, area, toSun, time);
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(noArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Calls++;
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>First only their depth, then their colour: what lies within a half clear thing does not show through it.</summary>
    private void DrawClear(Stage stage, in ViewArea area, Vector3 toSun, float time)
    {
        Prepare(solid, stage, area, toSun, time);
        Rlgl.ColorMask(false, false, false, false);
        DrawPass(Runtime.DrawPass.Clear);
        Rlgl.ColorMask(true, true, true, true);
        DrawPass(Runtime.DrawPass.Clear);
    }

    private bool Has(DrawPass pass)
    {
        for (int i = 0; i < list.Groups.Count; i++)
            if (list.Groups[i].Pass == pass && list.Groups[i].Count > 0) return true;
        return false;
    }

    private void DrawPass(DrawPass pass) => DrawPass(list, pass);

    private void DrawPass(DrawList from, DrawPass pass)
    {
        for (int i = 0; i < from.Groups.Count; i++)
        {
            var group = from.Groups[i];
            if (group.Pass != pass || group.Count == 0) continue;
            meshes.Of(group).Draw();
            Calls++;
            Triangles += group.Mesh.Indices.Length / 3 * group.Count;
        }
    }

    private void Prepare(ShaderProgram program, Stage stage, in ViewArea area, Vector3 toSun, float time)
    {
        var mood = stage.Mood;
        program.Use();
        program.Set("uViewProjection", matrix);
        program.Set("uView", new Vector4(area.X, area.Y, area.Width, area.Height));
        program.Set("uEye", stage.Camera.Position);
        program.Set("uTime", time);
        program.Set("uLight", shadows.Matrix);
        program.Set("uShadow", ShadowSlot);
        program.Set("uToSun", toSun);
        program.Set("uSun", mood.Sun);
        program.Set("uSkyLight", mood.SkyLight);
        program.Set("uGroundLight", mood.GroundLight);
        program.Set("uSkyTop", mood.SkyTop);
        program.Set("uSkyHorizon", mood.SkyHorizon);
        program.Set("uSkyBottom", mood.SkyBottom);
        program.Set("uHorizon", mood.Horizon);
        program.Set("uGlow", new Vector4(mood.GlowAt, mood.GlowSize, mood.GlowStrength));
        program.Set("uFog", new Vector3(mood.FogFrom, MathF.Max(mood.FogTo, mood.FogFrom + .01f), mood.FogMost));
        var mist = mood.MistColour;
        program.Set("uMist", new Vector4(ShaderProgram.Linear(mist.R), ShaderProgram.Linear(mist.G), ShaderProgram.Linear(mist.B), mist.A / 255f));
        program.Set("uMistAt", new Vector2(mood.MistHeight, MathF.Max(mood.MistDepth, .01f)));
        program.Set("uMottle", mood.Clouding);
        program.Set("_CurvedX", stage.Curve.CurvedX);
        program.Set("_CurvedZ", stage.Curve.CurvedZ);
        program.Set("_CurvedPivot", stage.Curve.CurvedPivot);
        program.Set("uMirror", 0f);
        var sea = list.Water;
        program.Set("uSeaLevel", sea != null ? sea.Height : -1000f);
        if (sea == null) return;
        program.Set("uWater", sea.Shallow);
        program.Set("uShallow", sea.Shallow);
    }

    /// <summary>Back to what the library's own 2D drawing expects.</summary>
    private static void Finish()
    {
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullBack);
        Rlgl.ActiveTextureSlot(ShadowSlot);
        Rlgl.DisableTexture();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableShader();
    }
}
