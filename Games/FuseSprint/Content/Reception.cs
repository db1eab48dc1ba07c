namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>As soon as somebody has won, friends jump up on both sides of him and cheer to those who watch.</summary>
internal sealed class Reception : Component
{
    private const float Nearest = 1.05f, Apart = .9f, Behind = .3f, PopSeconds = .35f, Later = .12f;
    private const int Friends = 6;

    private CharacterEngine? row;

    protected override void OnStarted()
    {
        row = Scenes.Find<CharacterEngine>();
        for (int i = 0; i < Friends; i++)
        {
            var friend = Runners.Fan(i);
            float side = i % 2 * 2 - 1, size = friend.Transform.LocalScale.X;
            friend.Transform.LocalPosition = new(side * (Nearest + i / 2 * Apart), 0, i / 2 * Behind);
            friend.Transform.LocalScale = default;
            Object.Add(friend);
            friend.Transform.TweenScale(size, PopSeconds).Ease(Ease.OutBack).Delay(i * Later);
        }
    }

    protected override void OnLateUpdate()
    {
        var winner = row != null ? row.FinalRunner : null;
        if (winner == null) return;
        Transform.Position = winner.Transform.Position with { Y = 0 };
        var toUs = Stage.Current.Camera.Position - Transform.Position;
        float heading = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI;
        foreach (var friend in Object.Children) friend.Transform.Angles = new(0, heading, 0);
    }
}
