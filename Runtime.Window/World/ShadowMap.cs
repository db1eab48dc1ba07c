namespace Quandrel.Runtime.Window;

using System.Numerics;
using Raylib_cs;

/// <summary>
/// One depth picture from the sun, fitted to a square around what matters and moved in whole texels only, so that shadow edges
/// do not crawl when the camera follows somebody.
/// </summary>
internal sealed unsafe class ShadowMap
{
    /// <summary>Texels along each side.</summary>
    public const int Size = 1024;

    private readonly uint target;

    public ShadowMap()
    {
        target = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTextureDepth(Size, Size, false);
        Rlgl.FramebufferAttach(target, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Compares = SwitchOnCompare();
        int filter = Compares ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, filter);
    }

    public uint Texture { get; }

    /// <summary>The GPU compares and blends four texels in one read.</summary>
    public bool Compares { get; }

    /// <summary>From the world to the map.</summary>
    public Matrix4x4 Matrix { get; private set; }

    public void Begin(Vector3 toSun, Vector3 centre, float reach)
    {
        var sun = new CameraPose(Vector3.Zero, Angles3.Look(-toSun));
        Vector3 right = sun.Right, up = sun.Up, forward = sun.Forward;
        float texel = reach * 2 / Size;
        float Snap(float along) => MathF.Round(along / texel) * texel;
        var eye = right * Snap(Vector3.Dot(centre, right)) + up * Snap(Vector3.Dot(centre, up))
            + forward * (Vector3.Dot(centre, forward) - reach * 3);
        var pose = sun with { Position = eye, Height = reach * 2, Near = 0, Far = reach * 6 };
        Matrix = pose.View * pose.Projection(1);
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Raylib has no call for the compare mode of a depth texture.</summary>
    private bool SwitchOnCompare()
    {
        const int texture2D = 0x0DE1, compareMode = 0x884C, compareWithDepth = 0x884E, compareFunction = 0x884D, lessOrEqual = 0x0203;
        var set = (delegate* unmanaged<int, int, int, void>)OpenGl.Find("glTexParameteri");
        if (set == null) return false;
        Rlgl.EnableTexture(Texture);
        set(texture2D, compareMode, compareWithDepth);
        set(texture2D, compareFunction, lessOrEqual);
        Rlgl.DisableTexture();
        return true;
    }
}
