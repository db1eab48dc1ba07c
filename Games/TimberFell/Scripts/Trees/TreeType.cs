namespace Quandrel.TimberFell.Trees;

/// <summary>A kind of tree: its place in the list of configs, and of logs.</summary>
public readonly record struct TreeType(int Index);
