/*
 * Carries one level's authored values in public fields, read by the game through
 * ITitanDashLevelConfig.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>An authored level.</summary>
public sealed record TitanDashLevelConfig : ITitanDashLevelConfig
{
    public int _softCurrency, _experience, _bossSize;
    /// <summary>
    /// Stands at 15 for a level that sets nothing else.
    /// </summary>
    public int _maxRageScore = 15;
    public required Template<TitanDashLevelVisuals> _levelTemplate;
    /// <summary>
    /// Used only when chunks are drawn: the start chunk must begin with it, and NoColor admits any.
    /// </summary>
    public TitanDashStatic.Color _startingColor;
    public bool _randomGenerated;
    /// <summary>
    /// The variation goes both ways, so the count less the variation is the shortest middle part.
    /// </summary>
    public int _generatedMidChunkCount, _generatedMidChunkVariation;

    public int SoftCurrency => _softCurrency;
    public int Experience => _experience;
    public int BossSize => _bossSize;
    public int MaxRageScore => _maxRageScore;
    public Template<TitanDashLevelVisuals> LevelTemplate => _levelTemplate;
    public TitanDashStatic.Color StartingColor => _startingColor;
    public bool RandomGenerated => _randomGenerated;
    public int GeneratedMidChunkCount => _generatedMidChunkCount;
    public int GeneratedMidChunkVariation => _generatedMidChunkVariation;
}
