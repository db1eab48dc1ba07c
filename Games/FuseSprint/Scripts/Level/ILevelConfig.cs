namespace Quandrel.FuseSprint.Levels;

using Quandrel.Runtime;

/// <summary>All levels.</summary>
public interface ILevelConfig
{
    /// <summary>By level index.</summary>
    IReadOnlyList<AssetReference<LevelLayout>?> LevelSequence { get; }

    /// <summary>Where the levels beyond the sequence are drawn from.</summary>
    IReadOnlyList<AssetReference<LevelLayout>> EndLevelPool { get; }
}
