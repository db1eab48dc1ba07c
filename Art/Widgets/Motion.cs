namespace Quandrel.Art;

/// <summary>How faces move, as plain functions of the seconds since something happened: nothing to update, nothing to keep.</summary>
public static class Motion
{
    /// <summary>Depth of a held key, 0..1: down within 70 ms.</summary>
    public static float Press(float t) => t <= 0 ? 0 : 1 - MathF.Exp(-45 * t);

    /// <summary>Depth after letting go: springs up, a fifth above its rest, and settles within 0.3 s.</summary>
    public static float Release(float t) => t <= 0 ? 1 : t > 1 ? 0 : MathF.Exp(-13 * t) * MathF.Cos(24 * t);

    /// <summary>Scale of a thing that opens: from 70 % over 105 % to rest in 0.35 s. Give neighbours 45 ms each.</summary>
    public static float Appear(float t) => t <= 0 ? 0.7f : 1 - 0.3f * MathF.Exp(-11 * t) * MathF.Cos(17 * t);

    /// <summary>Where a band of light crosses the main key: -0.2..1.2 of its width during 0.6 s, every 3 s.</summary>
    public static float Sweep(float time) => time % 3 / 0.6f * 1.4f - 0.2f;
}
