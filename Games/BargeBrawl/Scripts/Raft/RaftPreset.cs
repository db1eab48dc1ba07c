namespace Quandrel.BargeBrawl;

/// <summary>A raft as it is written down for a level.</summary>
public sealed record RaftPreset(int Size, IReadOnlyList<int> CannonIndexes, IReadOnlyList<int> CharacterIndexes) : IRaftPreset;
