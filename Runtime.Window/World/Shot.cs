/*
 * Carries the values shared by the passes of one picture and writes them into a shader's uniforms.
 * Uniforms belong to a program, so WorldPainter calls Use for each program it draws these passes
 * with, and sets what differs by pass afterwards. The shadow texture itself is bound to ShadowSlot
 * separately.
 */
namespace Quandrel.Runtime.Window;

using System.Numerics;

/// <summary>What all shaders of a picture are told: where it is seen from, and in which light.</summary>
internal readonly record struct Shot(
    Matrix4x4 Matrix, ViewArea Area, Vector3 Eye, Mood Mood, Vector3 ToSun, Matrix4x4 Shadows, CurvedWorld Curve, Water? Sea,
    float Time, float Opacity)
{
    public const int ShadowSlot = 1;

    private const float NoSea = -1e6f;

    public void Use(ShaderProgram program)
    {
        program.Use();
        program.Set("uViewProjection", Matrix);
        program.Set("uView", new Vector4(Area.X, Area.Y, Area.Width, Area.Height));
        program.Set("uEye", Eye);
        program.Set("uTime", Time);
        program.Set("uOpacity", Opacity);
        program.Set("uLight", Shadows);
        program.Set("uShadow", ShadowSlot);
        // World size of one shadow texel: the column's length is clip units per world unit, and
        // the map is 2 clip units wide. A length of .05 gives 40 units, divided by Size.
        program.Set("uTexel", 2 / (new Vector3(Shadows.M11, Shadows.M21, Shadows.M31).Length() * ShadowMap.Size));
        program.Set("uToSun", ToSun);
        program.Set("uSun", Mood.Sun);
        program.Set("uSkyLight", Mood.SkyLight);
        program.Set("uGroundLight", Mood.GroundLight);
        program.Set("uSkyTop", Mood.SkyTop);
        program.Set("uSkyHorizon", Mood.SkyHorizon);
        program.Set("uSkyBottom", Mood.SkyBottom);
        program.Set("uHorizon", Mood.Horizon);
        program.Set("uGlow", new Vector4(Mood.GlowAt, Mood.GlowSize, Mood.GlowStrength));
        // Keeps the fog range from shrinking to zero: from 5 to 5 becomes 5 to 5.01, before
        // scaling.
        program.Set("uFog", new Vector3(Mood.FogFrom * Mood.Scale, MathF.Max(Mood.FogTo, Mood.FogFrom + .01f) * Mood.Scale, Mood.FogMost));
        var mist = Mood.MistColour;
        program.Set("uMist", new Vector4(ShaderProgram.Linear(mist.R), ShaderProgram.Linear(mist.G), ShaderProgram.Linear(mist.B), mist.A / 255f));
        program.Set("uMistAt", new Vector2(Mood.MistHeight, MathF.Max(Mood.MistDepth, .01f)));
        program.Set("uMottle", Mood.Clouding);
        program.Set("uLens", Mood.Lens);
        program.Set("_CurvedX", Curve.CurvedX);
        program.Set("_CurvedZ", Curve.CurvedZ);
        program.Set("_CurvedPivot", Curve.CurvedPivot);
        // The reflected pass sets this to 1 afterwards, and a program keeps its uniforms, so each
        // Use resets it.
        program.Set("uMirror", 0f);
        program.Set("uSeaLevel", Sea != null ? Sea.Height : NoSea);
        if (Sea == null) return;
        program.Set("uWater", Sea.Shallow);
        program.Set("uShallow", Sea.Shallow);
        program.Set("uMiddle", Sea.Middle);
        program.Set("uDeep", Sea.Deep);
        program.Set("uFoam", Sea.Foam);
        program.Set("uReflect", Sea.Mirror ? 1f : 0f);
    }
}
