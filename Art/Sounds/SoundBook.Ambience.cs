namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Two quiet beds that repeat without a seam.
public static partial class SoundBook
{
    /// <summary>After how long a bed begins anew, and for how long its last round still sounds then.</summary>
    public const float AmbienceSeconds = 8, AmbienceOverlap = .5f;

    /// <summary>A loop of 8 s: birds, a cuckoo, a breeze.</summary>
    public static readonly SoundClip Meadow = AmbienceClip(s =>
    {
        for (int i = 0; i < 4; i++) s.Noise(Glide.Of(500, 1, 900 + 150 * i, 3, 500), Swell(1.5, .3, 1.5), i * 2, .035, 1.2, spread: 1);
        for (int i = 0; i < 5; i++)   // small birds, near and far
        {
            double at = .3 + i * 1.55 + s.Between(0, .5), f = s.Between(1800, 2600), pan = s.Between(-.9, .9), level = s.Between(.06, .14);
            for (int call = 0; call < 2 + i % 3; call++)
                s.Tone(Glide.Of(f, .05, f * 1.25, .1, f * 1.1), Swell(.02, .02, .06), at + call * .13, level, .06, pan: pan);
        }
        foreach (double at in (double[])[2.2, 3.2])   // a cuckoo, in key
            Tune(.3, "G5 E5", (f, t) => s.Tone(f, Swell(.04, .06, .1), t, .07, bright: .15, pan: .6), at);
        s.Room(.5, 1);
        s.Loop(AmbienceSeconds);
    });

    /// <summary>A loop of 8 s: two waves.</summary>
    public static readonly SoundClip Sea = AmbienceClip(s =>
    {
        for (int i = 0; i < 2; i++)
        {
            s.Noise(Glide.Of(300, 1.6, 900, 4.5, 350), Swell(1.7, .1, 3), i * 4, .5, 1.8, spread: 1);
            s.Noise(Glide.Of(1200, 1.8, 2600, 4.4, 1500), Swell(1.8, 0, 2.4), i * 4 + .2, .10, 1.4, spread: 1);
        }
        for (int i = 0; i < 10; i++) Drop(s, s.Between(500, 1100), s.Between(0, 7.9), .05);
        s.Loop(AmbienceSeconds);
    });
}
