namespace Quandrel.Runtime;

/// <summary>An element that came into a reactive collection or left it, and its place there.</summary>
public readonly record struct CollectionEntry<T>(int Index, T Value);
