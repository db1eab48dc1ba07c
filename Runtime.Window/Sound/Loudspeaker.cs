namespace Quandrel.Runtime.Window;

using System.Diagnostics;
using Raylib_cs;

/// <summary>Plays sounds on the computer's audio device. Once its clips are prepared, playing allocates nothing.</summary>
public sealed class Loudspeaker : ISoundOutput
{
    private readonly Dictionary<SoundClip, LoadedClip> clips = [];
    private readonly List<Voice> sounding = new(64);
    private readonly Random random = new();                     // its own: what is heard must not change what happens

    private Loudspeaker() { }

    public float Volume
    {
        set => Raylib.SetMasterVolume(value);
    }

    /// <summary>
    /// Opens the device, or returns none where there is none: loading a sound without a device would end the process. Open it
    /// before the sounds are rendered, since it needs a moment to run.
    /// </summary>
    public static Loudspeaker? Open()
    {
        if (!Raylib.IsAudioDeviceReady()) Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady()) return new();
        Log.Warning("No audio device could be opened: the game is silent.");
        return null;
    }

    public void Prepare(SoundClip clip) => Load(clip);

    public void Play(SoundSource source, SoundClip clip, float volume)
    {
        var loaded = Load(clip);
        if (loaded.IsEcho(Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency, source.Pitch, volume)) return;
        ForgetSilent();
        int step = clip.StepFor(source.Pitch);
        var voice = loaded.Next(step, random);
        if (!voice.IsSounding) sounding.Add(voice);
        (voice.IsSounding, voice.Source) = (true, source);
        Raylib.SetSoundPitch(voice.Sound, SoundClip.BendFor(source.Pitch, step));
        Raylib.SetSoundVolume(voice.Sound, Math.Clamp(volume, 0, 1));
        Raylib.PlaySound(voice.Sound);
    }

    public void Bend(SoundSource source)
    {
        ForgetSilent();
        foreach (var voice in sounding)
            if (ReferenceEquals(voice.Source, source)) Raylib.SetSoundPitch(voice.Sound, SoundClip.BendFor(source.Pitch, voice.Step));
    }

    public void Dispose()
    {
        foreach (var clip in clips.Values) clip.Unload();
        clips.Clear();
        sounding.Clear();
        if (Raylib.IsAudioDeviceReady()) Raylib.CloseAudioDevice();
    }

    private LoadedClip Load(SoundClip clip)
    {
        if (!clips.TryGetValue(clip, out var loaded)) clips[clip] = loaded = new(clip);
        return loaded;
    }

    private void ForgetSilent()
    {
        for (int i = sounding.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsSoundPlaying(sounding[i].Sound)) continue;
            (sounding[i].IsSounding, sounding[i].Source) = (false, null);
            sounding[i] = sounding[^1];
            sounding.RemoveAt(sounding.Count - 1);
        }
    }
}
