namespace Quandrel.Runtime;

/// <summary>Children from top to bottom.</summary>
public sealed class Column() : LineLayout(1);
