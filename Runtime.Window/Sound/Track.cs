namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>One rendering of a clip in the device's memory. The first of its voices owns the samples, the others share them.</summary>
internal sealed class Track
{
    private const int Swarm = 8, Few = 2;                       // short clips come in swarms

    private readonly Voice[] voices;
    private int next;

    public unsafe Track(float[] samples, int step)
    {
        voices = new Voice[samples.Length < 2 * SoundClip.Rate ? Swarm : Few];
        fixed (float* data = samples)
        {
            // What the library calls a sample is a pair of left and right.
            var wave = new Wave { SampleCount = (uint)samples.Length / 2, SampleRate = SoundClip.Rate, SampleSize = 32, Channels = 2, Data = data };
            voices[0] = new(Raylib.LoadSoundFromWave(wave), step);
        }

        for (int i = 1; i < voices.Length; i++) voices[i] = new(Raylib.LoadSoundAlias(voices[0].Sound), step);
    }

    public bool IsSounding => Array.Exists(voices, static voice => voice.IsSounding);

    /// <summary>The voice that has been silent, or sounding, for longest.</summary>
    public Voice Next()
    {
        var voice = voices[next];
        next = (next + 1) % voices.Length;
        return voice;
    }

    public void Unload()
    {
        for (int i = 1; i < voices.Length; i++) Raylib.UnloadSoundAlias(voices[i].Sound);
        Raylib.UnloadSound(voices[0].Sound);
    }
}
