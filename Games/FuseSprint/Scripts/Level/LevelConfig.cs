namespace Quandrel.FuseSprint.Levels;

using Quandrel.Runtime;

/// <summary>All levels, as authored. The pool must hold one at least.</summary>
public sealed class LevelConfig : ILevelConfig
{
    public required AssetReference<LevelLayout>?[] _levelSequence;
    public required AssetReference<LevelLayout>[] _endLevelPool;

    public IReadOnlyList<AssetReference<LevelLayout>?> LevelSequence => _levelSequence;
    public IReadOnlyList<AssetReference<LevelLayout>> EndLevelPool => _endLevelPool;
}
