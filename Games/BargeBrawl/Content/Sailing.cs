/*
 * Each update switches the wake on or off by the body's speed and, while it is on, puts it just
 * beyond the raft's rearmost piece, opposite to the way it moves.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leaves foam behind a raft that is under way.</summary>
internal sealed class Sailing : Component
{
    private const float Slowest = .8f, BeyondEdge = .35f;

    public required RaftBehaviour Raft { get; init; }
    public required Body Body { get; init; }
    public required Particles Wake { get; init; }

    protected override void OnUpdate()
    {
        var velocity = Body.Velocity;
        float speed = velocity.Length();
        Wake.IsEmitting = speed > Slowest;
        if (!Wake.IsEmitting) return;
        // The return above leaves only speeds over .8, so this never divides by zero.
        var back = -velocity / speed;
        float reach = 0;
        foreach (var piece in Raft.Pieces) reach = MathF.Max(reach, Vector3.Dot(piece.Transform.LocalPosition, back));
        Wake.Transform.LocalPosition = back * (reach + BeyondEdge);
    }
}
