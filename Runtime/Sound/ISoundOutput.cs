namespace Quandrel.Runtime;

/// <summary>Where sounds become audible. Whatever happens to its device, it never throws: the game goes on in silence.</summary>
public interface ISoundOutput : IDisposable
{
    /// <summary>Loudness of everything, 0..1; takes effect at once, on what is sounding too.</summary>
    float Volume { set; }

    /// <summary>Plays a clip at the present pitch of its source, beside all that is still sounding.</summary>
    void Play(SoundSource source, SoundClip clip, float volume);

    /// <summary>Brings all that a source has still sounding to its present pitch.</summary>
    void Bend(SoundSource source);

    /// <summary>Forgets the clips that nobody has heard since it was last called.</summary>
    void LetGo();
}
