namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Knows who is on his way, until he has cheered. Two at once need the whole board: then it is nobody.</summary>
public sealed class Walk : Component
{
    /// <summary>The board stays in the picture, wherever on it he runs: one looks at its middle, and a little towards him.</summary>
    private const float Inwards = .05f, Middle = 5.1f, Along = .06f;

    private const float Cheers = 1.2f;

    private Character? walker;
    private float until;

    /// <summary>Where he is.</summary>
    public Vector3? Hero { get; private set; }

    /// <summary>What to look at while he runs.</summary>
    public Vector3? Sight => Hero is { } at ? at with { X = at.X * Inwards, Z = Middle + (at.Z - Middle) * Along } : null;

    protected override void OnUpdate()
    {
        var grid = GridManager.instance;
        if (grid == null) return;
        int walking = 0;
        if (grid.busy)
            foreach (var one in grid.characters)
                if (one.movePath.Count > 0) (walker, until, walking) = (one, Clock.Time + Cheers, walking + 1);
        bool isSeen = walking < 2 && Clock.Time < until && walker != null && !walker.dead && grid.gameState == GridManager.State.play;
        Hero = isSeen ? walker!.Transform.Position : null;
    }
}
