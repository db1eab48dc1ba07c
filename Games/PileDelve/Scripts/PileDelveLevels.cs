namespace Quandrel.PileDelve;

/// <summary>All towers: those built by hand, and what the others are drawn from.</summary>
public sealed class PileDelveLevels
{
    /// <summary>Taken in turn by the towers that are drawn by lot.</summary>
    public required RingSet[] RingSets { get; init; }

    /// <summary>Hand-made towers by level index; where there is none, the tower is drawn by lot.</summary>
    public PileDelveLevelData?[] Levels { get; init; } = [];

    /// <summary>By level index; the last one holds for all levels after it. None = as the scene has it.</summary>
    public TowerPace[] Paces { get; init; } = [];
}
