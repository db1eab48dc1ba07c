namespace Quandrel.Shared.Content;

/// <summary>All hints that are due, in the order in which they became so: there is room for one.</summary>
internal sealed class HintQueue
{
    private readonly List<HintLine> waiting = [];

    public bool IsSpeaking => waiting.Count > 0;

    /// <returns>Whether it is its turn.</returns>
    public bool Wait(HintLine hint)
    {
        if (!waiting.Contains(hint)) waiting.Add(hint);
        return ReferenceEquals(waiting[0], hint);
    }

    public void Leave(HintLine hint) => waiting.Remove(hint);
}
