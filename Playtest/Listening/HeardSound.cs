namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;

/// <summary>One of the sounds on a tape, all its voices together.</summary>
public sealed class HeardSound(string name)
{
    private const float Silence = 1e-10f;

    private NeedleMeter meter = new();
    private (long Frame, float Pitch, float Volume) last = (-1, 0, 0);
    private bool isSounding;

    public string Name => name;
    public int Times { get; private set; }

    /// <summary>The power of the loudest single one, and of the thickest crowd of them.</summary>
    public float Alone { get; internal set; }
    public (float Power, long At) Crowd { get; private set; }

    /// <summary>What its voices make of the present frame.</summary>
    internal Vector2[] Mix { get; } = new Vector2[Tape.Frame];

    /// <summary>Two copies in one moment only get louder, not richer: the second is left out.</summary>
    internal bool Begins(long now, float pitch, float volume)
    {
        if (last.Frame == now && last.Pitch == pitch && volume <= last.Volume) return false;
        last = (now, pitch, volume);
        Times++;
        return isSounding = true;
    }

    internal void PourInto(Vector2[] whole, long now)
    {
        if (!isSounding) return;
        float most = 0;
        for (int n = 0; n < Mix.Length; n++)
        {
            whole[n] += Mix[n];
            most = Math.Max(most, meter.Hear(Mix[n]));
        }

        if (most > Crowd.Power) Crowd = (most, now);
        isSounding = most > Silence;
        Array.Clear(Mix);
    }
}
