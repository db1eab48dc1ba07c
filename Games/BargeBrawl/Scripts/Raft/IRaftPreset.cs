namespace Quandrel.BargeBrawl;

/// <summary>What a raft starts with. Its pieces are counted in the order in which rafts grow; 0 is the middle.</summary>
public interface IRaftPreset
{
    int Size { get; }

    IReadOnlyList<int> CannonIndexes { get; }

    /// <summary>One for each person.</summary>
    IReadOnlyList<int> CharacterIndexes { get; }
}
