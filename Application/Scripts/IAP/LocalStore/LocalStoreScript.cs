namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.Runtime;

/// <summary>
/// What becomes of the next orders. Players always get what they chose; tests and play-throughs want to see the rest of it, too.
/// </summary>
public sealed class LocalStoreScript
{
    public static LocalStoreScript Current => World.Current.Get<LocalStoreScript>();

    public Queue<LocalStoreAnswer> Answers { get; } = new();
}
