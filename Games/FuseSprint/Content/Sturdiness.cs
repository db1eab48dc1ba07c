namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Gameplay;
using Quandrel.Runtime;

/// <summary>Lets blocks of one segment differ: each takes its own share of the hit points. Stands behind what gives them.</summary>
internal sealed class Sturdiness : Component, ISegmentDifficulty
{
    public required Block Block { get; init; }
    public required float Share { get; init; }

    public void SetHealth(int health) => Block.SetHealth(Math.Max(1, (int)MathF.Round(Block.health * Share)));

    public void SetDifficulty(int health, in LevelSegment.Info info) { }
}
