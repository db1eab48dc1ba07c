/*
 * Gathers save record types by reflection and checks that each carries an unknown JSON member
 * through reading and writing. Walk fills one shared set, first from the application's record,
 * then from the type argument of GameSaveStateCommand<> wherever a content type derives from it.
 * IsKept then makes the round trip for one type at a time.
 */
namespace Quandrel.Tests.Desktop;

using System.Reflection;
using System.Text.Json;
using Quandrel.Application.SaveState;
using Quandrel.Application.UserFunnel;
using Quandrel.Desktop;
using Quandrel.Playtest;
using Xunit;

/// <summary>Whoever goes back to an older version for a day must not lose what the newer one has stored.</summary>
public sealed class RecordTests
{
    [Fact]
    public void Every_record_keeps_what_it_does_not_know()
    {
        // Walk passes over a type that is already in the set, so this one is never looked into; it
        // is taken out again before the check.
        var known = new HashSet<Type> { typeof(UserFunnelSaveState) };       // one number, and nothing beside it
        Walk(typeof(ApplicationSaveState), known);
        foreach (var type in AllContent.Assemblies.Where(static assembly => assembly != typeof(RecordTests).Assembly)
            .SelectMany(static assembly => assembly.GetTypes()))
            for (var at = type.BaseType; at is not null; at = at.BaseType)
                if (at.IsGenericType && at.GetGenericTypeDefinition() == typeof(GameSaveStateCommand<>)) Walk(at.GetGenericArguments()[0], known);

        known.Remove(typeof(UserFunnelSaveState));
        // An empty set would satisfy the next assertion, so this one shows that the walk found
        // records at all.
        Assert.Contains(typeof(BellSaveState), known);
        Assert.Empty(known.Where(static type => !IsKept(type)).Select(static type => type.FullName));
    }

    private static bool IsKept(Type type)
    {
        object? record = JsonSerializer.Deserialize("""{"FromTomorrow":{"Is":"kept"}}""", type, SaveStateJson.Options);
        // The text searched for is compact JSON, so it matches only while the options write
        // without indentation.
        return JsonSerializer.Serialize(record, type, SaveStateJson.Options).Contains("""FromTomorrow":{"Is":"kept"}""", StringComparison.Ordinal);
    }

    /// <summary>The record, and those that it holds singly, in lists and by name.</summary>
    private static void Walk(Type type, HashSet<Type> known)
    {
        if (type.IsGenericParameter) return;
        // A[] leads to A, List<A> to A, and a dictionary by name to string and its record; the
        // type itself is judged afterwards.
        foreach (var part in type.IsArray ? [type.GetElementType()!] : type.GetGenericArguments()) Walk(part, known);
        bool isRecord = type is { IsClass: true, IsAbstract: false, IsGenericType: false, IsArray: false }
            && type.Namespace?.StartsWith("Quandrel", StringComparison.Ordinal) == true;
        // Add returns false for a type met before, which also ends the walk where records refer to
        // each other in a circle.
        if (!isRecord || type == typeof(GameSaveStateProxy) || !known.Add(type)) return;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public)) Walk(field.FieldType, known);
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public)) Walk(property.PropertyType, known);
    }
}
