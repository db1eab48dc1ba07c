namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Quiet beds that repeat without a seam. Whoever stays for an hour hears each of them hundreds of times: none has a tune in every round.
public static partial class SoundBook
{
    /// <summary>After how long a bed begins anew, and for how long its last round still sounds then.</summary>
    public const float AmbienceSeconds = 8, AmbienceOverlap = .5f;

    /// <summary>A loop of 8 s: birds, a breeze, now and then a cuckoo.</summary>
    public static readonly SoundClip Meadow = AmbienceClip(s =>
    {
        for (int i = 0; i < 4; i++) s.Noise(Glide.Of(500, 1, 900 + 150 * i, 3, 500), Swell(1.5, .3, 1.5), i * 2, .08, 1.2, spread: 1);
        for (int i = 0; i < 5; i++)   // small birds, near and far
        {
            double at = .3 + i * 1.55 + s.Between(0, .5), f = s.Between(1800, 2600), pan = s.Between(-.9, .9), level = s.Between(.06, .14);
            for (int call = 0; call < 2 + i % 3; call++)
                s.Tone(Glide.Of(f, .05, f * 1.25, .1, f * 1.1), Swell(.02, .02, .06), at + call * .13, level, .06, pan: pan);
        }
        foreach (double at in s.Take == 0 ? (double[])[2.2, 3.2] : [])   // a cuckoo, in key
            Tune(.3, "G5 E5", (f, t) => s.Tone(f, Swell(.04, .06, .1), t, .07, bright: .15, pan: .6), at);
        s.Room(.5, 1);
        s.Loop(AmbienceSeconds);
    }, takes: 3);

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

    /// <summary>A loop of 8 s: moving air, for snow, heights and quiet rooms.</summary>
    public static readonly SoundClip Breeze = AmbienceClip(s =>
    {
        for (int i = 0; i < 4; i++)
        {
            double top = s.Between(650, 1100);
            s.Noise(Glide.Of(380, 1.7, top, 3.4, 420), Swell(1.6, .2, 1.6), i * 2, .3, 1.4, spread: 1);
        }
        s.Loop(AmbienceSeconds);
    }, -3, takes: 2);

    /// <summary>A loop of 8 s: crickets near and far in mild air, now and then an owl.</summary>
    public static readonly SoundClip Night = AmbienceClip(s =>
    {
        for (int i = 0; i < 4; i++) s.Noise(Glide.Of(350, 1.5, 700, 3, 400), Swell(1.5, .3, 1.5), i * 2, .10, 1.3, spread: 1);
        (double, double, double, double)[] crickets = [(2349, -.7, .06, 1), (2093, .5, .045, 1.6), (2637, .9, .025, .8)];
        foreach (var (note, pan, level, every) in crickets)
            for (double at = s.Between(0, .4); at < AmbienceSeconds - .3; at += every + s.Between(0, .3))
                for (int chirp = 0; chirp < 3; chirp++)
                    s.Tone(Glide.Of(note * .98, .03, note), Swell(.012, .01, .025), at + chirp * .065, level, .05, pan: pan);
        if (s.Take == 0) Tune(.45, "E4 D4", (f, t) => s.Tone(f, Swell(.08, .12, .2), t, .07, bright: .15, pan: -.5), 4.1);
        s.Room(.5, 1);
        s.Loop(AmbienceSeconds);
    }, takes: 3);
}
