namespace Quandrel.Runtime;

/// <summary>Children from left to right.</summary>
public sealed class Row() : LineLayout(0);
