/*
 * Describes one test on a way between animation states as a kind, a name and a number, which the
 * factory methods set. StateTable gathers the names and asks IsTrigger, while Holds decides the
 * test from the values, the trigger and whether the clip is done.
 */
namespace Quandrel.Runtime;

/// <summary>A condition of a transition between animation states.</summary>
public readonly record struct When
{
    internal enum Kind { Trigger, Done, Is, IsNot, Above, Below }

    private readonly Kind kind;
    private readonly string name;
    private readonly float value;

    private When(Kind kind, string name, float value) => (this.kind, this.name, this.value) = (kind, name, value);

    /// <summary>The state's clip has come to its end; a state without a clip is always done.</summary>
    public static When Done => new(Kind.Done, "", 0);

    public static When Trigger(string name) => new(Kind.Trigger, name, 0);

    /// <summary>
    /// Any number but 0 counts as on, so -1 does too.
    /// </summary>
    public static When On(string name) => new(Kind.IsNot, name, 0);

    public static When Off(string name) => new(Kind.Is, name, 0);

    public static When Is(string name, int value) => new(Kind.Is, name, value);

    public static When IsNot(string name, int value) => new(Kind.IsNot, name, value);

    public static When Above(string name, float value) => new(Kind.Above, name, value);

    public static When Below(string name, float value) => new(Kind.Below, name, value);

    internal string Name => name;

    internal bool IsTrigger => kind == Kind.Trigger;

    internal bool Holds(Dictionary<string, float> values, string? trigger, bool isDone)
    {
        if (kind == Kind.Trigger) return name == trigger;
        if (kind == Kind.Done) return isDone;
        // A name without a value reads as 0, so Off holds for it, On does not, and Below with 1
        // holds as well.
        float present = values.GetValueOrDefault(name);
        return kind switch
        {
            Kind.Is => present == value,
            Kind.IsNot => present != value,
            Kind.Above => present > value,
            _ => present < value,
        };
    }
}
