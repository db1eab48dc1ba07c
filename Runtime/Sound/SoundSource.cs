namespace Quandrel.Runtime;

/// <summary>
/// Plays clips as overlapping one-shots: nothing is queued or cut. Each keeps its own volume; the source's pitch applies to
/// all of them, those still sounding too.
/// </summary>
public sealed class SoundSource : Component
{
    private const int Remembered = 8, SemitonesOfOctave = 12;

    private readonly (SoundClip Clip, double Start)[] recent = new (SoundClip, double)[Remembered];
    private int plays;
    private float pitch = 1;

    /// <summary>What <see cref="Play()"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>Loudness of what is played from now on, 0..1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>A factor: 2 is an octave up.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            if (pitch == value) return;
            pitch = value;
            if (plays > 0) World.Current.Get<SoundSystem>().Output?.Bend(this);
        }
    }

    /// <summary>Whether any of its latest sounds has not ended yet.</summary>
    public bool IsPlaying
    {
        get
        {
            double now = World.Current.Clock.RealTime;
            for (int i = 0; i < Math.Min(plays, Remembered); i++)
            {
                var (clip, start) = recent[i];
                if (now < start + clip.Seconds / SoundClip.BendFor(pitch, clip.StepFor(pitch))) return true;
            }

            return false;
        }
    }

    /// <summary>Lets it sound that many semitones higher than its clips are.</summary>
    public void TuneTo(float semitones) => Pitch = MathF.Pow(2, semitones / SemitonesOfOctave);

    public void Play()
    {
        if (Clip is not null) Play(Clip);
    }

    /// <summary>Plays a clip once. A source that is switched off stays silent.</summary>
    public void Play(SoundClip clip, float volume = 1)
    {
        if (!IsRunning) return;
        recent[plays++ % Remembered] = (clip, World.Current.Clock.RealTime);
        World.Current.Get<SoundSystem>().Play(this, clip, Volume * volume);
    }
}
