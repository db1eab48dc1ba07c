namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>What the player has been told since the window was opened: some things he wants to hear once, not in every round.</summary>
public static class Told
{
    private static HashSet<string> Things => World.Current.Get<Memory>().Things;

    public static bool Knows(string what) => Things.Contains(what);

    /// <returns>False if he knew already.</returns>
    public static bool Note(string what) => Things.Add(what);

    private sealed class Memory
    {
        public HashSet<string> Things { get; } = [];
    }
}
