namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>One of the places at which a rendering can sound, so that several overlap.</summary>
internal sealed class Voice(Sound sound, int step)
{
    public Sound Sound => sound;
    public int Step => step;
    public double Seconds => (double)sound.FrameCount / SoundClip.Rate;

    public bool IsSounding { get; set; }

    /// <summary>Whose pitch it follows while it sounds.</summary>
    public SoundSource? Source { get; set; }
}
