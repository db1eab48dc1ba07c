namespace Quandrel.Runtime;

/// <summary>One table of an animator, and the state that it is in.</summary>
internal sealed class AnimatorLayer(StateTable table, Animator animator)
{
    private const int MostStepsAtOnce = 16;

    private readonly ClipPlayback playback = new(animator);
    private StateTable.State? state;
    private bool isShown = true;

    /// <summary>Hidden, it goes through its states without moving anything: each of them is over at once.</summary>
    public bool IsShown
    {
        get => isShown;
        set
        {
            if (isShown == value) return;
            isShown = value;
            if (state is { } now) Enter(now, 0);
        }
    }

    public string State => state?.Name ?? "";

    public float Length
    {
        get
        {
            if (state?.Clip is not { } clip) return 0;
            float pace = MathF.Abs(Pace * animator.Speed);
            return pace > 0 ? clip.Length / pace : clip.Length;
        }
    }

    private float Pace => state?.SpeedBy is { } name ? animator.Get(name, 1) : 1;

    public void Wake()
    {
        if (state is null && table.First is { } first) Enter(first, 0);
    }

    /// <summary>The object was switched off: it begins anew when it comes back.</summary>
    public void Sleep()
    {
        playback.Start(null, 0, release: true);
        state = null;
    }

    public void Play(string name, float at)
    {
        if (table.Find(name) is { } found) Enter(found, at);
    }

    /// <summary>Follows the ways that the values open, until none leads on.</summary>
    public void Settle(Dictionary<string, float> values)
    {
        for (int i = 0; i < MostStepsAtOnce && Follow(null, values); i++) { }
    }

    /// <summary>Follows the way that a trigger opens, if there is one from here.</summary>
    public void Pull(string trigger, Dictionary<string, float> values)
    {
        if (Follow(trigger, values)) Settle(values);
    }

    public void Advance(float seconds) => playback.Advance(seconds * Pace);

    private bool Follow(string? trigger, Dictionary<string, float> values)
    {
        if (state is null) return false;
        var way = FindOpen(state.Ways, trigger, values) ?? FindOpen(table.FromAny, trigger, values);
        if (way is null || (way.To == state.Name && !way.Restarts) || table.Find(way.To) is not { } next) return false;
        Enter(next, 0);
        return true;
    }

    private StateTable.Way? FindOpen(List<StateTable.Way> ways, string? trigger, Dictionary<string, float> values)
    {
        foreach (var way in ways)
        {
            if (way.NeedsTrigger != trigger is not null) continue;
            bool isOpen = true;
            foreach (var condition in way.Conditions) isOpen &= condition.Holds(values, trigger, playback.IsOver);
            if (isOpen) return way;
        }

        return null;
    }

    private void Enter(StateTable.State next, float at)
    {
        state = next;
        playback.Start(isShown ? next.Clip : null, Pace * animator.Speed < 0 && at == 0 ? 1 : at, release: true);
    }
}
