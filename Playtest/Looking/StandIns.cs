/*
 * Makes a value for a type by trying cases from the simple to the composite. Make answers plain
 * types itself and passes delegates, collections and classes to Function, Listed and Built, which
 * call Make again one level deeper. Other interfaces become a StandInFace, whose answers come from
 * Make too. The name travels along, since texts and truth values depend on it.
 */
namespace Quandrel.Playtest;

using System.Linq.Expressions;
using System.Runtime.CompilerServices;
using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using R3;

/// <summary>Invents values of any type, so that a screen has something to show without the features that feed it.</summary>
internal static class StandIns
{
    private const int ListLength = 3, Deepest = 6;

    /// <summary>What is true of a screen that closes, or that shows less.</summary>
    private static readonly string[] Endings = ["tutorial", "should", "close", "completed", "started"];

    /// <param name="name">What the value is for: texts say so.</param>
    public static object? Make(Type type, string name, int depth = 0)
    {
        // Ends types that contain themselves: level 6 is still filled in, level 7 gets null or the
        // default of a value type.
        if (depth > Deepest) return type.IsValueType ? Activator.CreateInstance(type) : null;
        // The name needs at least one character; "title" becomes "Title".
        if (type == typeof(string)) return char.ToUpperInvariant(name[0]) + name[1..];
        // True unless the name contains one of the endings, in any case: "IsOpen" gives true,
        // "IsCompleted" false.
        if (type == typeof(bool)) return !Array.Exists(Endings, word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
        // Converted, since a boxed int can't be unboxed as a long.
        if (type == typeof(int) || type == typeof(long)) return Convert.ChangeType(ListLength, type);
        if (type == typeof(float) || type == typeof(double)) return Convert.ChangeType(.5, type);
        if (type == typeof(TimeSpan)) return TimeSpan.FromHours(2);
        if (type == typeof(DateTime)) return Clock.UtcNow.AddHours(2);
        if (type == typeof(Sprite)) return new Sprite("Gift");
        if (type == typeof(GameId)) return new GameId("PileDelve");
        if (type == typeof(Task)) return NextFrame();
        // GetValues sorts by unsigned value, so this is the smallest one, not necessarily the
        // first declared.
        if (type.IsEnum) return Enum.GetValues(type).GetValue(0);
        // Must stay below the cases for bool, numbers and such, which are primitives too and would
        // turn into zero here.
        if (type == typeof(CancellationToken) || type.IsPrimitive) return Activator.CreateInstance(type);
        if (type.IsSubclassOf(typeof(Delegate))) return Function(type, name, depth);
        if (Inner(type, typeof(Task<>)) is { } result)
            return typeof(Task).GetMethod(nameof(Task.FromResult))!.MakeGenericMethod(result).Invoke(null, [Make(result, name, depth + 1)]);
        // A ReactiveProperty is itself an Observable, so it fits whether the type asks for the one
        // or the other.
        if (Inner(type, typeof(Observable<>)) is { } streamed)
            return Activator.CreateInstance(typeof(ReactiveProperty<>).MakeGenericType(streamed), Make(streamed, name, depth + 1));
        if (type.IsArray || type.IsInterface && type.Namespace == typeof(List<>).Namespace) return Listed(type, name, depth);
        return type.IsInterface ? StandInFace.Of(type, depth) : Built(type, name, depth);
    }

    /// <summary>
    /// Climbs the base types, so a class derived from Observable&lt;int&gt; also answers with int.
    /// </summary>
    private static Type? Inner(Type type, Type open)
    {
        for (var at = type; at is not null; at = at.BaseType)
            if (at.IsGenericType && at.GetGenericTypeDefinition() == open) return at.GetGenericArguments()[0];
        return null;
    }

    /// <summary>
    /// One array serves for arrays and for interfaces such as IEnumerable&lt;T&gt; or
    /// IReadOnlyList&lt;T&gt;, which it implements.
    /// </summary>
    private static Array Listed(Type type, string name, int depth)
    {
        var item = type.IsArray ? type.GetElementType()! : type.IsGenericType ? type.GetGenericArguments()[0] : typeof(object);
        var list = Array.CreateInstance(item, ListLength);
        for (int i = 0; i < ListLength; i++) list.SetValue(Make(item, name, depth + 1), i);
        return list;
    }

    private static Delegate Function(Type type, string name, int depth)
    {
        var invoke = type.GetMethod("Invoke")!;
        var parameters = invoke.GetParameters().Select(static parameter => Expression.Parameter(parameter.ParameterType)).ToArray();
        // A plain result is made once, here, and returned at each call. A Task must be new each
        // time: one that has completed would no longer make a loop wait.
        Expression body = invoke.ReturnType == typeof(void) ? Expression.Empty()
            : invoke.ReturnType == typeof(Task) ? Expression.Call(((Func<Task>)NextFrame).Method)
            : Expression.Constant(Make(invoke.ReturnType, name, depth + 1), invoke.ReturnType);
        return Expression.Lambda(type, body, parameters).Compile();
    }

    /// <summary>Takes a moment each time, so that loops around it don't hold up the frame.</summary>
    internal static Task NextFrame() => Wait.NextFrame();

    private static object? Built(Type type, string name, int depth)
    {
        if (type.IsAbstract) return null;
        // The constructor with the most parameters fills in the most; each argument is named after
        // its parameter.
        var constructor = type.GetConstructors().OrderByDescending(static one => one.GetParameters().Length).FirstOrDefault();
        if (constructor is null) return type.IsValueType ? Activator.CreateInstance(type) : null;
        object built = constructor.Invoke([.. constructor.GetParameters().Select(one => Make(one.ParameterType, one.Name ?? name, depth + 1))]);
        // Only the compiler insists on required members, reflection does not, so they are set by
        // hand.
        foreach (var required in type.GetProperties())
            if (required.IsDefined(typeof(RequiredMemberAttribute), inherit: false))
                required.SetValue(built, Make(required.PropertyType, required.Name, depth + 1));
        return built;
    }
}
