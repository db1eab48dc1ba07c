namespace Quandrel.Art;

using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Quandrel.Runtime;

/// <summary>Every clip of the game. A clip is a recipe of a few lines, rendered when it is first heard.</summary>
public static partial class SoundBook
{
    // What the loudest eighth of a second of each group is brought to, in LUFS; a recipe's volume shifts it.
    private const double InterfaceLoudness = -20, WorldLoudness = -19, RewardLoudness = -16, AmbienceLoudness = -33;

    private static readonly ConcurrentBag<Strip> Strips = [];
    private static List<SoundClip>? gathered;                   // without an initialiser: the clips of other files may come first

    static SoundBook() => All = gathered!;

    public static IReadOnlyList<SoundClip> All { get; }

    private static SoundClip InterfaceClip(Action<Strip> paint, double volume = 0, int takes = 1, int rising = 0,
        [CallerMemberName] string name = "") =>
        Add(name, paint, InterfaceLoudness + volume, takes, rising);

    private static SoundClip WorldClip(Action<Strip> paint, double volume = 0, int takes = 1, int rising = 0,
        [CallerMemberName] string name = "") =>
        Add(name, paint, WorldLoudness + volume, takes, rising);

    private static SoundClip RewardClip(Action<Strip> paint, double volume = 0, int takes = 1, int rising = 0,
        [CallerMemberName] string name = "") =>
        Add(name, paint, RewardLoudness + volume, takes, rising);

    private static SoundClip AmbienceClip(Action<Strip> paint, double volume = 0, int takes = 1,
        [CallerMemberName] string name = "") =>
        Add(name, paint, AmbienceLoudness + volume, takes, 0);

    private static SoundClip Add(string name, Action<Strip> paint, double loudness, int takes, int rising)
    {
        name = char.ToLowerInvariant(name[0]) + name[1..];
        var clip = new SoundClip(name, takes, rising, (take, step) =>
        {
            if (!Strips.TryTake(out var strip)) strip = new();
            strip.Start(Seed(name, take), Math.Pow(2, step * SoundClip.Stride / 12.0), take);
            paint(strip);
            var samples = strip.Finish(loudness);
            Strips.Add(strip);
            return samples;
        });
        (gathered ??= []).Add(clip);
        return clip;
    }

    // The same sound at every start, a different one for every name.
    private static uint Seed(string name, int take)
    {
        uint seed = (uint)take + 1;
        foreach (char letter in name) seed = seed * 31 + letter;
        return seed;
    }
}
