/*
 * Keeps the wake's emitter just beyond the piece that lies furthest back along the present course,
 * and turns it off while the raft is slow or has no pieces.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leaves foam behind a raft that is under way.</summary>
public sealed class Sailing : Component
{
    private const float Slowest = .8f, BeyondEdge = .35f;

    public required Body Body { get; init; }
    public required Particles Wake { get; init; }

    /// <summary>Its pieces, each at its place on the raft.</summary>
    public required Func<IReadOnlyList<Component>> Pieces { get; init; }

    protected override void OnUpdate()
    {
        var velocity = Body.Velocity;
        float speed = velocity.Length();
        var pieces = Pieces();
        Wake.IsEmitting = speed > Slowest && pieces.Count > 0;
        if (!Wake.IsEmitting) return;
        // Speed is above Slowest here, so this never divides by zero.
        var back = -velocity / speed;
        // Starting at 0 keeps the foam behind the raft's origin; a piece 2 units back puts it at
        // 2.35.
        float reach = 0;
        for (int i = 0; i < pieces.Count; i++) reach = MathF.Max(reach, Vector3.Dot(pieces[i].Transform.LocalPosition, back));
        Wake.Transform.LocalPosition = back * (reach + BeyondEdge);
    }
}
