namespace Quandrel.Runtime;

/// <summary>Carries what a world's sources play to the loudspeaker, if there is one, and keeps a record of it.</summary>
public sealed class SoundSystem : IWorldSystem, IDisposable
{
    private const float Headroom = .63f;                        // for what sounds together

    private readonly SoundCrowd crowd = new();
    private World world = null!;
    private ISoundOutput? output;
    private float volume = 1;

    /// <summary>Where the sounds are heard; none in a headless world. Disposed with the world.</summary>
    public ISoundOutput? Output
    {
        get => output;
        set
        {
            if (output == value) return;
            output?.Dispose();
            output = value;
            if (output is not null) output.Volume = volume * Headroom;
        }
    }

    /// <summary>Loudness of everything, 0..1.</summary>
    public float MasterVolume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            if (output is not null) output.Volume = volume * Headroom;
        }
    }

    public SoundRecord Played { get; } = new();

    /// <summary>Between two games: lets go of what the last one did not play.</summary>
    public void LetGo()
    {
        crowd.Clear();
        output?.LetGo();
    }

    public void Attach(World owner) => world = owner;

    public void Dispose() => Output = null;

    internal void Play(SoundSource source, SoundClip clip, float loudness)
    {
        Played.Add(new(clip, world.Clock.FrameCount, source.Pitch, loudness));
        if (output is not null && crowd.Join(clip, loudness, world.Clock.RealTime) is > 0 and var heard) output.Play(source, clip, heard);
    }
}
