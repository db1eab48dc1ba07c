namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps the jumper above and the next platform below in the picture.</summary>
public sealed class RiverView : Component
{
    private const float Share = .40f, Pace = 4, Nearest = 1.2f, Farthest = 2.3f;

    private float z = float.NaN;

    public required global::Jumper Jumper { get; init; }

    protected override void OnLateUpdate()
    {
        var next = Jumper.Next;
        float at = Jumper._player.Position.Z, ahead = next != null ? (next.Transform.Position.Z - at) * Share : 0;
        float wanted = at + Math.Clamp(ahead, Nearest, Farthest);
        z = float.IsNaN(z) ? wanted : float.Lerp(wanted, z, MathF.Exp(-Pace * Clock.Delta));
        Transform.Position = new(.03f, 0, z);
    }
}
