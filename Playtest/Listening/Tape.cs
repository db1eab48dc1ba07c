namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Takes down what a play-through sounds like, as the loudspeaker plays it: so many voices for each rendering, the oldest cut off, and
/// nothing twice in one moment. What the whole and each sound in it come to is measured while the tape runs.
/// </summary>
/// <param name="file">Where it is kept, if anywhere.</param>
public sealed class Tape(WaveFile? file = null) : ISoundOutput
{
    /// <summary>Samples that a frame lasts.</summary>
    public const int Frame = SoundClip.Rate / 60;

    private const int Swarm = 8, Few = 2;                       // voices of a rendering that is shorter than a second, or longer

    private readonly Dictionary<(SoundClip, int Take, int Step), Recording> recordings = [];
    private readonly Dictionary<SoundClip, HeardSound> sounds = [];
    private readonly List<TapeVoice> voices = [];
    private readonly Random random = new(1);
    private readonly Vector2[] mix = new Vector2[Frame];
    private float master = 1;

    public float Volume { set => master = value; }

    /// <summary>Frames so far.</summary>
    public long Now { get; private set; }

    /// <summary>The highest peak, and when it was. Beyond 1 the device cuts it off.</summary>
    public (float Height, long At) Peak { get; private set; }

    /// <summary>Frames in which something was cut off.</summary>
    public int Cuts { get; private set; }

    public IEnumerable<HeardSound> Sounds => sounds.Values;

    public void Play(SoundSource source, SoundClip clip, float volume)
    {
        if (!sounds.TryGetValue(clip, out var sound)) sounds[clip] = sound = new(clip.Name);
        if (!sound.Begins(Now, source.Pitch, volume)) return;
        int take = random.Next(clip.Takes), step = clip.StepFor(source.Pitch);
        if (!recordings.TryGetValue((clip, take, step), out var recording)) recordings[(clip, take, step)] = recording = new(clip.Render(take, step));
        var same = voices.FindAll(voice => voice.Recording == recording);
        if (same.Count >= (recording.Seconds < 1 ? Swarm : Few)) voices.Remove(same[0]);
        voices.Add(new(sound, recording, source, step, Math.Clamp(volume, 0, 1) * master));
        sound.Alone = Math.Max(sound.Alone, recording.Power * volume * volume);
    }

    public void Bend(SoundSource source)
    {
        foreach (var voice in voices) voice.Follow(source);
    }

    public void LetGo() { }

    /// <summary>The tape runs on by a frame.</summary>
    public void Advance()
    {
        voices.RemoveAll(static voice => !voice.Sound());
        Array.Clear(mix);
        foreach (var sound in sounds.Values) sound.PourInto(mix, Now);
        float highest = mix.Max(static sample => Math.Max(Math.Abs(sample.X), Math.Abs(sample.Y)));
        if (highest > Peak.Height) Peak = (highest, Now);
        if (highest > 1) Cuts++;
        file?.Write(mix);
        Now++;
    }

    public void Dispose() => voices.Clear();
}
