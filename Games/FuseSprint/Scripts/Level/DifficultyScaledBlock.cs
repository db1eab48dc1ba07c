/*
 * Hands the segment's hit points to its block; SetDifficulty first scales them by the level number
 * and so replaces the plain value from SetHealth.
 */
namespace Quandrel.FuseSprint;

using Quandrel.FuseSprint.Gameplay;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Gives a block the hit points of its segment.</summary>
public sealed class DifficultyScaledBlock : Component, ISegmentDifficulty
{
    public required Block _block;

    public void SetHealth(int health) => _block.SetHealth(health);

    public void SetDifficulty(int health, in LevelSegment.Info info) =>
        _block.SetHealth(CalculationUtilities.ScaleWithDifficulty(health, info.LevelNumber));
}
