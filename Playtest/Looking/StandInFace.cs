namespace Quandrel.Playtest;

using System.Collections;
using System.Reflection;

/// <summary>Answers every call of an interface with a stand-in, the same one each time.</summary>
public class StandInFace : DispatchProxy
{
    private readonly Dictionary<MethodInfo, object?> answers = [];
    private int depth;

    public static object Of(Type type, int depth = 0)
    {
        object face = Create(type, typeof(StandInFace));
        ((StandInFace)face).depth = depth;
        return face;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        if (method is null || method.ReturnType == typeof(void)) return null;
        if (method.ReturnType == typeof(Task)) return StandIns.NextFrame();
        if (method.Name == nameof(IEnumerable.GetEnumerator)) return Nothing(method.ReturnType);
        if (answers.TryGetValue(method, out object? answer)) return answer;
        return answers[method] = StandIns.Make(method.ReturnType, method.Name.Replace("get_", ""), depth + 1);
    }

    /// <summary>Collections with a face of their own are empty; an invented enumerator would never end.</summary>
    private static object Nothing(Type enumerator)
    {
        var item = enumerator.IsGenericType ? enumerator.GetGenericArguments()[0] : typeof(object);
        return typeof(StandInFace).GetMethod(nameof(Empty), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(item)
            .Invoke(null, null)!;
    }

    private static IEnumerator<T> Empty<T>() => Enumerable.Empty<T>().GetEnumerator();
}
