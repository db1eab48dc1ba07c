namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Knows who is on his way, until he has cheered. Two at once need the whole board: then it is nobody.</summary>
public sealed class Walk : Component
{
    private const float Cheers = .55f;

    private Character? walker;
    private float until;

    /// <summary>Where he is.</summary>
    public Vector3? Hero { get; private set; }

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
