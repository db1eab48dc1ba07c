namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A rival steps out from before the player, and from behind him, unless he is on his way past him: in a scuffle one sees both.</summary>
public sealed class StepsAside : Component
{
    /// <summary>How much room each of them needs beside the other, and how far before or behind him that matters.</summary>
    private const float Beside = 1.7f, Behind = 2.4f;

    private const float Pace = 1.5f;

    private Transform? _player;

    public required RampartRaiseCharacter Fighter { get; init; }
    public required WalkAgent Agent { get; init; }

    protected override void OnStarted() => _player = Scenes.FindTagged("Player")?.Transform;

    protected override void OnUpdate()
    {
        if (_player == null || !Fighter.Alive || !Agent.Enabled) return;
        var (way, right) = (Transform.Position - _player.Position, Stage.Current.Camera.Right);
        float aside = Vector3.Dot(way, right);
        if (MathF.Abs(aside) > Beside || (way - right * aside).LengthSquared() > Behind * Behind) return;
        var step = right * (aside < 0 ? -Pace : Pace);
        if (Vector3.Dot(step, Agent.Velocity) >= 0) Agent.Push(step * Clock.Delta);      // else nobody would get past the player
    }
}
