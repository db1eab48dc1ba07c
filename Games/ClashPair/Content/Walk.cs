namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Knows who is on his way, until he has cheered. Two at once need the whole board: then it is nobody. A friend who stands before him or beside him
/// ducks meanwhile, or a cap without a face would fill the picture.
/// </summary>
public sealed class Walk : Component
{
    private const float Cheers = 1.2f, Near = 2.6f, Soft = 9, Whole = .98f;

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
        foreach (var one in grid.characters)
            if (one.team != Prop.Team.enemy) Scale(one.Transform, Ducks(one));
    }

    /// <summary>Whoever is larger than usual has been chosen, and stays so.</summary>
    private static void Scale(Transform one, bool ducks)
    {
        float size = one.LocalScale.X;
        if (ducks || size < 1) one.LocalScale = new(!ducks && size > Whole ? 1 : size.Nearing(ducks ? 0 : 1, Soft));
    }

    private bool Ducks(Character one)
    {
        if (Hero is not { } hero || one == walker || one.team != walker!.team) return false;
        var from = one.Transform.Position - hero;
        return from.Z < Near / 2 && MathF.Abs(from.X) < Near * 1.4f;
    }
}
