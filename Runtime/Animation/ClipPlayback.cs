namespace Quandrel.Runtime;

/// <summary>One clip at a time on one object: where it stands, and which events it passes.</summary>
internal sealed class ClipPlayback(AnimationPlayer player)
{
    private const double Tolerance = 1e-5;

    private readonly Dictionary<Clip, BoundTrack[]> known = [];
    private BoundTrack[] tracks = [];
    private double time;
    private bool isFresh;
    private double played = double.MaxValue;       // since the start, for the glide from the clip before

    public Clip? Clip { get; private set; }

    /// <summary>At its end, or at its start when played backwards; nothing to play is over at once.</summary>
    public bool IsOver { get; private set; } = true;

    /// <summary>The moment now shown, 0 to 1.</summary>
    public float Share => Clip is { Length: > 0 } clip ? (float)(time / clip.Length) : 1;

    /// <summary>Shows a clip from a moment on, at once; time begins to pass with the next frame.</summary>
    public void Start(Clip? clip, float share, bool release)
    {
        var next = clip is null ? [] : TracksOf(clip);
        bool glides = release && Clip is not null && clip is { FadeIn: > 0 };
        if (glides)
            foreach (var track in next) track.Remember(player.Object);
        played = glides ? 0 : double.MaxValue;

        if (release)
            for (int i = tracks.Length - 1; i >= 0; i--) tracks[i].Release();
        Clip = clip;
        tracks = next;
        IsOver = clip is null;
        if (clip is null) return;

        foreach (var track in tracks) track.Attach(player.Object);
        time = share * clip.Length;
        isFresh = true;
        Show();
    }

    public void Advance(double seconds)
    {
        if (Clip is not { } clip) return;
        double from = time, to = isFresh ? time : time + seconds;
        if (isFresh && clip.Events.Count > 0) Raise(clip, time, time, includeStart: true);
        isFresh = false;
        if (played < clip.FadeIn) played += Math.Abs(to - from);
        if (to == from && clip.Length > 0) return;

        IsOver = false;
        if (clip.Length <= 0) IsOver = true;
        else if (clip.Loops) to = Wrap(clip, from, to);
        else
        {
            if (seconds > 0 && to >= clip.Length - Tolerance) (to, IsOver) = (clip.Length, true);
            else if (seconds < 0 && to <= Tolerance) (to, IsOver) = (0, true);
            Raise(clip, from, to, includeStart: false);
        }

        time = to;
        Show();
    }

    private double Wrap(Clip clip, double from, double to)
    {
        bool again = false;
        for (; to >= clip.Length - Tolerance; to -= clip.Length, from = 0, again = true) Raise(clip, from, clip.Length, again);
        for (; to < -Tolerance; to += clip.Length, from = clip.Length, again = true) Raise(clip, from, 0, again);
        to = Math.Max(to, 0);
        Raise(clip, from, to, again);
        return to;
    }

    /// <summary>Notes the events between two moments; the one at the first moment only when it was not passed before.</summary>
    private void Raise(Clip clip, double from, double to, bool includeStart)
    {
        for (int i = 0; i < clip.Events.Count; i++)
        {
            double at = clip.Events[i].At * clip.Length;
            bool isPassed = from <= to ? at > from + Tolerance && at <= to + Tolerance : at < from - Tolerance && at >= to - Tolerance;
            if (isPassed || (includeStart && Math.Abs(at - from) <= Tolerance)) player.Note(clip.Events[i]);
        }
    }

    private BoundTrack[] TracksOf(Clip clip)
    {
        if (!known.TryGetValue(clip, out var bound)) known[clip] = bound = [.. clip.Tracks.Select(track => track.Bind())];
        return bound;
    }

    private void Show()
    {
        float share = Share, glide = Clip is { } clip && played < clip.FadeIn ? (float)(played / clip.FadeIn) : 1;
        for (int i = 0; i < tracks.Length; i++) tracks[i].Show(share, (float)time, glide);
    }
}
