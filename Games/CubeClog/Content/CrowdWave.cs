namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>While they wait for their turn a wave runs through the crowd, from corner to corner.</summary>
public sealed class CrowdWave : Component
{
    private const float High = .85f, HopSeconds = .5f, RowSeconds = .12f, Pause = .3f;

    /// <summary>Who can be tapped stays near the place where the finger aims.</summary>
    private const float Tappable = .07f;

    private float next;
    private int row;

    public required CubeClogEngine Engine { get; init; }

    protected override void OnUpdate()
    {
        if (Engine.IsOver || (next -= Clock.Delta) > 0) return;
        next = RowSeconds;
        foreach (var block in Engine.Blocks)
            if (block.MyCell!.Coordinates is var at && at.X + at.Y == row && !Tweens.IsTweening(block.Transform))
                block.Transform.TweenLocalJump(block.Transform.LocalPosition, block.CanMove ? Tappable : High, HopSeconds);
        if (++row <= Engine._gridSize.X + Engine._gridSize.Y) return;
        (row, next) = (0, Pause);
    }
}
