/*
 * Holds each sound as a recipe in a static field, which WorldClip registers under the field's own
 * name, so renaming a field also reseeds its noise. The lambda runs only when the clip is
 * rendered, and adds its layers to a reused strip. Where Room is called it comes last, because it
 * echoes only what is already painted. The bare number after a lambda shifts the loudness in
 * decibels from that of the world group.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Kitchen and town.
public static partial class SoundBook
{
    /// <summary>A pan.</summary>
    public static readonly SoundClip Sizzle = WorldClip(s =>
    {
        s.Noise(Glide.Of(2300, .7, 1900), Swell(.03, .25, .5), level: .35, dust: 1500, spread: 1);
        s.Noise(1500, Swell(.02, .2, .45), level: .1, spread: 1);
        Thump(s, 420, 240, .08, .25);
    }, -7);

    /// <summary>An order is ready.</summary>
    public static readonly SoundClip OrderBell = WorldClip(s =>
    {
        s.Strike(Bell, C(6), level: .7, ring: 1.2, hard: .6);
        s.Strike(Block, C(5), level: .2, hard: .6);
        s.Room(.15);
    }, -1);

    /// <summary>Sold.</summary>
    public static readonly SoundClip Register = WorldClip(s =>
    {
        s.Strike(Block, E(4), level: .6, hard: .6);
        s.Strike(Plank, C(4), at: .05, level: .6);
        s.Strike(Bell, E(6), at: .1, level: .5, ring: .8, hard: .6);
        s.Strike(Timbre.Coin, G(6), at: .16, level: .15, ring: .4, hard: .7);
        s.Room(.15);
    });

    /// <summary>A door opens, and shuts at 0.26 s.</summary>
    public static readonly SoundClip Door = WorldClip(s =>
    {
        s.Strike(Block, D(5), level: .5, hard: .55);
        s.Tone(Glide.Of(330, .12, 440, .24, 370), Swell(.04, .08, .1), at: .03, level: .12, bright: .6, hollow: true);
        s.Strike(Plank, D(4), at: .26, level: .9, hard: .45);
        s.Strike(Block, A(4), at: .26, level: .5, hard: .4);
        Thump(s, 260, 140, .1, .5, at: .26);
        s.Room(.2);
    }, -3);

    /// <summary>A little car with its horn.</summary>
    public static readonly SoundClip Car = WorldClip(s =>
    {
        for (int i = 0; i < 16; i++)   // putt, putt, putt
        {
            // Swells and fades evenly: about .13 at i = 0 and at i = 15, close to .5 in the
            // middle.
            double level = .5 * Math.Sin(Math.PI * (i + 1.5) / 18);
            // The squared term draws the putts together, from 43 ms apart at first to 27 ms at
            // last; past i = 37 the starts would run backwards.
            s.Tone(Glide.Of(330 + i * 14, .02, 210 + i * 12), Hit(.002, .045), i * .044 - i * i * .0006, level, .45);
        }
        Tune(.1, "C5+E5 C5+E5", (f, at) => s.Tone(f, Swell(.01, .05, .03), at, .22, .5, hollow: true), .2);
        s.Room(.12);
    }, -3);
}
