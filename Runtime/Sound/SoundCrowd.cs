namespace Quandrel.Runtime;

/// <summary>
/// Keeps a crowd of equal sounds from drowning all others: the more of a clip have only just begun, the softer is the next one, and what
/// begins with two others in one frame would only be louder, not richer.
/// </summary>
internal sealed class SoundCrowd
{
    private const double Memory = .15;
    private const int MostAtOnce = 2;

    private readonly Dictionary<SoundClip, (double Time, double Weight, int AtOnce)> recent = [];

    /// <summary>How loud it shall be among the others of its kind; 0 when it is not heard.</summary>
    public float Join(SoundClip clip, float loudness, double now)
    {
        recent.TryGetValue(clip, out var last);
        int atOnce = last.Time == now ? last.AtOnce + 1 : 1;
        if (atOnce > MostAtOnce) return 0;
        double weight = last.Weight * Math.Exp((last.Time - now) / Memory);
        recent[clip] = (now, weight + loudness * loudness, atOnce);
        return loudness / (float)Math.Sqrt(1 + weight);
    }

    public void Clear() => recent.Clear();
}
