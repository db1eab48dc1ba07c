namespace Quandrel.FuseSprint;

using Quandrel.FuseSprint.Gameplay;

/// <summary>For what takes its hit points from the segment on which it stands.</summary>
public interface ISegmentDifficulty
{
    void SetHealth(int health);

    /// <summary>Only in levels that grow with their number; called after <see cref="SetHealth"/>.</summary>
    void SetDifficulty(int health, in LevelSegment.Info info);
}
