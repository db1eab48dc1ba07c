/*
 * Describes the look of a level as one record, with four dreams ready to use. Dreaming passes its
 * dream to DreamLight.Show, which sets light, mist and drift and deals out the cloud colours in
 * turn, and then colours the kerbs itself. Clouds needs at least one colour, as its length is the
 * divisor there.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>One night's dream: the sky over a level, its clouds and kerbs, and what drifts through the air.</summary>
internal sealed record Dream(Rgba SkyTop, Rgba SkyHorizon, Rgba SkyBottom, Rgba Mist, Rgba[] Clouds, Rgba Kerb)
{
    /// <summary>
    /// Has to stay above the dreams: static fields are set in the order they are written, and each
    /// dream copies this style while it is made, changing only what it names.
    /// </summary>
    private static readonly ParticleStyle Motes = new()
    {
        Mesh = Treasure.StarShape, Size = .26f, SizeSpread = .5f, Speed = .5f, Spread = 180, Radius = 11, Gravity = -.05f, Life = 4, Rate = 9,
        Spin = 60, Glow = 1,
    };

    public static readonly Dream
        Candy = new(0x5C8CFA, 0xFFB8DC, 0xDCC6FF, new(0xE6, 0x9E, 0xEC, 165), [0xFFF6FB, 0xFFD3EA, 0xDCCFFF], 0xFFA9CF)
        {
            Titan = Titans.Viking,
            Drift = Motes with { Colours = [0xFFFFFF, 0xFFD9EC] },
        },

        Lagoon = new(0x2E9BEA, 0x8CE4EC, 0x9AE3EE, new(0x5C, 0xCF, 0xDC, 165), [0xF4FFFD, 0xB4F0E4, 0xA6D8FF], 0x5BD2BC)
        {
            Titan = Titans.Pirate,
            Drift = Motes with { Mesh = Play.PlainBall, Colours = [0xFFFFFF, 0xC8FFF4], Gravity = -.5f, Size = .16f },
        },

        Apricot = new(0x8B70F0, 0xFFC394, 0xFFDDBE, new(0xFF, 0xA6, 0x86, 135), [0xFFF6E6, 0xFFDFC2, 0xFFCDC4], 0xFF9C66)
        {
            Sun = new Vector3(1.1f, .84f, .60f) * .72f, SunHeight = 36,
            Titan = Titans.King,
            Drift = Motes with { Mesh = Timber.Splinter, Colours = [0xFFE2A8, 0xFFB6A0], Gravity = .35f, Spin = 200 },
        },

        Midnight = new(0x232A86, 0x8F6BDD, 0x5A4BB8, new(0x6E, 0x5A, 0xD0, 150), [0xA7A2F4, 0x8F9CF6, 0xBBA4F6], 0x6FD0F2)
        {
            Sun = new Vector3(.98f, .94f, 1.02f) * .80f, SkyLight = new Vector3(.92f, .90f, 1.14f) * .66f,
            GroundLight = new Vector3(.98f, .90f, 1.06f) * .60f, Titan = Titans.Wizard,
            Drift = Motes with { Colours = [0xFFF6B8, 0xFFFFFF, 0xA8E8FF], Rate = 16 },
        };

    /// <summary>
    /// A dream that names no light of its own keeps that of a new Mood, as Candy and Lagoon do.
    /// Apricot replaces the sun and its height, Midnight all three lights but not the height.
    /// </summary>
    public Vector3 Sun { get; init; } = new Mood().Sun;
    public Vector3 SkyLight { get; init; } = new Mood().SkyLight;
    public Vector3 GroundLight { get; init; } = new Mood().GroundLight;
    public float SunHeight { get; init; } = 52;
    public required ParticleStyle Drift { get; init; }

    /// <summary>Who waits at the end of the road.</summary>
    public required Outfit Titan { get; init; }
}
