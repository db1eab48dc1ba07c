namespace Quandrel.Runtime;

using R3;

/// <summary>A dictionary that tells its readers what changes in it.</summary>
public interface IReadOnlyReactiveDictionary<TKey, TValue> : IReadOnlyDictionary<TKey, TValue>
{
    Observable<KeyValuePair<TKey, TValue>> ObserveAdd();

    Observable<KeyValuePair<TKey, TValue>> ObserveRemove();

    Observable<DictionaryReplacement<TKey, TValue>> ObserveReplace();

    /// <summary>The dictionary was emptied at once; no removals are told.</summary>
    Observable<Unit> ObserveReset();

    /// <summary>Each new count and, if asked for, the present one at subscription.</summary>
    Observable<int> ObserveCountChanged(bool notifyCurrentCount = false);
}
