namespace Quandrel.Runtime.Window;

/// <summary>What has been heard of a clip so far, in the device's memory: a track for every take and step.</summary>
internal sealed class LoadedClip(SoundClip clip)
{
    private const double Apart = .012;                          // closer together, two copies only get louder, not richer

    private readonly Track?[] tracks = new Track?[clip.Takes * clip.Steps];
    private readonly bool[] isRendering = new bool[clip.Takes * clip.Steps];
    private bool isUnloaded;
    private int take;
    private double lastTime = double.MinValue;
    private float lastPitch, lastVolume;

    /// <summary>Whether it was played since its owner last asked.</summary>
    public bool WasHeard { get; set; }

    public bool IsSounding => Array.Exists(tracks, static track => track is { IsSounding: true });

    /// <summary>Whether the same has only just begun, as when a heap of things lands in one frame.</summary>
    public bool IsEcho(double now, float pitch, float volume)
    {
        if (now - lastTime < Apart && pitch == lastPitch && volume <= lastVolume) return true;
        (lastTime, lastPitch, lastVolume) = (now, pitch, volume);
        return false;
    }

    /// <summary>A voice of any take but the last one. At its first hearing a worker has to render it, which takes a moment.</summary>
    public async ValueTask<Voice?> Next(int step, Random random)
    {
        if (clip.Takes > 1) take = (take + 1 + random.Next(clip.Takes - 1)) % clip.Takes;
        int place = take * clip.Steps + step;
        if (tracks[place] is null)
        {
            if (isRendering[place]) return null;
            isRendering[place] = true;
            int wanted = take;
            float[] samples = await Worker.Run(() => clip.Render(wanted, step));
            if (isUnloaded) return null;
            tracks[place] = new(samples, step);
        }

        return tracks[place]!.Next();
    }

    public void Unload()
    {
        isUnloaded = true;
        foreach (var track in tracks) track?.Unload();
    }
}
