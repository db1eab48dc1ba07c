/*
 * Blends the light, the sky and the icing from one of five settings to the next. OnCreated shows
 * the setting that belongs to the town's number at once; each call of Turn moves on by one and
 * lets a tween call Show until the new one is reached. The index `hour` is the only state kept
 * between calls, and it names the goal as soon as a turn begins.
 */
namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Noon, evening and night on the table: each candle that falls brings the next, with icing of another colour. There is one more than there are
/// towns, so that none comes back as it was.
/// </summary>
internal sealed class Daylight : Component
{
    private const float Seconds = 3;

    /// <summary>
    /// Sun, sky and ground light are each a tint times a strength: the first sun's red is 1.04 *
    /// .74, about .77. The order is the order of play, and the last is followed by the first.
    /// </summary>
    private static readonly Hour[] Hours =
    [
        new(new Vector3(1.04f, .94f, .80f) * .74f, new Vector3(.98f, .95f, 1.06f) * .56f, new Vector3(1.14f, .90f, .94f) * .54f, 0x8FE3DC, 0xC9F4EA,
            0xFFF4DC, 0xFFA9C8),
        new(new Vector3(1.20f, .78f, .52f) * .78f, new Vector3(1.02f, .84f, 1.08f) * .50f, new Vector3(1.16f, .86f, .80f) * .50f, 0x8E7BE0, 0xFFB99A,
            0xFFE2B8, 0xFFD27A),
        new(new Vector3(.74f, .86f, 1.20f) * .66f, new Vector3(.70f, .74f, 1.24f) * .52f, new Vector3(1.02f, .82f, 1.08f) * .46f, 0x2E2F7E, 0x6C5FC0,
            0x9A84DC, 0xA9B8FF),
        new(new Vector3(1.08f, .92f, .92f) * .74f, new Vector3(1.02f, .94f, 1.08f) * .56f, new Vector3(1.10f, .96f, .92f) * .52f, 0x7CC8FF, 0xFFD9E6,
            0xFFF1E4, 0xA6EAC8),
        new(new Vector3(1.10f, .92f, .74f) * .78f, new Vector3(1.06f, .94f, .98f) * .58f, new Vector3(1.10f, .84f, .74f) * .54f, 0xFFC58E, 0xFFE6C9,
            0xFFF4E0, 0xA8694A),
    ];

    private int hour = Town.Number % Hours.Length;

    private sealed record Hour(Vector3 Sun, Vector3 Sky, Vector3 Ground, Rgba Top, Rgba Horizon, Rgba Bottom, Rgba Icing);

    public required Mood Air { get; init; }
    public required MeshRenderer Icing { get; init; }

    public void Turn()
    {
        // `from` is read before `hour` moves on, so the order of the two matters: at 4, it blends
        // from the fifth setting to the first.
        Hour from = Hours[hour], to = Hours[hour = (hour + 1) % Hours.Length];
        Tweens.Number(0, 1, Seconds, share => Show(from, to, share)).For(this);
    }

    /// <summary>
    /// The same setting at both ends, so that the share makes no difference.
    /// </summary>
    protected override void OnCreated() => Show(Hours[hour], Hours[hour], 0);

    /// <summary>
    /// A share of 0 is all `from`, 1 is all `to`. One share serves everything, so that table and
    /// sky never drift apart.
    /// </summary>
    private void Show(Hour from, Hour to, float share)
    {
        (Air.Sun, Air.SkyLight, Air.GroundLight) =
            (Vector3.Lerp(from.Sun, to.Sun, share), Vector3.Lerp(from.Sky, to.Sky, share), Vector3.Lerp(from.Ground, to.Ground, share));
        (Air.SkyTop, Air.SkyHorizon, Air.SkyBottom) =
            (Rgba.Lerp(from.Top, to.Top, share), Rgba.Lerp(from.Horizon, to.Horizon, share), Rgba.Lerp(from.Bottom, to.Bottom, share));
        Icing.Colour = Rgba.Lerp(from.Icing, to.Icing, share);
    }
}
