namespace Quandrel.Runtime;

/// <summary>A key of a reactive dictionary that was given another value.</summary>
public readonly record struct DictionaryReplacement<TKey, TValue>(TKey Key, TValue OldValue, TValue NewValue);
