/*
 * Builds the clips for water, cloth and moving air. Noise whose pitch and loudness swell together
 * carries the air, while Drop and Thump, shared with the movement sounds, make the water. Loops
 * place the repeated events, with times and pitches computed from the loop index.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Water and air.
public static partial class SoundBook
{
    /// <summary>Into the water.</summary>
    public static readonly SoundClip Splash = WorldClip(s =>
    {
        s.Noise(Glide.Of(900, .05, 2100, .35, 1100), Hit(.006, .32), level: .5, wide: 1.4, spread: 1);
        Thump(s, 480, 220, .11, .5);
        for (int i = 0; i < 12; i++) Drop(s, s.Between(600, 1700), s.Between(.04, .38), s.Between(.15, .35));
        s.Room(.15);
    }, -1);

    /// <summary>Under water, cooking pot.</summary>
    public static readonly SoundClip Bubbles = WorldClip(s =>
    {
        // The random delay of up to 30 ms is shorter than the 50 ms step, so the drops keep their
        // order. Their range climbs from 480..1000 Hz to about 739..1540 Hz at the tenth.
        for (int i = 0; i < 10; i++) Drop(s, s.Between(480, 1000) * (1 + i * .06), i * .05 + s.Between(0, .03), s.Between(.3, .6));
        s.Room(.15);
    }, -3);

    /// <summary>Cloth in the wind.</summary>
    public static readonly SoundClip Sail = WorldClip(s =>
    {
        // Three flaps, each softer and the last one later. A flap of noise lasts .145 s, so the
        // second begins before the first has ended.
        foreach (var (at, level) in new[] { (0.0, .5), (.12, .38), (.27, .26) })
        {
            s.Noise(Glide.Of(500, .05, 1300, .15, 500), Swell(.025, 0, .12), at, level, .9, spread: .9);
            s.Tone(Glide.Of(330, .06, 190), Hit(.006, .08), at + .01, level * .7);
        }
        s.Room(.12);
    }, -4);

    /// <summary>A gust.</summary>
    public static readonly SoundClip Wind = WorldClip(s =>
    {
        // Rise, hold and fall add up to 1.7 s, the time of the last pitch point.
        s.Noise(Glide.Of(420, .5, 900, 1.1, 620, 1.7, 400), Swell(.6, .2, .9), level: .5, wide: .6, spread: 1);
        s.Noise(Glide.Of(800, .6, 1500, 1.6, 700), Swell(.7, 0, .8), level: .14, wide: .25, spread: .8);   // whistles along
    }, -8);

    /// <summary>A whirl.</summary>
    public static readonly SoundClip Tornado = WorldClip(s =>
    {
        // Even turns pan to -.6, odd ones to .6. Each lasts .24 s and starts .12 s after the one
        // before, so one side fades while the other swells. Level grows from .3 to .66.
        for (int turn = 0; turn < 10; turn++)
            s.Noise(Glide.Of(420 + turn * 30, .1, 1000 + turn * 90, .24, 500 + turn * 30), Swell(.1, 0, .14), turn * .12, .3 + .04 * turn, .8,
                pan: turn % 2 * 1.2 - .6);
        s.Tone(Glide.Of(220, 1.2, 440), Swell(.4, .5, .4), level: .14, bright: .3, thick: 20, vibrato: 1);
        s.Room(.2);
    }, -3);
}
