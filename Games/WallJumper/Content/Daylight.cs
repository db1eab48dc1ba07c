/*
 * Turns the height of the view into a time of day and writes the blended light, sky, fog and
 * shadow settings into the Mood on the same object. Nothing is carried over from frame to frame,
 * so sliding down turns the time back. The same blend decides how far the moon and stars have come
 * out.
 */
namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The higher one climbs, the later it gets: noon at the beach, a rosy afternoon, evening, night with its stars, and morning.</summary>
public sealed class Daylight : Component
{
    private const float Between = 34, ShadowReach = 8;
    /// <summary>
    /// An index into Hours: the stars come out while this hour blends into the next and fade during
    /// the one after, so reordering the table means changing this too.
    /// </summary>
    private const int Evening = 2;

    private readonly record struct Hour(Vector3 Sun, Vector3 Sky, Vector3 Ground, float Height, Rgba Top, Rgba Horizon, Rgba Bottom, float Glow);

    private static readonly Hour[] Hours =
    [
        new(new Vector3(1.08f, .98f, .78f) * .76f, new Vector3(.84f, .95f, 1.16f) * .58f, new Vector3(1.10f, .94f, .84f) * .54f, 46,
            0x1C78E6, 0x8CD9FF, 0x7FD0F6, 0),
        new(new Vector3(1.16f, .92f, .68f) * .77f, new Vector3(.93f, .91f, 1.08f) * .57f, new Vector3(1.12f, .90f, .82f) * .53f, 36,
            0x3A76EE, 0xFFBFDE, 0xFFC4CE, .1f),
        new(new Vector3(1.25f, .80f, .48f) * .80f, new Vector3(1.05f, .84f, .96f) * .56f, new Vector3(1.16f, .82f, .76f) * .52f, 24,
            0x6A48D0, 0xFF8C92, 0xFF9A78, .4f),
        new(new Vector3(.62f, .74f, 1.12f) * .62f, new Vector3(.66f, .72f, 1.12f) * .54f, new Vector3(.86f, .70f, .92f) * .50f, 52,
            0x1D2068, 0x5A55C2, 0x3E3E9C, .35f),
        new(new Vector3(1.16f, .86f, .74f) * .74f, new Vector3(.98f, .90f, 1.10f) * .57f, new Vector3(1.10f, .88f, .88f) * .53f, 30,
            0x3D86EC, 0xFFB3B8, 0x9FD4F6, .35f),
    ];

    public required Transform View { get; init; }

    /// <summary>Moon and stars: they grow as it gets dark.</summary>
    public required Transform NightSky { get; init; }

    protected override void OnLateUpdate()
    {
        // Noon holds up to a height of 13.6 (.4 * 34); after that each hour takes 34. At height
        // 100 the time is about 2.54: hour 2, share .54.
        float height = View.Position.Y, time = MathF.Max(0, height / Between - .4f), share = time % 1;
        int hour = (int)time % Hours.Length;
        // Eases in and out, 3s² - 2s³, so that the colours don't change pace abruptly between
        // hours: .25 becomes about .16, and .5 stays .5.
        share *= share * (3 - 2 * share);
        // The last hour blends into the first, so the day begins again every 170 units.
        var (from, to) = (Hours[hour], Hours[(hour + 1) % Hours.Length]);
        var mood = Object.Require<Mood>();
        mood.Sun = Vector3.Lerp(from.Sun, to.Sun, share);
        mood.SkyLight = Vector3.Lerp(from.Sky, to.Sky, share);
        mood.GroundLight = Vector3.Lerp(from.Ground, to.Ground, share);
        (mood.SunAside, mood.SunHeight) = (18, float.Lerp(from.Height, to.Height, share));
        mood.SkyTop = Rgba.Lerp(from.Top, to.Top, share);
        mood.SkyHorizon = Rgba.Lerp(from.Horizon, to.Horizon, share);
        mood.SkyBottom = Rgba.Lerp(from.Bottom, to.Bottom, share);
        (mood.GlowAt, mood.GlowSize, mood.GlowStrength) = (new(.5f, .62f), .42f, float.Lerp(from.Glow, to.Glow, share));
        (mood.Horizon, mood.Clouding, mood.FogFrom, mood.FogTo, mood.FogMost) = (.72f, 0, 50, 240, .6f);
        (mood.ShadowReach, mood.ShadowCentre) = (ShadowReach, new(0, height + 1, 1));
        float night = hour == Evening ? share : hour == Evening + 1 ? 1 - share : 0;
        NightSky.Object.SetActive(night > 0);
        // Each child twinkles between half and full size, times night; its place among its
        // siblings shifts the beat.
        foreach (var light in NightSky.Object.Children)
            light.Transform.LocalScale = new(night * (.75f + .25f * MathF.Sin(Clock.Time * 2 + light.SiblingIndex)));
    }
}
