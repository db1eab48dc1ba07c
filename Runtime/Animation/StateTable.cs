namespace Quandrel.Runtime;

/// <summary>
/// The states of an animated thing and the ways between them, shared by all its copies. The first state is where it begins.
/// Among the ways out of a state the first that is open counts; those from any state come last.
/// </summary>
public sealed class StateTable
{
    internal sealed record State(string Name, Clip? Clip, string? SpeedBy)
    {
        public List<Way> Ways { get; } = [];
    }

    internal sealed record Way(string To, When[] Conditions, bool Restarts = false)
    {
        public bool NeedsTrigger { get; } = Array.Exists(Conditions, static condition => condition.IsTrigger);
    }

    private readonly List<State> states = [];
    private HashSet<string>? names;

    internal List<Way> FromAny { get; } = [];
    internal State? First => states.Count > 0 ? states[0] : null;

    public IEnumerable<Clip> Clips => states.Select(state => state.Clip).OfType<Clip>();

    /// <param name="next">The state that follows when the clip has come to its end.</param>
    /// <param name="speedBy">A number that sets the pace; 1 until it is written.</param>
    public StateTable Add(string name, Clip? clip = null, string? next = null, string? speedBy = null)
    {
        states.Add(new(name, clip, speedBy));
        return next is null ? this : Go(name, next, When.Done);
    }

    /// <summary>A way that opens when all conditions hold. From a state to itself it starts the state anew.</summary>
    public StateTable Go(string from, string to, params When[] when)
    {
        var state = Find(from) ?? throw new ArgumentException($"No state \"{from}\" has been added.");
        state.Ways.Add(new(to, when, Restarts: to == from));
        return this;
    }

    /// <summary>A way from every state but the goal itself.</summary>
    public StateTable GoFromAny(string to, params When[] when)
    {
        FromAny.Add(new(to, when));
        return this;
    }

    /// <summary>A state that a trigger of the same name brings about from anywhere.</summary>
    /// <param name="restarts">Also from itself.</param>
    public StateTable AddTriggered(string name, Clip? clip = null, string? next = null, bool restarts = false)
    {
        Add(name, clip, next).GoFromAny(name, When.Trigger(name));
        return restarts ? Go(name, name, When.Trigger(name)) : this;
    }

    /// <summary>A state that lasts as long as a switch of the same name is on, then goes back to the first state.</summary>
    public StateTable AddWhile(string name, Clip? clip = null, string? speedBy = null)
    {
        Add(name, clip, speedBy: speedBy).GoFromAny(name, When.On(name));
        return Go(name, states[0].Name, When.Off(name));
    }

    /// <summary>Whether a value or trigger of this name can change anything.</summary>
    internal bool Knows(string name) => (names ??= CollectNames()).Contains(name);

    /// <summary>Into a set of its own, since worlds on other threads may ask the same table.</summary>
    private HashSet<string> CollectNames()
    {
        HashSet<string> found = [];
        foreach (var state in states)
        {
            if (state.SpeedBy is not null) found.Add(state.SpeedBy);
            Note(state.Ways);
        }

        Note(FromAny);
        return found;

        void Note(List<Way> ways)
        {
            foreach (var way in ways)
                foreach (var condition in way.Conditions) found.Add(condition.Name);
        }
    }

    internal State? Find(string name)
    {
        foreach (var state in states)
            if (state.Name == name) return state;
        return null;
    }
}
