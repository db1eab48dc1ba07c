namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// As soon as somebody has won, friends jump out of him and cheer to those who watch, row above row as on a team's photo: the more strength the
/// walls have left him, the more. They stand beside him and in the gaps above: every face is seen.
/// </summary>
internal sealed class Reception : Component
{
    private const float Outside = .84f, Inside = .46f, Behind = .55f, Higher = .47f, JumpSeconds = .5f, JumpHeight = 2.2f, Later = .07f;
    private const int Fewest = 4, Most = 6, InRow = 2;

    /// <summary>What each row behind the first one stands on.</summary>
    private const float StepWide = 2.5f;

    private static readonly Rgba[] StepColours = [Palette.Red, Palette.White, Palette.Blue, Palette.Yellow];

    private CharacterEngine? row;

    /// <summary>Who stood at the goal until now.</summary>
    public required SceneObject Waiting { get; init; }

    protected override void OnStarted()
    {
        Waiting.SetActive(false);
        row = Scenes.Find<CharacterEngine>();
        int strength = row != null && row.FinalRunner != null ? row.FinalRunner.GetPower() : 0;
        int friends = Math.Clamp(strength, Fewest, Most);
        for (int line = 1; line <= (friends - 1) / InRow; line++) Object.Add(Step(line));
        for (int i = 0; i < friends; i++)
        {
            var friend = Runners.Fan(i);
            float side = i % 2 * 2 - 1, size = friend.Transform.LocalScale.X;
            int line = i / InRow;
            var place = new Vector3(side * (line is 2 ? Inside : Outside), line * Higher, -line * Behind);
            friend.Transform.LocalScale = default;
            Object.Add(friend);
            friend.Transform.TweenScale(size, JumpSeconds).Ease(Ease.OutBack).Delay(i * Later);
            friend.Transform.TweenLocalJump(place, JumpHeight, JumpSeconds).Delay(i * Later);
        }
    }

    private static SceneObject Step(int line)
    {
        var step = new SceneObject("Step", new Vector3(0, 0, -line * Behind)) { Play.Cube.Drawn(StepColours[line % StepColours.Length]) };
        step.Transform.LocalScale = new(StepWide, 0, Behind);
        step.Transform.TweenScale(new Vector3(StepWide, line * Higher, Behind), JumpSeconds).Ease(Ease.OutBack);
        return step;
    }

    protected override void OnLateUpdate()
    {
        var winner = row != null ? row.FinalRunner : null;
        if (winner == null) return;
        Transform.Position = winner.Transform.Position with { Y = 0 };
        var toUs = Stage.Current.Camera.Position - Transform.Position;
        Transform.Angles = new(0, MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI, 0);
    }
}
