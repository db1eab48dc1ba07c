namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Nobody stands inside a guest who sits or waits: the player slides off him. It is slower than any walk, so that a crowd holds nobody up.
/// </summary>
public sealed class ElbowRoom : Component
{
    private const float Reach = 0.68f, Speed = 2.4f, Middle = 0.05f;

    public required Animator Moves { get; init; }

    private Body? player;

    protected override void OnStarted() => player = Scenes.FindTagged("Player")?.Get<Body>();

    protected override void OnPhysicsStep()
    {
        if (player == null || Moves.IsOn("isMoving")) return;
        var way = player.Transform.Position - Transform.Position;
        way.Y = 0;
        float apart = way.Length();
        if (apart >= Reach) return;
        way = apart < Middle ? -Transform.Forward : way / apart;      // behind a guest there is no table
        player.Velocity += way * (Speed * MathF.Min(1, 2 * (1 - apart / Reach)));
    }
}
