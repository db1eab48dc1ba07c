/*
 * Turns the hooks of Collection<T> into streams: public changes such as Add, Remove or the indexer
 * end in one of the overrides, which changes the list first and tells its subject afterwards, so a
 * subscriber already reads the new list. Where the count changes, it is told last. Subscribers run
 * synchronously inside the call that makes the change.
 */
namespace Quandrel.Runtime;

using System.Collections.ObjectModel;
using R3;

/// <summary>A list whose changes can be subscribed to. Disposing it ends the subscriptions; the elements stay.</summary>
public sealed class ReactiveCollection<T> : Collection<T>, IReadOnlyReactiveCollection<T>, IDisposable
{
    private readonly Subject<CollectionEntry<T>> added = new(), removed = new();
    private readonly Subject<CollectionReplacement<T>> replaced = new();
    private readonly Subject<Unit> reset = new();
    private readonly Subject<int> count = new();

    public ReactiveCollection() { }

    /// <summary>
    /// Copied, since the base class would otherwise wrap the given list itself; nothing is told for
    /// these elements.
    /// </summary>
    public ReactiveCollection(IEnumerable<T> elements) : base(new List<T>(elements)) { }

    public Observable<CollectionEntry<T>> ObserveAdd() => added;

    public Observable<CollectionEntry<T>> ObserveRemove() => removed;

    public Observable<CollectionReplacement<T>> ObserveReplace() => replaced;

    public Observable<Unit> ObserveReset() => reset;

    /// <summary>
    /// The function reads Count at each subscription, not when this method is called.
    /// </summary>
    public Observable<int> ObserveCountChanged(bool notifyCurrentCount = false) => notifyCurrentCount ? count.Prepend(() => Count) : count;

    /// <summary>
    /// The list can still change afterwards, but completed subjects pass nothing on.
    /// </summary>
    public void Dispose()
    {
        added.OnCompleted();
        removed.OnCompleted();
        replaced.OnCompleted();
        reset.OnCompleted();
        count.OnCompleted();
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        added.OnNext(new(index, item));
        count.OnNext(Count);
    }

    protected override void RemoveItem(int index)
    {
        // Read first: after the removal this index holds the next element or none.
        var item = this[index];
        base.RemoveItem(index);
        removed.OnNext(new(index, item));
        count.OnNext(Count);
    }

    protected override void SetItem(int index, T item)
    {
        var old = this[index];
        base.SetItem(index, item);
        replaced.OnNext(new(index, old, item));
    }

    protected override void ClearItems()
    {
        // Clearing an empty list tells a reset but no count; clearing three elements tells the
        // reset, then 0.
        bool hadAny = Count > 0;
        base.ClearItems();
        reset.OnNext(Unit.Default);
        if (hadAny) count.OnNext(Count);
    }
}
