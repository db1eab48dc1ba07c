namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// As soon as somebody has won, friends jump out of him and cheer to those who watch, some of them on a piece of the wall: every face is seen.
/// Behind them two of the monsters drop out of the sky again, and sit dizzy before the walls that he has run through.
/// </summary>
internal sealed class Reception : Component
{
    private const float JumpSeconds = .4f, JumpHeight = .7f, Later = .05f;

    /// <summary>A piece of wall behind him, as a share of a whole one.</summary>
    private const float PieceWide = .34f, PieceHigh = .34f, PieceDeep = .5f, PieceBehind = .65f;

    private const float FriendSize = 1.12f;

    private const float MonsterAside = 1.75f, MonstersBehind = 8.5f, FallsFrom = 5, FallSeconds = .6f, Tilted = 8, Turned = 16;
    private const float StarsHigh = 2.2f, StarsSize = 1.6f;

    private static readonly Vector3[] Places =
    [
        new(-1.1f, 0, .1f), new(1.1f, 0, .1f),
        new(-.74f, PieceHigh * SprintMeshes.WallHeight, -PieceBehind), new(.74f, PieceHigh * SprintMeshes.WallHeight, -PieceBehind),
    ];

    private CharacterEngine? row;

    /// <summary>Stood at the goal until now.</summary>
    public required SceneObject Cup { get; init; }

    protected override void OnStarted()
    {
        Cup.SetActive(false);
        row = Scenes.Find<CharacterEngine>();
        var winner = row == null ? null : row.FinalRunner;
        if (winner != null) winner._mergeParticles.Transform.LocalPosition *= new Vector3(1, 1, -1);       // we see his face now
        var piece = new SceneObject("Piece", new Vector3(0, 0, -PieceBehind)) { SprintMeshes.Wall.Drawn(Palette.Orange) };
        piece.Transform.LocalScale = new(PieceWide, PieceHigh, PieceDeep);
        Object.Add(piece);
        for (int i = 0; i < Places.Length; i++)
        {
            var friend = Runners.Fan(i);
            float size = friend.Transform.LocalScale.X * FriendSize;
            friend.Transform.LocalScale = default;
            Object.Add(friend);
            friend.Transform.TweenScale(size, JumpSeconds).Ease(Ease.OutBack).Delay(i * Later);
            friend.Transform.TweenLocalJump(Places[i], JumpHeight, JumpSeconds).Delay(i * Later);
        }

        Drop(MonsterMeshes.BeatenCyclops, 0xFF7FAE, -1);
        Drop(MonsterMeshes.BeatenGobbler, 0x9A7BF0, 1);
    }

    private void Drop(MeshRecipe mesh, Rgba fur, int side)
    {
        var monster = new SceneObject("Beaten", new Vector3(side * MonsterAside, FallsFrom, -MonstersBehind), new(0, 180 - side * Turned, side * Tilted))
        {
            new ClipPlayer(FinalStretch.Sway) { PlaysAtOnce = true }, new SceneObject("Body") { mesh.Drawn(fur) },
            new SceneObject("Stars", new Vector3(0, StarsHigh, 0), scale: StarsSize) { new CirclingStars() },
        };
        Object.Add(monster);
        monster.Transform.TweenLocalMoveY(0, FallSeconds).Ease(Ease.OutBounce);
    }

    protected override void OnLateUpdate()
    {
        var winner = row != null ? row.FinalRunner : null;
        if (winner == null) return;
        Transform.Position = winner.Transform.Position with { Y = 0 };
    }
}
