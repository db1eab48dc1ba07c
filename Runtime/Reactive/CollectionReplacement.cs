namespace Quandrel.Runtime;

/// <summary>An element that took another's place in a reactive collection.</summary>
public readonly record struct CollectionReplacement<T>(int Index, T OldValue, T NewValue);
