using System.Reflection.Metadata;

[assembly: MetadataUpdateHandler(typeof(Quandrel.Playtest.CodeChange))]

namespace Quandrel.Playtest;

/// <summary>Hears of code that is exchanged while the program runs, as <c>dotnet watch</c> does at each save.</summary>
internal static class CodeChange
{
    private static CancellationTokenSource? next;

    /// <summary>Fires at the next change.</summary>
    public static CancellationTokenSource Next() => next = new();

    /// <summary>Called by the platform, on a thread of its own.</summary>
    public static void UpdateApplication(Type[]? types)
    {
        try { next?.Cancel(); }
        catch (ObjectDisposedException) { }     // the window closes at this moment
    }
}
