/*
 * Holds the looks a level can have as fixed records; UnderWeather passes one to StadiumAir.Show,
 * which copies the light and sky into the scene's Mood and the other two colours onto the lawns
 * and clouds.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The hour at which a level is run: light, air, and the colours of the lawn and the clouds.</summary>
internal sealed record Weather(Rgba SkyTop, Rgba SkyHorizon, Rgba SkyBottom, Rgba Lawn, Rgba Clouds)
{
    public static readonly Weather
        Noon = new(0x3FA9F2, 0xA4E0FB, 0xD2F1FF, 0x8CD143, 0xFFFFFF),

        Evening = new(0xFF8A7A, 0xFFC08E, 0xFFE2B8, 0xA9CF4A, 0xFFE9DC)
        {
            Sun = new Vector3(1.12f, .82f, .58f) * .72f, SunHeight = 34,
        },

        Candy = new(0x52C4E0, 0xFFC2E0, 0xFFDCEC, 0x7FD9A0, 0xFFE3F1),

        Night = new(0x232A86, 0x7A6BDD, 0x8E8AF0, 0x3F9C6E, 0x9A9CF0)
        {
            Sun = new Vector3(.88f, .90f, 1.06f) * .66f, SkyLight = new Vector3(.86f, .88f, 1.22f) * .58f,
            GroundLight = new Vector3(.95f, .88f, 1.1f) * .52f,
        };

    /// <summary>
    /// Presets that don't set these get the values of a fresh Mood. Show copies them all the same,
    /// so nothing of an earlier weather stays behind.
    /// </summary>
    public Vector3 Sun { get; init; } = new Mood().Sun;
    public Vector3 SkyLight { get; init; } = new Mood().SkyLight;
    public Vector3 GroundLight { get; init; } = new Mood().GroundLight;
    public float SunHeight { get; init; } = 54;
}
