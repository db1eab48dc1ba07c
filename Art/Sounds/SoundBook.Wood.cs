/*
 * Paints wood and tool sounds by layering struck timbres, thumps, splinters and noise on a strip,
 * then adding the room over the sum. Sounds with several takes draw a random pitch factor, and the
 * strip is seeded from name and take, so a take sounds the same each time it is rendered. The
 * other recipes have one take and fixed pitches.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Wood and tools.
public static partial class SoundBook
{
    /// <summary>An axe in wood.</summary>
    public static readonly SoundClip Chop = WorldClip(s =>
    {
        // One factor serves both strikes, so a take moves the whole sound by up to 6 % and keeps
        // the interval between block and plank. A draw for each strike would detune them against
        // each other.
        double f = s.Between(.94, 1.06);
        s.Strike(Block, 560 * f, hard: .75);
        s.Strike(Plank, 370 * f, level: .8, hard: .7);
        s.Noise(2600, Hit(.0006, .03), level: .16, wide: 1.3);
        Thump(s, 300, 150, .09, .5);
        s.Room(.18);
    }, takes: 4);

    /// <summary>A slice of a ring or a board breaks.</summary>
    public static readonly SoundClip Crack = WorldClip(s =>
    {
        double f = s.Between(.94, 1.06);
        s.Strike(Block, 740 * f, hard: .75);
        s.Strike(Plank, 520 * f, at: .003, level: .7, hard: .75);
        Splinters(s, .006, .10, 8, 900, 2200, .35);
        Thump(s, 330, 170, .08, .4);
        s.Room(.15);
    }, takes: 3);

    /// <summary>A crate, raft or wall breaks.</summary>
    public static readonly SoundClip WoodBreak = WorldClip(s =>
    {
        s.Strike(Block, 480, level: .8, hard: .7);
        s.Strike(Plank, 420, level: .8, hard: .7);
        Thump(s, 330, 130, .12, .6);
        Splinters(s, .01, .34, 22, 480, 1900, .6);
        s.Room(.18);
    });

    /// <summary>A tree comes down and hits the ground at 0.7 s.</summary>
    public static readonly SoundClip TreeFall = WorldClip(s =>
    {
        Splinters(s, 0, .62, 16, 420, 1100, .75);
        s.Tone(Glide.Of(430, .3, 520, .6, 330), Swell(.15, .2, .25), level: .12, bright: .55, hollow: true);   // creaks
        s.Noise(Glide.Of(700, .55, 1900, .85, 900), Swell(.5, 0, .3), at: .05, level: .35, spread: 1);   // leaves rush
        // The fall lands here: the thump and both strikes belong to the same moment, so shift them
        // together, along with the splinters that follow at .73.
        Thump(s, 360, 110, .22, .8, at: .7);
        s.Strike(Plank, G(4), at: .7, level: .8, hard: .55);
        s.Strike(Block, G(4), at: .705, level: .6, hard: .55);
        Splinters(s, .73, .35, 14, 900, 2400, .25);
        s.Room(.22);
    }, 1);

    /// <summary>Two strokes of a saw.</summary>
    public static readonly SoundClip Saw = WorldClip(s =>
    {
        for (int stroke = 0; stroke < 2; stroke++)
        {
            // The last tooth starts at 11 * .0115 = .127 s, which leaves a short gap before the
            // second stroke at .2.
            double at = stroke * .2;
            for (int tooth = 0; tooth < 12; tooth++)
                s.Strike(Plank, 520 + stroke * 140 + tooth * 18, at + tooth * .0115, .5 * Math.Sin(Math.PI * (tooth + .7) / 12.5), .5, .65);
            // The hiss goes up from 1100 to 1700 Hz on the first stroke and down from 1500 to 1100
            // on the second, so the two sound like push and pull.
            s.Noise(Glide.Of(1100 + stroke * 400, .13, 1700 - stroke * 600), Swell(.04, .04, .06), at, .16, .8);
        }
        s.Room(.12, .3);
    }, -3);

    /// <summary>Nails, a building site.</summary>
    public static readonly SoundClip Hammer = WorldClip(s =>
    {
        double f = s.Between(.96, 1.04);
        s.Strike(Block, 880 * f, hard: .75);
        s.Strike(Plank, 590 * f, level: .5, hard: .7);
        s.Strike(Steel, E(6) * f, level: .12, ring: .5, hard: .7);
        Thump(s, 360, 210, .06, .35);
        s.Room(.15);
    }, -1, takes: 3);

    /// <summary>A building is complete.</summary>
    public static readonly SoundClip Build = WorldClip(s =>
    {
        Tune(.1, "C4 G4", (f, at) => { s.Strike(Plank, f, at, .7, hard: .6); s.Strike(Block, f * 2, at, .5, hard: .6); });
        // Starts at .2, just where the two slots of .1 above end; its notes fall at .2, .25, .3
        // and .35, over the bass tone that also enters at .2.
        Tune(.05, "C5 E5 G5 C6", (f, at) => { s.Strike(Marimba, f, at, .5, 1, .6); s.Strike(Tine, f * 2, at, .18, .9, .7); }, .2);
        s.Tone(C(3), Hit(.005, .35), .2, .5, bright: .35);
        s.Room(.25, .55);
    }, 2);
}
