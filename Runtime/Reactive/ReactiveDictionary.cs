/*
 * Wraps an ordered dictionary and tells a subject of each change after the entries have changed,
 * so subscribers read the new state from within the call that made it. New keys pass through Add,
 * whether they come by method or by indexer, and the count is told last. Reads go straight to the
 * entries and tell nothing.
 */
namespace Quandrel.Runtime;

using System.Collections;
using System.Diagnostics.CodeAnalysis;
using R3;

/// <summary>
/// A dictionary whose changes can be subscribed to, read in the order in which its keys came. Disposing it ends the subscriptions;
/// the entries stay.
/// </summary>
public sealed class ReactiveDictionary<TKey, TValue> : IReadOnlyReactiveDictionary<TKey, TValue>, IDisposable where TKey : notnull
{
    /// <summary>
    /// Keeps keys in order of arrival; a key that is removed and added again goes to the end.
    /// </summary>
    private readonly OrderedDictionary<TKey, TValue> entries = [];
    private readonly Subject<KeyValuePair<TKey, TValue>> added = new(), removed = new();
    private readonly Subject<DictionaryReplacement<TKey, TValue>> replaced = new();
    private readonly Subject<Unit> reset = new();
    private readonly Subject<int> count = new();

    public int Count => entries.Count;
    public IEnumerable<TKey> Keys => entries.Keys;
    public IEnumerable<TValue> Values => entries.Values;

    public TValue this[TKey key]
    {
        get => entries[key];
        set
        {
            // An unknown key counts as an addition and tells the count too. A known one keeps its
            // place and tells only the replacement, even if the new value equals the old.
            if (!entries.TryGetValue(key, out var old))
            {
                Add(key, value);
                return;
            }

            entries[key] = value;
            replaced.OnNext(new(key, old, value));
        }
    }

    public void Add(TKey key, TValue value)
    {
        // Throws on a key that is already there, before anything is told.
        entries.Add(key, value);
        added.OnNext(new(key, value));
        count.OnNext(Count);
    }

    public bool Remove(TKey key)
    {
        // A missing key changes nothing and tells nothing.
        if (!entries.Remove(key, out var value)) return false;
        removed.OnNext(new(key, value));
        count.OnNext(Count);
        return true;
    }

    public void Clear()
    {
        // Taken before clearing, so that an empty dictionary tells a reset without a count.
        bool hadAny = Count > 0;
        entries.Clear();
        reset.OnNext(Unit.Default);
        if (hadAny) count.OnNext(Count);
    }

    public bool ContainsKey(TKey key) => entries.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => entries.TryGetValue(key, out value);

    public Observable<KeyValuePair<TKey, TValue>> ObserveAdd() => added;

    public Observable<KeyValuePair<TKey, TValue>> ObserveRemove() => removed;

    public Observable<DictionaryReplacement<TKey, TValue>> ObserveReplace() => replaced;

    public Observable<Unit> ObserveReset() => reset;

    /// <summary>
    /// With the flag set, Count is read when somebody subscribes, so late subscribers get the
    /// present value.
    /// </summary>
    public Observable<int> ObserveCountChanged(bool notifyCurrentCount = false) => notifyCurrentCount ? count.Prepend(() => Count) : count;

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Dispose()
    {
        added.OnCompleted();
        removed.OnCompleted();
        replaced.OnCompleted();
        reset.OnCompleted();
        count.OnCompleted();
    }
}
