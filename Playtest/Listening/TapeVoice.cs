namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A recording that sounds, bent to the pitch of its source.</summary>
internal sealed class TapeVoice(HeardSound sound, Recording recording, SoundSource source, int step, float volume)
{
    private float at, bend = SoundClip.BendFor(source.Pitch, step);

    public Recording Recording => recording;

    public void Follow(SoundSource other)
    {
        if (other == source) bend = SoundClip.BendFor(source.Pitch, step);
    }

    /// <returns>False when it has ended.</returns>
    public bool Sound()
    {
        for (int n = 0; n < Tape.Frame; n++, at += bend)
        {
            int i = (int)at;
            if (i + 1 >= recording.Length) return false;
            sound.Mix[n] += volume * Vector2.Lerp(recording[i], recording[i + 1], at - i);
        }

        return true;
    }
}
