/*
 * Answers interface calls through one Invoke, which looks the member's name up among the answers
 * given to Of and otherwise returns a default.
 */
namespace Quandrel.Tests.Shared;

using System.Reflection;

/// <summary>Stands in for a service: answers what it was told to, by the member's name, and nothing else.</summary>
public class Blank : DispatchProxy
{
    private Dictionary<string, Func<object?>> answers = [];

    public static T Of<T>(params (string Member, Func<object?> Answer)[] answers) where T : class
    {
        var blank = Create<T, Blank>();
        ((Blank)(object)blank).answers = answers.ToDictionary(static a => a.Member, static a => a.Answer);
        return blank;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        // A property read arrives as "get_Size", so an answer named "Size" serves it.
        string name = method!.Name.StartsWith("get_", StringComparison.Ordinal) ? method.Name[4..] : method.Name;
        if (answers.TryGetValue(name, out var answer)) return answer();
        var type = method.ReturnType;
        // A plain Task comes back finished, since awaiting null would throw; void counts as a
        // value type but can't be instantiated.
        return type == typeof(Task) ? Task.CompletedTask : type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }
}
