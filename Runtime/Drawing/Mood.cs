namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Light, air and sky of a scene. The one switched on last holds; its values may change every frame. Light is linear: on a white
/// floor in the sun it adds up to a little over 1, so that the colours of the palette appear as picked.
/// </summary>
public sealed class Mood : Component
{
    public Vector3 Sun = new Vector3(1.00f, .90f, .72f) * .70f;
    public Vector3 SkyLight = new Vector3(.95f, .95f, 1.09f) * .60f;
    public Vector3 GroundLight = new Vector3(1.08f, .94f, .86f) * .56f;

    /// <summary>Degrees from behind the camera to its left: 62 gives a lit top, a lit flank and a shaded one.</summary>
    public float SunAside = 62;
    public float SunHeight = 50;

    /// <summary>
    /// The heading from which <see cref="SunAside"/> counts; none: that of the first picture, so that light never turns with the camera.
    /// </summary>
    public float? SunHeading;

    public Rgba SkyTop = 0x4FB4F2, SkyHorizon = 0xCDEFFB, SkyBottom = 0xE9F7EE;

    /// <summary>Height of the palest band in the picture, 0..1.</summary>
    public float Horizon = .45f;

    /// <summary>A soft light in the sky: its place in the picture, its size, its strength.</summary>
    public Vector2 GlowAt = new(.5f, .6f);
    public float GlowSize = .3f, GlowStrength;

    /// <summary>From where on, until where and how much far things fade into the sky behind them.</summary>
    public float FogFrom = 30, FogTo = 90, FogMost = .85f;

    /// <summary>For heroes that grow: fog and shadows reach so many times farther, as the camera stands so many times farther away.</summary>
    public float Scale = 1;

    /// <summary>Mist that lies over low ground: its surface, how deep it takes to hide all, its colour (opacity 0: none).</summary>
    public float MistHeight, MistDepth = 3;
    public Rgba MistColour = Rgba.Clear;

    /// <summary>Soft clouding of level ground; 0 indoors.</summary>
    public float Clouding = .05f;

    /// <summary>How much the corners of the picture darken, and how far its light turns from warm to cold across it.</summary>
    public float Lens = .5f;

    /// <summary>The square that has shadows: half its side, and its middle. Fitted to the picture where left out; smaller is crisper.</summary>
    public float? ShadowReach;
    public Vector3? ShadowCentre;

    /// <summary>The height at which the play happens; shadows are fitted to it while the camera follows nobody.</summary>
    public float GroundHeight;

    private float firstHeading = float.NaN;

    /// <summary>The direction that leads to the sun.</summary>
    public Vector3 ToSun(in CameraPose camera)
    {
        if (SunHeading is null && float.IsNaN(firstHeading))
        {
            var forward = camera.Forward;
            firstHeading = MathF.Atan2(forward.X, forward.Z) * (180 / MathF.PI);
        }

        var (s, c) = MathF.SinCos(((SunHeading ?? firstHeading) + SunAside) * (MathF.PI / 180));
        var (up, flat) = MathF.SinCos(SunHeight * (MathF.PI / 180));
        return new(-s * flat, up, -c * flat);
    }

    /// <summary>The square that has shadows: the middle of the picture, as far away as whom the camera follows, or as the ground.</summary>
    public (Vector3 Centre, float Reach) ShadowSquare(in CameraPose camera, Vector3? focus = null)
    {
        const float farthest = 45, widest = 1.45f, step = 4;
        var look = new Ray(camera.Position, camera.Forward);
        float ahead = focus is { } point ? Vector3.Dot(point - camera.Position, camera.Forward) : 0;
        float distance = MathF.Min(ahead > 1 ? ahead : look.ToHeight(GroundHeight) ?? farthest, farthest * Scale);
        float half = camera.UnitsPerPixel(distance, 2);
        float fitted = MathF.Pow(2, MathF.Round(MathF.Log2(half * widest) * step) / step);      // in steps, or edges crawl while the camera nears
        return (ShadowCentre ?? look.At(distance), ShadowReach ?? Math.Clamp(fitted, 3, 40 * Scale));
    }

    protected override void OnEnabled()
    {
        firstHeading = float.NaN;
        Stage.Current.Push(this);
    }

    protected override void OnDisabled() => Stage.Current.Drop(this);
}
