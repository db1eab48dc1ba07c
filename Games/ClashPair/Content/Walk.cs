namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Knows who is on his way, until he has cheered. Two at once need the whole board: then it is nobody. A friend who stands before him or beside him
/// ducks meanwhile, or a cap without a face would fill the picture; and so does whoever would be cut off by its edge.
/// </summary>
public sealed class Walk : Component
{
    /// <summary>The board stays in the picture, wherever on it he runs: one looks at its middle, and a little towards him.</summary>
    private const float Inwards = .05f, Middle = 5.1f, Along = .06f;

    /// <summary>How much larger he is on his way, among all who stand there.</summary>
    private const float Grown = 1.28f;

    /// <summary>So far behind him somebody would look out from behind his cap.</summary>
    private const float Shaded = 3.2f;

    private const float Cheers = 1.2f, Near = 2.6f, Half = 3.5f, HalfBehind = .12f, Soft = 14, Whole = .98f;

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
        foreach (var one in grid.characters)
        {
            if (one.team == Prop.Team.enemy) continue;
            if (one == walker && Hero is not null) one.Transform.LocalScale = new(one.Transform.LocalScale.X.Nearing(Grown, Soft));
            else Scale(one.Transform, Ducks(one));
            one.Object.Find("Health")!.SetActive(Hero is null);
        }
    }

    /// <summary>Whoever is larger than usual has been chosen, and stays so.</summary>
    private static void Scale(Transform one, bool ducks)
    {
        float size = one.LocalScale.X;
        if (ducks || size < 1) one.LocalScale = new(!ducks && size > Whole ? 1 : size.Nearing(ducks ? 0 : 1, Soft));
    }

    private bool Ducks(Character one)
    {
        if (Hero is not { } hero || one == walker) return false;
        var from = one.Transform.Position - hero;
        bool isCutOff = MathF.Abs(one.Transform.Position.X - Sight!.Value.X) > Half + MathF.Max(from.Z, 0) * HalfBehind;
        return one.team == walker!.team ? isCutOff || (from.Z < Near / 2 && MathF.Abs(from.X) < Near)
            || (from.Z < Shaded && MathF.Abs(from.X) < Near / 2) : isCutOff && from.Length() > Near;
    }
}
