namespace Quandrel.Runtime;

using R3;

/// <summary>A list that tells its readers what changes in it.</summary>
public interface IReadOnlyReactiveCollection<T> : IReadOnlyList<T>
{
    Observable<CollectionEntry<T>> ObserveAdd();

    Observable<CollectionEntry<T>> ObserveRemove();

    Observable<CollectionReplacement<T>> ObserveReplace();

    /// <summary>The list was emptied at once; no removals are told.</summary>
    Observable<Unit> ObserveReset();

    /// <summary>Each new count and, if asked for, the present one at subscription.</summary>
    Observable<int> ObserveCountChanged(bool notifyCurrentCount = false);
}
