namespace Quandrel.Runtime;

/// <summary>Plays clips by name, one at a time; what a clip has moved stays there.</summary>
public sealed class ClipPlayer : AnimationPlayer
{
    private readonly Clip[] clips;
    private ClipPlayback? playback;

    /// <summary>The first clip is the default one.</summary>
    public ClipPlayer(params Clip[] clips) => this.clips = clips;

    /// <summary>Plays the default clip whenever the object is switched on.</summary>
    public bool PlaysAtOnce { get; set; }

    public bool IsPlaying => Playback is { Clip: not null, IsOver: false };

    public Clip? Current => Playback.Clip;

    private ClipPlayback Playback => playback ??= new(this);

    /// <summary>Plays the default clip from its start.</summary>
    public void Play()
    {
        if (clips.Length > 0) Play(clips[0]);
    }

    /// <summary>Plays a clip from its start. An unknown name changes nothing and is false.</summary>
    public bool Play(string name)
    {
        if (Find(name) is not { } clip) return false;
        Play(clip);
        return true;
    }

    /// <summary>Plays a clip from its start, also one that is not among its own.</summary>
    public void Play(Clip clip) => Playback.Start(clip, Speed < 0 ? 1 : 0, release: false);

    /// <summary>Shows a moment of a clip, 0 to 1, as a still picture.</summary>
    public void Show(Clip clip, float share)
    {
        Playback.Start(clip, share, release: false);
        Stop();
    }

    public void Show(string name, float share)
    {
        if (Find(name) is { } clip) Show(clip, share);
    }

    public void Stop() => Playback.Start(null, 0, release: false);

    public Clip? Find(string name)
    {
        foreach (var clip in clips)
            if (clip.Name == name) return clip;
        return null;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysAtOnce) Play();
    }

    internal override void Advance(float seconds)
    {
        if (IsPlaying) Playback.Advance(seconds);
    }
}
