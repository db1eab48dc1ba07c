/*
 * Implements an interface at run time through DispatchProxy, answering each call with an idle
 * value chosen from the return type. Bind registers such a proxy for T, which must be an
 * interface.
 */
namespace Quandrel.GrillRush;

using System.Reflection;
using Quandrel.Runtime;
using R3;

/// <summary>Takes the place of features that are still being built: does nothing, and keeps nobody waiting.</summary>
public class StandIns : DispatchProxy
{
    private static readonly MethodInfo Make = typeof(StandIns).GetMethod(nameof(Still), BindingFlags.NonPublic | BindingFlags.Static)!;

    public static void Bind<T>(Bindings bindings) where T : class => bindings.BindInstance(Create<T, StandIns>());

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var type = method!.ReturnType;
        if (type == typeof(void)) return null;
        if (type == typeof(Task)) return Task.CompletedTask;
        // Both types can be served by a ReactiveProperty, which holds the default of its element
        // type.
        if (type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(Observable<>) || type.GetGenericTypeDefinition() == typeof(ReadOnlyReactiveProperty<>)))
            return Make.MakeGenericMethod(type.GetGenericArguments()).Invoke(null, null);
        // Value types give their default, such as 0 or false.
        return type.IsValueType ? Activator.CreateInstance(type) : null;
    }

    private static ReactiveProperty<T> Still<T>() => new(default!);
}
