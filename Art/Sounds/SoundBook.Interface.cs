namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Keys, cards and counters: small plastic and wood, never in the way.
public static partial class SoundBook
{
    /// <summary>A key goes down; <see cref="Release"/> answers a fourth higher.</summary>
    public static readonly SoundClip Press = InterfaceClip(s =>
    {
        s.Strike(Plastic, G(5));
        s.Tone(Glide.Of(620, .03, 420), Hit(.0015, .06), level: .6);
        s.Strike(Block, D(6), level: .15);
        s.Room(.1, .3);
    }, -3);

    /// <summary>A key is let go: the tap.</summary>
    public static readonly SoundClip Release = InterfaceClip(s =>
    {
        s.Strike(Plastic, C(6), level: .8, hard: .55);
        s.Tone(Glide.Of(600, .025, C(6)), Hit(.0015, .06), level: .5);
        s.Strike(Marimba, C(6), level: .3, ring: .3, hard: .4);
        s.Room(.12, .3);
    });

    /// <summary>A switch goes off.</summary>
    public static readonly SoundClip ToggleOff = InterfaceClip(s =>
    {
        s.Strike(Block, D(6), level: .5);
        s.Tone(Glide.Of(700, .03, C(5)), Hit(.002, .08), .05, .4);
        s.Strike(Marimba, C(5), at: .05, level: .8, ring: .35, hard: .45);
        s.Room(.12, .3);
    });

    /// <summary>A screen or card appears.</summary>
    public static readonly SoundClip Open = InterfaceClip(s =>
    {
        s.Noise(Glide.Of(500, .16, 2200), Swell(.11, 0, .08), level: .16, wide: 1.4);
        s.Tone(Glide.Of(260, .10, 523), Swell(.05, .01, .09), level: .35);
        s.Strike(Marimba, E(5), at: .09, level: .55, ring: .45, hard: .35);
        s.Strike(Marimba, A(5), at: .14, level: .5, ring: .5, hard: .4);
        s.Room(.18);
    }, -1);

    /// <summary>A screen or card leaves.</summary>
    public static readonly SoundClip Close = InterfaceClip(s =>
    {
        s.Noise(Glide.Of(1900, .16, 450), Swell(.04, 0, .13), level: .14, wide: 1.4);
        s.Strike(Marimba, A(5), level: .45, ring: .35, hard: .35);
        s.Strike(Marimba, D(5), at: .05, level: .55, ring: .4, hard: .3);
        s.Tone(Glide.Of(240, .07, 150), Hit(.004, .09), at: .05, level: .35);
        s.Room(.15);
    }, -2);

    /// <summary>Not possible: "uh-uh" in wood.</summary>
    public static readonly SoundClip Error = InterfaceClip(s =>
    {
        foreach (double at in (double[])[0, .1])
        {
            s.Strike(Marimba, A(4), at, .8, .4, .4);
            s.Strike(Plank, A(4), at, .35, hard: .35);
            s.Tone(Glide.Of(A(4), .07, G(4)), Hit(.004, .09, .01), at, .3, .35, hollow: true);
        }
        s.Room(.12, .3);
    });

    /// <summary>Counters that run; play it again every 50 ms.</summary>
    public static readonly SoundClip Tick = InterfaceClip(s =>
    {
        s.Climb(C(6), 1000, (f, level) =>
        {
            s.Strike(Plastic, f, level: level, hard: .6);
            s.Strike(Block, f * 1.5, level: level * .25, ring: .6, hard: .6);
        }, .5);
    }, -5, rising: 24);
}
