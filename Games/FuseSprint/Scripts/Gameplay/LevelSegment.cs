namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Runtime;

/// <summary>A piece of track with all that stands on it. Hands its hit points on to its blocks.</summary>
public sealed class LevelSegment : Component
{
    public DifficultyOverride _useDifficultyOverride;

    /// <summary>From where it begins to where the next one does.</summary>
    public float _length = 10;

    public float Length => _length;

    /// <summary>Whether its blocks grow with the level's number.</summary>
    public bool UseDifficulty { get; set; }

    public void Initialize(in Info info, int health, bool useDifficulty)
    {
        UseDifficulty = _useDifficultyOverride.UseDifficultyOverride ?? useDifficulty;
        foreach (var block in Object.GetAllInChildren<ISegmentDifficulty>(includeInactive: true))
        {
            block.SetHealth(health);
            if (UseDifficulty) block.SetDifficulty(health, info);
        }
    }

    /// <summary>Where in a level the segment lies.</summary>
    /// <param name="Index">The first segment is 0.</param>
    /// <param name="LevelNumber">The first level is 0.</param>
    public readonly record struct Info(int Index, int Total, int LevelNumber)
    {
        public float Progress => Index / (float)Total;
    }

    /// <summary>A segment's own answer, which holds against its level's.</summary>
    public readonly record struct DifficultyOverride(bool _isInUse, bool _difficultyOverride)
    {
        public bool? UseDifficultyOverride => _isInUse ? _difficultyOverride : null;
    }
}
