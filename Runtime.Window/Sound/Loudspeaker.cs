namespace Quandrel.Runtime.Window;

using System.Diagnostics;
using Raylib_cs;

/// <summary>Plays sounds on the computer's audio device. What was heard before is played without allocating anything.</summary>
public sealed class Loudspeaker : ISoundOutput
{
    private const double Latest = .15, LatestShare = .1;

    private readonly Dictionary<SoundClip, LoadedClip> clips = [];
    private readonly List<Voice> sounding = new(64);
    private readonly Random random = new();                     // its own: what is heard must not change what happens

    private Loudspeaker() { }

    private static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    public float Volume
    {
        set => Raylib.SetMasterVolume(value);
    }

    /// <summary>
    /// Opens the device, or returns none where there is none: loading a sound without a device would end the process. It
    /// needs a moment to run.
    /// </summary>
    public static Loudspeaker? Open()
    {
        if (!Raylib.IsAudioDeviceReady()) Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady()) return new();
        Log.Warning("No audio device could be opened: the game is silent.");
        return null;
    }

    public void Play(SoundSource source, SoundClip clip, float volume)
    {
        if (!clips.TryGetValue(clip, out var loaded)) clips[clip] = loaded = new(clip);
        loaded.WasHeard = true;
        if (loaded.IsEcho(Now, source.Pitch, volume)) return;
        int step = clip.StepFor(source.Pitch);
        var next = loaded.Next(step, random);
        if (!next.IsCompletedSuccessfully) PlayLate(next, Now, source, step, volume).Forget();
        else if (next.Result is { } voice) Play(voice, source, step, volume);
    }

    public void Bend(SoundSource source)
    {
        ForgetSilent();
        foreach (var voice in sounding)
            if (ReferenceEquals(voice.Source, source)) Raylib.SetSoundPitch(voice.Sound, SoundClip.BendFor(source.Pitch, voice.Step));
    }

    public void LetGo()
    {
        ForgetSilent();
        foreach (var (clip, loaded) in clips)
        {
            if (!loaded.WasHeard && !loaded.IsSounding)
            {
                clips.Remove(clip);
                loaded.Unload();
            }

            loaded.WasHeard = false;
        }
    }

    public void Dispose()
    {
        foreach (var clip in clips.Values) clip.Unload();
        clips.Clear();
        sounding.Clear();
        if (Raylib.IsAudioDeviceReady()) Raylib.CloseAudioDevice();
    }

    /// <summary>A sound that comes too late belongs to nothing that is seen any more. A long one, such as the sea, may take its time.</summary>
    private async Task PlayLate(ValueTask<Voice?> next, double asked, SoundSource source, int step, float volume)
    {
        if (await next is { } voice && Now - asked < Math.Max(Latest, voice.Seconds * LatestShare)) Play(voice, source, step, volume);
    }

    private void Play(Voice voice, SoundSource source, int step, float volume)
    {
        ForgetSilent();
        if (!voice.IsSounding) sounding.Add(voice);
        (voice.IsSounding, voice.Source) = (true, source);
        Raylib.SetSoundPitch(voice.Sound, SoundClip.BendFor(source.Pitch, step));
        Raylib.SetSoundVolume(voice.Sound, Math.Clamp(volume, 0, 1));
        Raylib.PlaySound(voice.Sound);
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
