namespace Quandrel.TimberFell.Trees;

/// <summary>A tree's place among those of its level.</summary>
public readonly record struct TreeId(int Value);
