/*
 * Builds the clips for gates, blows and shots, each from a recipe passed to WorldClip. A recipe
 * lays noise, gliding tones and struck timbres over each other on its Strip, and calls Room, in
 * some cases followed by Warm, once the layers are down. Blows get their weight from Thump, the
 * helper they share with footsteps and landings. Where takes is given, the recipe draws from
 * Between, so that the takes can differ.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Gates, blows and shots.
public static partial class SoundBook
{
    /// <summary>Passed a good gate.</summary>
    public static readonly SoundClip GateGood = WorldClip(s =>
    {
        s.Noise(Glide.Of(700, .12, 2400), Swell(.05, 0, .12), level: .14, wide: 1.2);
        Tune(.05, "G5 C6 E6", (f, at) => { s.Strike(Marimba, f, at, .5, .8, .6); s.Strike(Tine, f, at, .2, .7, .6); });
        s.Room(.2);
    }, 1);

    /// <summary>Passed a bad gate.</summary>
    public static readonly SoundClip GateBad = WorldClip(s =>
    {
        s.Noise(Glide.Of(1400, .14, 500), Swell(.03, 0, .14), level: .12);
        Tune(.1, "A4 E4", (f, at) =>
        {
            s.Strike(Marimba, f, at, .7, .5, .45);
            s.Strike(Plank, f, at, .3, hard: .4);
            // Each note sags to .94 of its pitch, about a semitone, over its first 100 ms.
            s.Tone(Glide.Of(f, .1, f * .94), Hit(.006, .14), at, .35, .4, hollow: true);
        });
        s.Room(.15);
    });

    /// <summary>A hit.</summary>
    public static readonly SoundClip Punch = WorldClip(s =>
    {
        Thump(s, 460, 170, .09, 1);
        s.Noise(Glide.Of(1800, .05, 900), Hit(.001, .045), level: .35, wide: 1.4);
        s.Strike(Plastic, D(5) * s.Between(.94, 1.06), level: .5);
        s.Room(.1, .3);
    }, takes: 3);

    /// <summary>A swing, and the hit at 0.06 s.</summary>
    public static readonly SoundClip Kick = WorldClip(s =>
    {
        s.Noise(Glide.Of(600, .06, 1600), Swell(.05, 0, .03), level: .12);
        // Thump, the second noise and Plank share the start at .06 that the summary promises, so
        // move them together. The swing peaks at .05 and ends at .08, and so runs into the blow.
        Thump(s, 400, 120, .13, 1, at: .06);
        s.Noise(Glide.Of(1500, .05, 700), Hit(.001, .06), at: .06, level: .35, wide: 1.5);
        s.Strike(Plank, A(4), at: .06, level: .5);
        s.Room(.14);
    });

    /// <summary>A cork gun.</summary>
    public static readonly SoundClip Shoot = WorldClip(s =>
    {
        // One draw for both tone and Plastic keeps the interval between them while the pitch
        // shifts by up to a semitone.
        double f = s.Between(.94, 1.06);
        s.Tone(Glide.Of(380 * f, .022, 940 * f), Hit(.001, .06), level: .7);
        s.Strike(Plastic, G(5) * f, level: .6, hard: .55);
        s.Noise(Glide.Of(1900, .05, 1000), Hit(.001, .04), level: .14, wide: 1.2);
        s.Room(.1, .3);
    }, -4, takes: 3);

    /// <summary>A cannon.</summary>
    public static readonly SoundClip Cannon = WorldClip(s =>
    {
        // Thump falls during .4 of its ring: from 460 to 95 Hz within .12 s here, but within 36 ms
        // in Punch.
        Thump(s, 460, 95, .3, 1);
        s.Noise(Glide.Of(2000, .2, 400), Hit(.001, .24), level: .5, wide: 1.6);
        s.Strike(Plastic, G(4), level: .6);
        s.Room(.3, .7);
        s.Warm(1.5);
    }, 2);

    /// <summary>The hero drops, the end of a run.</summary>
    public static readonly SoundClip Thud = WorldClip(s =>
    {
        Thump(s, 420, 110, .22, 1);
        s.Noise(Glide.Of(1500, .1, 500), Hit(.001, .1), level: .35, wide: 1.5);
        s.Strike(Plank, D(4), level: .7);
        s.Room(.2);
        s.Warm(1.2);
    });

    /// <summary>Two blocks become one.</summary>
    public static readonly SoundClip Merge = WorldClip(s =>
    {
        s.Climb(G(5), 784, (f, level) =>
        {
            // Starts an octave low and arrives at 60 ms, just after Block and the first Marimba
            // have struck the same note.
            s.Tone(Glide.Of(f / 2, .06, f), Hit(.004, .10), level: level * .5);
            s.Strike(Block, f, at: .045, level: level * .5, hard: .55);
            s.Strike(Marimba, f, at: .05, level: level * .6, ring: .8);
            // 1.4983 is 2 to the power of 7/12, seven semitones.
            s.Strike(Marimba, f * 1.4983, at: .1, level: level * .6, ring: .8);   // a fifth fits every step
        });
        s.Room(.15);
    }, rising: 24);
}
