namespace Quandrel.Shared.Content;

/// <summary>All texts of one kind that are due, in the order in which they became so: one is read at a time.</summary>
internal sealed class Turns<T> where T : class
{
    private readonly List<T> waiting = [];

    public bool IsSpeaking => waiting.Count > 0;

    /// <returns>Whether it is its turn.</returns>
    public bool Wait(T text)
    {
        if (!waiting.Contains(text)) waiting.Add(text);
        return ReferenceEquals(waiting[0], text);
    }

    public void Leave(T text) => waiting.Remove(text);
}
