namespace Quandrel.Playtest;

using Quandrel.Art;

/// <summary>What a tape is like, for those who can't listen to it: how loud each sound is, and which of them does not fit in.</summary>
public static class HearingTest
{
    /// <summary>In decibels: ten more are twice as loud to the ear.</summary>
    private const double Faintest = -45, Twice = 10, Crowded = 6;

    public static IEnumerable<string> Table(Tape tape) => tape.Sounds.OrderByDescending(static sound => sound.Crowd.Power).Select(static sound =>
        $"{sound.Name,-14}{sound.Times,5} times, {Loudness(sound.Alone),5:0.0} dB alone, {Loudness(sound.Crowd.Power),5:0.0} dB together at frame {sound.Crowd.At}");

    public static IEnumerable<string> Faults(Tape tape)
    {
        if (tape.Cuts > 0)
            yield return $"the device cuts off {tape.Cuts} frames, the highest peak of {tape.Peak.Height:0.00} at frame {tape.Peak.At}";
        var usual = tape.Sounds.Select(static sound => Loudness(sound.Alone)).Order().ToList();
        foreach (var sound in tape.Sounds)
        {
            double alone = Loudness(sound.Alone), together = Loudness(sound.Crowd.Power);
            if (alone < Faintest) yield return $"\"{sound.Name}\" can't be heard";
            if (alone > usual[usual.Count / 2] + Twice) yield return $"\"{sound.Name}\" is twice as loud as its neighbours";
            if (together > alone + Crowded && together > usual[^1]) yield return $"many a \"{sound.Name}\" drown the rest at frame {sound.Crowd.At}";
        }
    }

    private static double Loudness(float power) => NeedleMeter.Loudness(power + 1e-12f);
}
