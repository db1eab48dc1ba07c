/*
 * Searches the object graph breadth first, from given starting objects and from static fields, for
 * whatever still refers to an object that should have been collected. The list of found objects is
 * both the queue and the memory of the way: each entry holds the index of the entry that led to
 * it. Look reads the fields or elements of one value, Add filters and queues them, and Tell walks
 * the indices back into a readable chain.
 */
namespace Quandrel.Tests.Games;

using System.Reflection;
using System.Runtime.CompilerServices;

/// <summary>Finds out by what an object is held that should be gone: one field after the other, from something that everybody reaches.</summary>
internal static class Chain
{
    /// <summary>
    /// Bounds memory and time: the search gives up once so many objects are queued.
    /// </summary>
    private const int Most = 4_000_000;

    /// <param name="starts">What lives on anyway, by name; static fields are looked through by themselves.</param>
    public static string To(WeakReference lost, params (string Name, object? Value)[] starts)
    {
        object? goal = lost.Target;
        if (goal is null) return "nothing";
        // From is an index into this same list, or -1 for a start; Way is the field or element by
        // which the object was reached.
        var found = new List<(object Value, int From, string Way)>();
        // Compared by reference, since types with their own Equals would make two different
        // objects look like one.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var (name, value) in starts) Add(value, -1, name);
        // Static fields of open generic types cannot be read, so those types are skipped, as are
        // constants and primitive fields.
        foreach (var type in AppDomain.CurrentDomain.GetAssemblies().Where(static assembly => !assembly.IsDynamic).SelectMany(TypesOf))
            if (!type.ContainsGenericParameters)
                foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (!field.FieldType.IsPrimitive && !field.IsLiteral) Add(Read(field, null), -1, $"{type.Name}.{field.Name}");
        for (int i = 0; i < found.Count && found.Count < Most; i++)
        {
            // Entries are taken in the order they were found, so the first hit has one of the
            // chains with the fewest objects.
            if (ReferenceEquals(found[i].Value, goal)) return Tell(found, i);
            Look(found[i].Value, i, "");
        }

        return "nobody whom a search through all fields would find: a waiting task or a local variable";

        void Look(object value, int from, string way)
        {
            if (value is Array list)
            {
                var element = list.GetType().GetElementType()!;
                // Such elements hold no objects to follow, and GetValue with a single index works
                // only for arrays of one dimension.
                if (element.IsPrimitive || element.IsEnum || element.IsPointer || list.Rank > 1) return;
                for (int i = 0; i < list.Length; i++) Add(list.GetValue(i), from, $"{way}[{i}]");
                return;
            }

            // Reflection does not return the private fields of a base class with those of the
            // derived one, so each level is asked for its own.
            for (var type = value.GetType(); type is not null && type != typeof(object); type = type.BaseType)
                foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
                    | BindingFlags.DeclaredOnly))
                    if (!field.FieldType.IsPrimitive && !field.FieldType.IsPointer && !field.FieldType.IsEnum)
                        Add(Read(field, value), from, $"{way}.{field.Name}");
        }

        void Add(object? value, int from, string way)
        {
            // Weak references do not keep their target alive, and reflection objects would lead
            // the search far away from the program's own data.
            if (value is null or string or WeakReference or Pointer or Type or MemberInfo or Assembly or Module
                || value.GetType() is { IsGenericType: true } type
                && type.GetGenericTypeDefinition() == typeof(WeakReference<>)) return;
            // A struct arrives as a boxed copy without an identity of its own, so it is not queued
            // but looked through at once, under the same parent. A field Key in a struct field
            // pair gives the way ".pair.Key".
            if (value.GetType().IsValueType)
            {
                // The limit on the length of the way ends the recursion through boxed structs that
                // lead to further structs.
                if (RuntimeHelpers.IsReferenceOrContainsReferences<object>() && way.Length < 300) Look(value, from, way);
            }
            else if (seen.Add(value)) found.Add((value, from, way));
        }
    }

    private static string Tell(List<(object Value, int From, string Way)> found, int last)
    {
        var chain = new List<string>();
        // Follows From from the goal up to a start at -1, hence the reversal before joining.
        for (int i = last; i >= 0; i = found[i].From) chain.Add($"{found[i].Way} = {found[i].Value.GetType().Name}");
        chain.Reverse();
        return string.Join("\n  ", chain);
    }

    private static object? Read(FieldInfo field, object? owner)
    {
        // Reading a static field can run its type's initializer, which may throw; such a field
        // counts as empty and the search goes on.
        try { return field.GetValue(owner); }
        catch (Exception error) when (error is NotSupportedException or TargetInvocationException or TypeInitializationException
            or InvalidOperationException or FieldAccessException) { return null; }
    }

    private static IEnumerable<Type> TypesOf(Assembly assembly)
    {
        // When some types of an assembly fail to load, the exception carries the others, with null
        // in the failed places; OfType drops those.
        try { return assembly.GetTypes(); }
        catch (ReflectionTypeLoadException some) { return some.Types.OfType<Type>(); }
    }
}
