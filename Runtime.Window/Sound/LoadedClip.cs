namespace Quandrel.Runtime.Window;

/// <summary>A clip in the device's memory, with a track for every take and step.</summary>
internal sealed class LoadedClip
{
    private const double Apart = .012;                          // closer together, two copies only get louder, not richer

    private readonly Track[] tracks;
    private readonly int takes, steps;
    private int take;
    private double lastTime = double.MinValue;
    private float lastPitch, lastVolume;

    public LoadedClip(SoundClip clip)
    {
        (takes, steps) = (clip.Takes, clip.Steps);
        tracks = new Track[takes * steps];
        for (int i = 0; i < tracks.Length; i++) tracks[i] = new(clip.Samples(i / steps, i % steps), i % steps);
        clip.Release();                                         // the device has copied them
    }

    /// <summary>Whether the same has only just begun, as when a heap of things lands in one frame.</summary>
    public bool IsEcho(double now, float pitch, float volume)
    {
        if (now - lastTime < Apart && pitch == lastPitch && volume <= lastVolume) return true;
        (lastTime, lastPitch, lastVolume) = (now, pitch, volume);
        return false;
    }

    /// <summary>A voice of any take but the last one.</summary>
    public Voice Next(int step, Random random)
    {
        if (takes > 1) take = (take + 1 + random.Next(takes - 1)) % takes;
        return tracks[take * steps + step].Next();
    }

    public void Unload()
    {
        foreach (var track in tracks) track.Unload();
    }
}
