/*
 * Turns the score into a time of day and blends light, sky and water between two neighbouring
 * entries of a table. OnUpdate lets the hour creep up to the one that is due, and Show writes the
 * mix into Mood and Water.
 */
namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The further he gets, the later it grows on the river: a green morning, a golden evening, a blue night, and morning again.</summary>
public sealed class Hours : Component
{
    private const int Landings = 8;
    private const float PerSecond = .4f;

    /// <summary>
    /// In the order they come, the last leading back to the first. Each light is a tint times a
    /// strength: the morning sun's red is 1.08 * .74, about .80.
    /// </summary>
    private static readonly Hour[] Day =
    [
        new(new Vector3(1.08f, .98f, .66f) * .74f, new Vector3(.86f, 1.04f, .96f) * .56f, new Vector3(.84f, 1.06f, .82f) * .50f,
            0x9FE0B8, 0xF6F8C8, 0xD8F2C0, 0x74E0B4, 0x1BAA90, 0x0C8288),
        new(new Vector3(1.28f, .80f, .50f) * .74f, new Vector3(1.06f, .82f, .96f) * .54f, new Vector3(1.08f, .84f, .78f) * .48f,
            0xF08CA0, 0xFFD9A0, 0xFFC9A8, 0xFFD88C, 0x5590D6, 0x3D5FBC),
        new(new Vector3(.74f, .86f, 1.10f) * .62f, new Vector3(.66f, .76f, 1.20f) * .54f, new Vector3(.70f, .80f, 1.14f) * .46f,
            0x2C3A86, 0x6F8BE0, 0x5A76CE, 0x7FB9F0, 0x3F6FD0, 0x2C4BA6),
    ];

    private float hour;

    public required global::Jumper Jumper { get; init; }
    public required Mood Mood { get; init; }
    public required Water Water { get; init; }

    protected override void OnUpdate()
    {
        // Whole hours only: 7 landings still give 0, and 8 give 1.
        float due = Jumper.Score / Landings;
        // Nothing is left to blend once the hour is reached, but at 0 it goes on, or the first
        // morning would not be shown.
        if (hour == due && hour > 0) return;
        // One hour takes 2.5 seconds to pass, and the minimum keeps it from overshooting.
        hour = MathF.Min(hour + Clock.Delta * PerSecond, due);
        int from = (int)hour;
        // At 2.5 this is halfway from entry 2 to entry 0.
        Show(Day[from % Day.Length], Day[(from + 1) % Day.Length], hour - from);
    }

    private void Show(Hour a, Hour b, float share)
    {
        (Mood.Sun, Mood.SkyLight, Mood.GroundLight) =
            (Vector3.Lerp(a.Sun, b.Sun, share), Vector3.Lerp(a.Sky, b.Sky, share), Vector3.Lerp(a.Ground, b.Ground, share));
        (Mood.SkyTop, Mood.SkyHorizon, Mood.SkyBottom) =
            (Rgba.Lerp(a.Top, b.Top, share), Rgba.Lerp(a.Horizon, b.Horizon, share), Rgba.Lerp(a.Bottom, b.Bottom, share));
        (Water.Shallow, Water.Middle, Water.Deep) =
            (Rgba.Lerp(a.Shallow, b.Shallow, share), Rgba.Lerp(a.Middle, b.Middle, share), Rgba.Lerp(a.Deep, b.Deep, share));
    }

    private sealed record Hour(Vector3 Sun, Vector3 Sky, Vector3 Ground, Rgba Top, Rgba Horizon, Rgba Bottom, Rgba Shallow, Rgba Middle, Rgba Deep);
}
