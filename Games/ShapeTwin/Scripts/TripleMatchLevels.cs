namespace Quandrel.ShapeTwin;

/// <summary>All heaps, in the order in which they are played.</summary>
public sealed record TripleMatchLevels(params TripleMatchLevelData[] Levels);
