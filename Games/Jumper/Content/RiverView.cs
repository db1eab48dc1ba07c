namespace Quandrel.Jumping;

using Quandrel.Runtime;

/// <summary>Keeps the jumper above and the next platform below in the picture, and looks up after who leaps high.</summary>
public sealed class RiverView : Component
{
    private const float Share = .40f, Pace = 4, Nearest = .2f, Farthest = 2.3f, Headroom = .9f, Rise = .85f, RisePace = 9;

    /// <summary>Whoever is in the air has nothing behind the back that he will land on yet, and the picture need not show it.</summary>
    private const float NearestInAir = -1.4f;

    /// <summary>Room above his cap for what is said of a leap.</summary>
    private const float Sky = .5f;

    /// <summary>After so many backs the river bends, and he comes from the other side.</summary>
    private const int Bend = 5;
    private const float Swing = -25, SwingPace = 1.5f;

    private float z = float.NaN, y, turn;

    public required global::Jumper Jumper { get; init; }

    protected override void OnLateUpdate()
    {
        var next = Jumper.Next;
        float at = Jumper._player.Position.Z, ahead = next != null ? (next.Transform.Position.Z - at) * Share : 0;
        float wanted = at + Math.Clamp(ahead, Jumper.IsOnGround ? Nearest : NearestInAir, Farthest);
        z = float.IsNaN(z) ? wanted : z.Nearing(wanted, Pace);
        float high = Jumper.IsDead ? 0 : MathF.Max(Jumper._player.Position.Y - Headroom, 0) * Rise;
        y = y.Nearing(high, RisePace);
        turn = turn.Nearing(Jumper.Score / Bend % 2 * Swing, SwingPace);
        Transform.Angles = new(0, turn, 0);
        Transform.Position = new(.03f, y + Sky, z);
    }
}
